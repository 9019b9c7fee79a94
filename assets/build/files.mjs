import { readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { basename } from 'node:path';
import { fileURLToPath } from 'node:url';

const root = fileURLToPath(new URL('../..', import.meta.url));

export const readSource = (file) => readFileSync(`${root}assets/source/${file}`, 'utf8');

export const readSources = (folder) =>
  readdirSync(`${root}assets/source/${folder}`)
    .filter((file) => file.endsWith('.svg'))
    .sort()
    .map((file) => ({ name: basename(file, '.svg'), svg: readSource(`${folder}/${file}`) }));

export const readFonts = () =>
  readdirSync(`${root}assets/fonts`)
    .filter((file) => file.endsWith('.ttf'))
    .map((file) => ({ name: basename(file, '.ttf'), font: readFileSync(`${root}assets/fonts/${file}`) }));

export const readPage = () => readFileSync(`${root}public/index.html`, 'utf8');

export const writeResult = (file, content) => writeFileSync(root + file, content);
