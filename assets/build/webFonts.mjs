import { compress } from 'wawoff2';
import { readFonts, writeResult } from './files.mjs';

/** The browser build gets each font compressed. */
export const buildWebFonts = async () => {
  for (const { name, font } of readFonts()) writeResult(`assets/fonts/${name}.woff2`, await compress(font));
};
