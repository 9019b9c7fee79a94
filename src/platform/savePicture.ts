import { Asset, requestPermissionsAsync } from 'expo-media-library';
import { PixelRatio, Platform, type ViewInstance } from 'react-native';
import BlobUtil from 'react-native-blob-util';
import { captureRef } from 'react-native-view-shot';

import { fromBase64 } from './base64';
import { offerFile } from './offerFile';
import { saveFile } from './saveFile';

const PNG = 'image/png';

/** In pixels. Above 8192 iOS draws nothing, and reports success. */
const HIGHEST_ON_IOS = 8000;

/** The view's size in points, or the largest that iOS can draw it in. */
const drawableSize = (view: ViewInstance) =>
  new Promise<{ width: number; height: number }>((resolve) =>
    view.measure((_x, _y, width, height) => {
      const scale = Math.min(1, HIGHEST_ON_IOS / PixelRatio.getPixelSizeForLayoutSize(height));
      resolve({ width: width * scale, height: height * scale });
    }),
  );

/** A picture of one colour packs into almost nothing, unlike a page with words. */
function isBlank(png: string) {
  const start = fromBase64(png.slice(0, 32));
  const [width, height] = [16, 20].map((place) => new DataView(start.buffer).getUint32(place));
  return png.length * 40 < width * height;
}

/** Takes a picture of a whole view, keeps it among the files and the photos, and offers the apps that can show it. */
export async function savePictureOf(view: ViewInstance, fileName: string) {
  const size = Platform.OS === 'ios' ? await drawableSize(view) : {};
  const picture = await captureRef(view, { format: 'png', result: 'base64', ...size });
  if (isBlank(picture)) throw new Error('The picture came out blank');
  const path = await saveFile(fileName, PNG, (place) => BlobUtil.fs.writeFile(place, picture, 'base64'));
  if (Platform.OS === 'android' || (await requestPermissionsAsync(true)).granted) await Asset.create(`file://${path}`);
  return offerFile(path, PNG);
}
