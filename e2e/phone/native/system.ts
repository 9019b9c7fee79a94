// The small services of the system.
import { BackHandler, Platform, UIManager } from 'react-native';

import { startApp } from '../app';
import { sleep } from '../clock';
import { watchConsole } from '../complaints';
import { resizeWindow } from '../layout';
import { happenings, phone } from '../phone';

export function installSystem() {
  resizeWindow();
  // A getter, so that a version which a test sets on `phone` after the installation is what the
  // app reads.
  Object.defineProperty(Platform, 'Version', { get: () => phone.version });
  BackHandler.exitApp = () => void (phone.hasLeftApp = true);
  // The stack asks whether the field in focus lies on a screen that it has left.
  Object.assign(UIManager, { viewIsDescendantOf() {} });
  watchConsole((type, line) => happenings.emit('console', { type: () => type, text: () => line }));
}

/** Hands over text messages for five minutes after somebody began to listen, as Google's service does. */
const SmsRetriever = {
  addListener(_event: string, read: (message: { text: string }) => void) {
    // The same function serves the caller and the timer. Once it has run, `emit('sms')` finds this
    // listener no more, and that is how `phone.receiveSms` comes to tell that a late message went
    // unread.
    const remove = () => void happenings.off('sms', read);
    happenings.on('sms', read);
    setTimeout(remove, 5 * 60_000);
    return { remove };
  },
};

export const Expo = {
  registerRootComponent() {},
  reloadAppAsync: startApp,
  requireOptionalNativeModule: (name: string) =>
    name === 'SmsRetriever' && phone.os === 'android' ? SmsRetriever : null,
};

export const Application = {
  applicationId: 'com.etarv.customer',
  nativeApplicationVersion: '1.0.0',
  nativeBuildVersion: '1',
  getAndroidId: () => 'android-id',
  getIosIdForVendorAsync: async () => 'ios-id',
};

export const NetInfo = {
  fetch: async () => ({ isConnected: phone.isOnline }),
  addEventListener(listener: (state: { isConnected: boolean }) => void) {
    // The event carries nothing, so the state is read from `phone` when it comes. Each
    // subscription wraps its listener anew, and the function it returns takes off just that one.
    const tell = () => listener({ isConnected: phone.isOnline });
    happenings.on('network', tell);
    return () => void happenings.off('network', tell);
  },
};

async function openURL(url: string) {
  phone.links.push(url);
  happenings.emit('request', { url: () => url });
}

export const Linking = {
  openURL,
  openSettings: () => openURL('app-settings:'),
  canOpenURL: async () => true,
  getInitialURL: async () => null,
  addEventListener: () => ({ remove() {} }),
};

function onlyText(value: unknown) {
  if (typeof value !== 'string') throw new Error(`Only a text can be stored, not ${value}`);
  return value;
}

export const AsyncStorage = {
  getItem: async (key: string) => phone.storage.get(key) ?? null,
  // `onlyText` runs before `set`, so a refused value leaves what was stored. Its error comes as a
  // rejected promise, since the method is async.
  setItem: async (key: string, value: string) => void phone.storage.set(key, onlyText(value)),
  removeItem: async (key: string) => void phone.storage.delete(key),
};

function secretKey(key: string) {
  // `user.token-1` passes; `user:1`, a key with a space and an empty one throw.
  if (!/^[\w.-]+$/.test(key)) throw new Error(`Invalid key provided to SecureStore: ${key}`);
  return key;
}

export const SecureStore = {
  async getItemAsync(key: string) {
    // Awaited ahead of the check of the key and of the map: when a test's `beforeSecret` rejects,
    // nothing is read.
    await phone.beforeSecret('read');
    return phone.secrets.get(secretKey(key)) ?? null;
  },
  async setItemAsync(key: string, value: string) {
    await phone.beforeSecret('write');
    phone.secrets.set(secretKey(key), onlyText(value));
  },
};

export const LocalAuthentication = {
  AuthenticationType: { FINGERPRINT: 1, FACIAL_RECOGNITION: 2 },
  isEnrolledAsync: async () => !!phone.sensor,
  supportedAuthenticationTypesAsync: async () => (phone.sensor ? [phone.sensor === 'face' ? 2 : 1] : []),
  async authenticateAsync() {
    await sleep(500);
    // Both are read after the pause, so a change that a test makes while the prompt is open
    // counts.
    return { success: !!phone.sensor && phone.isOwner };
  },
  cancelAuthenticate: async () => {},
};
