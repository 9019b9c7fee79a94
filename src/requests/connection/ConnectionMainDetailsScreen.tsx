/*
 * Collects who applies for a new connection, filled in from the profile and then from a saved
 * request. For an individual, reading the profile also starts two server checks: the answer of the
 * civil register enables the submit button, and an outstanding amount raises an error that leads
 * to the dashboard once closed. The editable flags set from the profile decide which inputs are
 * open and which identity and contact values are validated. The outcome of the register check
 * travels on in the entries, where the step with the other details reads it.
 */
import { FieldCipher } from '../../app/FieldCipher';
import { Form } from '../../app/Form';
import { isJsonEmpty, textOf } from '../../app/JsonHelpers';
import { MyNavigation } from '../../app/MyNavigation';
import { Strings } from '../../app/Strings';
import { CONNECTION_TYPE_PERMANENT, PROPERTY_TYPE_NEW } from '../../app/tables/connection';
import { COUNTRY_CODE, UserManager } from '../../app/UserManager';
import { isArabic, isEmailValid, isGsmNumberValid, isNameValid, isNationalIdValid } from '../../app/Validators';
import { GsmNumberInput } from '../../ui/components/fields/GsmNumberInput';
import { LabeledTextInput } from '../../ui/components/fields/LabeledTextInput';
import { RippleButton } from '../../ui/components/buttons/RippleButton';
import type { ServerCall } from '../../ui/serverCall';
import { colorTextGreyDark } from '../../ui/theme/Colors';
import { FirstStep, firstStepState } from '../common/FirstStep';
import { RadioQuestion } from '../common/RadioQuestion';
import { Section } from '../common/Section';
import type { Row } from '../common/wizard';
import { NO, YES } from './codes';
import { NewConnectionDataStore } from './NewConnectionDataStore';
import { connectionWizard, singleConnection } from './wizard';

/**
 * State holds phone numbers without the country code; `entries` puts it back.
 */
const localNumber = (value: unknown) => UserManager.getMobileNumberWithoutCountryCode(textOf(value));

/** Who applies for the connection. Individuals are checked against the civil register and for debts. */
export class ConnectionMainDetailsScreen extends FirstStep {
  /**
   * The editable flags start out false, so those inputs stay locked until the profile has been
   * read. `isUserVerified` has three values: undefined for no answer yet, then `YES` or `NO`.
   */
  state = {
    ...firstStepState,
    connectionType: CONNECTION_TYPE_PERMANENT as string,
    nationalId: '',
    crNumber: '',
    name: '',
    nameArabic: '',
    gsmNumber: '',
    alternateConactNumber: '',
    emailId: '',
    isNationalIdEditable: false,
    isCrNumberEditable: false,
    isArabicNameEditable: false,
    isPhoneEditable: false,
    isEmailEditable: false,
    /** What the civil register says, once it has answered. */
    isUserVerified: undefined as string | undefined,
    isOutStandingDialogVisible: false,
  };

  readonly step = 1;
  readonly listsCall: Partial<ServerCall<'NC_DROPDOWN'>> = { call: 'formToken' };

  get wizard() {
    return connectionWizard(this.params);
  }

  /**
   * Compares by identity, so `connectionWizard` must return the shared object.
   */
  get isSingle() {
    return this.wizard === singleConnection;
  }

  /**
   * The later steps keep their sections in this store. The reset belongs here, on mounting the
   * first step, as doing it later would lose what they hold.
   */
  componentDidMount() {
    super.componentDidMount();
    NewConnectionDataStore.resetAllData();
  }

