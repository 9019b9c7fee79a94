import { textOf } from '../../../app/JsonHelpers';

/** What a guest sees of somebody's details: two characters at each end. */
export function masked(value: unknown) {
  const text = textOf(value);
  return text.length < 4 ? text : text.slice(0, 2) + '*'.repeat(text.length - 4) + text.slice(-2);
}
