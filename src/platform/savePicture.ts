import { Asset, requestPermissionsAsync } from 'expo-media-library';
import { Platform, type View } from 'react-native';
import BlobUtil from 'react-native-blob-util';
import { captureRef } from 'react-native-view-shot';

import { offerFile } from './offerFile';
import { saveFile } from './saveFile';

const PNG = 'image/png';

/** Takes a picture of a whole view, keeps it among the files and the photos, and offers the apps that can show it. */
export async function savePictureOf(view: View, fileName: string) {
  const picture = await captureRef(view, { format: 'png', quality: 1, result: 'base64' });
  const path = await saveFile(fileName, PNG, (place) => BlobUtil.fs.writeFile(place, picture, 'base64'));
  if (Platform.OS === 'android' || (await requestPermissionsAsync(true)).granted) await Asset.create(`file://${path}`);
  return offerFile(path, PNG);
}
