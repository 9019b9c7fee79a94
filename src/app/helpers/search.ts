/** An Arabic keyboard types digits and a decimal point of its own, which make the same numbers. */
export const latinDigits = (text: string) =>
  text.replace(/[\u0660-\u0669\u06f0-\u06f9]/g, (digit) => String(digit.charCodeAt(0) % 16)).replace(/\u066b/g, '.');

/** A number as it is meant: some write it in groups, or with a blank behind it. */
export const plainNumber = (text: string) => latinDigits(text).replace(/\s/g, '');

const plain = (text: unknown) => plainNumber(String(text ?? '')).toLowerCase();

/** Tells whether what was typed into a search is in one of these texts. Nothing typed is in all. */
export function searchFor(typed = '') {
  const wanted = plain(typed);
  return (...texts: unknown[]) => texts.some((text) => plain(text).includes(wanted));
}
