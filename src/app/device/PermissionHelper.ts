import type { Permission } from 'react-native';

import { Strings } from '@/app/texts/Strings';
import { needsStorage, requestPermissions, type Facility } from '@/platform/permissions';

const permission = (name: string) => `android.permission.${name}` as Permission;

const [fine, coarse] = ['ACCESS_FINE_LOCATION', 'ACCESS_COARSE_LOCATION'].map(permission);
const storageFor = (facility: Facility) =>
  needsStorage(facility) ? ['READ_EXTERNAL_STORAGE', 'WRITE_EXTERNAL_STORAGE'].map(permission) : [];

type OnDenied = (message: string) => void;

async function areGranted(permissions: Permission[]) {
  const answers = await requestPermissions(permissions);
  return permissions.every((name) => answers[name] === 'granted');
}

export const PermissionHelper = {
  /**
   * An approximate position is enough: the customer corrects it on the map.
   * After a refusal that isn't for good the next attempt asks again.
   */
  async requestLocationPermissions(onGranted: () => void, onDenied: OnDenied) {
    const answers = await requestPermissions([fine, coarse]);
    if (answers[coarse] === 'granted') onGranted();
    else if (Object.values(answers).includes('never_ask_again')) onDenied(Strings.err_msg_location_permission);
  },

  /** For taking a photo. The system's pickers of pictures and documents need no permission. */
  async requestImagePermissions(onGranted: () => void, onDenied: OnDenied) {
    if (await areGranted([permission('CAMERA'), ...storageFor('camera')])) onGranted();
    else onDenied('Camera/Gallery Permission denied, please give permissions through settings');
  },

  async requestSavingPermissions(place: 'downloads' | 'photos', onGranted: () => void, onDenied: OnDenied) {
    if (await areGranted(storageFor(place))) onGranted();
    else onDenied(Strings.err_msg_storage_permission_ios);
  },
};
