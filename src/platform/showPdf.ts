import BlobUtil from 'react-native-blob-util';

import { ownPath } from './files';
import { offerFile } from './offerFile';

/** Writes the file into the app's own folder, over an older one of its name, and offers the apps that can show it. */
export async function showPdf(fileName: string, base64: string) {
  const path = ownPath(fileName);
  await BlobUtil.fs.writeFile(path, base64, 'base64');
  return offerFile(path, 'application/pdf');
}
