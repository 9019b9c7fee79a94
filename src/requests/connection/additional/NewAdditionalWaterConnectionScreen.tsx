import { isAmount } from '../../../app/CommonUtils';
import { Form } from '../../../app/Form';
import { giveEmptyIfNullOrEmpty, isJsonEmpty } from '../../../app/JsonHelpers';
import type { AccountRow } from '../../../app/replies/accounts';
import { Strings } from '../../../app/Strings';
import { isArabic } from '../../../app/Validators';
import { AppButton } from '../../../ui/components/buttons/AppButton';
import { AccountStep } from '../../common/AccountStep';
import type { Detail } from '../../common/Details';
import { OfficerComments } from '../../common/OfficerComments';
import { RequestSummary } from '../../common/RequestSummary';
import type { Row } from '../../common/wizard';
import { additionalConnection, isChildFeeDue } from './wizard';

const holder: Detail[] = [
  ['customer_name', 'personName', 'CustomerName'],
  ['customer_name_arabic', 'personNameArabic', 'CustomerNameArabic'],
  ['gsm_number', 'gsmNumber', 'GSMNumber'],
  ['email_id', 'emailId', 'EmailID'],
  ['cr_number_civil_id', 'civilId', null],
];

/** Which of the customer's accounts is to have more connections. */
export class NewAdditionalWaterConnectionScreen extends AccountStep {
  readonly wizard = additionalConnection;
  readonly step = 1;

  readonly accountDetails: Detail[] = [['legacy_account_number', 'legacyId', 'LegacyID']];

  get details(): Detail[] {
    return holder.filter(([, , inSaved]) => inSaved || !this.task);
  }

  holderBefore() {
    return {};
  }

  /** A saved request has all that the lists would tell. */
  loadLists(): Promise<unknown> {
    return this.task ? this._apiCallGetUserAccountsInfo() : super.loadLists();
  }

  numberOf({ OldAccountNo, NewAccountNo }: AccountRow) {
    const isLegacy = !giveEmptyIfNullOrEmpty(NewAccountNo);
    return { number: isLegacy ? OldAccountNo : NewAccountNo, isLegacy };
  }

  acceptAccount(row: AccountRow) {
    this._apiCallGetPrepaidPostpaidOutstanding(row);
  }

  _apiCallGetPrepaidPostpaidOutstanding = (row: AccountRow) =>
    this.callServer({
      operation: 'GetPrepaidPostpaidOutstanding',
      form: new Form().cipher('accountNum', this.numberOf(row).number?.trim()),
      latest: 'account',
      offline: 'silent',
      failures: 'plain',
      onSuccess: (amount) => {
        // Without an amount nobody knows that nothing is owed.
        if (!isAmount(amount)) return this._showErrorDialog(false);
        if (Number(amount) > 0) {
          this.chooseAccount();
          this._showErrorDialog(false, Strings.err_msg_owes_for_earlier_connection);
          return;
        }
        if (!isJsonEmpty(this.request.customer)) this._apiCallGetDropDownData();
        super.acceptAccount(row);
      },
    });

  /** The account of a saved request is still one of the customer's, or the request can't go on. */
  _setAlreadySavedValuesForEditMode(saved: Row) {
    const isSaved = (row: AccountRow) => {
      const { number, isLegacy } = this.numberOf(row);
      return number === (isLegacy ? saved.LegacyID : saved.AccountNumber);
    };
    if (this.state.arrayAccounts.some(isSaved)) return super._setAlreadySavedValuesForEditMode(saved);
    this.updateRequest({ saved: {}, storedDocuments: {} });
    this._showErrorDialog(false, Strings.err_msg_some_error_occurred);
  }

  /** A name in other letters can be put right. */
  isArabicName(known: string) {
    return isArabic(known);
  }

  fault() {
    return this.accountFault() ?? this.nameFault() ?? this.numberFault();
  }

  accountFault() {
    if (!this.task && !this.state.accountId.trim()) return Strings.err_enter_account_id;
    return super.accountFault();
  }

  private nameFault() {
    const { customerNameArabic } = this.state;
    if (customerNameArabic && !isArabic(customerNameArabic)) return Strings.err_msg_enter_name_arabic;
  }

  renderSummary() {
    const { ServiceReferenceNumber, Status } = this.task ?? {};
    if (!this.task || !this.isLoaded) return null;
    return (
      <>
        <RequestSummary
          request={this.request}
          known={{ ServiceRequestNo: ServiceReferenceNumber, ReviewStatus: Status }}
        />
        <OfficerComments log={this.request.saved.InitiatorCommentLog} />
      </>
    );
  }

  renderButtons() {
    if (!isChildFeeDue(this.request)) return super.renderButtons();
    const payNow = () => this.onceLoaded(() => this.pay());
    return (
      <>
        <AppButton isOutlineButton btnText={Strings.pay_now} btnClickEvent={() => this._onSubmit(payNow)} />
        <AppButton btnText={Strings.continue} btnClickEvent={() => this._onSubmit()} />
      </>
    );
  }
}
