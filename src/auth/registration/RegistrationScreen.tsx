import { View } from 'react-native';

import { withCountryCode } from '@/app/helpers/withCountryCode';
import { MyNavigation } from '@/app/navigation/MyNavigation';
import { FieldCipher } from '@/app/server/FieldCipher';
import { Form } from '@/app/server/Form';
import { BiometricAuth, FINGERPRINT_OPTIONS, type FingerprintOption } from '@/app/session/BiometricAuth';
import { UserManager } from '@/app/session/UserManager';
import { CORPORATE, INDIVIDUAL, type CustomerType } from '@/app/tables/customerTypes';
import { MODES } from '@/app/tables/modes';
import { Strings } from '@/app/texts/Strings';
import { checkUserExists } from '@/auth/common/checkUserExists';
import { contactPart } from '@/auth/common/contacts';
import { readNames } from '@/auth/common/names';
import {
  IdentityRegister,
  type IdentityCard,
  type RegisteredGsm,
  type RegisterRefusal,
} from '@/auth/identity/identityRegister';
import { createRopSessionId } from '@/auth/otp/otp';
import { askForOtp, type OtpResult } from '@/shared/otp/askForOtp';
import { sendOtp } from '@/shared/otp/sendOtp';
import { RadioCheckRow } from '@/ui/components/fields/RadioCheckRow';
import { Text } from '@/ui/components/Text';
import { dialogState, Screen } from '@/ui/screen/Screen';
import { ScreenFrame } from '@/ui/screen/ScreenFrame';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { createStyles, rem } from '@/ui/theme/stylesheet';

import {
  corporateChecks,
  identityChecks,
  individualChecks,
  noEntries,
  registrationData,
  type RegistrationEntries,
} from './registrationEntries';
import type { RegistrationData } from './registrationForm';
import { CorporateForm, DetailsStep, IdentityStep } from './RegistrationSteps';
import { sendRegistration } from './sendRegistration';

type State = RegistrationEntries & {
  /** The sensor of this device. */
  sensorOption?: FingerprintOption;
  /** An individual enters the details once the identity register has confirmed them. */
  isROPValidated: boolean;
};

const OTP_PURPOSE = 'Custre';

/** Where new customers sign up, as a person or as a company. */
export class RegistrationScreen extends Screen<object, State> {
  state: State & typeof dialogState = { ...dialogState, ...noEntries, isROPValidated: false };

  componentDidMount() {
    this._onBackKey(this.handleBackButtonClick);
    const { OPTION_FACE_ID, OPTION_TOUCH_ID } = FINGERPRINT_OPTIONS;
    BiometricAuth.isFingerprintAvailable(
      (sensor) => this.setState({ sensorOption: sensor === 'Face ID' ? OPTION_FACE_ID : OPTION_TOUCH_ID }),
      () => {},
    );
  }

  handleBackButtonClick = () => {
    const { customerType, isROPValidated } = this.state;
    if (customerType === INDIVIDUAL && isROPValidated) this.setState({ isROPValidated: false });
    else MyNavigation.goBack(this.caller);
  };

  _onChange = (change: Partial<RegistrationEntries>) => this.setState(change as State);

  _onRopValidationPressed = () => {
    const { nationalId, crExpiryDate } = this.state;
    if (!this.passes(identityChecks(this.state))) return;
    const card = { nationalId: nationalId.trim(), expiryDate: crExpiryDate! };
    this.register.findGsm(card, (gsm) => this._apiCallSendOtp(card, gsm));
  };

  private register = new IdentityRegister(this, (why) => {
    const [text, isShort] = refusals[why]();
    if (isShort) this._showError(text);
    else this._showErrorDialog(false, text);
  });

  private otpForm = (emailOrPhone: string) =>
    new Form()
      .text('PrefLang', UserManager.languageCode)
      .text('type', OTP_PURPOSE)
      .text('CustomerTypeCode', this.state.customerType)
      .cipherUri('EmailORMobile', emailOrPhone);

  _apiCallSendOtp = (card: IdentityCard, gsm: RegisteredGsm) => {
    const emailOrPhone = withCountryCode(gsm.gsmNumber);
    const sessionId = createRopSessionId();
    const onSelect = ({ otpVerified, otp }: OtpResult) => {
      if (otpVerified) this._apiCallRopValidate(card, gsm, otp);
    };
    sendOtp(this, this.otpForm(emailOrPhone).cipher('sessionId', sessionId), () =>
      askForOtp(
        this.caller,
        emailOrPhone,
        MODES.MODE_REGISTRATION,
        { sessionId, nationalID: card.nationalId },
        onSelect,
        { isROPVerification: true },
      ),
    );
  };