  /**
   * Opens a field for input where the profile has no usable value: no id, a phone number under 7
   * characters or an email under 5. The phone's length is measured as the profile holds it, before
   * the country code is cut off, so '123456' opens the field and '1234567' locks it.
   */
  _setProfileValues({ NationalID, CRNumber, FullNameEn, FullNameAr, MobileNumber, EmailID }: Row) {
    // With a task at hand, id, CR number, phone and email are locked whatever the profile says.
    // The Arabic name is the exception and depends on its script alone.
    const isNew = !this.task;
    // Decrypted ahead of `setState` because it is needed twice: as the value, and for the flag,
    // which has to test the plain text.
    const nameArabic = FieldCipher.decryptField(FullNameAr);
    this.setState({
      nationalId: textOf(NationalID),
      crNumber: textOf(CRNumber),
      name: FieldCipher.decryptField(FullNameEn),
      nameArabic,
      gsmNumber: localNumber(MobileNumber),
      emailId: textOf(EmailID),
      isNationalIdEditable: isNew && !textOf(NationalID),
      isCrNumberEditable: isNew && !textOf(CRNumber),
      isArabicNameEditable: !isArabic(nameArabic),
      isPhoneEditable: isNew && textOf(MobileNumber).length < 7,
      isEmailEditable: isNew && textOf(EmailID).length < 5,
    });
    // An organisation goes through neither check, and `renderButtons` doesn't wait for one. For a
    // person the two calls start together and may answer in any order, since they set different
    // state.
    if (!this.isPerson) return;
    this._apiCallCheckCivilId(textOf(NationalID));
    this._apiCallCheckCustomerCredit(textOf(NationalID));
  }

  /** The profile goes before the saved request, which fills in what the profile lacks. */
  _setAlreadySavedValuesForEditMode(saved: Row) {
    // `||` lets the profile win: an id of '999' stays, while an empty one takes the saved '123'.
    // The fields without it are replaced by the saved values. The updater form matters here, as it
    // sees the profile's values even if their `setState` is still pending.
    this.setState(({ nationalId, crNumber, gsmNumber, emailId }) => ({
      connectionType: textOf(saved.ConnectionType),
      name: textOf(saved.CustomerName),
      nameArabic: textOf(saved.CustomerNameArabic),
      isArabicNameEditable: !isArabic(saved.CustomerNameArabic),
      alternateConactNumber: localNumber(saved.SecondContact),
      nationalId: nationalId || textOf(saved.NationalID),
      crNumber: crNumber || textOf(saved.CRNumber),
      gsmNumber: gsmNumber || localNumber(saved.GSMNumber),
      emailId: emailId || textOf(saved.EmailID),
    }));
  }

  _apiCallCheckCivilId = (nationalId: string) =>
    this.callServer({
      operation: 'CHECK_CIVIL_ID',
      form: new Form().text('CID', nationalId),
      offline: 'silent',
      failures: 'sessionless',
      // The loose comparison takes 0 and '0' alike as not found. A successful answer is what sets
      // this value, and the submit button waits for it.
      onSuccess: (found) => this.setState({ isUserVerified: found == 0 ? NO : YES }),
    });

  /**
   * Runs without a loading indicator, so the applicant can go on filling in the form until a debt
   * turns up.
   */
  _apiCallCheckCustomerCredit = (nationalId: string) =>
    this.callServer({
      operation: 'CHECK_CUSTOMER_CREDIT_SERVICE',
      form: new Form().text('CID', nationalId),
      loading: 'none',
      offline: 'silent',
      failures: 'sessionless',
      onSuccess: ({ outstandingAmount }) => {
        // Written as a negated `>` on purpose: a missing amount is not greater than 0 and ends
        // here, whereas `<= 0` would be false for undefined and let it through to the error. An
        // amount that arrives as text, such as '12.5', is compared as a number.
        if (!(outstandingAmount > 0)) return;
        // Marks the error as the one about debts, so that `_onErrorDialogClosed` can tell it from
        // the others, after which the applicant stays on this step.
        this.setState({ isOutStandingDialogVisible: true });
        this._showErrorDialog(false, Strings.you_cannot_continue_something_is_wrong);
      },
    });

