export type Wanted = string | RegExp;

const plain = (text: unknown) =>
  String(text ?? '')
    .replace(/[\u200b\u00ad]/g, '')
    .replace(/\s+/g, ' ')
    .trim();

/** Playwright's rule: white space doesn't count, and unless it must be exact, a part in any case will do. */
export function fits(text: unknown, wanted: Wanted, isExact = false) {
  if (typeof wanted !== 'string') return wanted.test(plain(text));
  return isExact ? plain(text) === plain(wanted) : plain(text).toLowerCase().includes(plain(wanted).toLowerCase());
}

/** Of an address: a glob, an expression or a function. */
export function fitsAddress(url: string, wanted: Wanted | ((url: URL) => boolean)) {
  if (typeof wanted === 'function') return wanted(new URL(url));
  if (typeof wanted !== 'string') return wanted.test(url);
  const source = wanted
    .replace(/[.?+^$()[\]\\|]/g, '\\$&')
    .replace(/\*+/g, (stars) => (stars === '*' ? '[^/]*' : '.*'));
  return new RegExp(`^${source}$`).test(url);
}
