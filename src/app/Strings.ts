import { settings } from './settings';
import arabic from './tables/texts.ar.json';
import english from './tables/texts.en.json';

export type TextKey = keyof typeof english;

const keys = Object.keys(english) as TextKey[];
const translations: Partial<Record<TextKey, string>> = arabic;
const originals: Record<TextKey, string> = { ...english, link: settings.portalLink };
const active = { ...originals };

/** Every text that the app shows, in the active language. Read a text when it is shown, never when a module loads. */
export const Strings: Readonly<Record<TextKey, string>> = active;

export function setLanguage(code: 'en' | 'ar') {
  for (const key of keys) active[key] = (code === 'ar' && translations[key]) || originals[key];
}
