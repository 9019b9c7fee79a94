import type { KeyboardTypeOptions } from 'react-native';

import { latinDigits } from '@/app/helpers/search';
import { COUNTRY_CODE } from '@/app/session/UserManager';

/** What the keypads of a phone can't type. A keyboard of letters, or the clipboard, can. */
const strangers: Partial<Record<KeyboardTypeOptions, RegExp>> = {
  // Without its comma, 1,5 would be 15.
  numeric: /[^\d.,-]/g,
  'decimal-pad': /[^\d.,]/g,
  'phone-pad': /[^\d+*#]/g,
};

/** An e-mail address, a mobile number or a link, none of which ends in a blank. */
export const asAddress = (text: string) => latinDigits(text).trim();

/** Whether a text loses what the keypad can't type. Its length counts only after that. */
export const isCleaned = (keyboardType?: KeyboardTypeOptions) => !!keyboardType && keyboardType in strangers;

/**
 * The text as a keypad would have typed it. A number loses nothing: that of an account has letters, and without its
 * letter 12A34 would be somebody else's.
 */
export function asTypedOnKeypad(text: string, keyboardType?: KeyboardTypeOptions): string {
  if (keyboardType === 'ascii-capable' || keyboardType === 'number-pad') return latinDigits(text);
  const stranger = keyboardType && strangers[keyboardType];
  if (!stranger) return text;
  const typed = latinDigits(text)
    .replace(/\u066b/g, '.')
    .replace(/[\u060c\u066c]/g, ',')
    .replace(stranger, '');
  if (keyboardType !== 'numeric') return typed;
  // Beside a point, commas only group the thousands.
  return typed.replaceAll(',', typed.includes('.') ? '' : '.');
}

/** What a field that held `before` takes of a text: one key too many changes nothing, and a paste loses its end. */
export function asFarAsFits(text: string, before: string, maxLength = Infinity) {
  if (text.length <= maxLength || text.length < before.length) return text;
  return before.length >= maxLength && text.length === before.length + 1 ? before : text.slice(0, maxLength);
}

// Eight digits that begin with 968 are a local number.
const COUNTRY_CODE_BEFORE = new RegExp(`^(00${COUNTRY_CODE}|${COUNTRY_CODE}(?=\\d{8}))`);

/** What a GSM field that held `before` keeps of a text. A pasted country code doesn't count for the length. */
export const asLocalGsm = (text: string, before: string, maxLength = 8) =>
  asFarAsFits(text.replace(/\D/g, '').replace(COUNTRY_CODE_BEFORE, ''), before, maxLength);
