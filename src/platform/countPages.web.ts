import type { PdfFailure } from './countPages';
import { logError } from './log';

export async function countPages(uri: string): Promise<number | PdfFailure> {
  const closing = new AbortController();
  try {
    const { openPdf } = await import('./openPdf');
    return (await openPdf(uri, closing.signal))?.numPages ?? 'unreadable';
  } catch (error) {
    logError('The reader of PDFs did not come', error);
    return 'no connection';
  } finally {
    closing.abort();
  }
}
