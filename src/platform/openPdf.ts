import { getDocument, GlobalWorkerOptions } from 'pdfjs-dist/legacy/build/pdf.mjs';

let worker: Worker | undefined;

/** Reads a PDF in the browser, away from the thread that draws the page. */
export async function openPdf(uri: string) {
  const response = await fetch(uri);
  if (!response.ok) throw new Error(`The server answered ${response.status}`);
  // Handed over in one piece, even a large file costs this thread nothing.
  const data = await response.arrayBuffer();
  worker ??= new Worker(new URL('pdfjs-dist/legacy/build/pdf.worker.mjs', window.location.href));
  GlobalWorkerOptions.workerPort = worker;
  return getDocument({ data, isEvalSupported: false });
}
