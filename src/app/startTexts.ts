/** What `Strings` holds until the language is known. */
export { default as startTexts } from './tables/texts.en.json';
