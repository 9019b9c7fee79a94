/*
 * Collects who applies, as the first step of the new-connection wizard. The profile fills the
 * state and decides which fields are open; in an edit the saved request then fills the gaps. For a
 * person who isn't here only to pay, two server calls run once a civil ID is known: one records
 * whether the register knows the person, the other ends the request if money is owed. The checks
 * look mainly at what the customer can still change, and entries() puts back the country code that
 * was taken off for display.
 */
import { isUnset, textOf } from '@/app/helpers/JsonHelpers';
import { isArabic, isEmailValid, isGsmNumberValid, isNameValid, isNationalIdValid } from '@/app/helpers/Validators';
import { withCountryCode } from '@/app/helpers/withCountryCode';
import { MyNavigation } from '@/app/navigation/MyNavigation';
import type { SavedRequest } from '@/app/replies/savedRequest';
import type { UserOtherData } from '@/app/replies/users';
import { FieldCipher } from '@/app/server/FieldCipher';
import { Form } from '@/app/server/Form';
import { COUNTRY_CODE, UserManager } from '@/app/session/UserManager';
import { CONNECTION_TYPE_PERMANENT, PROPERTY_TYPE_NEW } from '@/app/tables/connection';
import { Strings } from '@/app/texts/Strings';
import { alternateNumberChecks } from '@/requests/common/fields/contact';
import { AlternateNumberField } from '@/requests/common/fields/ContactFields';
import { FirstStep, firstStepState } from '@/requests/common/steps/FirstStep';
import { isPerson } from '@/requests/common/wizard';
import { Section } from '@/ui/components/content/Section';
import { GsmNumberInput } from '@/ui/components/fields/GsmNumberInput';
import { LabeledTextInput } from '@/ui/components/fields/LabeledTextInput';
import { RadioQuestion } from '@/ui/components/fields/RadioQuestion';
import { isBlank, type Check } from '@/ui/forms/checks';
import { Needed } from '@/ui/screen/Needed';

import { NO, YES } from './codes';
import { lacksEmail, lacksNumber, type Entries } from './entries';
import { connectionWizard, singleConnection } from './wizard';

/** A company without a number has the country code alone. */
const localNumber = (value: unknown) =>
  textOf(value) === COUNTRY_CODE ? '' : UserManager.getMobileNumberWithoutCountryCode(textOf(value));

/**
 * The editable flags start as false, so those fields stay locked until _setProfileValues() has
 * seen the profile.
 */
