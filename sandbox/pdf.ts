// Marks on an A4 page, which is measured in points from its lower left corner.

const fill = (color: number[]) => `${color.map((part) => (part / 255).toFixed(3)).join(' ')} rg`;

export const band = (x: number, y: number, width: number, height: number, color: number[]) =>
  `${fill(color)} ${x} ${y} ${width} ${height} re f`;

/** In Latin letters: the built-in fonts have no others. */
export function text(x: number, y: number, line: string, { size = 11, isBold = false, color = [0, 0, 0] } = {}) {
  // Replacing everything outside printable ASCII leaves one byte per character, on which the
  // lengths in pdfOf depend. Brackets and backslashes are escaped because they would otherwise end
  // or alter the PDF string.
  const escaped = line.replace(/[^ -~]/g, '?').replace(/[()\\]/g, '\\$&');
  return `BT ${fill(color)} /${isBold ? 'F2' : 'F1'} ${size} Tf ${x} ${y} Td (${escaped}) Tj ET`;
}

export const simplePdf = (line: string) => pdfOf([text(60, 760, line, { size: 20 })]);

/** A PDF file of one page. */
export function pdfOf(marks: string[]): Buffer {
  const content = marks.join('\n');
  // An object's number is its place in this array plus one: "4 0 R" is the content stream. Moving
  // an entry means changing the references to it.
  const objects = [
    '<< /Type /Catalog /Pages 2 0 R >>',
    '<< /Type /Pages /Kids [3 0 R] /Count 1 >>',
    '<< /Type /Page /Parent 2 0 R /MediaBox [0 0 595 842] /Contents 4 0 R /Resources << /Font << /F1 5 0 R /F2 6 0 R >> >> >>',
    `<< /Length ${content.length} >>\nstream\n${content}\nendstream`,
    '<< /Type /Font /Subtype /Type1 /BaseFont /Helvetica >>',
    '<< /Type /Font /Subtype /Type1 /BaseFont /Helvetica-Bold >>',
  ];
  let file = '%PDF-1.4\n';
  const offsets = objects.map((object, i) => {
    // Taken before the object is added, so it points at the object's first byte. Characters can
    // stand for bytes because the file is written as latin1.
    const offset = file.length;
    file += `${i + 1} 0 obj\n${object}\nendobj\n`;
    return `${String(offset).padStart(10, '0')} 00000 n \n`;
  });
  // One more than the objects, for the free entry 0 that opens the table.
  const count = objects.length + 1;
  file += `xref\n0 ${count}\n0000000000 65535 f \n${offsets.join('')}`;
  return Buffer.from(
    `${file}trailer\n<< /Size ${count} /Root 1 0 R >>\nstartxref\n${file.indexOf('xref\n')}\n%%EOF\n`,
    'latin1',
  );
}
