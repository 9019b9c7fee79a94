import { PDFDocument } from 'pdf-lib';

import { countPages } from './countPages';

let mockContent: Uint8Array;
jest.mock('expo-file-system', () => ({
  File: class {
    bytes = async () => mockContent;
  },
}));

async function pdfOf(pages: number, { isProtected = false } = {}) {
  const pdf = await PDFDocument.create();
  for (let i = 0; i < pages; i++) pdf.addPage();
  if (!isProtected) return pdf.save();
  pdf.context.trailerInfo.Encrypt = pdf.context.obj({ Filter: 'Standard' });
  // Without the key, the first stream, which holds the list of pages, is noise.
  const bytes = await pdf.save();
  const start = Buffer.from(bytes).indexOf('stream\n') + 'stream\n'.length;
  return bytes.fill(7, start, start + 40);
}

test.each([
  [4, () => pdfOf(4)],
  ['hidden', () => pdfOf(2, { isProtected: true })],
  ['unreadable', async () => new Uint8Array(Buffer.from('not a PDF'))],
  ['unreadable', async () => (await pdfOf(2)).slice(0, 100)],
])('the count is %p', async (count, make) => {
  jest.spyOn(console, 'warn').mockImplementation();
  mockContent = await make();
  expect(await countPages('file:///plan.pdf')).toBe(count);
});
