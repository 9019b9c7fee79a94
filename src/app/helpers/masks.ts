import { textOf } from './JsonHelpers';
import { isEmailValid } from './Validators';

/** In place of a detail that there is none of. */
export const NOT_KNOWN = 'N/A';

const mask = (text: string, shown: number) => text.slice(0, shown) + '*'.repeat(Math.max(0, text.length - shown));

export function maskEmail(email: string): string {
  if (!isEmailValid(email)) return '';
  const at = email.lastIndexOf('@');
  return `${mask(email.slice(0, at), 2)}@${mask(email.slice(at + 1), 1)}`;
}

/** Leaves two characters at each end. */
export const maskMiddle = (text: string) => (text.length < 4 ? text : mask(text.slice(0, -2), 2) + text.slice(-2));

/** A holder's name as strangers see it. */
export function maskName(name?: string | null): string {
  const text = textOf(name);
  if (text.length < 2) return text || NOT_KNOWN;
  return text.slice(0, 2) + '*'.repeat(text.length - 2) + text.slice(-1);
}
