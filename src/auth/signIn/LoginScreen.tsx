import { Pressable, View } from 'react-native';

import { AppVersionInfo } from '@/app/device/AppVersionInfo';
import { isSet } from '@/app/helpers/JsonHelpers';
import { isEmailValid } from '@/app/helpers/Validators';
import { withCountryCode } from '@/app/helpers/withCountryCode';
import { MyNavigation, type Caller } from '@/app/navigation/MyNavigation';
import type { UserOtherData } from '@/app/replies/users';
import { Form } from '@/app/server/Form';
import { StatusCodes } from '@/app/server/StatusCodes';
import { AttachmentsTemps } from '@/app/session/AttachmentsTemps';
import { BiometricAuth, FINGERPRINT_OPTIONS, type FingerprintOption } from '@/app/session/BiometricAuth';
import { Session } from '@/app/session/Session';
import { emptyUser, UserManager, type SignInState } from '@/app/session/UserManager';
import { Strings } from '@/app/texts/Strings';
import { FloatingLabelInput } from '@/auth/common/FloatingLabelInput';
import { PasswordInput } from '@/auth/common/PasswordInput';
import { Toast } from '@/auth/common/Toast';
import { closeKeyboard, keyboardProps, pressOnEnter } from '@/platform/keyboard';
import { restartApp } from '@/platform/restart';
import { RippleButton } from '@/ui/components/buttons/RippleButton';
import { ErrorDialog } from '@/ui/components/dialogs/ErrorDialog';
import { CheckBoxWithLabel } from '@/ui/components/fields/CheckBoxWithLabel';
import { Text } from '@/ui/components/Text';
import { TextInput } from '@/ui/components/TextInput';
import { isBlank, type Check } from '@/ui/forms/checks';
import { asAddress } from '@/ui/forms/keypad';
import { lazyPart } from '@/ui/screen/lazyScreen';
import { dialogState, Screen } from '@/ui/screen/Screen';
import { ScreenFrame } from '@/ui/screen/ScreenFrame';
import { colorLightestGrey, colorMainApp, colorMainBlue, colorMainWhite, colorTextBlack } from '@/ui/theme/Colors';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { createStyles, rem } from '@/ui/theme/stylesheet';

import { BiometricButton } from './BiometricButton';
import { LoginHeader } from './LoginHeader';
import { LoginRow } from './LoginRow';
import { RegisterInvitation } from './RegisterInvitation';
import { identityCheckOf, loginNameOf, mustChangePassword, unverifiedText } from './signIn';

// Few people meet them, and nobody on arrival.
const AppUpdateDialog = lazyPart(
  () => import('./AppUpdateDialog'),
  'AppUpdateDialog',
  () => null,
);
const IdentityCheck = lazyPart(
  () => import('@/auth/identity/IdentityCheck'),
  'IdentityCheck',
  ({ wait, onRetry }) => (
    <ErrorDialog
      isVisible={wait !== 'loading'}
      isNetworkError={wait === 'offline'}
      errMsg={Strings.reload_app_msg}
      onOkClick={wait === 'offline' ? onRetry : restartApp}
    />
  ),
);

type State = SignInState & {
  /** A password that was remembered is never shown. */
  disableViewPassword: boolean;
  toast: string;
  enabledFaceIdOrTouchIdOption: string;
  /** The customer whom the server accepted. */
  user?: UserOtherData;
  isValidateRop: boolean;
  isDialogAppUpdateVisible: boolean;
};

/** The door of the app: sign in, go on as a guest, or register. Who opens it is signed out. */
export class LoginScreen extends Screen<object, State> {
  state: State & typeof dialogState = {
    ...dialogState,
    userLoginId: '',
    password: '',
    rememberMe: false,
    disableViewPassword: false,
    toast: '',
    enabledFaceIdOrTouchIdOption: '',
    isValidateRop: false,
    isDialogAppUpdateVisible: AppVersionInfo.isUpdateAvailable(),
  };

  private hasStoredSession = false;
  /** Whatever leaves this screen waits for it, so that nothing of the former user goes along. */
  private signedOut: Promise<unknown> = Promise.resolve();
  /** Whom the finger signs in, whatever stands in the fields. */
  private lastUser = emptyUser;
  /** What holds for the customer whom the server accepted, once he has come in. */
  private accepted = { password: '', isERPCustomer: false };

  componentDidMount() {
    this._onFocus(this.handleScreenFocus);
    AttachmentsTemps.isMyTaskPopupShown = true;
    if (Session.endedUser) this._showErrorDialog(false, Strings.err_msg_token_expired);
    this.signedOut = this._fetchLocalUserInfo();
  }

  componentWillUnmount() {
    super.componentWillUnmount();
    BiometricAuth.releaseScanner();
  }

  /** It ends one session and begins the next, and belongs to neither. */
  protected isSessionOver() {
    return false;
  }

