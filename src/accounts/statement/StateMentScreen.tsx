/*
 * Loads the bills of an account and then its payments, shows both for one year at a time, and
 * writes all years into a PDF. The bills have to come first: they give the years and the first
 * rows, and the payments are then merged in by building the rows anew. The drawn rows are state,
 * while the bills and payments behind them stay in fields for the PDF. If the payments are still
 * missing at download, they are asked for again.
 */
import { ownBillsCall } from '@/accounts/ownBillsCall';
import { pdfName } from '@/accounts/pdfName';
import { PermissionHelper } from '@/app/device/PermissionHelper';
import { isAndroid } from '@/app/helpers/CommonUtils';
import { textOf } from '@/app/helpers/JsonHelpers';
import { MyNavigation, type ParamsOf } from '@/app/navigation/MyNavigation';
import type { BillListRow } from '@/app/replies/bills';
import { Form } from '@/app/server/Form';
import { Session } from '@/app/session/Session';
import { Strings } from '@/app/texts/Strings';
import { logError } from '@/platform/log';
import { savePdf } from '@/platform/savePdf';
import { viewBill } from '@/shared/bills/billLists';
import { NotLoaded } from '@/ui/components/content/NotLoaded';
import { dialogState, Screen, type DialogState } from '@/ui/screen/Screen';
import { ScreenFrame } from '@/ui/screen/ScreenFrame';
import type { FailurePolicy } from '@/ui/screen/serverCall';

import {
  readBills,
  readPayments,
  sheetRows,
  yearsOf,
  type StatementBill,
  type StatementPayment,
  type StatementSheetRow,
} from './statement';
import { processData, statementHtml } from './statementDocument';
import { StatementSheet, TotalLine } from './StatementSheet';
import { YearTabs } from './YearTabs';

type State = {
  yearsData: string[];
  SelectedYear: string;
  /** The rows of every year. */
  formatedDataArray: StatementSheetRow[];
  /** False for an account without bills. */
  showView: boolean;
  /**
   * Puts a retry in place of the table. An empty list sets it too, but then `showView` is false
   * and hides both.
   */
  areBillsMissing: boolean;
};

/** The bills of an account and what was paid on them, year by year, and all of it as a PDF. */
export class StateMentScreen extends Screen<ParamsOf<'StateMentScreen'>, State> {
  state: State & DialogState = {
    ...dialogState,
    yearsData: [],
    SelectedYear: '',
    formatedDataArray: [],
    showView: true,
    areBillsMissing: false,
  };

  /** Both are missing until they have arrived. */
  private bills?: StatementBill[];
  /**
   * Undefined and an empty list differ: the first shows the total as unknown, the second as
   * nothing paid. `render` reads this field directly, so a change shows with the `setState` that
   * follows it.
   */
  private payments?: StatementPayment[];
  /**
   * Stops a second tap from starting another PDF. As a field it holds at once, where state might
   * change only after that tap.
   */
  private isWriting = false;

  componentDidMount() {
    if (Session.signedInUser) this._StatisticsGetAPI();
  }

  /**
   * Success is read from `this.bills`, so `_onBills` must have run by the time the call ends. The
   * retry button comes here too, and a good reply clears the flag.
   */
  _StatisticsGetAPI = async () => {
    await this.callServer(ownBillsCall(textOf(this.account.OldAccountNo), this._onBills));
    this.setState({ areBillsMissing: !this.bills });
  };

  /**
   * The empty object lets the account numbers be read as undefined when no account was passed.
   */
  get account() {
    return this.params.selectedGroupObj ?? {};
  }

  /**
   * No list is an error and leaves the retry on show. An empty list hides the content, and closing
   * its message leaves the screen.
   */
  _onBills = (list?: BillListRow[] | null) => {
    if (!list) return this._showErrorDialog(false);
    if (list.length === 0) {
      this.setState({ showView: false });
      return this._showErrorDialog(false, Strings.no_data_found);
    }
    const bills = readBills(list);
    const yearsData = yearsOf(bills);
    this.bills = bills;
    // The bills are drawn at once with no payments among them. The payments follow silently, since
    // the screen is already of use without them.
    this.setState({ yearsData, SelectedYear: yearsData[0], formatedDataArray: sheetRows(bills, []) });
    this._StatementScreenGetAPI(bills, { offline: 'silent', failed: 'silent' });
  };

  /**
   * `policy` is spread after `failures`, so its entries win. The PDF passes none and thus keeps
   * the defaults of this call.
   */
  _StatementScreenGetAPI(bills: StatementBill[], policy?: FailurePolicy) {
    return this.callServer({
      operation: 'GET_STATEMENT_API',
      form: new Form().text('actNum', this.account.NewAccountNo),
      failures: 'plain',
      ...policy,
      onSuccess: (rows) => {
        this.payments = readPayments(rows);
        this.setState({ formatedDataArray: sheetRows(bills, this.payments) });
      },
    });
  }

  /**
   * Other errors leave the customer on the screen.
   */
  _onErrorDialogClosed() {
    if (!this.state.showView) this._leave();
  }

  _leave = () => MyNavigation.goBack(this.caller);

  checkPermission = () =>
    PermissionHelper.requestSavingPermissions('downloads', this.generatePDF, this._showPermissionPrompt);

  /**
   * `isWriting` is set before the first `await`, or two quick taps could both get past the check.
   */
  generatePDF = async () => {
    const { bills, account } = this;
    if (!bills || this.isWriting) return;
    this.isWriting = true;
    try {
      // Without its payments the document would say that none were made.
      if (!this.payments) await this._StatementScreenGetAPI(bills);
      // Asking again may have failed as well.
      if (!this.payments) return;
      this._showLoading();
      const name = pdfName(`${textOf(account.NewAccountNo)}(${textOf(account.OldAccountNo)})`);
      const offer = await savePdf(statementHtml(account, processData(bills, this.payments)), name, this._hideLoading);
      if (offer === 'no viewer') this._showErrorDialog(false, Strings.err_msg_no_viewer_for_saved_file);
    } catch (error) {
      logError('The statement could not be written', error);
      this._showErrorDialog(false, isAndroid() && error instanceof Error ? error.message : undefined);
    } finally {
      // Runs on the early return too, so a later tap can try again.
      this.isWriting = false;
    }
  };

  render() {
    const { yearsData, SelectedYear, formatedDataArray, showView, areBillsMissing } = this.state;
    // Only the view is narrowed to a year; `generatePDF` works from the full bills and payments.
    const listData = formatedDataArray.filter(({ year }) => year === SelectedYear);
    // The total line gets no rows until the payments are there, so that it does not claim a total
    // too early. The `key` mounts a new sheet for each year, which starts its list at the top
    // again.
    return (
      <ScreenFrame
        screen={this}
        state={this.state}
        title={Strings.statement}
        header={{ onLastIconClick: this._leave }}
        scrolls={false}
      >
        {showView && areBillsMissing && <NotLoaded msg={Strings.bills_not_loaded} onRetry={this._StatisticsGetAPI} />}
        {showView && !areBillsMissing && (
          <>
            <YearTabs
              years={yearsData}
              value={SelectedYear}
              onChange={(year) => this.setState({ SelectedYear: year })}
            />
            <TotalLine
              rows={this.payments && listData}
              onDownload={isAndroid() ? this.checkPermission : this.generatePDF}
            />
            <StatementSheet key={SelectedYear} rows={listData} onBill={(bill) => viewBill(this.caller, bill)} />
          </>
        )}
      </ScreenFrame>
    );
  }
}
