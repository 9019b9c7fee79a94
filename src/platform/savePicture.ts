import { Asset, requestPermissionsAsync } from 'expo-media-library';
import { Platform, type View } from 'react-native';
import BlobUtil from 'react-native-blob-util';
import { captureRef } from 'react-native-view-shot';

import { dialogsGone } from './DialogWindow';

/** Takes a picture of a whole view, keeps it among the files and the photos, and offers the apps that can show it. */
export async function savePictureOf(view: View, fileName: string) {
  const isAndroid = Platform.OS === 'android';
  const { DownloadDir, DocumentDir } = BlobUtil.fs.dirs;
  const path = `${isAndroid ? DownloadDir : DocumentDir}/${fileName}`;
  await BlobUtil.fs.writeFile(path, await captureRef(view, { format: 'png', quality: 1, result: 'base64' }), 'base64');

  if (isAndroid || (await requestPermissionsAsync(true)).granted) await Asset.create(`file://${path}`);
  await dialogsGone();
  if (isAndroid) await BlobUtil.android.actionViewIntent(path, 'image/png', fileName);
  else await BlobUtil.ios.presentOptionsMenu(path);
}
