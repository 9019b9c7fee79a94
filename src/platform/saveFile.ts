import { Platform } from 'react-native';
import BlobUtil from 'react-native-blob-util';

import { ownPath } from './files';

/** Keeps what `write` makes among Android's downloads or the app's documents on iOS. Gives a path to open it by. */
export async function saveFile(name: string, mimeType: string, write: (path: string) => Promise<unknown>) {
  const { fs, MediaCollection } = BlobUtil;
  const isAndroid = Platform.OS === 'android';
  const path = isAndroid ? ownPath(name) : `${fs.dirs.DocumentDir}/${name}`;
  if (await fs.exists(path)) await fs.unlink(path);
  await write(path);
  if (isAndroid) await MediaCollection.copyToMediaStore({ name, parentFolder: '', mimeType }, 'Download', path);
  return path;
}
