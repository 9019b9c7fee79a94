import { Linking, PermissionsAndroid, Platform, type Permission, type PermissionStatus } from 'react-native';

/** The last API level of Android on which each needs the shared storage; later ones have a way without it. */
const STORAGE_UP_TO = { camera: 28, downloads: 28, photos: 29 };

export type Facility = keyof typeof STORAGE_UP_TO;

export const needsStorage = (facility: Facility) => Number(Platform.Version) <= STORAGE_UP_TO[facility];

/** Asks for all at once. Other platforms ask by themselves when a facility is first used. */
export async function requestPermissions(
  permissions: Permission[],
): Promise<Partial<Record<Permission, PermissionStatus>>> {
  if (Platform.OS === 'android' && permissions.length > 0) return PermissionsAndroid.requestMultiple(permissions);
  return Object.fromEntries(permissions.map((permission) => [permission, 'granted']));
}

/** The app's page in the system settings. Browsers keep their permissions beside the address and have no such page. */
export const openSettings = () => {
  if (Platform.OS !== 'web') void Linking.openSettings();
};
