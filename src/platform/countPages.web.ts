import type { PdfFailure } from './countPages';

export async function countPages(uri: string): Promise<number | PdfFailure> {
  const closing = new AbortController();
  try {
    const { openPdf } = await import('./openPdf');
    return (await openPdf(uri, closing.signal))?.numPages ?? 'unreadable';
  } catch {
    return 'no connection';
  } finally {
    closing.abort();
  }
}
