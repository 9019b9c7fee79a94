// The native side of a phone. Everything above it is the app's and its libraries' real code.
import { randomUUID } from 'node:crypto';

import settings from '../../../config/settings.json';

const RN = 'react-native/Libraries';
const own = (file: string) => jest.requireActual(`./${file}`);
const asDefault = (value: unknown) => ({ __esModule: true, default: value });

/** A module, and what stands in for it. A new native library gets a row here. */
const standIns: Record<string, () => unknown> = {
  [`${RN}/Modal/Modal`]: () => jest.requireActual(`${RN}/Modal/Modal`),
  [`${RN}/Modal/RCTModalHostViewNativeComponent`]: () => asDefault(own('ModalHost').ModalHost),
  [`${RN}/Components/TextInput/TextInput`]: () => asDefault(own('keyboard').TextInput),
  [`${RN}/Components/TextInput/TextInputState`]: () => asDefault(own('keyboard').TextInput.State),
  [`${RN}/Components/View/ViewNativeComponent`]: () => ({
    ...asDefault('View'),
    Commands: { hotspotUpdate() {}, setPressed() {} },
  }),
  [`${RN}/ReactNative/AppContainer`]: () => asDefault(({ children }: { children: unknown }) => children),
  [`${RN}/ReactNative/RendererProxy`]: () => ({ findNodeHandle: () => 1, dispatchCommand() {} }),
  [`${RN}/Linking/Linking`]: () => asDefault(own('system').Linking),
  [`${RN}/PermissionsAndroid/PermissionsAndroid`]: () => asDefault(own('permissions').PermissionsAndroid),

  '@react-native-async-storage/async-storage': () => asDefault(own('system').AsyncStorage),
  '@react-native-community/datetimepicker': () => own('calendar'),
  '@react-native-community/netinfo': () => asDefault(own('system').NetInfo),
  expo: () => own('system').Expo,
  'expo-application': () => own('system').Application,
  'expo-constants': () => asDefault({ expoConfig: { extra: { settings: sandboxSettings } } }),
  'expo-crypto': () => ({ randomUUID }),
  'expo-document-picker': () => own('pickers').DocumentPicker,
  'expo-file-system': () => own('files').FileSystem,
  'expo-font': () => ({ loadAsync: async () => {} }),
  'expo-image-picker': () => own('pickers').ImagePicker,
  'expo-local-authentication': () => own('system').LocalAuthentication,
  'expo-location': () => own('permissions').Location,
  'expo-media-library': () => own('documents').MediaLibrary,
  'expo-print': () => own('documents').Print,
  'expo-secure-store': () => own('system').SecureStore,
  'react-native-blob-util': () => asDefault(own('documents').BlobUtil),
  'react-native-drawer-layout': () => own('animations').DrawerLayout,
  'react-native-maps': () => own('MapView'),
  'react-native-pdf': () => asDefault(own('documents').Pdf),
  'react-native-reanimated': () => own('animations').Reanimated,
  'react-native-safe-area-context': () => jest.requireActual('react-native-safe-area-context/jest/mock').default,
  'react-native-view-shot': () => own('documents').ViewShot,
  'react-native-webview': () => own('WebView'),

  'react-native-gesture-handler/lib/module/handlers/gestures/reanimatedWrapper': () => ({}),
  '@/platform/host': () => ({ defaultHost: process.env.PHONE_SANDBOX }),
};

const sandboxSettings = Object.fromEntries(Object.entries(settings).map(([name, { sandbox }]) => [name, sandbox]));

for (const [name, standIn] of Object.entries(standIns)) jest.doMock(name, standIn);
jest.requireActual('react-native-gesture-handler/jestSetup');

// These replace functions of native modules that jest's preset has already put in place.
own('network').installNetwork();
own('animations').installAnimations();
own('system').installSystem();
