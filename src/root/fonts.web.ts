/* eslint @typescript-eslint/no-require-imports: [warn, { allow: ['woff2$'] }] */
import { addStyle } from '@/platform/addStyle';

import { fontFamilies } from './fontFamilies';

const files = {
  icons: require('../../assets/fonts/icomoon.woff2'),
  regular: require('../../assets/fonts/IBMPlexSansArabic-Regular.woff2'),
  semiBold: require('../../assets/fonts/IBMPlexSansArabic-SemiBold.woff2'),
  bold: require('../../assets/fonts/IBMPlexSansArabic-Bold.woff2'),
};

type Face = { family: string; file: string; weight: string };

const DEFAULT_FAMILY = 'eTarv';
const weights = { '100 400': files.regular, '500 600': files.semiBold, '700 900': files.bold };

/** As rules of a style sheet, where a picture that is taken of the page finds them too. */
const ruleOf = ({ family, file, weight }: Face) =>
  `@font-face{font-family:"${family}";src:url("${file}");font-weight:${weight};font-display:${file === files.icons ? 'block' : 'swap'}}`;

const [ABOVE, BELOW, DOTS] = ['1.085em', '.415em', '.135em'].map((height) => `round(${height},1px)`);

/**
 * An input cuts off what sticks out of its line, as the dots under a final yeh do. The font's own line grows by as many
 * whole pixels above and below, so that no text moves. That of a hint can't grow.
 */
const INPUT_LINES =
  `input{line-height:calc(${ABOVE} + ${BELOW} + 2*${DOTS})!important}` + `input::placeholder{padding-block:${DOTS}}`;

/** The toolkit's own rules for texts, as this app needs them. */
function adaptTexts() {
  const family = `${DEFAULT_FAMILY}, sans-serif`;
  document.body.style.fontFamily = family;
  const rules = document.querySelector<HTMLStyleElement>('#react-native-stylesheet')?.sheet?.cssRules ?? [];
  for (const { style } of rules as Iterable<CSSStyleRule>) {
    // A text that names no family gets the app's own in place of the system's.
    if (style?.fontFamily.includes('-apple-system')) style.fontFamily = family;
    // One that is limited to a line is cut off at its sides only, and keeps those dots. It can shrink as before.
    if (style?.textOverflow) {
      style.setProperty('overflow', 'clip visible', 'important');
      style.minWidth = style.minHeight = '0';
    }
    // One that is limited to several is cut off between the dots and the next line.
    if (style?.webkitBoxOrient) style.clipPath = 'inset(-1em -1em -.08em)';
  }
}

/** The first screen doesn't wait for the bold letters. */
export async function loadFonts() {
  adaptTexts();
  const faces: Face[] = [
    ...Object.entries(fontFamilies(files)).map(([family, file]) => ({ family, file, weight: '400' })),
    ...Object.entries(weights).map(([weight, file]) => ({ family: DEFAULT_FAMILY, file, weight })),
  ];
  addStyle(faces.map(ruleOf).join('') + INPUT_LINES);
  const awaited = faces.filter(({ file }) => file !== files.bold);
  await Promise.all(awaited.map(({ family, weight }) => document.fonts.load(`${parseInt(weight)} 1em "${family}"`)));
}
