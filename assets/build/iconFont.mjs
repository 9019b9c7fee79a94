import svg2ttf from 'svg2ttf';
import { readSources, writeResult } from './files.mjs';
import { outlineStrokes } from './outline.mjs';

const EM = 1024;
const GRID = 24;
const DESCENT = EM / 16;
const ASCENT = EM - DESCENT;

const FIRST_CODE = 0xe900;
const FIXED_CODES = {
  ic_my_request_icon_grey: 0xe94e,
  ic_water_leak_alarm_new: 0xe94f,
  ic_smr_icon: 0xe951,
  ic_my_tasks_sidemenu: 0xe952,
};

const toEmSquare = ([x, y]) => [(x * EM) / GRID, ASCENT - (y * EM) / GRID];

export const buildIconFont = () => {
  const glyphs = readSources('icons').map(({ name, svg }, i) => ({
    name,
    code: FIXED_CODES[name] ?? FIRST_CODE + i,
    outline: outlineStrokes(svg, toEmSquare),
  }));

  const svgFont = `<svg xmlns="http://www.w3.org/2000/svg"><defs><font id="icomoon" horiz-adv-x="${EM}">
<font-face font-family="icomoon" units-per-em="${EM}" ascent="${ASCENT}" descent="${-DESCENT}"/>
<missing-glyph horiz-adv-x="${EM}"/>
${glyphs.map(({ name, code, outline }) => `<glyph glyph-name="${name}" unicode="&#${code};" d="${outline}"/>`).join('\n')}
</font></defs></svg>`;
  writeResult('assets/fonts/icomoon.ttf', svg2ttf(svgFont, { ts: 0 }).buffer);

  const selection = {
    IcoMoonType: 'selection',
    icons: glyphs.map(({ name, code }) => ({ properties: { name, code } })),
    height: EM,
    metadata: { name: 'icomoon' },
    preferences: {
      fontPref: {
        prefix: 'icon-',
        metadata: { fontFamily: 'icomoon' },
        metrics: { emSize: EM, baseline: (100 * DESCENT) / EM, whitespace: 50 },
      },
    },
  };
  writeResult('src/ui/theme/iconFontGlyphs.json', `${JSON.stringify(selection, null, 2)}\n`);
};
