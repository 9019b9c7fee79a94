import { View } from 'react-native';

import { MyNavigation, type ParamsOf } from '@/app/navigation/MyNavigation';
import { BiometricAuth, FINGERPRINT_OPTIONS } from '@/app/session/BiometricAuth';
import { goToDashboardIn } from '@/app/session/restartInLanguage';
import { Session } from '@/app/session/Session';
import { UserManager } from '@/app/session/UserManager';
import { MODES } from '@/app/tables/modes';
import { Strings, type TextKey } from '@/app/texts/Strings';
import { Picture } from '@/ui/art/Picture';
import { RippleButton } from '@/ui/components/buttons/RippleButton';
import { Text } from '@/ui/components/Text';
import { dialogState, Screen } from '@/ui/screen/Screen';
import { ScreenFrame } from '@/ui/screen/ScreenFrame';
import { colorMainBlue } from '@/ui/theme/Colors';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { createStyles, rem } from '@/ui/theme/stylesheet';

import type { OtherRegData } from './registrationForm';

const texts: Record<number, [title: TextKey, message: TextKey]> = {
  [MODES.MODE_REGISTRATION]: ['register', 'registration_complete_msg'],
  [MODES.MODE_FORGOT_PASSWORD]: ['reset_password', 'password_reset_success_msg'],
  [MODES.MODE_CHANGE_PASSWORD]: ['change_password', 'password_changed_success_msg'],
  [MODES.MODE_CHANGE_PASSWORD_WHILE_LOGIN]: ['change_password', 'password_changed_success_msg'],
};

/** Says that a registration or a new password is in place, and leads on. */
export class RegistrationCompleteScreen extends Screen<ParamsOf<'RegistrationCompleteScreen'>> {
  state = dialogState;

  private stored: Promise<void> = Promise.resolve();
  private isLeaving = false;

  get comingFrom() {
    return this.params.comingFrom ?? MODES.MODE_REGISTRATION;
  }

  componentDidMount() {
    // What lies below is done with.
    this._onBackKey(() => {});
    const { otherRegData } = this.params;
    if (this.comingFrom === MODES.MODE_REGISTRATION && otherRegData?.mainUserDetails)
      this.stored = this._storeNewUser(otherRegData);
  }

  _storeNewUser = async ({ mainUserDetails, otherUserData }: OtherRegData) => {
    await UserManager.saveUserDetails(mainUserDetails, otherUserData);
    const { OPTION_TOUCH_ID, OPTION_FACE_ID } = FINGERPRINT_OPTIONS;
    const option = otherUserData.TouchID ? OPTION_TOUCH_ID : otherUserData.FaceID ? OPTION_FACE_ID : undefined;
    if (option) await BiometricAuth.setFingerprintAuthEnabled(mainUserDetails.UserID ?? 0, option);
    else await BiometricAuth.setFingerprintAuthDisabled();
  };

  _onSubmit = async () => {
    if (this.isLeaving) return;
    this.isLeaving = true;
    await this.stored;
    const { loginJson, stateJson, changedPassword = '' } = this.params;
    if (this.comingFrom === MODES.MODE_REGISTRATION && Session.signedInUser) return this._enterAsNewUser();
    if (this.comingFrom === MODES.MODE_CHANGE_PASSWORD) return this._signOutWithPassword(changedPassword);
    if (
      this.comingFrom === MODES.MODE_CHANGE_PASSWORD_WHILE_LOGIN &&
      loginJson.Data &&
      stateJson.userLoginId !== undefined
    ) {
      const form = { ...stateJson, password: changedPassword };
      return UserManager.saveUserDetailsAndMoveAhead(loginJson.Data, form, this.caller, false);
    }
    MyNavigation.clearStackAndGoToLogin(this.caller);
  };

  _enterAsNewUser = () =>
    goToDashboardIn(this.params.otherRegData?.otherUserData?.PrefLang, this.caller, 'dashboard of a new customer');

  /** What is remembered past the sign-out is the password that signs in. */
  _signOutWithPassword = async (userPassword: string) => {
    await UserManager.replacePassword(userPassword);
    await UserManager.logOutUser(this.caller);
  };

  render() {
    const [title, message] = texts[this.comingFrom] ?? texts[MODES.MODE_REGISTRATION];
    return (
      <ScreenFrame
        screen={this}
        state={this.state}
        title={Strings[title]}
        header={{ onFirstIconClick: this._onSubmit, lastIcon: undefined }}
      >
        <View style={styles.content}>
          <Picture name="img_registration_completed" width={300} height={80} />
          <Text role="heading" style={[CommonStyles.semiBoldText, styles.great]}>
            {Strings.great}
          </Text>
          <Text style={[CommonStyles.normalText, styles.message]}>{Strings[message]}</Text>
          <RippleButton
            btnText={Strings.ok}
            btnClickEvent={this._onSubmit}
            customStyle={styles.button}
            marginTop="48rem"
          />
        </View>
      </ScreenFrame>
    );
  }
}

const styles = createStyles(() => ({
  content: { alignItems: 'center', paddingTop: rem(50), paddingHorizontal: rem(24) },
  great: { marginTop: rem(40), fontSize: rem(24), color: colorMainBlue },
  message: { marginTop: rem(12), fontSize: rem(14), lineHeight: rem(21), textAlign: 'center' },
  button: { width: rem(240) },
}));
