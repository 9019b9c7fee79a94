import type { ReactNode } from 'react';
import { Pressable, View } from 'react-native';

import { isSet } from '@/app/helpers/JsonHelpers';
import { MyNavigation } from '@/app/navigation/MyNavigation';
import { Form } from '@/app/server/Form';
import { BiometricAuth, FINGERPRINT_OPTIONS } from '@/app/session/BiometricAuth';
import { restartInLanguage } from '@/app/session/restartInLanguage';
import { Session } from '@/app/session/Session';
import { LANG_CODE_AR, LANG_CODE_EN, UserManager, type UserModel } from '@/app/session/UserManager';
import { Strings } from '@/app/texts/Strings';
import { rippling } from '@/ui/components/buttons/rippling';
import { ConfirmDialog } from '@/ui/components/dialogs/ConfirmDialog';
import { RadioCheckRow } from '@/ui/components/fields/RadioCheckRow';
import { CustomIcon } from '@/ui/components/icons/CustomIcon';
import { Glyph } from '@/ui/components/icons/Glyph';
import { Text } from '@/ui/components/Text';
import { dialogState, Screen } from '@/ui/screen/Screen';
import { ScreenFrame } from '@/ui/screen/ScreenFrame';
import {
  colorLightestGrey,
  colorMainBlue,
  colorMainWhite,
  colorRippleBlueLight,
  colorTextBoxGrey,
  colorTextHeavy,
  colorTextNormal,
} from '@/ui/theme/Colors';
import { FONTS_AR, FONTS_EN } from '@/ui/theme/Fonts';
import { createStyles, rem } from '@/ui/theme/stylesheet';

import { DashboardDrawerScreen } from './DashboardDrawerScreen';

const { OPTION_TOUCH_ID, OPTION_FACE_ID } = FINGERPRINT_OPTIONS;

type State = {
  langSelectedCode: string;
  isConfirmDialogVisible: boolean;
  /** Missing for a guest. */
  userModel?: UserModel;
  isFingerprintAvailable: boolean;
  isFaceIdAvailable: boolean;
  isFingerprintSelected: boolean;
  isFaceIdSelected: boolean;
};

/** The Settings tab: account, language, and the finger or face that signs in. */
export class Settings extends Screen<object, State> {
  state: State & typeof dialogState = {
    ...dialogState,
    langSelectedCode: UserManager.SELECTED_APP_LANG || LANG_CODE_EN,
    isConfirmDialogVisible: false,
    userModel: Session.signedInUser,
    isFingerprintAvailable: false,
    isFaceIdAvailable: false,
    isFingerprintSelected: false,
    isFaceIdSelected: false,
  };

  componentDidMount() {
    if (this.state.userModel) this._fetchBiometricChoice(this.state.userModel);
  }

  async _fetchBiometricChoice({ userOtherData }: UserModel) {
    const option = await BiometricAuth.getFingerprintAuthEnabledInfo();
    this.setState({
      isFingerprintSelected: isSet(userOtherData.TouchID) && option === OPTION_TOUCH_ID,
      isFaceIdSelected: isSet(userOtherData.FaceID) && option === OPTION_FACE_ID,
    });
    this._checkIfFaceIdTouchIdAvailable();
  }

  _checkIfFaceIdTouchIdAvailable() {
    BiometricAuth.isFingerprintAvailable(
      (sensor) =>
        this.setState({ isFingerprintAvailable: sensor !== 'Face ID', isFaceIdAvailable: sensor === 'Face ID' }),
      () => {},
    );
  }

  _changePassword = () => MyNavigation.goToSetPasswordScreen(this.caller, this.state.userModel?.userLoginId, true);

  _onLanguageSelectChange = (langSelectedCode: string) => {
    if (langSelectedCode !== this.state.langSelectedCode)
      this.setState({ langSelectedCode, isConfirmDialogVisible: true });
  };