  _apiCallRopValidate = (card: IdentityCard, gsm: RegisteredGsm, enteredOtp: string) =>
    this.register.findRecord(card, ['NationalId', 'ExpiryDate'], (record) => {
      const nationalId = FieldCipher.decryptField(record.NationalId) || card.nationalId;
      this.setState({
        nationalId,
        emailId: FieldCipher.decryptField(record.EmailId),
        person: { ...gsm, nationalId, names: readNames(record), enteredOtp },
        isROPValidated: true,
      });
    });

  _onRegisterPressedIndividual = () => {
    if (this.passes(individualChecks(this.state))) this._apiCallCheckUserExists(this._apiCallRopUserRegistration);
  };

  _onRegisterPressedCorporate = () => {
    if (this.passes(corporateChecks(this.state))) this._apiCallCheckUserExists(this._apiCallSendOtpToCompany);
  };

  _apiCallCheckUserExists = (register: (otherUserData: RegistrationData) => void) => {
    const otherUserData = registrationData(this.state);
    const { CustomerTypeCode, Email, PhoneNumber } = otherUserData;
    const form = new Form()
      .text('CustomerTypeCode', CustomerTypeCode)
      .and(contactPart('Email', Email))
      .and(contactPart('PhoneNumber', PhoneNumber));
    checkUserExists(this, form, (exists) => {
      if (exists) this._showErrorDialog(false, Strings.err_msg_registrationError);
      else register(otherUserData);
    });
  };

  _apiCallRopUserRegistration = (otherUserData: RegistrationData) =>
    sendRegistration(this, otherUserData, this.state.person!.enteredOtp);

  /** The screen of the one-time password registers the company itself. */
  _apiCallSendOtpToCompany = (otherUserData: RegistrationData) => {
    const { Email } = otherUserData;
    const mainUserDetails = { UserID: 'new_user', EmailID: Email, MobileNumber: this.state.gsmNumber };
    sendOtp(this, this.otpForm(Email), () =>
      MyNavigation.goToVerifyOtpScreen(this.caller, Email, MODES.MODE_REGISTRATION, { mainUserDetails, otherUserData }),
    );
  };

  render() {
    const { customerType, isROPValidated } = this.state;
    const isIndividual = customerType === INDIVIDUAL;
    const form = {
      entries: this.state,
      onChange: this._onChange,
      sensorOption: this.state.sensorOption,
      caller: this.caller,
    };
    return (
      <ScreenFrame
        screen={this}
        state={this.state}
        title={Strings.register}
        header={{ onFirstIconClick: this.handleBackButtonClick, lastIcon: undefined }}
      >
        <View style={styles.page}>
          {isIndividual && isROPValidated ? (
            <DetailsStep
              {...form}
              onPrevious={this.handleBackButtonClick}
              onSubmit={this._onRegisterPressedIndividual}
            />
          ) : (
            <>
              {this.renderTypes()}
              {isIndividual ? (
                <IdentityStep
                  {...form}
                  onPrevious={this.handleBackButtonClick}
                  onSubmit={this._onRopValidationPressed}
                />
              ) : (
                <CorporateForm {...form} onSubmit={this._onRegisterPressedCorporate} />
              )}
            </>
          )}
        </View>
      </ScreenFrame>
    );
  }

  private renderTypes() {
    const type = (customerType: CustomerType, labelText: string) => (
      <RadioCheckRow
        labelText={labelText}
        isOn={this.state.customerType === customerType}
        onCheckChange={() => this.setState({ customerType })}
        additionalStyle={styles.type}
      />
    );
    return (
      <View role="radiogroup" aria-label={Strings.select_registration_type}>
        <Text style={CommonStyles.semiBoldText}>{Strings.select_registration_type.toUpperCase()}</Text>
        <View style={styles.types}>
          {type(INDIVIDUAL, Strings.individual)}
          {type(CORPORATE, Strings.corporate)}
        </View>
      </View>
    );
  }
}

/** The words, and whether the alert bar shows them. */
const refusals: Record<RegisterRefusal, () => [text: string, isShort: boolean]> = {
  'card of another customer': () => [Strings.err_rop_nationaId_already_associated, false],
  'unknown card': () => [Strings.err_rop_validation_register, false],
  'no GSM number': () => [Strings.err_rop_mobile_number_register, true],
  'wrong GSM number': () => [Strings.err_rop_start_number_register, true],
  'no record': () => [Strings.err_rop_validation_register, false],
};

const styles = createStyles(() => ({
  page: { gap: rem(14), padding: rem(20) },
  types: { flexDirection: 'row' },
  type: { flex: 1 },
}));