const start = {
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

/** Who applies for the connection. Individuals are checked against the civil register and for debts. */
export class ConnectionMainDetailsScreen extends FirstStep<Entries, typeof start, { mode: number; task: unknown }> {
  state = start;

  readonly wizard = connectionWizard(this.params);

  /** Whoever is known without one types it here. */
  private get civilId() {
    // The ID in the profile wins over a typed one. With neither, this is an empty string, and
    // personChecks leaves both calls out.
    return textOf(this.request.profile.NationalID) || this.state.nationalId.trim();
  }

  /** Any answer but 0 stands for somebody whom it knows. */
  private readonly civilRegister = new Needed(this, () => ({
    operation: 'CHECK_CIVIL_ID',
    form: new Form().text('CID', this.civilId),
    offline: 'silent',
    failures: 'sessionless',
    // No reply is turned down as incomplete: an unset answer has a meaning of its own here, that
    // the person is unknown.
    isWhole: () => true,
    // A 0 is recorded as NO, any other answer as YES. Until one of these callbacks has run the
    // state stays undefined, which entries() passes on as NO.
    onSuccess: (found) => this.setState({ isUserVerified: isUnset(found) ? NO : YES }),
    onNothing: () => this.setState({ isUserVerified: YES }),
  }));

  /** Who owes something can't ask for more. */
  private readonly credit = new Needed(this, () => ({
    operation: 'CHECK_CUSTOMER_CREDIT_SERVICE',
    form: new Form().text('CID', this.civilId),
    loading: 'none',
    offline: 'silent',
    failures: 'sessionless',
    isHelpful: true,
    onSuccess: ({ outstandingAmount }) => {
      // Written as a negated comparison so that a missing amount ends here too: undefined > 0 is
      // false, just as 0 > 0 is, while 12.5 goes on to the dialog.
      if (!(outstandingAmount > 0)) return;
      // Marks the dialog as the one about debts, which is how _onErrorDialogClosed() knows that it
      // has to leave the wizard.
      this.setState({ isOutStandingDialogVisible: true });
      this._showErrorDialog(false, Strings.you_cannot_continue_something_is_wrong);
    },
  }));

  /** Whoever only pays asks for nothing more. */
  private get personChecks() {
    // Worked out afresh on each read, so the two calls join in as soon as an ID has been typed and
    // drop out when it is emptied.
    const isChecked = isPerson(this.request) && !this.waitsForPayment && !!this.civilId;
    return isChecked ? [this.civilRegister, this.credit] : [];
  }

  /** What is known of one person says nothing about another. */
  private _onNationalIdTyped = (nationalId: string) => {
    // Both calls send the civil ID as CID, so what they hold belongs to the ID typed before and is
    // dropped before the new one goes into the state.
    this.civilRegister.forget();
    this.credit.forget();
    this.setState({ nationalId });
  };

  needs() {
    // The person checks come after the needs of the base step and count only while personChecks
    // lists them; a company has just the base ones.
    return [...super.needs(), ...this.personChecks];
  }

  get isSingle() {
    return this.wizard === singleConnection;
  }

  _setProfileValues(profile: UserOtherData) {
    const { NationalID, CRNumber, FullNameEn, FullNameAr, MobileNumber, EmailID } = profile;
    const isNew = !this.task;
    // Decrypted once, ahead of setState, because the plain name is needed twice: as the value
    // shown and to decide whether the field opens. In a new request a name that isn't Arabic
    // leaves the field open for correction, whereas the other fields open only where the profile
    // lacks a value.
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
      isArabicNameEditable: isNew && !isArabic(nameArabic),
      isPhoneEditable: isNew && lacksNumber(profile),
      isEmailEditable: isNew && lacksEmail(profile),
    });
    // The calls can start although setState may still be pending, because civilId reads the
    // profile itself before it looks at the state.
    for (const check of this.personChecks) check.load();
  }

  /** The profile goes before the saved request, which fills in what the profile lacks. */
  _setAlreadySavedValuesForEditMode(saved: SavedRequest) {
    // Uses the updater form because the values from the profile may not have been applied yet. The
    // ID, CR number, mobile number and email keep what the profile gave: with an empty gsmNumber
    // the saved one is taken, otherwise it is ignored. Both names are replaced by the saved ones,
    // so running _setProfileValues() afterwards would overwrite them. The Arabic name, locked for
    // an edit until now, opens again if the saved one isn't Arabic.
    this.setState(({ nationalId, crNumber, gsmNumber, emailId }) => ({
      connectionType: textOf(saved.ConnectionType) || CONNECTION_TYPE_PERMANENT,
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

  _onErrorDialogClosed() {
    // Closing the debt dialog clears the stack and returns to the dashboard; after any other error
    // dialog the customer stays on the step.
    if (this.state.isOutStandingDialogVisible) MyNavigation.clearStackAndGoToDashboard(this.caller);
  }

  checks(): Check[] {
    // The groups follow the order of the fields on the screen: identity, names, then contact.
    return this.waitsForPayment ? [] : [...this.identityChecks(), ...this.nameChecks(), ...this.contactChecks()];
  }

  private identityChecks(): Check[] {
    const { nationalId, isNationalIdEditable, crNumber, isCrNumberEditable } = this.state;
    const { fields } = this;
    // A company is asked for its CR number alone, and only while that field is open.
    if (!isPerson(this.request))
      return [[isCrNumberEditable && isBlank(crNumber), Strings.err_msg_cr_number, fields.crNumber]];
    // A locked ID can't be corrected here, so judging it would leave the customer stuck.
    if (!isNationalIdEditable) return [];
    return [
      [!isNationalIdValid(nationalId), Strings.err_msg_national_id_invalid, fields.nationalId],
      [this.isSingle && isBlank(nationalId), Strings.err_msg_enter_national_id, fields.nationalId],
    ];
  }

  /**
   * The Arabic name is judged without a look at its editable flag. That works because the field is
   * opened whenever the name isn't Arabic, by the profile in a new request and by the saved values
   * in an edit.
   */
  private nameChecks(): Check[] {
    const { state, fields } = this;
    return [
      [isBlank(state.name), Strings.err_msg_enter_name, fields.name],
      [!isNameValid(state.name), Strings.err_msg_name_invalid, fields.name],
      [!isArabic(state.nameArabic), Strings.err_msg_enter_name_arabic, fields.nameArabic],
    ];
  }

  private contactChecks(): Check[] {
    const { gsmNumber, isPhoneEditable, alternateConactNumber, emailId, isEmailEditable } = this.state;
    const { fields, request } = this;
    // Only a person has to give a mobile number. A company may leave it empty, but one that it
    // types must be valid. A locked number isn't judged for either.
    const hasGsm = !isBlank(gsmNumber);
    // Email is the reverse: it is demanded of a company whose profile has none, and never of a
    // person.
    const asksEmail = !isPerson(request) && isEmailEditable;
    return [
      [isPhoneEditable && !hasGsm && isPerson(request), Strings.err_msg_enter_gsm_number, fields.gsmNumber],
      [isPhoneEditable && hasGsm && !isGsmNumberValid(gsmNumber), Strings.err_msg_gsm_number_invalid, fields.gsmNumber],
      ...alternateNumberChecks(alternateConactNumber),
      [asksEmail && isBlank(emailId), Strings.err_msg_enter_email_id, fields.emailId],
      // The one-time password goes there.
      [asksEmail && !isEmailValid(emailId.trim()), Strings.err_msg_email_id_invalid, fields.emailId],
    ];
  }

  entries() {
    const { state, request } = this;
    const { alternateConactNumber } = state;
    // withCountryCode() undoes localNumber(): a company saved with the bare country code shows an
    // empty field and still sends the code. The second number is guarded by && so that an empty
    // one stays empty instead of turning into a bare code.
    return this.enter({
      PropertyType: request.saved.PropertyType ?? PROPERTY_TYPE_NEW,
      ConnectionType: this.isSingle ? state.connectionType : '',
      CustomerName: state.name,
      UserId: String(request.userId),
      GSMNumber: withCountryCode(state.gsmNumber),
      EmailID: state.emailId,
      CustomerNameArabic: state.nameArabic,
      NationalID: state.nationalId.trim(),
      CRNumber: state.crNumber,
      SecondContact: alternateConactNumber && withCountryCode(alternateConactNumber),
      Initiatorcomments: state.userComments,
      isUserVerified: state.isUserVerified ?? NO,
    });
  }

  /**
   * The property type has a single answer and no onChange, so it only shows what applies. In the
   * inputs, onTextChange and editable stand after the spread of this.input() because later props
   * win in JSX; moved ahead of it, they could be overridden, and a newly typed ID would then no
   * longer reset the two person checks.
   */
  renderContent() {
    const { state } = this;
    const isCompany = !isPerson(this.request);
    return (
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
          {!isCompany ? (
            <LabeledTextInput
              placeholder={Strings.national_id}
              isMandatory
              {...this.input('nationalId')}
              onTextChange={this._onNationalIdTyped}
              editable={state.isNationalIdEditable}
              keyboardType="number-pad"
              maxLength={60}
            />
          ) : (
            <LabeledTextInput
              placeholder={Strings.cr_number}
              isMandatory
              {...this.input('crNumber')}
              editable={state.isCrNumberEditable}
              keyboardType="number-pad"
              maxLength={60}
            />
          )}
          <LabeledTextInput placeholder={Strings.customer_name} isMandatory {...this.input('name')} maxLength={60} />
          <LabeledTextInput
            placeholder={Strings.customer_name_arabic}
            isMandatory
            {...this.input('nameArabic')}
            editable={state.isArabicNameEditable}
            maxLength={60}
          />
          <GsmNumberInput
            placeholder={Strings.gsm_number}
            isMandatory={!isCompany}
            {...this.input('gsmNumber')}
            editable={state.isPhoneEditable}
          />
          <AlternateNumberField
            value={state.alternateConactNumber}
            onChange={(alternateConactNumber) => this.setState({ alternateConactNumber })}
          />
          <LabeledTextInput
            placeholder={Strings.email_id}
            isMandatory={isCompany}
            isEmail
            {...this.input('emailId')}
            editable={state.isEmailEditable}
            maxLength={60}
          />
        </Section>
      </>
    );
  }
}
