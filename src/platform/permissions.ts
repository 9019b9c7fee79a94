import { Linking, PermissionsAndroid, Platform, type Permission, type PermissionStatus } from 'react-native';

/** Since Android 13 pictures and videos have permissions of their own. */
export const hasMediaPermissions = () => Number(Platform.Version) >= 33;

/** Asks for all at once. Other platforms ask by themselves when a facility is first used. */
export async function requestPermissions(
  permissions: Permission[],
): Promise<Partial<Record<Permission, PermissionStatus>>> {
  if (Platform.OS === 'android') return PermissionsAndroid.requestMultiple(permissions);
  return Object.fromEntries(permissions.map((permission) => [permission, 'granted']));
}

/** The app's page in the system settings. Browsers keep their permissions beside the address and have no such page. */
export const openSettings = () => {
  if (Platform.OS !== 'web') void Linking.openSettings();
};
