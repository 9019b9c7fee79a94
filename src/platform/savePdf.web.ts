import { download } from './download';
import { PAPER } from './paper';

const PIXELS_PER_POINT = 4 / 3;
/** Of a page's picture: sharp enough to be printed. */
const SCALE = 2;

const room = { width: PAPER.width - 2 * PAPER.margin, height: PAPER.height - 2 * PAPER.margin };
const sheet = { width: Math.round(room.width * PIXELS_PER_POINT), height: Math.round(room.height * PIXELS_PER_POINT) };

/**
 * Hands a page that ends in a table to the browser's downloads. A browser prints only through its dialog, so each
 * sheet goes into the file as a picture, with its Arabic shaped by the browser.
 */
export async function savePdf(html: string, fileName: string, onSaved: () => void) {
  const { PDFDocument } = await import('pdf-lib/dist/pdf-lib.min.js');
  const pdf = await PDFDocument.create();
  for (const markup of await cutIntoSheets(html)) {
    const picture = await pdf.embedJpg(await draw(markup));
    pdf.addPage([PAPER.width, PAPER.height]).drawImage(picture, { x: PAPER.margin, y: PAPER.margin, ...room });
  }
  const file = new Blob([new Uint8Array(await pdf.save())], { type: 'application/pdf' });
  onSaved();
  return download(fileName, file);
}

/** Each has the table's titles and as many rows as fit. What stands above the table is on the first. */
async function cutIntoSheets(html: string) {
  const frame = Object.assign(document.createElement('iframe'), { srcdoc: html, ...sheet });
  frame.sandbox.add('allow-same-origin');
  frame.style.cssText = 'position: fixed; visibility: hidden; border: 0';
  await new Promise((resolve) => {
    frame.onload = resolve;
    document.body.append(frame);
  });
  try {
    const { documentElement, body } = frame.contentDocument!;
    const table = body.querySelector('table')!;
    const [rows] = table.tBodies;
    const left = [...rows.rows];
    const sheets: string[] = [];
    do {
      rows.replaceChildren(...left);
      const firstBeyond = left.findIndex((row, i) => i > 0 && row.getBoundingClientRect().bottom > sheet.height);
      rows.replaceChildren(...left.splice(0, firstBeyond < 0 ? left.length : firstBeyond));
      sheets.push(new XMLSerializer().serializeToString(documentElement));
      body.replaceChildren(table);
    } while (left.length > 0);
    return sheets;
  } finally {
    frame.remove();
  }
}

async function draw(markup: string) {
  const size = `width="${sheet.width}" height="${sheet.height}"`;
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" ${size}><foreignObject ${size}>${markup}</foreignObject></svg>`;
  const image = Object.assign(new Image(), { src: `data:image/svg+xml,${encodeURIComponent(svg)}` });
  await image.decode();

  const canvas = new OffscreenCanvas(sheet.width * SCALE, sheet.height * SCALE);
  const pen = canvas.getContext('2d')!;
  pen.fillStyle = 'white';
  pen.fillRect(0, 0, canvas.width, canvas.height);
  pen.drawImage(image, 0, 0, canvas.width, canvas.height);
  return (await canvas.convertToBlob({ type: 'image/jpeg', quality: 0.8 })).arrayBuffer();
}
