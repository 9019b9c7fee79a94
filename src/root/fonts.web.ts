/* eslint @typescript-eslint/no-require-imports: [warn, { allow: ['woff2$'] }] */
import { fontFamilies } from './fontFamilies';

const files = {
  icons: require('../../assets/fonts/icomoon.woff2'),
  regular: require('../../assets/fonts/IBMPlexSansArabic-Regular.woff2'),
  semiBold: require('../../assets/fonts/IBMPlexSansArabic-SemiBold.woff2'),
  bold: require('../../assets/fonts/IBMPlexSansArabic-Bold.woff2'),
};

const DEFAULT_FAMILY = 'eTarv';
const weights = { '100 400': files.regular, '500 600': files.semiBold, '700 900': files.bold };

function addFace(family: string, file: string, weight?: string) {
  const face = new FontFace(family, `url("${file}")`, { weight, display: file === files.icons ? 'block' : 'swap' });
  document.fonts.add(face);
  return { face, file };
}

/** A text that names no family gets the app's own in place of the system's. */
function setDefaultFamily() {
  const family = `${DEFAULT_FAMILY}, sans-serif`;
  document.body.style.fontFamily = family;
  const rules = document.querySelector<HTMLStyleElement>('#react-native-stylesheet')?.sheet?.cssRules ?? [];
  for (const { style } of rules as Iterable<CSSStyleRule>) {
    if (style?.fontFamily.includes('-apple-system')) style.fontFamily = family;
  }
}

/** The first screen doesn't wait for the bold letters. */
export async function loadFonts() {
  setDefaultFamily();
  const faces = [
    ...Object.entries(fontFamilies(files)).map(([family, file]) => addFace(family, file)),
    ...Object.entries(weights).map(([weight, file]) => addFace(DEFAULT_FAMILY, file, weight)),
  ];
  await Promise.all(faces.filter(({ file }) => file !== files.bold).map(({ face }) => face.load()));
}
