import { Form } from '@/app/server/Form';
import type { ReportPhoto } from '@/ui/components/documents/PhotoStrip';

export const MAX_PHOTOS = 5;

/** Numbered in the order of the strip, and under their own file names. */
export const photoParts = (part: string, photos: ReportPhoto[] = []) =>
  photos.reduce<Form>(
    (form, { imageUri, type, fileName }, i) => form.file(`${part}_${i + 1}`, { uri: imageUri, type, name: fileName }),
    new Form(),
  );
