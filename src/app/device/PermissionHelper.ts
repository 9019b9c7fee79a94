import type { Permission } from 'react-native';

import { Strings } from '@/app/texts/Strings';
import { needsStorage, requestPermissions, type Facility } from '@/platform/permissions';

const permission = (name: string) => `android.permission.${name}` as Permission;

const [fine, coarse] = ['ACCESS_FINE_LOCATION', 'ACCESS_COARSE_LOCATION'].map(permission);
const storageFor = (facility: Facility) =>
  needsStorage(facility) ? ['READ_EXTERNAL_STORAGE', 'WRITE_EXTERNAL_STORAGE'].map(permission) : [];

type Ends = [onGranted: () => void, onDenied: (message: string) => void];

/** Asks for all at once. After a refusal that isn't for good neither end is called, and the next attempt asks again. */
async function request(asked: Permission[], refusal: string, [onGranted, onDenied]: Ends, needed = asked) {
  const answers = await requestPermissions(asked);
  if (needed.every((name) => answers[name] === 'granted')) onGranted();
  else if (Object.values(answers).includes('never_ask_again')) onDenied(refusal);
}

export const PermissionHelper = {
  /** An approximate position is enough: the customer corrects it on the map. */
  requestLocationPermissions: (...ends: Ends) =>
    request([fine, coarse], Strings.err_msg_location_permission, ends, [coarse]),

  /** For taking a photo. The system's pickers of pictures and documents need no permission. */
  requestImagePermissions: (...ends: Ends) =>
    request(
      [permission('CAMERA'), ...storageFor('camera')],
      'Camera/Gallery Permission denied, please give permissions through settings',
      ends,
    ),

  requestSavingPermissions: (place: 'downloads' | 'photos', ...ends: Ends) =>
    request(storageFor(place), Strings.err_msg_storage_permission_ios, ends),
};