  /** Who owes something can't ask for more. */
  _onErrorDialogClosed() {
    if (this.state.isOutStandingDialogVisible) MyNavigation.clearStackAndGoToDashboard(this.caller);
  }

  /**
   * The lists have to be there too; an empty set of lists counts as not loaded.
   */
  get isLoaded() {
    return super.isLoaded && !isJsonEmpty(this.request.lists);
  }

  /**
   * Stays false until the step is loaded, whatever the inherited getter says by then.
   */
  get waitsForPayment() {
    return this.isLoaded && super.waitsForPayment;
  }

  pay() {
    MyNavigation.goToMyNewPaymentScreen(this.caller, this.request.saved.CaseID, this.task, '', '', 'NCS_NCM');
  }

  /**
   * While a payment is awaited the form is not checked. Otherwise `??` moves on to the next group
   * only if the one before found nothing, so the applicant gets one message at a time, in the
   * order of identity, names and contacts.
   */
  fault() {
    if (this.waitsForPayment) return undefined;
    return this.identityFault() ?? this.nameFault() ?? this.contactFault();
  }

  /**
   * An organisation is checked for its CR number, a person for the national id. A locked value
   * passes unchecked, since the applicant could not correct it.
   */
  private identityFault() {
    const { nationalId, isNationalIdEditable, crNumber, isCrNumberEditable } = this.state;
    if (!this.isPerson) return isCrNumberEditable && !crNumber.trim() ? Strings.err_msg_cr_number : undefined;
    if (!isNationalIdEditable) return undefined;
    // The format goes first, so a blank id reaches the next line only if `isNationalIdValid`
    // accepts it. From there it is refused for a single connection and allowed for multiple ones.
    if (!isNationalIdValid(nationalId)) return Strings.err_msg_national_id_invalid;
    if (this.isSingle && !nationalId.trim()) return Strings.err_msg_enter_national_id;
  }

  /**
   * Checks the Arabic name even when its field is locked. That can't trap the applicant: the field
   * is locked only when the loaded name has already passed the same `isArabic` test.
   */
  private nameFault() {
    const { name, nameArabic } = this.state;
    if (!name.trim()) return Strings.err_msg_enter_name;
    if (!isNameValid(name)) return Strings.err_msg_name_invalid;
    if (!isArabic(nameArabic)) return Strings.err_msg_enter_name_arabic;
  }

  /**
   * A person needs a GSM number and an organisation an email; these are the fields `render` marks
   * as mandatory. An organisation may leave the GSM number out, but one that is typed has to be
   * valid. The alternate number is optional for both and is tested once it is filled in.
   */
  private contactFault() {
    const { gsmNumber, isPhoneEditable, alternateConactNumber, emailId, isEmailEditable } = this.state;
    const hasGsm = !!gsmNumber.trim();
    if (isPhoneEditable && !hasGsm && this.isPerson) return Strings.err_msg_enter_gsm_number;
    if (isPhoneEditable && hasGsm && !isGsmNumberValid(gsmNumber)) return Strings.err_msg_gsm_number_invalid;
    if (alternateConactNumber && !isGsmNumberValid(alternateConactNumber))
      return Strings.err_msg_alternate_number_invalid;
    if (this.isPerson || !isEmailEditable) return undefined;
    if (!emailId.trim()) return Strings.err_msg_enter_email_id;
    // The format of the email counts when there is no GSM number to fall back on.
    if (!hasGsm && !isEmailValid(emailId.trim())) return Strings.err_msg_email_id_invalid;
  }

