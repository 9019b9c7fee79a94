import { settings } from './settings';
import english from './tables/texts.en.json';

export type TextKey = keyof typeof english;

const keys = Object.keys(english) as TextKey[];
const originals: Record<TextKey, string> = { ...english, link: settings.portalLink };
const active = { ...originals };

/** Every text that the app shows, in the active language. Read a text when it is shown, never when a module loads. */
export const Strings: Readonly<Record<TextKey, string>> = active;

/** A text with its `{names}` replaced by their values. */
export const fillIn = (text: string, values: Record<string, string | number>) =>
  text.replace(/\{(\w+)\}/g, (gap, name) => String(values[name] ?? gap));

let chosen = 'en';

/** The Arabic texts are loaded when somebody reads Arabic. */
export async function setLanguage(code: 'en' | 'ar') {
  chosen = code;
  const translations: Partial<typeof originals> = code === 'ar' ? (await import('./tables/texts.ar.json')).default : {};
  if (chosen === code) for (const key of keys) active[key] = translations[key] || originals[key];
}
