import { Keyboard, View } from 'react-native';

import { isEmailValid, isGsmNumberValid, isNumeric } from '@/app/helpers/Validators';
import { withCountryCode } from '@/app/helpers/withCountryCode';
import { MyNavigation, type ParamsOf } from '@/app/navigation/MyNavigation';
import { Form } from '@/app/server/Form';
import { UserManager } from '@/app/session/UserManager';
import { MODES } from '@/app/tables/modes';
import { fillIn, Strings } from '@/app/texts/Strings';
import { checkUserExists } from '@/auth/common/checkUserExists';
import { byKind, contactPart } from '@/auth/common/contacts';
import { otpForm, sendOtp } from '@/shared/otp/sendOtp';
import { AppButton } from '@/ui/components/buttons/AppButton';
import { RippleButton } from '@/ui/components/buttons/RippleButton';
import { IllustratedPage } from '@/ui/components/content/IllustratedPage';
import { GsmNumberInput } from '@/ui/components/fields/GsmNumberInput';
import { LabeledTextInput } from '@/ui/components/fields/LabeledTextInput';
import { dialogState, Screen } from '@/ui/screen/Screen';
import { ScreenFrame } from '@/ui/screen/ScreenFrame';
import { CommonStyles } from '@/ui/theme/CommonStyles';

/** Finds the account of a forgotten password, or confirms the mobile number of somebody who is signed in. */
export class ForgotPasswordScreen extends Screen<ParamsOf<'ForgotPasswordScreen'>, { userInputEmailOrPhone: string }> {
  state = {
    ...dialogState,
    userInputEmailOrPhone: this.isMobileVerification
      ? UserManager.getMobileNumberWithoutCountryCode(this.params.mobileNumberNotVerified)
      : '',
  };

  get isMobileVerification() {
    return !!this.params.isMobileVerification;
  }

  _onSubmit = () => {
    const input = this.state.userInputEmailOrPhone.trim();
    const field = this.fields.userInputEmailOrPhone;
    const hasCountryCode = isNumeric(input) && input.length === 11;
    if (!input) this._showError(Strings.err_msg_enter_email_gsm, field);
    else if (isEmailValid(input) || hasCountryCode) this._apiCallCheckUserExists(input);
    else if (isGsmNumberValid(input)) this._apiCallCheckUserExists(withCountryCode(input));
    else this._showError(Strings.err_msg_enter_valid_email_gsm, field);
  };

  _onMobileSubmitYesClicked = () => {
    const input = this.state.userInputEmailOrPhone.trim();
    const field = this.fields.userInputEmailOrPhone;
    if (!input) this._showError(Strings.err_msg_enter_gsm_number, field);
    else if (isGsmNumberValid(input)) this._apiCallCheckUserExists(withCountryCode(input));
    else this._showError(Strings.err_msg_gsm_number_invalid, field);
  };

  /** An account with this contact is what a forgotten password needs, and what a new number must not have. */
  _apiCallCheckUserExists = (contact: string) => {
    Keyboard.dismiss();
    const { email, phone } = byKind(contact);
    const form = new Form()
      .text('CustomerTypeCode', '')
      .and(contactPart('Email', email))
      .and(contactPart('PhoneNumber', phone));
    checkUserExists(this, form, (exists) => {
      if (exists !== this.isMobileVerification) this._apiCallSendOtp(contact);
      else
        this._showErrorDialog(
          false,
          exists ? Strings.err_msg_mobile_verification_duplicate : this.notFoundText(contact),
        );
    });
  };

  private notFoundText(contact: string) {
    const text = isEmailValid(contact) ? Strings.err_msg_unknown_email : Strings.err_msg_unknown_gsm;
    return fillIn(text, { input: this.state.userInputEmailOrPhone });
  }

  _apiCallSendOtp = (contact: string) => {
    const mode = this.isMobileVerification ? MODES.MODE_MOBILE_VERIFICATION : MODES.MODE_FORGOT_PASSWORD;
    sendOtp(this, otpForm(contact, 'Forget'), () => MyNavigation.goToVerifyOtpScreen(this.caller, contact, mode));
  };

  render() {
    const entry = this.input('userInputEmailOrPhone');
    const header = { lastIcon: undefined };
    return this.isMobileVerification ? (
      <ScreenFrame screen={this} state={this.state} title={Strings.verify_mobile} header={header}>
        <IllustratedPage picture="img_confirm_gsm" text={Strings.click_yes_to_verify_mobile}>
          <GsmNumberInput placeholder={Strings.gsm_number} isMandatory {...entry} />
          <View style={CommonStyles.buttonRow}>
            <AppButton
              isOutlineButton
              btnText={Strings.no}
              btnClickEvent={() => MyNavigation.clearStackAndGoToDashboard(this.caller)}
            />
            <AppButton btnText={Strings.yes} btnClickEvent={this._onMobileSubmitYesClicked} />
          </View>
        </IllustratedPage>
      </ScreenFrame>
    ) : (
      <ScreenFrame screen={this} state={this.state} title={Strings.forgot_your_password} header={header}>
        <IllustratedPage picture="img_forgot_password" text={Strings.enter_your_email_gsm_we_will_send_otp}>
          <LabeledTextInput
            placeholder={Strings.gsm_email_id}
            differentHintPlaceholder={Strings.enter_email_or_gsm}
            isMandatory
            isEmail
            {...entry}
          />
          <RippleButton btnText={Strings.submit} btnClickEvent={this._onSubmit} />
        </IllustratedPage>
      </ScreenFrame>
    );
  }
}