  entries() {
    const { state, request } = this;
    const { alternateConactNumber } = state;
    // Undoes `localNumber` by putting the country code in front. `SecondContact` is joined with
    // `&&`, so an alternate number left empty stays empty and does not turn into a bare country
    // code. An organisation is never looked up in the register, so its `isUserVerified` falls back
    // to `NO`, which later rules out the social security exemption.
    return {
      PropertyType: request.saved.PropertyType ?? PROPERTY_TYPE_NEW,
      ConnectionType: this.isSingle ? state.connectionType : '',
      CustomerName: state.name,
      UserId: String(request.userId),
      GSMNumber: COUNTRY_CODE + state.gsmNumber,
      EmailID: state.emailId,
      CustomerNameArabic: state.nameArabic,
      NationalID: state.nationalId,
      CRNumber: state.crNumber,
      SecondContact: alternateConactNumber && COUNTRY_CODE + alternateConactNumber,
      Initiatorcomments: state.userComments,
      isUserVerified: state.isUserVerified ?? NO,
    };
  }

  /**
   * A person has to wait for the register, because the entries carry its answer and an early
   * submission would send `NO`. Being unknown to the register enables the button just as being
   * found does.
   */
  renderButtons() {
    const isDisabled = this.isPerson && this.state.isUserVerified === undefined;
    return (
      <RippleButton
        btnText={this.submitText}
        btnClickEvent={() => this._onSubmit()}
        isClickDisabled={isDisabled}
        backgroundColor={isDisabled ? colorTextGreyDark : undefined}
      />
    );
  }

  /**
   * The question about the property type has one answer and no `onChange`, so it merely shows what
   * will be sent. The id or the CR number is drawn depending on `isPerson`, matching the branch in
   * `identityFault`.
   */
  render() {
    const { state, isPerson } = this;
    return this.renderStep(
      <>
        <Section>
          <RadioQuestion
            label={Strings.property_type_colon}
            isMandatory
            answers={[[PROPERTY_TYPE_NEW, Strings.new_connection]]}
            value={this.request.saved.PropertyType ?? PROPERTY_TYPE_NEW}
          />
          {this.isSingle && (
            <RadioQuestion
              label={Strings.single_connection_type_colon}
              isMandatory
              answers={[[CONNECTION_TYPE_PERMANENT, Strings.permanent]]}
              value={state.connectionType}
              onChange={() => this.setState({ connectionType: CONNECTION_TYPE_PERMANENT })}
            />
          )}
        </Section>
        <Section title={Strings.customer_details}>
          {isPerson ? (
            <LabeledTextInput
              placeholder={Strings.national_id}
              isMandatory
              value={state.nationalId}
              editable={state.isNationalIdEditable}
              keyboardType="number-pad"
              maxLength={60}
              onTextChange={(nationalId) => this.setState({ nationalId })}
            />
          ) : (
            <LabeledTextInput
              placeholder={Strings.cr_number}
              isMandatory
              value={state.crNumber}
              editable={state.isCrNumberEditable}
              keyboardType="number-pad"
              maxLength={60}
              onTextChange={(crNumber) => this.setState({ crNumber })}
            />
          )}
          <LabeledTextInput
            placeholder={Strings.customer_name}
            isMandatory
            value={state.name}
            maxLength={60}
            onTextChange={(name) => this.setState({ name })}
          />
          <LabeledTextInput
            placeholder={Strings.customer_name_arabic}
            isMandatory
            value={state.nameArabic}
            editable={state.isArabicNameEditable}
            maxLength={60}
            onTextChange={(nameArabic) => this.setState({ nameArabic })}
          />
          <GsmNumberInput
            placeholder={Strings.gsm_number}
            isMandatory={isPerson}
            value={state.gsmNumber}
            editable={state.isPhoneEditable}
            onTextChange={(gsmNumber) => this.setState({ gsmNumber })}
          />
          <GsmNumberInput
            placeholder={Strings.alternate_contact_number}
            value={state.alternateConactNumber}
            onTextChange={(alternateConactNumber) => this.setState({ alternateConactNumber })}
          />
          <LabeledTextInput
            placeholder={Strings.email_id}
            isMandatory={!isPerson}
            isEmail
            value={state.emailId}
            editable={state.isEmailEditable}
            maxLength={60}
            onTextChange={(emailId) => this.setState({ emailId })}
          />
        </Section>
      </>,
    );
  }
}
