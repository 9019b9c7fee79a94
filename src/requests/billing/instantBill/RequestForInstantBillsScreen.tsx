import { Form } from '../../../app/Form';
import { MyNavigation } from '../../../app/MyNavigation';
import type { AccountRow } from '../../../app/replies/accounts';
import { Strings } from '../../../app/Strings';
import { UserManager } from '../../../app/UserManager';
import { ownAccountsCall } from '../../../ui/accountCalls';
import { accountLabel, lacksNewNumber } from '../../../ui/accounts';
import { AccountQuestion } from '../../../ui/components/content/AccountQuestion';
import { ImagePreviewDialog } from '../../../ui/components/dialogs/ImagePreviewDialog';
import { SelectField } from '../../../ui/components/fields/SelectField';
import { dialogState, Screen } from '../../../ui/Screen';
import { ScreenFrame } from '../../../ui/ScreenFrame';

const start = {
  ...dialogState,
  /** Undefined until the list has arrived. */
  arrayAccounts: undefined as AccountRow[] | undefined,
  selectedAccountObj: undefined as AccountRow | undefined,
  isImageDialogVisible: false,
};

/** For which account a bill is wanted. */
export class RequestForInstantBillsScreen extends Screen<object, typeof start> {
  state = start;

  componentDidMount() {
    this._apiCallGetUserAccountsInfo();
  }

  async _apiCallGetUserAccountsInfo() {
    const user = await UserManager.getInstance().getUserModel();
    if (!user?.userId) return this.setState({ arrayAccounts: [] });
    await this.callServer({
      ...ownAccountsCall(user.userId, (arrayAccounts) => this.setState({ arrayAccounts })),
      form: new Form().cipher('UserID', user.userId),
      repeat: 'after reply',
      offline: 'dialog',
      failed: 'some error',
    });
  }

  /** Says whether the list may open. One that has not arrived is asked for again. */
  _onSelectAccountClicked = async () => {
    if (!this.state.arrayAccounts) {
      await this._apiCallGetUserAccountsInfo();
      await new Promise<void>((drawn) => this.setState({}, drawn));
    }
    const { arrayAccounts } = this.state;
    if (!arrayAccounts) return false;
    const hasNone = arrayAccounts.length <= 1 && arrayAccounts.every(lacksNewNumber);
    return this.passes([[hasNone, Strings.err_msg_no_accounts_found_smr]]);
  };

  _onSubmit = () => {
    const { selectedAccountObj, isLoading } = this.state;
    if (isLoading) return;
    if (selectedAccountObj) MyNavigation.goToRequestForInstantBillDetailsScreen(this.caller, selectedAccountObj);
    else this._showError(Strings.err_msg_select_account_number, this.fields.selectedAccountObj);
  };

  render() {
    const { arrayAccounts = [], selectedAccountObj, isImageDialogVisible } = this.state;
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
