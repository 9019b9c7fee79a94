import { Linking } from 'react-native';

import { pdfName } from '@/accounts/pdfName';
import type { Offer } from '@/platform/offerFile';
import { showPdf } from '@/platform/showPdf';

const SHORTEST_FILE = 13;

/** Opens a web address outside the app, or a PDF that came as Base64 under the given name. */
export async function openDocument(document: string, name: string): Promise<Offer> {
  const text = document.replace('data:application/pdf;base64,', '').replaceAll('"', '').trim();
  if (/^https?:\/\//i.test(text)) return Linking.openURL(text).then(() => 'taken');
  if (text.length >= SHORTEST_FILE && /^[\w+/=\s]+$/.test(text)) return showPdf(pdfName(name), text);
  throw new Error('Neither an address nor a file');
}
