import { loadAsync } from 'expo-font';

import { fontFamilies } from './fontFamilies';

const files = {
  icons: require('../../assets/fonts/icomoon.ttf'),
  regular: require('../../assets/fonts/IBMPlexSansArabic-Regular.ttf'),
  semiBold: require('../../assets/fonts/IBMPlexSansArabic-SemiBold.ttf'),
  bold: require('../../assets/fonts/IBMPlexSansArabic-Bold.ttf'),
};

export const loadFonts = () => loadAsync(fontFamilies(files));