  _onConfirmChangeLangClicked = () => {
    this.setState({ isConfirmDialogVisible: false });
    restartInLanguage(this.state.langSelectedCode);
  };

  _keepLanguage = () =>
    this.setState({ isConfirmDialogVisible: false, langSelectedCode: UserManager.SELECTED_APP_LANG || LANG_CODE_EN });

  async _apiCallUpdateTouchIdFaceId(TouchID: boolean, FaceID: boolean) {
    const { isFingerprintSelected, isFaceIdSelected } = this.state;
    this.setState({
      isFingerprintSelected: isFingerprintSelected && !FaceID,
      isFaceIdSelected: isFaceIdSelected && !TouchID,
    });
    const result = await this.callServer({
      operation: 'UPDATE_TOUCH_ID_FACE_ID',
      form: new Form().text('TouchID', TouchID).text('FaceID', FaceID),
      failures: 'quiet',
      repeat: 'after reply',
      onSuccess: () => this._keepBiometricChoice(TouchID, FaceID),
    });
    if (result !== 'ok') this.setState({ isFingerprintSelected, isFaceIdSelected });
  }

  async _keepBiometricChoice(TouchID: boolean, FaceID: boolean) {
    this.setState({ isFingerprintSelected: TouchID, isFaceIdSelected: FaceID });
    await UserManager.saveChangedDetails({ TouchID, FaceID });
    if (!TouchID && !FaceID) return BiometricAuth.setFingerprintAuthDisabled();
    const { userId = 0 } = this.state.userModel ?? {};
    return BiometricAuth.setFingerprintAuthEnabled(userId, TouchID ? OPTION_TOUCH_ID : OPTION_FACE_ID);
  }

  render() {
    const { userModel, langSelectedCode, isFingerprintAvailable, isFaceIdAvailable } = this.state;
    const { isFingerprintSelected, isFaceIdSelected } = this.state;
    return (
      <ScreenFrame
        screen={this}
        state={this.state}
        title={Strings.settings}
        background={colorLightestGrey}
        header={{
          firstIcon: 'ic_menu',
          isFirstIconCustom: true,
          onFirstIconClick: () => DashboardDrawerScreen.navigationAction.openDrawer(),
          lastIcon: undefined,
        }}
        dialogs={
          <ConfirmDialog
            isVisible={this.state.isConfirmDialogVisible}
            titleMsg={Strings.confirm_change_app_language}
            yesText={Strings.yes}
            cancelText={Strings.no}
            animationOutTime={20}
            onYesClick={this._onConfirmChangeLangClicked}
            onCancelClick={this._keepLanguage}
          />
        }
      >
        <View style={styles.page}>
          <Section icon="ic_settings_profile" title={Strings.account}>
            {userModel ? (
              <>
                <Row text={Strings.edit_profile} onPress={() => MyNavigation.goToEditProfileScreen(this.caller)} />
                <View style={styles.divider} />
                <Row text={Strings.change_password} onPress={this._changePassword} />
              </>
            ) : (
              <Row text={Strings.login} onPress={() => MyNavigation.clearStackAndGoToLogin(this.caller)} />
            )}
          </Section>
          <Section icon="ic_settings_change_language" title={Strings.change_language}>
            <View role="radiogroup" aria-label={Strings.change_language} style={styles.sideBySide}>
              {[
                { code: LANG_CODE_EN, name: Strings.lang_en, fontFamily: FONTS_EN.FONT_NORMAL },
                { code: LANG_CODE_AR, name: Strings.lang_ar, fontFamily: FONTS_AR.FONT_NORMAL },
              ].map(({ code, name, fontFamily }) => (
                <RadioCheckRow
                  key={code}
                  labelText={name}
                  isOn={code === langSelectedCode}
                  onCheckChange={() => this._onLanguageSelectChange(code)}
                  additionalStyle={styles.half}
                  additionalTextStyle={{ fontFamily }}
                />
              ))}
            </View>
          </Section>
          {(isFingerprintAvailable || isFaceIdAvailable) && (
            <Section icon="ic_mobile_finger_print" title={Strings.use_touch_id_face_id}>
              <View style={styles.sideBySide}>
                {isFingerprintAvailable && (
                  <Tile
                    icon="ic_mobile_finger_print"
                    text={Strings.fingerprint}
                    isOn={isFingerprintSelected}
                    onPress={() => this._apiCallUpdateTouchIdFaceId(!isFingerprintSelected, false)}
                  />
                )}
                {isFaceIdAvailable && (
                  <Tile
                    icon="ic_mobile_face_id"
                    text={Strings.face_id}
                    isOn={isFaceIdSelected}
                    onPress={() => this._apiCallUpdateTouchIdFaceId(false, !isFaceIdSelected)}
                  />
                )}
              </View>
            </Section>
          )}
        </View>
      </ScreenFrame>
    );
  }
}

