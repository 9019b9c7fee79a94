import type { ExpoConfig } from 'expo/config';

import table from './config/settings.json';
import usageTexts from './config/usageTexts.json';

// Deployment settings come from the environment. A release build must be given every one of them;
// any other build runs against the sandbox with its values.
const isRelease = process.env.ETARV_RELEASE === '1';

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

const config: ExpoConfig = {
  name: 'eTarv',
  slug: 'etarv',
  version: '1.0.0',
  orientation: 'portrait',
  icon: './assets/images/icon.png',
  userInterfaceStyle: 'light',
  ios: {
    bundleIdentifier: 'com.etarv.customer',
    supportsTablet: true,
    infoPlist: {
      ...usageTexts.en,
      CFBundleAllowMixedLocalizations: true,
      // Without it iOS denies that it can open the store's page.
      LSApplicationQueriesSchemes: ['itms-apps'],
    },
  },
  android: {
    package: 'com.etarv.customer',
    // The customer's record stays on the phone, beside the keys that its secrets need.
    allowBackup: false,
    adaptiveIcon: { foregroundImage: './assets/images/adaptive-icon.png', backgroundColor: '#01474d' },
    permissions: [
      'CAMERA',
      'READ_MEDIA_IMAGES',
      'READ_MEDIA_VIDEO',
      'READ_EXTERNAL_STORAGE',
      'WRITE_EXTERNAL_STORAGE',
      'ACCESS_FINE_LOCATION',
      'ACCESS_COARSE_LOCATION',
    ].map((name) => `android.permission.${name}`),
  },
  locales: { ar: { ios: usageTexts.ar } },
  web: { bundler: 'metro', output: 'single', favicon: './assets/images/favicon.png' },
  extra: { settings },
  plugins: [
    ['expo-splash-screen', { image: './assets/images/adaptive-icon.png', imageWidth: 260, backgroundColor: '#01474d' }],
    'expo-system-ui',
    [
      'react-native-maps',
      { androidGoogleMapsApiKey: settings.placesKeyAndroid, iosGoogleMapsApiKey: settings.placesKeyIos },
    ],
    [
      'expo-location',
      { locationAlwaysAndWhenInUsePermission: false, locationAlwaysPermission: false, motionUsagePermission: false },
    ],
    ['expo-image-picker', { microphonePermission: false }],
    ['expo-media-library', { granularPermissions: ['photo'] }],
  ],
};

export default config;
