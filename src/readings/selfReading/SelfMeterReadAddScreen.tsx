import { Image, Keyboard } from 'react-native';

import type { AttachmentSlot } from '@/app/device/attachments';
import { DISPLAY_DATE_FORMAT, readDate } from '@/app/helpers/DateFormatter';
import { requestNumberOf, textOf } from '@/app/helpers/JsonHelpers';
import { isGsmNumberValid, isValidFloatNumber } from '@/app/helpers/Validators';
import { MyNavigation, type ParamsOf } from '@/app/navigation/MyNavigation';
import type { CustomerInfo } from '@/app/replies/accounts';
import type { LatestBilledRead } from '@/app/replies/readings';
import { Form } from '@/app/server/Form';
import { Session } from '@/app/session/Session';
import { UserManager } from '@/app/session/UserManager';
import { Strings } from '@/app/texts/Strings';
import { ReviewSummary } from '@/requests/common/blocks/ReviewSummary';
import { contactFields } from '@/requests/common/fields/contact';
import { AlternateNumberField } from '@/requests/common/fields/ContactFields';
import { customerForm } from '@/shared/accounts/accountCalls';
import { RippleButton } from '@/ui/components/buttons/RippleButton';
import { Section } from '@/ui/components/content/Section';
import { RequestTakenDialog } from '@/ui/components/dialogs/RequestTakenDialog';
import { DocumentSlots } from '@/ui/components/documents/DocumentSlots';
import { DateField } from '@/ui/components/fields/DateField';
import { LabeledTextInput } from '@/ui/components/fields/LabeledTextInput';
import { Text } from '@/ui/components/Text';
import { isBlank, type Check } from '@/ui/forms/checks';
import { hasFile, slotFields } from '@/ui/forms/slots';
import { Needed } from '@/ui/screen/Needed';
import { dialogState, Screen } from '@/ui/screen/Screen';
import { ScreenFrame } from '@/ui/screen/ScreenFrame';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { rem } from '@/ui/theme/stylesheet';

import { ComparisonNotice, newNotice, type Notice } from './ComparisonNotice';
import { ApplicantDetails, CustomerNames, PreviousReading } from './ReadingDetails';
import { BILL, PHOTO, pickerRules, readingForm, slotOf } from './readingRequest';
import { dayLimits, isOutsideWindow, lacksJustification, standstillOf, type Justification } from './rules';
import { SmrAccountHeader } from './SmrAccountHeader';

type State = {
  customerInfo?: CustomerInfo;
  lastbillreadData?: LatestBilledRead | null;
  figure: string;
  date?: Date;
  alternateNumber: string;
  justification?: Justification;
  notice?: Notice;
  /** Of the accepted reading, while that is told. */
  requestCode?: string;
};

/** Takes a new reading, or corrects one that was sent back. */
export class SelfMeterReadAddScreen extends Screen<ParamsOf<'SelfMeterReadAddScreen'>, State> {
  private readonly saved = this.params.itemData.ResultData ?? {};
  private readonly storedDocuments = this.params.itemData.ResultDoc ?? {};
  // The pickers change slots in place.
  private readonly photo = slotOf(PHOTO, this.storedDocuments);
  private readonly storedBill = slotOf(BILL, this.storedDocuments);
  private readonly removedTokens: string[] = [];

  state: State & typeof dialogState = {
    ...dialogState,
    figure: textOf(this.saved.SMRCurrentWaterMeterReading),
    date: readDate(textOf(this.saved.CurrentMeterReadingDate)),
    alternateNumber: UserManager.getMobileNumberWithoutCountryCode(textOf(this.saved.SecondContact)),
    justification: this.params.isEditMode
      ? {
          comment: textOf(this.saved.ApplicantComments),
          ...(hasFile(this.storedBill) && { reason: 'bill', bill: this.storedBill }),
        }
      : undefined,
  };

  private readonly record = new Needed(this, () => ({
    operation: 'GET_CUSTOMER_INFO_SERVICE',
    form: customerForm(this.params.selectedAccountObj),
    refused: () => Strings.smr_not_available,
    isWhole: ({ latestReadDateTime }) => !!latestReadDateTime,
    unusableMsg: Strings.smr_not_available,
    onSuccess: (customerInfo) => this.setState({ customerInfo }),
  }));

