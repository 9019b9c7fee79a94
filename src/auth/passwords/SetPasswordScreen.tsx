import { isJsonEmpty, isSame, isSet } from '@/app/helpers/JsonHelpers';
import { isEmailValid, isPasswordValid } from '@/app/helpers/Validators';
import { withCountryCode } from '@/app/helpers/withCountryCode';
import { MyNavigation, type ParamsOf } from '@/app/navigation/MyNavigation';
import { Form } from '@/app/server/Form';
import { StatusCodes } from '@/app/server/StatusCodes';
import { BiometricAuth } from '@/app/session/BiometricAuth';
import { Session } from '@/app/session/Session';
import { UserManager } from '@/app/session/UserManager';
import { MODES } from '@/app/tables/modes';
import { Strings } from '@/app/texts/Strings';
import { byKind, contactPart } from '@/auth/common/contacts';
import { CURRENT_PASSWORD, PasswordForm } from '@/platform/savedLogin';
import { askForOtp, type OtpResult } from '@/shared/otp/askForOtp';
import { RippleButton } from '@/ui/components/buttons/RippleButton';
import { IllustratedPage } from '@/ui/components/content/IllustratedPage';
import { LabeledPasswordInput } from '@/ui/components/fields/LabeledPasswordInput';
import { isBlank, type Check } from '@/ui/forms/checks';
import { dialogState, Screen } from '@/ui/screen/Screen';
import { ScreenFrame } from '@/ui/screen/ScreenFrame';

const entries = { oldPassword: '', password: '', confPassword: '', redirectToEnterEmailGsm: false };

/** Sets a new password: with a one-time password in place of a forgotten one, or beside the current one. */
export class SetPasswordScreen extends Screen<ParamsOf<'SetPasswordScreen'>, typeof entries> {
  state = { ...dialogState, ...entries };

  /** As it is typed at the sign-in. A reset knows the number by its country's code, which hardly anybody types there. */
  get loginId() {
    const { isChangePassword, emailOrPhone = '' } = this.params;
    if (isChangePassword || isEmailValid(emailOrPhone)) return emailOrPhone;
    return UserManager.getMobileNumberWithoutCountryCode(emailOrPhone);
  }

  get isForced() {
    return !isJsonEmpty(this.params.loginJson);
  }

  _onSubmit = async () => {
    const { isChangePassword } = this.params;
    if (!this.passes(await this.checks())) return;
    if (isChangePassword) this._verifyOtp();
    else this._apiCallResetPassword();
  };

  private async checks(): Promise<Check[]> {
    const { fields } = this;
    const { oldPassword, password, confPassword } = this.state;
    const isChange = !!this.params.isChangePassword;
    const known = await this.knownPassword();
    return [
      [isChange && isBlank(oldPassword), Strings.err_msg_enter_current_pass, fields.oldPassword],
      [isChange && !!known && oldPassword !== known, Strings.err_msg_incorrect_cur_password, fields.oldPassword],
      [
        isBlank(password),
        isChange ? Strings.err_msg_enter_new_password : Strings.err_msg_enter_your_password,
        fields.password,
      ],
      [!isPasswordValid(password), Strings.err_msg_password_invalid, fields.password],
      [isChange && oldPassword.trim() === password.trim(), Strings.err_msg_enter_different_new_pass, fields.password],
      [isBlank(confPassword), Strings.err_msg_enter_conf_password, fields.confPassword],
      [confPassword !== password, Strings.err_msg_passwords_different, fields.confPassword],
    ];
  }

  /** Without one the server judges. Who signs in by the finger may have changed the stored one elsewhere. */
  private async knownPassword() {
    if (await BiometricAuth.isFingerprintAuthEnabled()) return undefined;
    return this.params.loginPassword || Session.user.userPassword;
  }

  private get userId() {
    return this.isForced ? this.params.loginJson?.Data?.UserID : Session.user.userId;
  }

