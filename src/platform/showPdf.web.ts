import { download } from './download';

/** Hands the file to the browser's downloads. */
export async function showPdf(fileName: string, base64: string) {
  const bytes = Uint8Array.from(atob(base64), (character) => character.charCodeAt(0));
  return download(fileName, new Blob([bytes], { type: 'application/pdf' }));
}
