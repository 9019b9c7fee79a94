// The system's pickers. A test answers them as it answers a browser's `filechooser`.
import { randomUUID } from 'node:crypto';
import { writeFileSync } from 'node:fs';
import { extname, join } from 'node:path';

import { sleep } from '../clock';
import { happenings, phone } from '../phone';
import { folders, uriOf } from './files';
import { askFor } from './permissions';
import { presentOnTop, remove } from './windows';

type Chosen = { name: string; mimeType: string; buffer: Buffer };

function copyToCache({ name, mimeType, buffer }: Chosen) {
  const path = join(folders.cache, randomUUID() + extname(name));
  writeFileSync(path, buffer);
  return { uri: uriOf(path), name, fileName: name, mimeType };
}

const pick = (picker: string) =>
  new Promise((resolve) => {
    const window = presentOnTop(picker);
    happenings.emit('filechooser', {
      /** No file is Cancel. */
      async setFiles(files: Chosen | Chosen[]) {
        await sleep(300);
        remove(window);
        if (!phone.pickersAnswer) return;
        const assets = [files].flat().map(copyToCache);
        resolve(assets.length ? { canceled: false, assets } : { canceled: true, assets: null });
        await sleep();
      },
    });
  });

export const DocumentPicker = { getDocumentAsync: () => pick('the picker of documents') };

export const ImagePicker = {
  UIImagePickerPreferredAssetRepresentationMode: { Compatible: 'compatible' },
  requestCameraPermissionsAsync: () => askFor('CAMERA'),
  launchCameraAsync: () => pick('the camera'),
  launchImageLibraryAsync: () => pick('the gallery'),
};
