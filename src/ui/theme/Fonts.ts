import { Platform } from 'react-native';

const byPlatform = (ios: string, others: string) => (Platform.OS === 'ios' ? ios : others);

export const FONTS_EN = {
  FONT_NORMAL: byPlatform('Avenir Next LT W02 Regular', 'Avnir-Regular'),
  FONT_SEMI_BOLD: byPlatform('AvenirNextLTPro-Medium', 'AvenirNextBold-Medium'),
  FONT_BOLD: byPlatform('Avenir Next Bold', 'AvenirNext-Bold'),
};

export const FONTS_AR = {
  FONT_NORMAL: byPlatform('GE Dinar One Light', 'GE-Dinar-One-Light'),
  FONT_SEMI_BOLD: byPlatform('GE Dinar One Medium', 'GE-Dinar-One-Medium'),
  FONT_BOLD: byPlatform('GEDinarOne-Bold', 'GE-Dinar-One-Bold'),
};

export const FONTS_WEB = { CALIBRI: byPlatform('Calibri', 'Calibri Regular') };
