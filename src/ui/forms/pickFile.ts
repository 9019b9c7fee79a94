import type { PickedFile } from '@/app/device/attachments';
import { PermissionHelper } from '@/app/device/PermissionHelper';
import { isAndroid } from '@/app/helpers/CommonUtils';
import { CameraRefused, pickers } from '@/platform/pickers';

export type FileSource = keyof typeof pickers;

const picturesAndPdf = ['image/*', 'application/pdf'];
export const allFiles = ['*/*'];

/** False when the camera was refused just this once. */
const mayUseCamera = () =>
  new Promise<boolean>((resolve, reject) => {
    const refuse = (message: string) => reject(new CameraRefused(message));
    PermissionHelper.requestImagePermissions(() => resolve(true), refuse).then(() => resolve(false), reject);
  });

/** One file of the person's choice, or nothing when they turned back. */
export async function pickFile(source: FileSource, types = picturesAndPdf): Promise<PickedFile | undefined> {
  if (source === 'camera' && !(await mayUseCamera())) return undefined;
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
