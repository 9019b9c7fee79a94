import type { KeyboardTypeOptions } from 'react-native';

/** What the keypads of a phone can't type. A keyboard of letters, or the clipboard, can. */
const strangers: Partial<Record<KeyboardTypeOptions, RegExp>> = {
  numeric: /[^\d.-]/g,
  'decimal-pad': /[^\d.]/g,
  'number-pad': /\D/g,
  'phone-pad': /[^\d+*#]/g,
};

/** The text as a keypad would have typed it. An Arabic keypad types digits of its own, which are the same numbers. */
export function asTypedOnKeypad(text: string, keyboardType?: KeyboardTypeOptions): string {
  const stranger = keyboardType && strangers[keyboardType];
  if (!stranger) return text;
  return text
    .replace(/[\u0660-\u0669]/g, (digit) => String(digit.charCodeAt(0) - 0x660))
    .replace(/\u066b/g, '.')
    .replace(stranger, '');
}
