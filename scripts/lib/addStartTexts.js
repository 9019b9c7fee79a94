const { readFileSync } = require('node:fs');

const tableOf = (language) => JSON.parse(readFileSync(require.resolve(`../../src/app/tables/texts.${language}.json`)));

/** Writes the texts whose keys the first script names into that script (see src/app/texts/startTexts.web.ts). */
function addStartTexts(index) {
  const words = new Set(index.source.match(/\w+/g));
  const named = (language) => Object.fromEntries(Object.entries(tableOf(language)).filter(([key]) => words.has(key)));
  index.source = `globalThis.startTexts=${JSON.stringify({ en: named('en'), ar: named('ar') })};${index.source}`;
}

module.exports = { addStartTexts };