  _fetchLocalUserInfo = async () => {
    this.hasStoredSession = false;
    this.lastUser = await UserManager.openSignIn(this.caller);
    const { userLoginId: kept, userPassword: password, userRememberMe } = this.lastUser;
    if (userRememberMe) {
      const userLoginId = isEmailValid(kept) ? kept : UserManager.getMobileNumberWithoutCountryCode(kept);
      const remembered = { userLoginId, password, rememberMe: true, disableViewPassword: password !== '' };
      // Somebody else may have begun to type.
      this.setState((state) => (state.userLoginId || state.password ? null : { ...state, ...remembered }));
    }
    const enabledFaceIdOrTouchIdOption = kept.length > 4 ? await BiometricAuth.getFingerprintAuthEnabledInfo() : '';
    this.setState({ enabledFaceIdOrTouchIdOption });
  };

  /** Back from a page that had to follow the sign-in and was left unfinished. */
  handleScreenFocus = () => {
    if (this.hasStoredSession) this.signedOut = this._fetchLocalUserInfo();
  };

  get stateJson(): SignInState {
    const { userLoginId, rememberMe } = this.state;
    return { userLoginId, password: this.accepted.password, rememberMe };
  }

  _onPasswordChange = (password: string) =>
    this.setState(({ disableViewPassword }) => ({
      password,
      disableViewPassword: disableViewPassword && password !== '',
    }));

  _clearOutInputs = () => {
    if (!this.state.rememberMe) this.setState({ userLoginId: '', password: '' });
  };

  _leaveFor = async (open: (caller: Caller) => void) => {
    this.handleScreenFocus();
    await this.signedOut;
    await UserManager.leaveSignIn(this.caller);
    this._clearOutInputs();
    open(this.caller);
  };

  _onLoginPressed = () => {
    const { isLoading, userLoginId, password } = this.state;
    if (isLoading || this.hasStoredSession) return;
    const checks: Check[] = [
      [!userLoginId, Strings.err_msg_enter_gsm_email, this.fields.userLoginId],
      [isBlank(password), Strings.err_msg_enter_your_password, this.fields.password],
    ];
    if (!this.passes(checks)) return;
    closeKeyboard();
    this._apiCallLogin(loginNameOf(userLoginId), password);
  };

  _apiCallLogin = (loginName: string, password: string) =>
    this._signIn('LOGIN', loginName, new Form().cipherUri('password', password), (user) =>
      this._checkIdentity(user, password),
    );

  _startFingerprintAuth = (option: FingerprintOption) => {
    const loginName = withCountryCode(this.lastUser.userLoginId);
    BiometricAuth.startFingerprintAuth(
      () => this._apiCallLoginFingerprintFaceId(loginName, option),
      (message) => {
        this.setState({ password: '' });
        this._showErrorDialog(false, message);
      },
    );
  };

  _apiCallLoginFingerprintFaceId = (loginName: string, option: FingerprintOption) => {
    const form = new Form()
      .cipherUri('FaceID', option === FINGERPRINT_OPTIONS.OPTION_FACE_ID)
      .cipherUri('TouchID', option === FINGERPRINT_OPTIONS.OPTION_TOUCH_ID);
    this._signIn('LOGIN_TOUCH_ID_FACE_ID', loginName, form, (user) => {
      const unverified = unverifiedText(user, loginName);
      if (unverified) return this._showErrorDialog(false, unverified);
      this.setState({ userLoginId: loginName }, () => this._checkIdentity(user, this.lastUser.userPassword));
    });
  };

  _signIn = (
    operation: 'LOGIN' | 'LOGIN_TOUCH_ID_FACE_ID',
    loginName: string,
    proof: Form,
    onAccepted: (user: UserOtherData) => void,
  ) =>
    this.callServer({
      operation,
      form: new Form()
        .cipherUri('loginName', loginName.toLowerCase())
        .and(proof)
        .text('language', UserManager.SELECTED_APP_LANG),
      failures: 'sessionless',
      refused: { [StatusCodes.INVALID_CREDENTIALS]: Strings.err_msg_login_error },
      onSuccess: (user) => {
        if (user?.UserID == null) return this._showErrorDialog(false, Strings.err_msg_some_error_occurred);
        if (!Number(user.UserID)) return this._showErrorDialog(false, user.Outmessage || Strings.err_msg_login_error);
        onAccepted(user);
      },
    });

  _checkIdentity = (user: UserOtherData, password: string) => {
    this.accepted = { password, isERPCustomer: isSet(user.IsERPCustomer) };
    const isValidateRop = identityCheckOf(user) !== 'none';
    this.setState({ user, isValidateRop });
    if (!isValidateRop) this._redirectToDashboard(user);
  };

  _redirectToDashboard = async (user: UserOtherData) => {
    const unverified = unverifiedText(user, this.state.userLoginId);
    if (unverified) return this._showErrorDialog(false, unverified);
    this.hasStoredSession = true;
    await this.signedOut;
    await this._enter(user);
  };

