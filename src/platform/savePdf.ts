import { printToFileAsync } from 'expo-print';
import { Platform } from 'react-native';
import BlobUtil from 'react-native-blob-util';

import { offerPdf } from './offerPdf';
import { PAPER } from './paper';

/** Prints a page into Android's downloads or the app's documents on iOS, and then offers the apps that can show it. */
export async function savePdf(html: string, fileName: string) {
  const { fs, MediaCollection } = BlobUtil;
  const { width, height, margin } = PAPER;
  const margins = { top: margin, right: margin, bottom: margin, left: margin };
  const { uri } = await printToFileAsync({ html, width, height, margins });

  const isAndroid = Platform.OS === 'android';
  const path = `${isAndroid ? fs.dirs.CacheDir : fs.dirs.DocumentDir}/${fileName}`;
  if (await fs.exists(path)) await fs.unlink(path);
  await fs.mv(decodeURI(uri.replace('file://', '')), path);
  if (isAndroid) {
    const file = { name: fileName, parentFolder: '', mimeType: 'application/pdf' };
    await MediaCollection.copyToMediaStore(file, 'Download', path);
  }
  // The file is saved even where no app can show it.
  offerPdf(path, fileName).catch(() => {});
}
