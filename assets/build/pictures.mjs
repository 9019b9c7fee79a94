import { readSources, writeResult } from './files.mjs';

const compact = (svg) => svg.replace(' xmlns="http://www.w3.org/2000/svg"', '').replace(/>\s+</g, '><').trim();

const keyOf = (name) => (/^\w+$/.test(name) ? name : `'${name}'`);

const buildModule = (folder, name) => {
  const rows = readSources(folder).map(({ name, svg }) => `  ${keyOf(name)}:\n    '${compact(svg)}',\n`);
  writeResult(
    `src/ui/art/${name}.ts`,
    `// Made from assets/source/${folder} by \`npm run assets\`.\nexport const ${name} = {\n${rows.join('')}};\n`,
  );
};

export const buildPictures = () => {
  buildModule('start', 'startPictures');
  buildModule('pictures', 'pictures');
};