  componentDidMount() {
    this.record.load();
    this.loadBilledRead();
  }

  /** It is only sent, and a reading can do without it. */
  private loadBilledRead() {
    this.callServer({
      operation: 'GET_SMR_BillREAD',
      form: new Form()
        .text('accountId', '')
        .cipher('legacyId', textOf(this.params.selectedAccountObj.OldAccountNo).trim()),
      failures: 'quiet',
      offline: 'silent',
      refused: () => Strings.err_msg_some_error_occurred,
      onSuccess: (lastbillreadData) => this.setState({ lastbillreadData }),
    });
  }

  /** Which days there are depends on the record. */
  _mayPickDate = () => {
    const mayPick = () => !this._asksForJustification();
    return this.record.hasCome ? mayPick() : this.record.ensure().then((isThere) => isThere && mayPick());
  };

  _onFigureLeft = () => {
    const { figure } = this.state;
    const refuse = (message: string) => this.setState({ figure: '', date: undefined }, () => this._showError(message));
    if (figure.includes('-')) refuse(Strings.err_msg_enter_Valid_current_meter_reading);
    else if (!isBlank(figure) && Number(figure) === 0) refuse(Strings.invalid_meter_reading);
    else this._asksForJustification();
  };

  /** Opens the notice when the figure has need of it. Nothing else may open then. */
  _asksForJustification() {
    const { figure, customerInfo, justification } = this.state;
    const standstill = standstillOf(figure, customerInfo);
    if (!standstill || !lacksJustification(standstill, justification)) return false;
    Keyboard.dismiss();
    this.setState(({ notice }) => ({ notice: notice ?? newNotice(standstill, justification?.comment) }));
    return true;
  }

  _onDateSelected = (date: Date) => {
    const { customerInfo } = this.state;
    if (!customerInfo) return;
    const isRefused = isOutsideWindow(date, customerInfo);
    this.setState({ date: isRefused ? undefined : date });
    if (isRefused) this._showErrorDialog(false, Strings.error_messageDate);
  };

  _onChildItemDeleted = (_slots: AttachmentSlot[], token?: string) => {
    if (token) this.removedTokens.push(token);
    this.forceUpdate();
  };

  /** The bill of a new reading stays in the notice. */
  get slots() {
    const bill = this.params.isEditMode && this.state.justification?.bill;
    return bill ? [this.photo, bill] : [this.photo];
  }

  checks(): Check[] {
    const { figure, date, alternateNumber: number } = this.state;
    return [
      [isBlank(figure), Strings.err_msg_enter_current_reading, this.fields.figure],
      [
        !isValidFloatNumber(figure) || Number(figure) <= 0,
        Strings.err_msg_enter_valid_current_reading,
        this.fields.figure,
      ],
      [!date, Strings.err_msg_select_reading_date, this.fields.date],
      [!!number && !isGsmNumberValid(number), Strings.err_msg_invalid_contact_number, contactFields.alternateNumber],
      ...this.slots.map((slot): Check => [!hasFile(slot), Strings.err_msg_upload_documents, slotFields(slot).files]),
    ];
  }

  _onSubmit = async () => {
    if (!(await this.record.ensure())) return;
    if (this._asksForJustification() || !this.passes(this.checks())) return;
    const text = this.params.isEditMode ? Strings.sure_to_update_request : Strings.sure_to_submit_request;
    if (await this.confirm({ text, noText: Strings.no })) this._apiCallNewSubmitSMR();
  };

