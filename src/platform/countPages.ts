import { File } from 'expo-file-system';

export type PdfFailure = 'unreadable' | 'no connection';

/**
 * The pages of a picked PDF, counted without a view: on Android one that goes while it draws can crash the app.
 * A protected file, which every viewer opens, may keep its list of pages enciphered: its count is 'hidden'.
 */
export async function countPages(uri: string): Promise<number | 'hidden' | PdfFailure> {
  const { PDFDocument } = await import('pdf-lib/dist/pdf-lib.min.js');
  let isProtected = false;
  try {
    const pdf = await PDFDocument.load(await new File(uri).bytes(), { ignoreEncryption: true, updateMetadata: false });
    isProtected = pdf.isEncrypted;
    return pdf.getPageCount();
  } catch {
    return isProtected ? 'hidden' : 'unreadable';
  }
}
