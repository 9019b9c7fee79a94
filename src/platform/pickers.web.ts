import type { Picked } from './pickers';

export class CameraRefused extends Error {}

/** The browser's file dialog; phones open the camera when `capture` asks for it. */
const choose = (accept: string, capture?: string) =>
  new Promise<Picked | undefined>((resolve) => {
    const input = document.createElement('input');
    const end = (file?: File) => {
      input.remove();
      if (!file) return resolve(undefined);
      const { name, size, type } = file;
      resolve({ uri: URL.createObjectURL(file), name, size, type: type || 'application/octet-stream' });
    };
    input.type = 'file';
    input.accept = accept;
    if (capture) input.capture = capture;
    input.hidden = true;
    input.onchange = () => end(input.files?.[0]);
    input.oncancel = () => end();
    document.body.append(input);
    input.click();
  });

export const pickers = {
  camera: () => choose('image/*', 'environment'),
  gallery: () => choose('image/*'),
  document: (types: string[]) => choose(types.join()),
};
