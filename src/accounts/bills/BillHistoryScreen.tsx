import { isRealText, isSet, textOf } from '@/app/helpers/JsonHelpers';
import { MyNavigation, type ParamsOf } from '@/app/navigation/MyNavigation';
import { Form } from '@/app/server/Form';
import { Session } from '@/app/session/Session';
import { latin } from '@/app/texts/latin';
import { Strings } from '@/app/texts/Strings';
import { toBillRows, type BillHistoryRow, type BillListEntry } from '@/shared/bills/bill';
import { askForBillMonths, viewBill } from '@/shared/bills/billLists';
import { BillTable, type BillAction } from '@/shared/bills/BillTable';
import { SuccessDialog } from '@/ui/components/dialogs/SuccessDialog';
import { dialogState, Screen, type DialogState } from '@/ui/screen/Screen';
import { ScreenFrame } from '@/ui/screen/ScreenFrame';

import { EmailBillSheet } from './EmailBillSheet';

type State = {
  arrayBills: BillListEntry[];
  selectedBillForEmail?: BillHistoryRow;
  isEmailBillConfirmDialogVisible: boolean;
  isSuccessEmailSentDialogVisible: boolean;
};

const MONTHS = 12;

/** The bills of an account's last year, to view, download or have sent by e-mail. */
export class BillHistoryScreen extends Screen<ParamsOf<'BillHistoryScreen'>, State> {
  state: State & DialogState = {
    ...dialogState,
    arrayBills: [],
    isEmailBillConfirmDialogVisible: false,
    isSuccessEmailSentDialogVisible: false,
  };

  private readonly user = Session.user;

  componentDidMount() {
    this._updateIncomingBillHistoryList();
  }

  /** The bills stand there at once; the months without one join them when the last bill run is known. */
  async _updateIncomingBillHistoryList() {
    const { accountInfo } = this.params;
    if (!accountInfo) return;
    const rows = toBillRows(accountInfo.BillList);
    if (!rows) return this._showErrorDialog(false);
    this.setState({ arrayBills: rows });
    const months = await askForBillMonths(this, rows, MONTHS);
    if (months.length > 0) this.setState({ arrayBills: months });
  }

  get userEmailId() {
    return textOf(this.user.userOtherData.EmailID);
  }

  _onEmailClick = (bill: BillHistoryRow) =>
    this.setState({ selectedBillForEmail: bill, isEmailBillConfirmDialogVisible: true });

  _hideEmailSheet = () => this.setState({ isEmailBillConfirmDialogVisible: false });

  _onEmailConfirmed = (bill: BillHistoryRow) =>
    this.closeThen({ isEmailBillConfirmDialogVisible: false }, () => this._apiCallEmailBill(bill));

  _apiCallDownloadBill = ({ NewAccountNo, BID, BillMonth }: BillHistoryRow) =>
    this.callServer({
      operation: this.user.userId ? 'DOWNLOAD_BILL_PDF_LOGGED_IN_USER' : 'DOWNLOAD_BILL_PDF',
      form: new Form()
        .cipher('AccNum', NewAccountNo)
        .cipher('billID', BID)
        .cipher('index', '0')
        .cipher('billMonth', BillMonth),
      failures: 'plain',
      latest: 'download',
      onSuccess: ({ File64 }) => {
        if (isRealText(File64))
          MyNavigation.goToPdfDownloadViewScreen(this.caller, File64, NewAccountNo, BillMonth.trim());
        else this._showErrorDialog(false);
      },
    });

  _apiCallEmailBill = (bill: BillHistoryRow) =>
    this.callServer({
      operation: 'EMAIL_BILL',
      form: new Form()
        .cipher('Accountnumber', bill.NewAccountNo)
        .cipher('UserName', textOf(this.user.userOtherData.UserName))
        .cipher('EmailId', this.userEmailId)
        .cipher('CurrentMonthCharge', bill.MonthCharges)
        .cipher('TatalAmount', bill.TotalPayable)
        .text('DueDate', bill.DueDate)
        .text('Monthyear', bill.BillMonth.trim())
        .cipher('billID', bill.BID),
      failures: 'sessionless',
      repeat: 'after reply',
      onSuccess: () => this.setState({ isSuccessEmailSentDialogVisible: true }),
    });

  get actions(): BillAction[] {
    const { userId, userOtherData } = this.user;
    const email: BillAction = { glyph: 'email', label: Strings.email_bill, onPress: this._onEmailClick };
    return [
      { glyph: 'visibility', label: Strings.view_bill, onPress: (bill) => viewBill(this.caller, bill) },
      { glyph: 'download', label: Strings.download_bill, onPress: this._apiCallDownloadBill },
      ...(userId && isSet(userOtherData.IsEmailVerified) ? [email] : []),
    ];
  }

  _renderDialogs() {
    return (
      <>
        <EmailBillSheet
          isVisible={this.state.isEmailBillConfirmDialogVisible}
          selectedBillForEmail={this.state.selectedBillForEmail}
          emailId={this.userEmailId}
          onOkClick={this._onEmailConfirmed}
          onBackdropPress={this._hideEmailSheet}
        />
        <SuccessDialog
          isVisible={this.state.isSuccessEmailSentDialogVisible}
          successMsg={`${Strings.ebill_sent_success_msg} ${latin(this.userEmailId)}`}
          onOkClick={() => this.setState({ isSuccessEmailSentDialogVisible: false })}
        />
      </>
    );
  }

  render() {
    return (
      <ScreenFrame screen={this} state={this.state} title={Strings.bill_history} dialogs={this._renderDialogs()}>
        <BillTable entries={this.state.arrayBills} actionsTitle={Strings.actions} actions={this.actions} />
      </ScreenFrame>
    );
  }
}
