import { Platform } from 'react-native';
import BlobUtil from 'react-native-blob-util';

import { dialogsGone } from './DialogWindow';

/** Offers the apps of a phone that can show a file of ours. */
export async function offerPdf(path: string, title: string) {
  await dialogsGone();
  if (Platform.OS === 'android') await BlobUtil.android.actionViewIntent(path, 'application/pdf', title);
  else await BlobUtil.ios.presentOptionsMenu(path);
}
