import * as Application from 'expo-application';
import { Linking, Platform } from 'react-native';

import { settings } from '@/app/settings';
import { logError } from '@/platform/log';

const installedVersion = Application.nativeApplicationVersion ?? '';

/** Only the first two numbers count: 2.10.3 is 2.10, and newer than 2.9. An unreadable version is neither newer nor older. */
function rankOf(version: unknown) {
  const [, first = NaN, second = 0] = /^\s*(\d+)(?:\.(\d+))?/.exec(String(version)) ?? [];
  return Number(first) * 1e9 + Number(second);
}

/** The version in the app store, and the way there. */
export const AppVersionInfo = {
  serverAppVersion: installedVersion,
  isAppUpdateMandatory: false,
  PLAYSTORE_LINK: `${settings.playStoreBase}/store/apps/details?id=${Application.applicationId}`,
  APPSTORE_LINK: `${settings.appStoreBase}/us/app/id${settings.appStoreId}`,

  isUpdateAvailable: () => rankOf(AppVersionInfo.serverAppVersion) > rankOf(installedVersion),

  async openLinkAppUrl(): Promise<void> {
    const link = Platform.OS === 'android' ? AppVersionInfo.PLAYSTORE_LINK : AppVersionInfo.APPSTORE_LINK;
    try {
      if (await Linking.canOpenURL(link)) await Linking.openURL(link);
    } catch (error) {
      logError('The app store could not be opened', error);
    }
  },
};
