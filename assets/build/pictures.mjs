import { readPage, readSource, readSources, writeResult } from './files.mjs';

const compact = (svg) => svg.replace(' xmlns="http://www.w3.org/2000/svg"', '').replace(/>\s+</g, '><').trim();

const keyOf = (name) => (/^\w+$/.test(name) ? name : `'${name}'`);

const buildModule = (folder, name) => {
  const rows = readSources(folder).map(({ name, svg }) => `  ${keyOf(name)}:\n    '${compact(svg)}',\n`);
  writeResult(
    `src/ui/art/${name}.ts`,
    `// Made from assets/source/${folder} by \`npm run assets\`.\nexport const ${name} = {\n${rows.join('')}};\n`,
  );
};

/** The drawings that the browser's page shows before the app's script has come. */
const fillPage = () => {
  const drawing = (_, name) => compact(readSource(`start/${name}.svg`)).replace('<svg', `<svg id="${name}"`);
  writeResult('public/index.html', readPage().replace(/<svg id="(\w+)".*?<\/svg>/gs, drawing));
};

export const buildPictures = () => {
  buildModule('start', 'startPictures');
  buildModule('pictures', 'pictures');
  fillPage();
};
