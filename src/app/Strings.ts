import { settings } from './settings';
import { startTexts } from './startTexts';

export type TextKey = keyof typeof startTexts;
type Texts = Record<TextKey, string>;

const tables: Record<'en' | 'ar', () => Promise<{ default: Texts }>> = {
  en: () => import('./tables/texts.en.json'),
  ar: () => import('./tables/texts.ar.json'),
};

const fromSettings = { link: settings.portalLink };
const active: Texts = { ...startTexts, ...fromSettings };

/** Every text that the app shows, in the active language. Read a text when it is shown, never when a module loads. */
export const Strings: Readonly<Texts> = active;

/** A text with its `{names}` replaced by their values. */
export const fillIn = (text: string, values: Record<string, string | number>) =>
  text.replace(/\{(\w+)\}/g, (gap, name) => String(values[name] ?? gap));

let chosen = 'en';

export async function setLanguage(code: keyof typeof tables) {
  chosen = code;
  const { default: texts } = await tables[code]();
  if (chosen === code) Object.assign(active, texts, fromSettings);
}
