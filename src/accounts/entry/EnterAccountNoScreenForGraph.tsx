import { hasNoAccounts } from '@/app/helpers/accountNumbers';
import type { AccountRow } from '@/app/replies/accounts';
import { Strings } from '@/app/texts/Strings';
import type { LookupRoad } from '@/shared/bills/accountLookup';
import { SelectField } from '@/ui/components/fields/SelectField';

import { EnterAccountNoScreen, FEW_SUGGESTIONS } from './EnterAccountNoScreen';

/** The entry without its checks: every account counts as postpaid, and a pick is taken as it is. */
export class EnterAccountNoScreenForGraph extends EnterAccountNoScreen {
  readonly road: LookupRoad = 'typedPostpaid';

  get isEditMode() {
    return false;
  }

  get btnText() {
    return Strings.submit;
  }

  firstSuggestions(accounts: AccountRow[]) {
    return accounts.slice(0, FEW_SUGGESTIONS);
  }

  /** Whether there is anything to pick from. */
  _onSelectAccountClicked = async () => {
    if (!(await this.ensureChoices())) return false;
    return this.passes([[hasNoAccounts(this.state.arrayAccounts), Strings.err_msg_no_accounts_found_smr]]);
  };

  _renderAccountBox() {
    if (!this.isSelectMode) return super._renderAccountBox();
    return (
      <SelectField
        field={this.fields.accountId}
        label={Strings.select_account_number}
        hidesLabel
        value={this.state.accountId}
        items={this.state.arrayAccounts}
        isSmrAccountsSelection
        keyString="NewAccountNo"
        mayOpen={this._onSelectAccountClicked}
        onSelect={(row) => this.pick(row)}
      />
    );
  }
}