const Section = ({ icon, title, children }: { icon: string; title: string; children: ReactNode }) => (
  <View>
    <View style={styles.heading}>
      <CustomIcon name={icon} size={rem(20)} color={colorMainBlue} />
      <Text role="heading" aria-level={2} style={styles.title}>
        {title}
      </Text>
    </View>
    <View style={styles.block}>{children}</View>
  </View>
);

const Row = ({ text, onPress }: { text: string; onPress: () => void }) => (
  <Pressable role="button" onPress={onPress} {...rippling({ color: colorRippleBlueLight }, styles.row, styles.pressed)}>
    <Text style={styles.rowText}>{text}</Text>
    <Glyph name="arrow-forward" size={rem(20)} color={colorTextNormal} style={UserManager.getIconRotation()} />
  </Pressable>
);

type TileProps = { icon: string; text: string; isOn: boolean; onPress: () => void };

function Tile({ icon, text, isOn, onPress }: TileProps) {
  const color = isOn ? colorMainWhite : colorTextNormal;
  return (
    <Pressable
      role="switch"
      aria-checked={isOn}
      aria-label={text}
      onPress={onPress}
      style={({ pressed }) => [styles.tile, isOn && styles.tileOn, pressed && styles.pressedTile]}
    >
      <CustomIcon name={icon} size={rem(32)} color={color} />
      <Text style={[styles.rowText, styles.tileText, { color }]}>{text}</Text>
    </Pressable>
  );
}

const styles = createStyles(({ fontRegular, fontSemiBold }) => ({
  page: { gap: rem(8), paddingVertical: rem(8) },
  heading: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: rem(10),
    paddingHorizontal: rem(16),
    paddingVertical: rem(12),
  },
  title: { flexShrink: 1, fontSize: rem(14), color: colorTextHeavy, fontFamily: fontSemiBold },
  block: { backgroundColor: colorMainWhite },
  row: { flexDirection: 'row', alignItems: 'center', minHeight: Math.max(48, rem(48)), paddingHorizontal: rem(16) },
  pressed: { backgroundColor: colorRippleBlueLight },
  rowText: { flex: 1, fontSize: rem(13), color: colorTextNormal, fontFamily: fontRegular },
  divider: { height: 1, marginHorizontal: rem(16), backgroundColor: colorTextBoxGrey },
  sideBySide: { flexDirection: 'row', gap: rem(12), paddingHorizontal: rem(16), paddingVertical: rem(6) },
  half: { flex: 1 },
  tile: {
    flex: 1,
    maxWidth: rem(170),
    alignItems: 'center',
    gap: rem(8),
    marginVertical: rem(6),
    padding: rem(14),
    borderRadius: rem(8),
    backgroundColor: colorLightestGrey,
  },
  tileOn: { backgroundColor: colorMainBlue },
  pressedTile: { opacity: 0.7 },
  tileText: { flex: 0, textAlign: 'center' },
}));
