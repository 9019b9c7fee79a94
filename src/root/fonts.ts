import { loadAsync } from 'expo-font';

import { FONTS_AR, FONTS_EN, FONTS_WEB } from '../ui/theme/Fonts';

const regular = require('../../assets/fonts/IBMPlexSansArabic-Regular.ttf');
const semiBold = require('../../assets/fonts/IBMPlexSansArabic-SemiBold.ttf');
const bold = require('../../assets/fonts/IBMPlexSansArabic-Bold.ttf');

/** One family holds the Latin and the Arabic letters, so it stands in for every family that the theme names. */
export const loadFonts = () =>
  loadAsync({
    icomoon: require('../../assets/fonts/icomoon.ttf'),
    [FONTS_EN.FONT_NORMAL]: regular,
    [FONTS_AR.FONT_NORMAL]: regular,
    [FONTS_WEB.CALIBRI]: regular,
    [FONTS_EN.FONT_SEMI_BOLD]: semiBold,
    [FONTS_AR.FONT_SEMI_BOLD]: semiBold,
    [FONTS_EN.FONT_BOLD]: bold,
    [FONTS_AR.FONT_BOLD]: bold,
  });
