import { fromBase64 } from './base64';
import { download } from './download';

/** Hands the file to the browser's downloads. */
export async function showPdf(fileName: string, base64: string) {
  const bytes = fromBase64(base64);
  return download(fileName, new Blob([bytes], { type: 'application/pdf' }));
}
