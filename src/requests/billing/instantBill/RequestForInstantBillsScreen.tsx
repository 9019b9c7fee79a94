import { accountLabel } from '@/app/helpers/accountNumbers';
import { MyNavigation } from '@/app/navigation/MyNavigation';
import type { AccountRow } from '@/app/replies/accounts';
import { Form } from '@/app/server/Form';
import { Strings } from '@/app/texts/Strings';
import { neededAccounts } from '@/shared/accounts/accountCalls';
import { AccountQuestion } from '@/shared/accounts/AccountQuestion';
import { ImagePreviewDialog } from '@/ui/components/dialogs/ImagePreviewDialog';
import { SelectField } from '@/ui/components/fields/SelectField';
import { dialogState, Screen } from '@/ui/screen/Screen';
import { ScreenFrame } from '@/ui/screen/ScreenFrame';

const start = {
  ...dialogState,
  arrayAccounts: [] as AccountRow[],
  selectedAccountObj: undefined as AccountRow | undefined,
  isImageDialogVisible: false,
};

/** For which account a bill is wanted. */
export class RequestForInstantBillsScreen extends Screen<object, typeof start> {
  state = start;

  private readonly accounts = neededAccounts(
    this,
    (arrayAccounts) => this.setState({ arrayAccounts }),
    (userId) => ({ form: new Form().cipher('UserID', userId), offline: 'dialog', failed: 'some error' }),
  );

  componentDidMount() {
    this.accounts.load();
  }

  /** Says whether the list may open. */
  _onSelectAccountClicked = async () => {
    if (!(await this.accounts.ensure())) return false;
    return this.passes([[!this.state.arrayAccounts.length, Strings.err_msg_no_accounts_found_smr]]);
  };

  _onSubmit = async () => {
    if (!(await this.accounts.ensure())) return;
    const { selectedAccountObj } = this.state;
    if (selectedAccountObj) MyNavigation.goToRequestForInstantBillDetailsScreen(this.caller, selectedAccountObj);
    else this._showError(Strings.err_msg_select_account_number, this.fields.selectedAccountObj);
  };

  render() {
    const { arrayAccounts, selectedAccountObj, isImageDialogVisible } = this.state;
    return (
      <ScreenFrame
        screen={this}
        state={this.state}
        title={Strings.request_for_instant_bill}
        dialogs={
          <ImagePreviewDialog
            isVisible={isImageDialogVisible}
            sourceImage="bill"
            onBackdropPress={() => this.setState({ isImageDialogVisible: false })}
          />
        }
      >
        <AccountQuestion
          heading={Strings.select_your_account_number.trim()}
          label={Strings.account_id_account_no}
          onHelp={() => this.setState({ isImageDialogVisible: true })}
          btnText={Strings.submit}
          onSubmit={this._onSubmit}
        >
          <SelectField
            field={this.fields.selectedAccountObj}
            label={Strings.select_account_number}
            hidesLabel
            items={arrayAccounts}
            isSmrAccountsSelection
            value={selectedAccountObj && accountLabel(selectedAccountObj)}
            mayOpen={this._onSelectAccountClicked}
            onSelect={(row) => this.setState({ selectedAccountObj: row })}
          />
        </AccountQuestion>
      </ScreenFrame>
    );
  }
}
