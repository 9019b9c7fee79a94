import type { Permission } from 'react-native';

import { hasMediaPermissions, requestPermissions } from '../platform/permissions';
import { Strings } from './Strings';

const permission = (name: string) => `android.permission.${name}` as Permission;

const location = ['ACCESS_FINE_LOCATION', 'ACCESS_COARSE_LOCATION'].map(permission);
const media = ['CAMERA', 'READ_MEDIA_IMAGES', 'READ_MEDIA_VIDEO'].map(permission);
const storage = ['CAMERA', 'READ_EXTERNAL_STORAGE', 'WRITE_EXTERNAL_STORAGE'].map(permission);

type OnDenied = (message: string) => void;

/** Goes on when the needed ones are granted. After a refusal that isn't for good the next attempt asks again. */
async function request(
  permissions: Permission[],
  needed: Permission[],
  onGranted: () => void,
  onNeverAgain: () => void,
) {
  const answers = await requestPermissions(permissions);
  if (needed.every((name) => answers[name] === 'granted')) onGranted();
  else if (Object.values(answers).includes('never_ask_again')) onNeverAgain();
}

export const PermissionHelper = {
  /** An approximate position is enough: the customer corrects it on the map. */
  requestLocationPermissions(onGranted: () => void, onDenied: OnDenied) {
    return request(location, location.slice(1), onGranted, () => onDenied(Strings.err_msg_location_permission));
  },

  /** The camera and the pictures are needed; videos and writing are not. */
  requestImagePermissions(onGranted: () => void, onDenied: OnDenied) {
    const permissions = hasMediaPermissions() ? media : storage;
    return request(permissions, permissions.slice(0, 2), onGranted, () =>
      onDenied('Camera/Gallery Permission denied, please give permissions through settings'),
    );
  },

  /** All of them are needed, and a refusal is not remarked on. */
  requestPictureSaving(onGranted: () => void) {
    const permissions = hasMediaPermissions() ? media : storage;
    return request(permissions, permissions, onGranted, () => {});
  },
};
