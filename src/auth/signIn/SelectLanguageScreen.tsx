/*
 * Lets the user pick English or Arabic and carries the choice on to the login page. A tap goes
 * through _select, which marks the language in the state and loads its texts, so the page itself
 * changes at once. Nothing is saved at that point; the continue button calls _onSubmit, which
 * compares the choice with UserManager.SELECTED_APP_LANG and either restarts the app in the new
 * language or saves the choice and navigates on.
 */
import { Platform, Pressable, ScrollView, View } from 'react-native';

import { MyNavigation } from '@/app/navigation/MyNavigation';
import { restartInLanguage } from '@/app/session/restartInLanguage';
import { LANG_CODE_AR, LANG_CODE_EN, UserManager } from '@/app/session/UserManager';
import { setLanguage, Strings } from '@/app/texts/Strings';
import { RippleButton } from '@/ui/components/buttons/RippleButton';
import { AppStatusBar } from '@/ui/components/frame/AppStatusBar';
import { SplashBackground } from '@/ui/components/frame/SplashBackground';
import { AppLogo } from '@/ui/components/icons/AppLogo';
import { Text } from '@/ui/components/Text';
import { dialogState, Screen } from '@/ui/screen/Screen';
import { colorMainApp, colorMainWhite, colorTextGrey2, darkBlackColor } from '@/ui/theme/Colors';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { FONTS_AR, FONTS_EN } from '@/ui/theme/Fonts';
import { createStyles, rem } from '@/ui/theme/stylesheet';

type LanguageCode = typeof LANG_CODE_EN | typeof LANG_CODE_AR;

const fonts = { [LANG_CODE_EN]: FONTS_EN, [LANG_CODE_AR]: FONTS_AR };

/** The first page of a new installation. */
export class SelectLanguageScreen extends Screen<object, { selectedLangCode: LanguageCode }> {
  /**
   * This field replaces the state as a whole, so the dialog part has to be spread in. English is
   * preselected, which lets the continue button work without a tap.
   */
  state = { ...dialogState, selectedLangCode: LANG_CODE_EN as LanguageCode };

  _select = async (selectedLangCode: LanguageCode) => {
    // The mark moves before the texts are loaded, so the tap shows at once.
    this.setState({ selectedLangCode });
    await setLanguage(selectedLangCode);
    // React does not watch Strings, so the page has to be drawn again once the new texts are
    // there.
    this.forceUpdate();
  };

  _onSubmit = async () => {
    const { selectedLangCode } = this.state;
    // The return ends the method here: with a changed language, the save and the navigation below
    // are not reached.
    if (selectedLangCode !== UserManager.SELECTED_APP_LANG) return restartInLanguage(selectedLangCode, 'sign-in');
    await UserManager.saveAppLanguageLocal(selectedLangCode);
    MyNavigation.goToLogin(this.caller);
  };

  /**
   * Each name is drawn in the font of its own language, whatever is selected, while render gives
   * the prompt and the button the font of the selected one.
   */
  _renderLanguage(code: LanguageCode, name: string) {
    const isChosen = this.state.selectedLangCode === code;
    return (
      <Pressable
        role="radio"
        aria-checked={isChosen}
        aria-label={name}
        onPress={() => this._select(code)}
        style={({ pressed }) => [styles.language, isChosen && styles.chosen, pressed && styles.pressed]}
      >
        <Text style={[styles.name, isChosen && styles.chosenName, { fontFamily: fonts[code].FONT_NORMAL }]}>
          {name}
        </Text>
      </Pressable>
    );
  }

  render() {
    const font = { fontFamily: fonts[this.state.selectedLangCode].FONT_NORMAL };
    return (
      <View style={CommonStyles.container}>
        <SplashBackground />
        <AppStatusBar />
        <ScrollView contentContainerStyle={styles.content}>
          <AppLogo width={180} height={80} />
          <Text style={[styles.prompt, font]}>{Strings.please_select_language}</Text>
          <View role="radiogroup" aria-label={Strings.please_select_language} style={styles.languages}>
            {this._renderLanguage(LANG_CODE_EN, Strings.lang_en)}
            {this._renderLanguage(LANG_CODE_AR, Strings.lang_ar)}
          </View>
          <RippleButton
            btnText={Strings.continue}
            btnClickEvent={this._onSubmit}
            backgroundColor={darkBlackColor}
            textStyles={font}
            marginTop="80rem"
          />
        </ScrollView>
      </View>
    );
  }
}

/**
 * A side of 80 with a radius of 40 makes each language a circle. chosen and chosenName must come
 * after the base styles where they are applied, as the later style wins.
 */
const styles = createStyles(() => ({
  content: { alignItems: 'center', paddingTop: rem(Platform.OS === 'ios' ? 48 : 40), paddingBottom: rem(32) },
  prompt: { marginTop: rem(50), fontSize: rem(15), color: colorMainWhite, textAlign: 'center' },
  languages: { flexDirection: 'row', marginTop: rem(25) },
  language: {
    alignItems: 'center',
    justifyContent: 'center',
    width: rem(80),
    height: rem(80),
    marginHorizontal: rem(8),
    borderRadius: rem(40),
    borderWidth: rem(1.5),
    borderColor: colorMainApp,
    backgroundColor: darkBlackColor,
  },
  chosen: { backgroundColor: colorMainWhite },
  pressed: { opacity: 0.8 },
  name: { fontSize: rem(14), color: colorMainWhite },
  chosenName: { color: colorTextGrey2 },
}));
