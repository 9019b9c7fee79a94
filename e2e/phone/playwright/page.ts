/*
 * Gives a test the `page`, `context` and `request` it knows from Playwright, and turns their calls
 * into acts on the phone. The page is itself a `Locator` for the whole tree, with the members of a
 * page laid on it. What the app does comes back through the emitter `happenings`, while a test's
 * scripts and `context` change the state of `phone` directly. `goto` starts the app, after the
 * init scripts added until then.
 */
import { startApp } from '../app';
import { PATIENCE, sleep, until } from '../clock';
import { exchange, readable, SANDBOX } from '../http';
import { resizeWindow, type Size } from '../layout';
import { happenings, phone } from '../phone';
import { tap } from '../touch';
import { fire, shownModals } from '../views';
import { BrowserOnly, orBrowserOnly } from './browserOnly';
import { keyboard, Locator } from './Locator';
import { fitsAddress, type Wanted } from './matching';
import { routing } from './routing';

type Script = (argument?: unknown) => unknown;
type Test = (value: any) => unknown;

const EVENTS = ['filechooser', 'download', 'request', 'response', 'requestfinished', 'load', 'console'];

function on(event: string, listener: Test) {
  if (!EVENTS.includes(event)) throw new BrowserOnly(`the event "${event}"`);
  happenings.on(event, listener);
}

function waitForEvent(event: string, isWanted: Test = () => true) {
  // Listening begins with the call, not with the `await`, so an event that the next step sets off
  // is kept in `came`. The first that passes the test wins. As `isWanted` is awaited, it may be
  // async.
  const came: unknown[] = [];
  on(event, async (value) => (await isWanted(value)) && came.push(value));
  const coming = until(() => {
    if (!came.length) throw new Error(`No ${event} came.`);
    return came[0];
  }, 4 * PATIENCE);
  // A test that fails before it awaits this fails for its own reason.
  coming.catch(() => {});
  return coming;
}

const waitForResponse = (wanted: Wanted | Test) =>
  waitForEvent('response', typeof wanted === 'function' ? wanted : (one) => fitsAddress(one.url(), wanted));

/** A test's script runs beside the app. Its `localStorage` is the app's storage, and there is no document. */
function run(script: Script, argument: unknown) {
  const access = {
    getItem: (key: string) => phone.storage.get(key) ?? null,
    setItem: (key: string, value: string) => void phone.storage.set(key, value),
    removeItem: (key: string) => void phone.storage.delete(key),
  };
  // The methods sit on the prototype and the stored entries are own properties, so
  // `Object.keys(localStorage)` lists just the stored keys. These are a copy from the start of the
  // script, while `getItem` and `setItem` work on the phone's storage itself.
  const localStorage = Object.assign(Object.create(access), Object.fromEntries(phone.storage));
  Object.assign(globalThis, { localStorage });
  try {
    return script(argument);
  } catch (error) {
    throw error instanceof ReferenceError ? new BrowserOnly(`what this script needs (${error.message})`) : error;
  } finally {
    // Runs as soon as the script returns, so an async script finds `localStorage` only up to its
    // first `await`.
    Reflect.deleteProperty(globalThis, 'localStorage');
  }
}

type Time = Date | string | number;
const setSystemTime = async (time: Time) => jest.setSystemTime(new Date(time));

const clock = orBrowserOnly('clock', {
  install: ({ time = Date.now() }: { time?: Time } = {}) => setSystemTime(time),
  setSystemTime,
  runFor: sleep,
  fastForward: sleep,
});

/** The page in a web view. Only a button of its form can be found, by its value. */
const framed = (app: Locator) =>
  orBrowserOnly('frame', {
    locator(selector: string) {
      const value = /^button\[value=(\w+)\]$/.exec(selector)?.[1];
      if (!value) throw new BrowserOnly(`the selector "${selector}" in a frame`);
      const view = app.inside(
        selector,
        ({ type, props }) => type === 'WebView' && props.html.includes(`value="${value}"`),
      );
      async function click() {
        const webView = await view.reach();
        await tap(webView);
        fire(webView, 'submit', value);
      }
      // The button is no view of its own, so the web view is found in its place, and this `click`
      // instead of the locator's tells it which value was chosen.
      return Object.assign(view, { click });
    },
  });

export const context = orBrowserOnly('context', {
  phone,
  ...routing,
  on,
  waitForEvent,
  async setOffline(isOffline: boolean) {
    // Set before the event, because `NetInfo` reads it while the listeners are called.
    phone.isOnline = !isOffline;
    happenings.emit('network');
  },
  setGeolocation: async (position: typeof phone.position) => void (phone.position = position),
  grantPermissions: async () => {},
});

export function newPage() {
  const app = new Locator((root) => [root], 'page');
  const initScripts: (() => unknown)[] = [];

  async function goto(path: string) {
    if (path !== '/' && path !== '/?gallery') throw new BrowserOnly(`the address ${path}`);
    Object.assign(globalThis, { location: path === '/' ? undefined : new URL(path, SANDBOX) });
    // Before the app starts, so that it finds the storage they have filled. They run again at each
    // `goto` and `reload`.
    initScripts.forEach((script) => script());
    await startApp();
  }

  // Writes into `app` itself. Steps taken from it, such as `getByRole`, are plain locators without
  // these members.
  const page = Object.assign(app, routing, {
    goto,
    reload: () => goto('/'),
    /** Android's back key. What it leaves the app for has no address. */
    goBack: () => phone.pressBackKey(),
    url: () => (phone.hasLeftApp ? 'about:blank' : SANDBOX),
    context: () => context,
    clock,
    on,
    waitForEvent,
    waitForResponse,
    waitForTimeout: sleep,
    setViewportSize: async (size: Size) => resizeWindow(size),
    frameLocator: () => framed(app),
    mouse: orBrowserOnly('mouse', {}),
    keyboard: orBrowserOnly('keyboard', {
      ...keyboard,
      async press(key: string) {
        if (key !== 'Escape') return keyboard.press(key);
        // What the back key is to Android, and the scrub of two fingers to a screen reader on iOS.
        shownModals()
          .slice(-1)
          .forEach((modal) => fire(modal, 'onRequestClose'));
        await sleep();
      },
    }),
    addInitScript: async (script: Script, argument?: unknown) => void initScripts.push(() => run(script, argument)),
    waitForFunction: (script: Script, argument?: unknown) =>
      until(() => {
        if (!run(script, argument)) throw new Error(`Never came true: ${script}`);
      }),
  });
  async function evaluate(script: Script, argument?: unknown) {
    const result = run(script, argument);
    await sleep();
    return result;
  }
  // `Locator.prototype.evaluate` is defined as not writable, so `Object.assign` would throw on it.
  // Defining the property on the page itself gets past that.
  return orBrowserOnly('page', Object.defineProperty(page, 'evaluate', { value: evaluate }));
}

const call =
  (method: string) =>
  async (url: string, { data, form }: { data?: object; form?: Record<string, string> } = {}) => {
    // `form` wins over `data`. With neither, `JSON.stringify(undefined)` is undefined, and the
    // request is given no body and no content type.
    const [type, body] = form
      ? ['x-www-form-urlencoded', String(new URLSearchParams(form))]
      : ['json', JSON.stringify(data)];
    const content = body && { headers: { 'content-type': `application/${type}` }, body };
    return readable(await exchange({ method, url, ...content }));
  };

export const request = orBrowserOnly('request', { get: call('GET'), post: call('POST') });
