import * as Application from 'expo-application';
import { Linking, Platform } from 'react-native';

import { settings } from '@/app/settings';
import { logError } from '@/platform/log';

const installedVersion = Application.nativeApplicationVersion ?? '';

const readVersion = (version: unknown) => /^\s*(\d+(?:\.\d+)*)\s*$/.exec(String(version))?.[1].split('.').map(Number);

/** Compares dot-separated whole numbers: 5.10 is newer than 5.9. An unreadable version is never newer. */
function isNewerVersion(candidate: unknown, than: unknown): boolean {
  const [a, b] = [readVersion(candidate), readVersion(than)];
  if (!a || !b) return false;
  const differing = Array.from({ length: Math.max(a.length, b.length) }, (_, i) => (a[i] ?? 0) - (b[i] ?? 0));
  return (differing.find((difference) => difference !== 0) ?? 0) > 0;
}

/** The version in the app store, and the way there. */
export const AppVersionInfo = {
  serverAppVersion: installedVersion,
  isAppUpdateMandatory: false,
  PLAYSTORE_LINK: `${settings.playStoreBase}/store/apps/details?id=${Application.applicationId}`,
  APPSTORE_LINK: `${settings.appStoreBase}/us/app/id${settings.appStoreId}`,

  isUpdateAvailable: () => isNewerVersion(AppVersionInfo.serverAppVersion, installedVersion),

  async openLinkAppUrl(): Promise<void> {
    const link = Platform.OS === 'android' ? AppVersionInfo.PLAYSTORE_LINK : AppVersionInfo.APPSTORE_LINK;
    try {
      if (await Linking.canOpenURL(link)) await Linking.openURL(link);
    } catch (error) {
      logError('The app store could not be opened', error);
    }
  },
};
