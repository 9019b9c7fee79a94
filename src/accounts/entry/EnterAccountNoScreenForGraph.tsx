import { accountLabel } from '@/app/helpers/accountNumbers';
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

  get mostSuggestions(): [number, number] {
    return [FEW_SUGGESTIONS, FEW_SUGGESTIONS];
  }

  /** Whether there is anything to pick from. */
  _onSelectAccountClicked = async () => {
    if (!(await this.ensureChoices())) return false;
    return this.passes([[!this.state.arrayAccounts.length, Strings.err_msg_no_accounts_found_smr]]);
  };

  _renderAccountBox() {
    if (!this.isSelectMode) return super._renderAccountBox();
    const { arrayAccounts, selectedAccountObj } = this.state;
    return (
      <SelectField
        field={this.fields.selectedAccountObj}
        label={Strings.select_account_number}
        hidesLabel
        value={selectedAccountObj && accountLabel(selectedAccountObj)}
        items={arrayAccounts}
        isSmrAccountsSelection
        keyString="NewAccountNo"
        mayOpen={this._onSelectAccountClicked}
        onSelect={(row) => this.pick(row)}
      />
    );
  }
}
