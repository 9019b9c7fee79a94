import type { PickedFile } from '../../app/attachments';
import { isAndroid } from '../../app/CommonUtils';
import { pickers } from '../../platform/pickers';

export type FileSource = keyof typeof pickers;

const picturesAndPdf = ['image/*', 'application/pdf'];
export const allFiles = ['*/*'];

/** One file of the person's choice, or nothing when they turned back. */
export async function pickFile(source: FileSource, types = picturesAndPdf): Promise<PickedFile | undefined> {
  const picked = await pickers[source](types);
  return (
    picked && {
      sizeInKb: picked.size / 1024,
      fileName: picked.name,
      uri: picked.uri,
      fileType: picked.type,
      absoluteFilePathUri: isAndroid() ? decodeURI(picked.uri.replace('file://', '')) : '',
      base64String: '',
    }
  );
}
