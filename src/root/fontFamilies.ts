import { FONTS_AR, FONTS_EN, FONTS_WEB } from '@/ui/theme/Fonts';

/** The file of each family that the theme names. One typeface holds the Latin and the Arabic letters. */
export const fontFamilies = <File>(files: Record<'icons' | 'regular' | 'semiBold' | 'bold', File>) => ({
  icomoon: files.icons,
  [FONTS_EN.FONT_NORMAL]: files.regular,
  [FONTS_AR.FONT_NORMAL]: files.regular,
  [FONTS_WEB.CALIBRI]: files.regular,
  [FONTS_EN.FONT_SEMI_BOLD]: files.semiBold,
  [FONTS_AR.FONT_SEMI_BOLD]: files.semiBold,
  [FONTS_EN.FONT_BOLD]: files.bold,
  [FONTS_AR.FONT_BOLD]: files.bold,
});
