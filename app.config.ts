import type { ExpoConfig } from 'expo/config';

import table from './config/settings.json';
import usageTexts from './config/usageTexts.json';

// How Gradle and Xcode have a release bundled, and how the Expo CLI is told to make one with them.
const releaseOfApp = /^(export:embed .*--dev false|run.* --(variant|configuration)[ =]\w*release\b)/i;

// Deployment settings come from the environment. A release build must be given every one of them;
// any other build runs against the sandbox with its values.
const flag = process.env.ETARV_RELEASE;
const isRelease = flag !== undefined || releaseOfApp.test(process.argv.slice(2).join(' '));
if (flag !== undefined && flag !== '1') throw new Error('ETARV_RELEASE must be 1, or not set at all.');
if (isRelease && process.env.EXPO_PUBLIC_TEST_BUILD) {
  throw new Error('A release is no test build: unset EXPO_PUBLIC_TEST_BUILD.');
}

const settings = Object.fromEntries(
  Object.entries(table).map(([name, { env, sandbox, pattern }]) => {
    // Read in Node while the app is built.
    // eslint-disable-next-line expo/no-dynamic-env-var
    const value = process.env[env];
    if (value === undefined && !isRelease) return [name, sandbox];
    if (value === undefined) throw new Error(`The setting ${env} is missing.`);
    if (isRelease && !new RegExp(pattern).test(value)) throw new Error(`The setting ${env} is malformed.`);
    return [name, value];
  }),
);

const androidPermissions = (...names: string[]) => names.map((name) => `android.permission.${name}`);

const config: ExpoConfig = {
  name: 'eTarv',
  slug: 'etarv',
  version: '1.0.0',
  orientation: 'portrait',
  icon: './assets/images/icon.png',
  userInterfaceStyle: 'light',
  ios: {
    bundleIdentifier: 'com.etarv.customer',
    buildNumber: settings.iosBuildNumber,
    supportsTablet: true,
    infoPlist: {
      ...usageTexts.en,
      CFBundleAllowMixedLocalizations: true,
      CFBundleLocalizations: Object.keys(usageTexts),
      // Without it iOS denies that it can open the store's page.
      LSApplicationQueriesSchemes: ['itms-apps'],
    },
  },
  android: {
    package: 'com.etarv.customer',
    versionCode: Number(settings.androidVersionCode),
    // The customer's record stays on the phone, beside the keys that its secrets need. The rules of
    // expo-secure-store keep it from moving to a new one.
    allowBackup: false,
    adaptiveIcon: { foregroundImage: './assets/images/adaptive-icon.png', backgroundColor: '#01474d' },
    permissions: androidPermissions(
      'CAMERA',
      'ACCESS_FINE_LOCATION',
      'ACCESS_COARSE_LOCATION',
      'READ_EXTERNAL_STORAGE',
      'WRITE_EXTERNAL_STORAGE',
    ),
    // The template and the libraries bring these, and nothing here uses them.
    blockedPermissions: androidPermissions(
      'ACCESS_WIFI_STATE',
      'DOWNLOAD_WITHOUT_NOTIFICATION',
      'FOREGROUND_SERVICE',
      'READ_MEDIA_VISUAL_USER_SELECTED',
      'RECEIVE_BOOT_COMPLETED',
      'SYSTEM_ALERT_WINDOW',
      'VIBRATE',
      'WAKE_LOCK',
    ),
  },
  locales: { en: { ios: usageTexts.en }, ar: { ios: usageTexts.ar } },
  web: { bundler: 'metro', output: 'single', favicon: './assets/images/favicon.png' },
  extra: { settings },
  plugins: [
    ['expo-splash-screen', { image: './assets/images/adaptive-icon.png', imageWidth: 260, backgroundColor: '#01474d' }],
    'expo-system-ui',
    'expo-secure-store',
    [
      'react-native-maps',
      { androidGoogleMapsApiKey: settings.placesKeyAndroid, iosGoogleMapsApiKey: settings.placesKeyIos },
    ],
    // It links the motion framework, for which the App Store demands a usage text although the app never asks.
    [
      'expo-location',
      {
        locationAlwaysAndWhenInUsePermission: false,
        locationAlwaysPermission: false,
        locationFullAccuracyPermission: false,
      },
    ],
    ['expo-image-picker', { microphonePermission: false }],
    // The app adds a picture to the photos and reads none: the system's pickers need no permission.
    ['expo-media-library', { granularPermissions: [] }],
    // R8 shrinks a release to what it finds in use, and nobody has tried that on a phone yet.
    ['expo-build-properties', { android: { enableMinifyInReleaseBuilds: false } }],
  ],
};

export default config;
