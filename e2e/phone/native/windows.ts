// The windows over the app: its modals, and the system's pickers and menus.
// On iOS each window presents one other at a time, until that has wholly gone. It refuses a second one, and React Native
// never tries again: the empty host of that modal then takes all touches.
import { complain } from '../complaints';
import { phone } from '../phone';

export type Window = { name: string; over?: Window; isLeaving?: boolean; endsUntold?: boolean };

const windows = new Set<Window>();

/** Whether the window comes up. */
export function present(window: Window): boolean {
  const other = [...windows].find(({ over }) => over === window.over);
  if (phone.os === 'ios' && (other || window.over?.isLeaving)) {
    const obstacle = (other ?? window.over)!;
    // The app can't wait for an end that it isn't told of: it has to try again.
    if (!obstacle.endsUntold) complain(`iOS refuses to open ${window.name} while ${obstacle.name} is still there`);
    return false;
  }
  windows.add(window);
  return true;
}

/** The system opens its own over whatever is on top. */
export function presentOnTop(name: string): Window {
  const window = { name, over: [...windows].at(-1) };
  present(window);
  return window;
}

export function remove(window: Window) {
  const above = windows.delete(window) && [...windows].find(({ over, isLeaving }) => over === window && !isLeaving);
  if (phone.os === 'ios' && above)
    complain(`On iOS ${window.name} was closed under ${above.name}, which goes in its place`);
}

export const closeWindows = () => windows.clear();
