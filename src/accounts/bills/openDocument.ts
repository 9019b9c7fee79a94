import { Linking } from 'react-native';

import { showPdf } from '../../platform/showPdf';
import { pdfName } from '../pdfName';

const SHORTEST_FILE = 13;

/** Opens a web address outside the app, or a PDF that came as Base64 under the given name. */
export async function openDocument(document: string, name: string) {
  const text = document.replace('data:application/pdf;base64,', '').replaceAll('"', '').trim();
  if (/^https?:\/\//i.test(text)) await Linking.openURL(text);
  else if (text.length >= SHORTEST_FILE && /^[\w+/=\s]+$/.test(text)) await showPdf(pdfName(name), text);
}
