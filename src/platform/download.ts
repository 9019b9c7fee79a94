import type { Offer } from './offerFile';

/** Long enough for the browser to have taken the file. */
const KEPT_FOR = 60_000;

/** Hands a file to the browser's downloads. */
export function download(fileName: string, content: Blob): Offer {
  const href = URL.createObjectURL(content);
  Object.assign(document.createElement('a'), { href, download: fileName }).click();
  setTimeout(() => URL.revokeObjectURL(href), KEPT_FOR);
  return 'taken';
}
