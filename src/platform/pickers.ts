import * as DocumentPicker from 'expo-document-picker';
import * as ImagePicker from 'expo-image-picker';

import { showAmongDialogs } from './DialogWindow';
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

let isPicking = false;

/** A second press opens nothing: on iOS its picker would take the first one's answer, which then never comes. */
async function pickWith<Asset>(picker: () => Promise<{ assets: Asset[] | null }>) {
  if (isPicking) return undefined;
  isPicking = true;
  const { assets } = await showAmongDialogs(picker, () => (isPicking = false));
  return assets?.[0];
}

async function keepPicture(picture?: ImagePicker.ImagePickerAsset): Promise<Picked | undefined> {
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
    return keepPicture(await pickWith(() => ImagePicker.launchCameraAsync(imagePickerOptions)));
  },

  async gallery() {
    return keepPicture(await pickWith(() => ImagePicker.launchImageLibraryAsync(imagePickerOptions)));
  },

  async document(types: string[]): Promise<Picked | undefined> {
    const document = await pickWith(() => DocumentPicker.getDocumentAsync({ type: types }));
    if (!document) return undefined;
    return {
      name: document.name,
      type: document.mimeType ?? 'application/octet-stream',
      ...(await keepFile(document.uri)),
    };
  },
};
