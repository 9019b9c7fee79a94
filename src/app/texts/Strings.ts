import { settings } from '@/app/settings';

import { startTexts, type Language, type Texts } from './startTexts';

export type TextKey = keyof Texts;

const tables: Record<Language, () => Promise<{ default: Texts }>> = {
  en: () => import('@/app/tables/texts.en.json'),
  ar: () => import('@/app/tables/texts.ar.json'),
};

const fromSettings = { link: settings.portalLink };
const active = { ...startTexts.en, ...fromSettings } as Texts;

/** Every text that the app shows, in the active language. Read a text when it is shown, never when a module loads. */
export const Strings: Readonly<Texts> = active;

/** A text with its `{names}` replaced by their values. */
export const fillIn = (text: string, values: Record<string, string | number>) =>
  text.replace(/\{(\w+)\}/g, (gap, name) => String(values[name] ?? gap));

let chosen: Language = 'en';
let needsAllTexts = false;

async function loadAllTexts() {
  needsAllTexts = true;
  const language = chosen;
  const { default: texts } = await tables[language]();
  if (chosen === language) Object.assign(active, texts, fromSettings);
}

export async function setLanguage(language: Language) {
  chosen = language;
  if (startTexts[language] && !needsAllTexts) Object.assign(active, startTexts[language], fromSettings);
  else await loadAllTexts();
}

/** What a first screen loads later may show any text: it comes together with the whole table of the language. */
export const withTexts = async <Code>(code: Promise<Code>) => (await Promise.all([code, loadAllTexts()]))[0];
