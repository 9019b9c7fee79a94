import { createRef } from 'react';

import { accountLabel } from '@/app/helpers/accountNumbers';
import { MyNavigation } from '@/app/navigation/MyNavigation';
import type { AccountRow } from '@/app/replies/accounts';
import { MODES } from '@/app/tables/modes';
import { Strings } from '@/app/texts/Strings';
import { neededAccounts } from '@/shared/accounts/accountCalls';
import { AccountNumberField } from '@/shared/accounts/AccountNumberField';
import { lookUpTyped } from '@/shared/bills/accountLookup';
import { SelectField } from '@/ui/components/fields/SelectField';
import type { SuggestionList } from '@/ui/components/fields/SuggestionField';
import { dialogState, Screen } from '@/ui/screen/Screen';

import { AccountEntryPage } from './AccountEntryPage';

const start = {
  ...dialogState,
  accountId: '',
  arrayAccounts: [] as AccountRow[],
  selectedAccountObj: undefined as AccountRow | undefined,
};

/** An early entry without checks: every account counts as postpaid, and a pick is taken as it is. */
export class EnterAccountNoScreenForGraph extends Screen<{ mode?: number }, typeof start> {
  state = start;

  private readonly accountList = createRef<SuggestionList>();

  private readonly accounts = neededAccounts(
    this,
    (arrayAccounts) => this.setState({ arrayAccounts }, () => this.accountList.current?.open()),
    () => ({ isHelpful: !this.isForReading }),
  );

  componentDidMount() {
    this.accounts.load();
  }

  private get isForReading() {
    return this.params.mode === MODES.MODE_SELECT_ACCOUNT_NO;
  }

  _onSubmit = () => lookUpTyped(this, this.accounts, 'typedPostpaid', Strings.err_msg_enter_account_no);

  /** Whether there is anything to pick from. */
  _onSelectAccountClicked = async () =>
    (await this.accounts.ensure()) &&
    this.passes([[!this.state.arrayAccounts.length, Strings.err_msg_no_accounts_found_smr]]);

  _onContinue = () => {
    const { selectedAccountObj } = this.state;
    if (selectedAccountObj) MyNavigation.goToSelfMeterReadingInfoScreen(this.caller, selectedAccountObj);
    else this._showError(Strings.err_msg_select_account_number, this.fields.selectedAccountObj);
  };

  render() {
    const { arrayAccounts, selectedAccountObj } = this.state;
    const { isForReading } = this;
    return (
      <AccountEntryPage
        screen={this}
        state={this.state}
        isForReading={isForReading}
        today={arrayAccounts[0]?.CurrentDay}
        btnText={Strings.submit}
        onSubmit={isForReading ? this._onContinue : this._onSubmit}
      >
        {isForReading ? (
          <SelectField
            field={this.fields.selectedAccountObj}
            label={Strings.select_account_number}
            hidesLabel
            value={selectedAccountObj && accountLabel(selectedAccountObj)}
            items={arrayAccounts}
            isSmrAccountsSelection
            mayOpen={this._onSelectAccountClicked}
            onSelect={(row) => this.setState({ selectedAccountObj: row })}
          />
        ) : (
          <AccountNumberField
            {...this.input('accountId')}
            label={Strings.account_id_account_no}
            hidesLabel
            maxLength={80}
            accounts={arrayAccounts}
            most={6}
            first={6}
            list={this.accountList}
          />
        )}
      </AccountEntryPage>
    );
  }
}
