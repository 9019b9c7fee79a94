import type { PickedFile } from '@/app/device/attachments';
import { PermissionHelper } from '@/app/device/PermissionHelper';
import { isAndroid } from '@/app/helpers/CommonUtils';
import { CameraRefused, pickers } from '@/platform/pickers';

export type FileSource = keyof typeof pickers;

const picturesAndPdf = ['image/*', 'application/pdf'];
export const allFiles = ['*/*'];

const allowCamera = () =>
  new Promise<void>((allow, refuse) => {
    PermissionHelper.requestImagePermissions(allow, (message) => refuse(new CameraRefused(message))).catch(refuse);
  });

/** One file of the person's choice, or nothing when they turned back. */
export async function pickFile(source: FileSource, types = picturesAndPdf): Promise<PickedFile | undefined> {
  if (source === 'camera') await allowCamera();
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
