/** An Arabic keyboard types digits of its own, which are the same numbers. */
export const latinDigits = (text: string) =>
  text.replace(/[\u0660-\u0669\u06f0-\u06f9]/g, (digit) => String(digit.charCodeAt(0) % 16));

const plain = (text: unknown) => latinDigits(String(text ?? '')).toLowerCase();

/** Tells whether what was typed into a search is in one of these texts. Nothing typed is in all. */
export function searchFor(typed = '') {
  const wanted = plain(typed).trim();
  return (...texts: unknown[]) => texts.some((text) => plain(text).includes(wanted));
}
