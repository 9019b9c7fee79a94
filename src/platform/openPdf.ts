import { getDocument, GlobalWorkerOptions } from 'pdfjs-dist/legacy/build/pdf.mjs';

let worker: Worker | undefined;

/** Reads a PDF in the browser, away from the thread that draws the page. */
export function openPdf(uri: string) {
  worker ??= new Worker(new URL('pdfjs-dist/legacy/build/pdf.worker.mjs', window.location.href));
  GlobalWorkerOptions.workerPort = worker;
  return getDocument({ url: uri, isEvalSupported: false });
}
