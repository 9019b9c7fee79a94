// Starts and ends the app, and does what a phone does with each frame that it draws.
import { createElement, type ComponentType, type ReactElement } from 'react';
import { AppRegistry } from 'react-native';

import { display, sleep } from './clock';
import { layOut } from './layout';
import { forgetAnimations } from './native/animations';
import { abortRequests } from './native/network';
import { loadPictures } from './native/pictures';
import { closeWindows } from './native/windows';
import { happenings } from './phone';
import { checkViews } from './refusals';
import { noteRoutes } from './routes';
import { rootView, type View } from './views';

type Renderer = { create(element: ReactElement, options: object): { unmount(): void } };
const renderer = jest.requireActual<Renderer>('react-test-renderer');

let app: ReturnType<Renderer['create']> | undefined;

let drawn: View | undefined;
display.on('frame', () => {
  if (drawn === rootView()) return;
  drawn = rootView();
  checkViews();
  noteRoutes();
  layOut();
  loadPictures();
});

/** Only what is stored outlasts it. */
export async function endApp() {
  if (!app) return;
  app.unmount();
  app = globalThis.navigationForTests = undefined;
  await sleep();
  abortRequests();
  closeWindows();
  forgetAnimations();
  // This also sets the clock back to where it began.
  const now = Date.now();
  jest.clearAllTimers();
  jest.setSystemTime(now);
  jest.clearAllMocks();
}

export async function startApp() {
  await endApp();
  jest.resetModules();
  let Root: ComponentType | undefined;
  AppRegistry.registerComponent = (name, provide) => {
    Root = provide();
    return name;
  };
  jest.requireActual('../../index');
  app = renderer.create(createElement(Root!), { unstable_isConcurrent: true });
  happenings.emit('load');
  await sleep();
}
