import { Dimensions, StyleSheet, type ImageStyle, type TextStyle, type ViewStyle } from 'react-native';

import { FONTS_AR, FONTS_EN } from './Fonts';

/** What every style may depend on. Set at start, and again once the language is known. */
type Variables = {
  rem: number;
  fontScaleValue: number;
  fontRegular: string;
  fontSemiBold: string;
  fontBold: string;
  navDrawerWidth: number;
};

const scaleByWidth: [from: number, rem: number][] = [
  [800, 1.45],
  [600, 1.25],
  [496, 1.05],
  [300, 1],
  [240, 0.9],
];

const remForWidth = (width: number) => scaleByWidth.find(([from]) => width >= from)?.[1] ?? 1;

const fontsOf = (fonts: typeof FONTS_EN) => ({
  fontRegular: fonts.FONT_NORMAL,
  fontSemiBold: fonts.FONT_SEMI_BOLD,
  fontBold: fonts.FONT_BOLD,
});

const startVariables = (width = Dimensions.get('window').width): Variables => {
  const rem = remForWidth(width);
  return { rem, fontScaleValue: 1, ...fontsOf(FONTS_EN), navDrawerWidth: width - 70 * rem };
};

export let variables = startVariables();
let version = 0;

/** Rebuilds every style for the language: its fonts, and larger sizes for Arabic on wide windows. */
export function buildStyles(isArabic: boolean, fontScale = 1, width = Dimensions.get('window').width) {
  const start = startVariables(width);
  variables = {
    ...start,
    rem: start.rem * (isArabic && width >= 414 ? 1.2 : 1),
    fontScaleValue: Math.max(1, fontScale || 1),
    ...fontsOf(isArabic ? FONTS_AR : FONTS_EN),
  };
  version++;
}

/** A size in points that grows with the window. */
export const rem = (size: number) => size * variables.rem;

type Style = ViewStyle & TextStyle & ImageStyle;

/** Named styles that are computed from the variables, and computed anew after each build. */
export function createStyles<Name extends string>(
  make: (variables: Variables) => Record<Name, Style>,
): Readonly<Record<Name, Style>> {
  let built = -1;
  let styles: Record<Name, Style>;
  const current = () => {
    if (built !== version) {
      styles = StyleSheet.create(make(variables)) as Record<Name, Style>;
      built = version;
    }
    return styles;
  };
  return new Proxy({} as Record<Name, Style>, { get: (_, name) => current()[name as Name] });
}
