import { printToFileAsync } from 'expo-print';
import BlobUtil from 'react-native-blob-util';

import { pathOf } from './files';
import { offerFile } from './offerFile';
import { PAPER } from './paper';
import { saveFile } from './saveFile';

const PDF = 'application/pdf';

/** Prints a page into a file that stays, and offers it once `onSaved` has closed what the customer waited under. */
export async function savePdf(html: string, fileName: string, onSaved: () => void) {
  const { width, height, margin } = PAPER;
  const margins = { top: margin, right: margin, bottom: margin, left: margin };
  const { uri } = await printToFileAsync({ html, width, height, margins });
  const path = await saveFile(fileName, PDF, (place) => BlobUtil.fs.mv(pathOf(uri), place));
  onSaved();
  return offerFile(path, PDF);
}
