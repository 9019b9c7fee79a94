import { serverBase } from './EndPoints';

/** Files and pages come over https, or from the very server that the app talks to. */
export const isTrustedAddress = (address: string) =>
  /^https:\/\/[^/]/i.test(address) || address.startsWith(`${serverBase}/`);

const pdfName = /\.pdf$/i;
const otherName = /\.(jpe?g|png|gif|docx?|dwg|html?)$/i;

/** Whether the server's file is a PDF: by its name, or else by what the server says. */
export async function isPdfAddress(address: string, name = ''): Promise<boolean> {
  const path = address.split(/[?#]/)[0];
  if (pdfName.test(name) || pdfName.test(path)) return true;
  if (otherName.test(name) || otherName.test(path)) return false;
  try {
    const { headers } = await fetch(address, { method: 'HEAD' });
    return !!headers.get('content-type')?.includes('pdf');
  } catch {
    return false;
  }
}
