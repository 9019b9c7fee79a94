/** The declarations of a `style` attribute. */
export function parseStyle(text = ''): Record<string, string | undefined> {
  const declarations = text.split(';').map((declaration) => declaration.split(/:(.*)/s));
  return Object.fromEntries(
    declarations.map(([name, value = '']) => [name.trim().toLowerCase(), value.trim().toLowerCase()]),
  );
}

const COLOR_NAMES =
  'black|silver|gray|grey|white|maroon|red|purple|fuchsia|magenta|green|lime|olive|yellow|navy|blue|teal|aqua|cyan|orange|brown|pink|darkred|darkgreen|darkblue';
const COLOR = new RegExp(`^(#([\\da-f]{3,4}|[\\da-f]{6}|[\\da-f]{8})|rgba?\\([\\d\\s,.%]+\\)|${COLOR_NAMES})$`, 'i');

/** A colour goes into the page's own style rules, so nothing else may pass for one. */
export const readColor = (value = '') => (COLOR.test(value.trim()) ? value.trim() : undefined);

const PIXELS: Record<string, number> = { px: 1, pt: 4 / 3, em: 14, rem: 14, '%': 0.14 };
const USUAL_SIZE = 14;
const MAX_SCALE = 1.6;

const scaleOf = (pixels: number) => Math.min(Math.max(pixels / USUAL_SIZE, 1), MAX_SCALE);

/** Text never gets smaller than the text around it, nor much larger. */
export function readScale(fontSize = ''): number | undefined {
  const [, number, unit] = /^([\d.]+)(px|pt|r?em|%)$/.exec(fontSize) ?? [];
  return unit && Number(number) ? scaleOf(Number(number) * PIXELS[unit]) : undefined;
}

const FONT_TAG_SIZES = [10, 13, 16, 18, 24, 32, 48];

/** The size of a `<font>` tag, from 1 to 7. */
export function readFontTagScale(size = ''): number | undefined {
  const pixels = FONT_TAG_SIZES[Number(size) - 1];
  return pixels && scaleOf(pixels);
}
