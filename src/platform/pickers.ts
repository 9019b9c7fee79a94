import * as DocumentPicker from 'expo-document-picker';
import * as ImagePicker from 'expo-image-picker';
import { Platform } from 'react-native';

import { keepFile } from './files';

/** A file that was picked, in the app's own folder. */
export type Picked = { uri: string; name: string; type: string; size: number };

export class CameraRefused extends Error {}

const imagePickerOptions: ImagePicker.ImagePickerOptions = {
  mediaTypes: ['images'],
  quality: 1,
  // iOS turns its own picture format into JPEG.
  preferredAssetRepresentationMode: ImagePicker.UIImagePickerPreferredAssetRepresentationMode.Compatible,
};

const windowGone = () => new Promise((resolve) => setTimeout(resolve, Platform.OS === 'ios' ? 500 : 0));

// iOS opens no window while another one is going away: neither the picker after the dialog that led
// to it, nor a message after the picker.
async function show<Result>(picker: () => Promise<Result>) {
  await windowGone();
  const result = await picker();
  await windowGone();
  return result;
}

async function keepPicture({ assets }: ImagePicker.ImagePickerResult): Promise<Picked | undefined> {
  const picture = assets?.[0];
  if (!picture) return undefined;
  // The library reports the original's name, and hands over a JPEG.
  const extension = /\.\w+$/.exec(picture.uri)?.[0] ?? '.jpg';
  return {
    name: (picture.fileName ?? 'photo').replace(/\.\w+$/, '') + extension,
    type: picture.mimeType ?? 'image/jpeg',
    ...(await keepFile(picture.uri)),
  };
}

/** Each resolves to nothing when nothing was picked. */
export const pickers = {
  async camera() {
    const { granted } = await ImagePicker.requestCameraPermissionsAsync();
    if (!granted) throw new CameraRefused();
    return keepPicture(await show(() => ImagePicker.launchCameraAsync(imagePickerOptions)));
  },

  async gallery() {
    return keepPicture(await show(() => ImagePicker.launchImageLibraryAsync(imagePickerOptions)));
  },

  async document(types: string[]): Promise<Picked | undefined> {
    const { assets } = await show(() => DocumentPicker.getDocumentAsync({ type: types }));
    const document = assets?.[0];
    if (!document) return undefined;
    return {
      name: document.name,
      type: document.mimeType ?? 'application/octet-stream',
      ...(await keepFile(document.uri)),
    };
  },
};