  _verifyOtp = () => {
    const contact = withCountryCode(this.params.emailOrPhone ?? '');
    askForOtp(this.caller, contact, MODES.MODE_CHANGE_PASSWORD, { UserId: this.userId }, this.onSelect);
  };

  onSelect = (result?: OtpResult) => {
    if (result?.otpVerified) this._apiCallChangePassword();
    else this._showError(Strings.err_msg_some_error_occurred);
  };

  _apiCallChangePassword = () => {
    const { oldPassword, password } = this.state;
    const { loginJson, stateJson } = this.params;
    this.callServer({
      operation: 'CHANGE_PASSWORD_ENCRYPTION',
      form: new Form()
        .cipherUri('CurrentPassword', oldPassword)
        .cipherUri('NewPassword', password)
        .text('UserID', this.userId)
        .text('IsResetPassword', this.isForced ? 2 : undefined),
      failures: 'plain',
      onSuccess: (changed) => {
        if (!isSet(changed)) return this._showErrorDialog(false, Strings.err_msg_incorrect_cur_password);
        const mode = this.isForced ? MODES.MODE_CHANGE_PASSWORD_WHILE_LOGIN : MODES.MODE_CHANGE_PASSWORD;
        MyNavigation.goToRegistrationCompleteScreen(this.caller, mode, {}, loginJson, stateJson, password);
      },
    });
  };

  _apiCallResetPassword = () => {
    const { emailOrPhone = '', otp = '' } = this.params;
    const { email, phone } = byKind(emailOrPhone);
    this.callServer({
      operation: 'RESET_PASSWORD_ENCRYPTION',
      form: new Form()
        .cipherUri('EmailORMobile', emailOrPhone)
        .cipherUri('Password', this.state.password)
        .text('OTP', otp.trim())
        .and(contactPart('PhoneNumber', phone))
        .and(contactPart('Email', email))
        .text('language', UserManager.SELECTED_APP_LANG),
      failures: 'sessionless',
      refused: ({ StatusCode }) => {
        if (!isSame(StatusCode, StatusCodes.RESPONSE_NOT_OK)) return Strings.err_msg_some_error_occurred;
        this._goBackAfterError(Strings.err_msg_reset_pass);
      },
      onSuccess: (done, { Message }) => {
        if (![1, -1].includes(Number(done))) return this._goBackAfterError(Message || Strings.err_msg_reset_pass);
        UserManager.forgetPasswordOf(emailOrPhone);
        MyNavigation.goToRegistrationCompleteScreen(this.caller, MODES.MODE_FORGOT_PASSWORD);
      },
    });
  };

  /** The one-time password is used up: OK leads back to where another one can be asked for. */
  _goBackAfterError = (message: string) => {
    this.setState({ redirectToEnterEmailGsm: true });
    this._showErrorDialog(false, message);
  };

  _onErrorDialogClosed() {
    if (this.state.redirectToEnterEmailGsm) MyNavigation.goBack(this.caller);
  }

  render() {
    const isChange = this.params.isChangePassword;
    return (
      <ScreenFrame
        screen={this}
        state={this.state}
        title={isChange ? Strings.change_password : Strings.reset_password}
        header={{ lastIcon: undefined }}
      >
        <IllustratedPage
          heading={Strings.set_new_password.trim().toUpperCase()}
          picture={isChange ? 'img_forgot_password' : 'img_reset_password'}
          text={isChange ? undefined : Strings.enter_password_confirm_same_msg}
        >
          <PasswordForm loginId={this.loginId}>
            {isChange && (
              <LabeledPasswordInput
                placeholder={Strings.old_password}
                isMandatory
                autoComplete={CURRENT_PASSWORD}
                {...this.input('oldPassword')}
              />
            )}
            <LabeledPasswordInput placeholder={Strings.password} isMandatory {...this.input('password')} />
            <LabeledPasswordInput placeholder={Strings.confirm_password} isMandatory {...this.input('confPassword')} />
          </PasswordForm>
          <RippleButton btnText={Strings.submit} btnClickEvent={this._onSubmit} />
        </IllustratedPage>
      </ScreenFrame>
    );
  }
}
