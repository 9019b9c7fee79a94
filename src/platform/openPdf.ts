import { getDocument, PDFWorker, type PDFDocumentProxy } from 'pdfjs-dist/legacy/build/pdf.mjs';

/**
 * Reads a PDF in the browser, away from the thread that draws the page, and keeps it until the signal closes it.
 * Gives nothing for a file that is no readable PDF, and fails when the file or the reader can't be fetched.
 */
export async function openPdf(uri: string, signal: AbortSignal): Promise<PDFDocumentProxy | undefined> {
  const response = await fetch(uri, { signal });
  if (!response.ok) return undefined;
  // Handed over in one piece, even a large file costs this thread nothing.
  const data = await response.arrayBuffer();
  signal.throwIfAborted();

  // A worker for each document: neither its end nor its failure reaches another one.
  const port = new Worker(new URL('pdfjs-dist/legacy/build/pdf.worker.mjs', window.location.href));
  const task = getDocument({ data, worker: PDFWorker.create({ port }), isEvalSupported: false });
  signal.addEventListener('abort', () => task.destroy().finally(() => port.terminate()));
  return new Promise((resolve, reject) => {
    port.addEventListener('error', () => reject(new Error('The reader could not be loaded')));
    task.promise.then(resolve, () => resolve(undefined));
  });
}
