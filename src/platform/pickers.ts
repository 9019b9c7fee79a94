import * as DocumentPicker from 'expo-document-picker';
import * as ImagePicker from 'expo-image-picker';

import { inTurn } from './DialogWindow';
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
    return keepPicture(await inTurn(() => ImagePicker.launchCameraAsync(imagePickerOptions)));
  },

  async gallery() {
    return keepPicture(await inTurn(() => ImagePicker.launchImageLibraryAsync(imagePickerOptions)));
  },

  async document(types: string[]): Promise<Picked | undefined> {
    const { assets } = await inTurn(() => DocumentPicker.getDocumentAsync({ type: types }));
    const document = assets?.[0];
    if (!document) return undefined;
    return {
      name: document.name,
      type: document.mimeType ?? 'application/octet-stream',
      ...(await keepFile(document.uri)),
    };
  },
};
