import { EventEmitter } from 'node:events';
import { DeviceEventEmitter, Platform } from 'react-native';

import { sleep } from './clock';
import { cachedFiles } from './native/files';
import { fire, shownModals } from './views';

/** How the customer answers when the app asks: at once, or with "don't ask again". */
export type Answer = 'granted' | 'denied' | 'never_ask_again';

const asNew = () => ({
  /** Android's API level, or the version of iOS. */
  version: Platform.OS === 'android' ? 35 : ('18.0' as number | string),
  isOnline: true,
  position: undefined as { latitude: number; longitude: number } | undefined,

  /** By Android's names, on iOS too: `CAMERA`, `ACCESS_FINE_LOCATION`… What is not named is granted. */
  permissions: {} as Record<string, Answer>,
  /** The permissions that the app has asked for, in order. */
  asked: [] as string[],

  /** The sensor that knows the phone's owner, and whether it is the owner who shows up. */
  sensor: undefined as 'finger' | 'face' | undefined,
  isOwner: true,

  /** Whether the system's pickers tell what came of them, or just close. */
  pickersAnswer: true,
  /** Whether pictures of the app's own views come out, or blank ones. */
  canDraw: true,
  /** Whether an app is installed that shows documents and pictures. */
  hasViewer: true,
  /** How long the customer leaves iOS's menu of such apps open. The app goes on under it. */
  timeInMenu: 0,
  /** The paths of the files that were handed to such an app. */
  opened: [] as string[],
  /** The names of the files that were put among the downloads or the photos. */
  saved: [] as string[],
  /** The addresses that were handed to other apps; `app-settings:` is the app's page in the settings. */
  links: [] as string[],
  /** Android's back key has closed the app. */
  hasLeftApp: false,

  storage: new Map<string, string>(),
  secrets: new Map<string, string>(),
  /** Comes before each use of the secure store, which it can refuse. */
  beforeSecret: async (_act: 'read' | 'write') => {},
});

/** The phone that the app runs on. A test gets it as its `phone` fixture, sets what it needs and reads what came of it. */
export const phone = {
  os: Platform.OS as 'android' | 'ios',
  ...asNew(),

  /** The paths of the files in the app's cache. */
  cachedFiles,

  /** Android's: a text message that ends with the app's hash. Tells whether the app has read it. */
  async receiveSms(text: string) {
    const isRead = happenings.emit('sms', { text });
    await sleep();
    return isRead;
  },

  /** Android's. An open modal gets it in place of the app. */
  async pressBackKey() {
    await sleep(500);
    const modal = shownModals().at(-1);
    if (modal) fire(modal, 'onRequestClose');
    else DeviceEventEmitter.emit('hardwareBackPress');
    await sleep();
  },
};

export type Phone = typeof phone;

/** What `page.waitForEvent` waits for: `filechooser`, `download`, `request`, `response`, `load`, `console`. */
export const happenings = new EventEmitter().setMaxListeners(0);

export function resetPhone() {
  Object.assign(phone, asNew());
  happenings.removeAllListeners();
}
