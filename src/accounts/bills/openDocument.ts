import { Linking } from 'react-native';

import { pdfName } from '@/accounts/pdfName';
import type { Offer } from '@/platform/offerFile';
import { showPdf } from '@/platform/showPdf';

const SHORTEST_FILE = 13;

/** Opens a web address outside the app, or a PDF that came as Base64 under the given name. */
export async function openDocument(document: string, name: string): Promise<Offer> {
  const text = document.replace('data:application/pdf;base64,', '').replaceAll('"', '').trim();
  if (/^https?:\/\//i.test(text)) return Linking.openURL(text).then(() => 'taken');
  // iOS decodes nothing that has line breaks.
  const base64 = text.replace(/\s/g, '');
  if (base64.length >= SHORTEST_FILE && /^[\w+/=]+$/.test(base64)) return showPdf(pdfName(name), base64);
  throw new Error('Neither an address nor a file');
}