  _apiCallNewSubmitSMR = () => {
    const { selectedAccountObj: account, isEditMode, sendBackItem: task } = this.params;
    const { customerInfo, lastbillreadData, figure, date, alternateNumber, justification } = this.state;
    if (!customerInfo) return;
    const userId = Session.user.userId;
    const droppedBills = justification?.bill === this.storedBill ? [] : (this.storedBill.arrayChildAttachments ?? []);
    const removedTokens = [...this.removedTokens, ...droppedBills.flatMap(({ Token }) => Token || [])];
    this.callServer({
      operation: isEditMode ? 'UPDATE_PANEL_DATA' : 'SUBMIT_NEW_SMR',
      form: readingForm({
        ...{ account, userId, customerInfo, lastbillreadData, alternateNumber, justification },
        reading: { figure, date },
        photo: this.photo,
        edit: isEditMode ? { task, saved: this.saved, removedTokens } : undefined,
      }),
      about: { readingOf: customerInfo.accountId },
      failures: 'plain',
      offline: 'silent',
      repeat: 'after failure',
      onSuccess: (data) => this.setState({ requestCode: requestNumberOf(data) }),
    });
  };

  _onDone = () =>
    this.closeThen({ requestCode: undefined }, () => MyNavigation.clearStackAndGoToDashboard(this.caller));

  renderDialogs() {
    const { isEditMode } = this.params;
    const { notice, requestCode } = this.state;
    return (
      <>
        <ComparisonNotice
          screen={this}
          notice={notice}
          onChange={(changed) => this.setState({ notice: changed })}
          onOk={(justification) => this.setState({ justification, notice: undefined })}
          onCancel={() => this.setState({ figure: '', date: undefined, justification: undefined, notice: undefined })}
        />
        <RequestTakenDialog
          isVisible={requestCode !== undefined}
          successMsg={isEditMode ? Strings.request_re_submited_complete_msg : Strings.your_request_sucess}
          requestNoTitle={Strings.your_request_number_is}
          requestNo={requestCode}
          onOkClick={this._onDone}
        />
      </>
    );
  }

  render() {
    const { selectedAccountObj: account, lastMeterInfoObj, isEditMode, sendBackItem } = this.params;
    const { customerInfo, figure, date, alternateNumber } = this.state;
    const { uri } = this.photo.attachmentFile;
    return (
      <ScreenFrame screen={this} state={this.state} title={Strings.self_meter_read} dialogs={this.renderDialogs()}>
        {isEditMode && <ReviewSummary task={sendBackItem} account={account} comments={this.saved.CSRComments} />}
        <SmrAccountHeader selectedAccountObj={account} />
        <PreviousReading record={customerInfo} otherMeterNumber={lastMeterInfoObj.MeterNo} />
        <Section>
          <LabeledTextInput
            field={this.fields.figure}
            placeholder={Strings.current_water_meter_reading}
            differentHintPlaceholder={Strings.enter_current_meter_reading}
            isMandatory
            keyboardType="numeric"
            maxLength={8}
            value={figure}
            onFocus={() => this.setState({ justification: undefined })}
            onTextChange={(text) => this.setState({ figure: text, date: undefined })}
            onUnFocus={this._onFigureLeft}
          />
          <DateField
            {...dayLimits(customerInfo, account)}
            field={this.fields.date}
            label={Strings.reading_date}
            hint={DISPLAY_DATE_FORMAT}
            isMandatory
            value={date}
            mayOpen={this._mayPickDate}
            onSelect={this._onDateSelected}
          />
          <AlternateNumberField value={alternateNumber} onChange={(text) => this.setState({ alternateNumber: text })} />
          <CustomerNames record={customerInfo} />
        </Section>
        {isEditMode && <ApplicantDetails saved={this.saved} />}
        <Section>
          <Text style={[CommonStyles.semiBoldText, { fontSize: rem(13) }]}>{Strings.max_attach_size_should_be_10}</Text>
          <DocumentSlots
            {...pickerRules}
            screen={this}
            arrayAttachments={this.slots}
            onDocumentPickedSuccess={() => this.forceUpdate()}
            onChildItemDeleted={this._onChildItemDeleted}
          />
          {!!uri && <Image aria-hidden source={{ uri }} resizeMode="contain" style={{ height: rem(115) }} />}
        </Section>
        <RippleButton btnText={Strings.submit} btnClickEvent={this._onSubmit} marginTop="25rem" />
      </ScreenFrame>
    );
  }
}
