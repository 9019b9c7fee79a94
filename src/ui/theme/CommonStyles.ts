import { Platform, StyleSheet } from 'react-native';

import {
  colorCountryCodeBox,
  colorMainApp,
  colorMainBlue,
  colorMainWhite,
  colorTextBoxGrey,
  colorTextHeavy,
  colorTextNormal,
  loginAuthIconColors,
} from './Colors';
import { FONTS_EN } from './Fonts';
import { createStyles, rem } from './stylesheet';

/** What all screens share. */
export const CommonStyles = createStyles(({ fontRegular, fontSemiBold, fontBold }) => {
  const isAndroid = Platform.OS === 'android';
  const centred = { alignItems: 'center', justifyContent: 'center' } as const;
  const dialogButton = { width: rem(110), height: rem(34), borderRadius: rem(17), ...centred };
  const textInput = { height: rem(40), fontSize: rem(14), fontFamily: fontRegular };
  const countryCode = {
    flex: 0.15,
    paddingHorizontal: rem(5),
    paddingVertical: rem(6),
    justifyContent: 'center',
    borderWidth: rem(1),
    borderColor: colorTextBoxGrey,
    backgroundColor: colorCountryCodeBox,
  } as const;

  return {
    container: { flex: 1 },
    containerAbsolute: StyleSheet.absoluteFill,
    containerCenterContents: { ...StyleSheet.absoluteFill, ...centred },
    screen: { backgroundColor: colorMainWhite },
    /** Where forms and lists stand in a wide window. */
    column: { alignSelf: 'center', width: '100%', maxWidth: 640 },
    /** For tiles and cards, which use more width with more columns. */
    wideColumn: { alignSelf: 'center', width: '100%', maxWidth: rem(760) },
    scrollContent: { flexGrow: 1, paddingBottom: rem(24) },

    normalText: { fontSize: rem(13), color: colorTextNormal },
    semiBoldText: { fontSize: rem(13), color: colorTextHeavy, fontFamily: fontSemiBold },
    boldText: { fontSize: rem(13), color: colorTextHeavy, fontFamily: fontBold },
    tableHeadingBoldText: { fontSize: rem(11), color: colorMainWhite, fontFamily: fontSemiBold },
    userNameTxt: { fontSize: rem(20), color: colorTextHeavy, marginHorizontal: rem(32) },
    subHeadingRegister: {
      fontSize: rem(14),
      color: colorMainApp,
      fontFamily: fontRegular,
      marginHorizontal: rem(32),
      marginTop: rem(5),
    },

    btnMain: {
      width: rem(260),
      height: rem(44),
      borderRadius: rem(22),
      backgroundColor: colorMainApp,
      ...centred,
      elevation: 1,
      shadowColor: colorMainApp,
      shadowOpacity: 0.1,
      shadowOffset: { width: 0, height: 2 },
      shadowRadius: 2,
    },
    btnMainDialog: { ...dialogButton, backgroundColor: colorMainApp },
    btnMainDialogOutline: { ...dialogButton, borderWidth: rem(1), borderColor: colorMainBlue },
    buttonRow: { flexDirection: 'row', justifyContent: 'center', gap: rem(15) },
    btnText: {
      fontSize: rem(14),
      color: colorMainWhite,
      fontFamily: fontRegular,
      alignSelf: 'center',
      textAlign: 'center',
    },

    textInput,
    textInputPassword: { ...textInput, paddingEnd: rem(48) },
    bgPasswordVisibility: {
      position: 'absolute',
      end: 0,
      bottom: 0,
      width: rem(24),
      height: rem(24),
      marginBottom: rem(7),
      marginEnd: rem(42),
    },
    textInputStroked: {
      borderRadius: rem(5),
      borderWidth: rem(1),
      borderColor: colorTextBoxGrey,
      paddingHorizontal: rem(12),
      paddingVertical: rem(8),
      fontSize: rem(13),
      fontFamily: fontRegular,
    },
    loginInputBoxContainer: {
      flexDirection: 'row',
      alignItems: 'center',
      marginHorizontal: rem(48),
      fontFamily: fontRegular,
    },
    loginInputBoxIcon: { flex: 0.11, alignItems: 'center', marginTop: 15, color: loginAuthIconColors },
    loginInputBoxMain: { flex: 0.89 },
    inputBoxNormal: {
      borderRadius: rem(5),
      borderWidth: rem(1),
      borderColor: colorTextBoxGrey,
      fontSize: rem(13),
      fontFamily: fontRegular,
    },
    inputBoxPadding: isAndroid
      ? { paddingHorizontal: rem(10), paddingVertical: rem(4) }
      : { paddingHorizontal: rem(8), paddingVertical: rem(9) },
    inputBoxTextPadding: isAndroid
      ? { paddingHorizontal: rem(10), paddingVertical: rem(6) }
      : { paddingHorizontal: rem(8), paddingVertical: rem(10) },

    greenHeaderPopUp: {
      height: rem(24),
      backgroundColor: colorMainApp,
      borderTopStartRadius: rem(12),
      borderTopEndRadius: rem(12),
    },
    countryCodeBox: {
      ...countryCode,
      borderEndColor: colorCountryCodeBox,
      borderTopStartRadius: rem(5),
      borderBottomStartRadius: rem(5),
    },
    // The code stands to the left of the number in Arabic too, which is the end of the row there.
    countryCodeBoxRTL: {
      ...countryCode,
      borderStartColor: colorCountryCodeBox,
      borderTopEndRadius: rem(5),
      borderBottomEndRadius: rem(5),
    },
    countryCodeText: { fontSize: rem(13), fontFamily: FONTS_EN.FONT_NORMAL, textAlign: 'center' },
  };
});