  _enter = async (user: UserOtherData) => {
    const { stateJson, caller } = this;
    AttachmentsTemps.isERPRegisteredUser = this.accepted.isERPCustomer;
    if (!mustChangePassword(user)) return UserManager.saveUserDetailsAndMoveAhead(user, stateJson, caller);
    await UserManager.saveUserDetails(user, stateJson);
    const loginJson = { StatusCode: StatusCodes.RESPONSE_OK, Data: user };
    MyNavigation.goToSetPasswordScreen(
      caller,
      stateJson.userLoginId,
      true,
      '',
      loginJson,
      stateJson,
      stateJson.password,
    );
  };

  _renderDialogs() {
    const { user, userLoginId, isValidateRop, isDialogAppUpdateVisible, toast } = this.state;
    return (
      <>
        <Toast text={toast} onEnd={this._endToast} />
        {isDialogAppUpdateVisible && (
          <AppUpdateDialog
            isVisible
            onUpdateClick={AppVersionInfo.openLinkAppUrl}
            onLaterClick={() => this.setState({ isDialogAppUpdateVisible: false })}
          />
        )}
        {user && identityCheckOf(user) !== 'none' && (
          <IdentityCheck
            key={user.UserID}
            screen={this}
            user={user}
            userLoginId={userLoginId}
            isValidateRop={isValidateRop}
            showSheet={(isVisible) => this.setState({ isValidateRop: isVisible })}
            onValidated={this._redirectToDashboard}
          />
        )}
      </>
    );
  }

  _endToast = () => this.setState({ toast: '' });

  render() {
    const { userLoginId, password, rememberMe, disableViewPassword, enabledFaceIdOrTouchIdOption } = this.state;
    return (
      <ScreenFrame screen={this} state={this.state} isWide header={null} dialogs={this._renderDialogs()}>
        <LoginHeader />
        <View style={styles.form}>
          <LoginRow icon="ic_login_user_id">
            <FloatingLabelInput
              field={this.fields.userLoginId}
              labelText={Strings.gsm_email_id}
              labelFontSize={rem(11)}
              hintColor={colorTextBlack}
              focusColor={colorMainApp}
            >
              <TextInput
                value={userLoginId}
                onChangeText={(text) => this.setState({ userLoginId: asAddress(text) })}
                {...keyboardProps('email-address')}
                autoCapitalize="none"
                autoCorrect={false}
                autoComplete="username"
                maxLength={80}
                returnKeyType="done"
                {...pressOnEnter(this._onLoginPressed)}
                style={[CommonStyles.textInput, { textAlign: UserManager.textAlignment }]}
              />
            </FloatingLabelInput>
          </LoginRow>
          <PasswordInput
            field={this.fields.password}
            password={password}
            onChangeText={this._onPasswordChange}
            onEnter={this._onLoginPressed}
            disableViewPassword={disableViewPassword}
            onViewPress={() => this.setState({ toast: Strings.err_disabled_password })}
            iconColorProp={disableViewPassword ? colorLightestGrey : colorMainApp}
          />
          <View style={styles.options}>
            <CheckBoxWithLabel
              labelText={Strings.remember_me}
              isOn={rememberMe}
              onCheckChange={() => this.setState({ rememberMe: !rememberMe })}
              additionalTextStyle={styles.rememberText}
            />
            <Pressable role="link" onPress={() => this._leaveFor(MyNavigation.goToForgotPassword)} style={styles.link}>
              <Text style={styles.linkText}>{Strings.forgot_your_password}</Text>
            </Pressable>
          </View>
          <RippleButton btnText={Strings.login} btnClickEvent={this._onLoginPressed} marginTop="25rem" />
          <RippleButton
            btnText={Strings.continue_as_guest_user}
            btnClickEvent={() => this._leaveFor(MyNavigation.goToDashboardParentTab)}
            backgroundColor={colorMainWhite}
            customStyle={styles.guestButton}
            textStyles={styles.guestText}
            marginTop="12rem"
          />
          <BiometricButton option={enabledFaceIdOrTouchIdOption} onPress={this._startFingerprintAuth} />
        </View>
        <RegisterInvitation onPress={() => this._leaveFor(MyNavigation.goToRegistrationScreen)} />
      </ScreenFrame>
    );
  }
}

const styles = createStyles(({ fontRegular, fontSemiBold }) => ({
  form: { alignSelf: 'center', width: '100%', maxWidth: rem(420), paddingHorizontal: rem(32), gap: rem(4) },
  options: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    flexWrap: 'wrap',
    marginTop: rem(10),
  },
  link: { minHeight: 44, justifyContent: 'center' },
  linkText: { fontSize: rem(12), color: colorMainBlue, fontFamily: fontSemiBold },
  rememberText: { fontFamily: fontRegular },
  guestButton: { borderWidth: 1, borderColor: colorMainBlue },
  guestText: { color: colorMainBlue },
}));
