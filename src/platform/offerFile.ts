import { Platform } from 'react-native';
import BlobUtil from 'react-native-blob-util';

import { dialogsGone } from './DialogWindow';

export type Offer = 'taken' | 'no viewer';

/** Hands a file of ours to the phone's apps that can show it. */
export async function offerFile(path: string, type: string): Promise<Offer> {
  await dialogsGone();
  try {
    // Given the title of a chooser, the library starts nothing. Android asks by itself which app it shall be.
    if (Platform.OS === 'android') await BlobUtil.android.actionViewIntent(path, type);
    else await BlobUtil.ios.presentOptionsMenu(path);
    return 'taken';
  } catch (error) {
    if ((error as { code?: string }).code === 'ENOAPP') return 'no viewer';
    throw error;
  }
}
