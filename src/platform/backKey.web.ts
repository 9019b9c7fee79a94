import type { NavigationContainerRefWithCurrent, NavigationState, ParamListBase } from '@react-navigation/native';
import { useEffect } from 'react';

// The browser's Back is its back key. For that its history has an entry for each step back of the app, and one for what
// the next tap opens. Each holds its number alone. Those that are left over stay: where the app has no step back, Back
// leaves past them all.

const answers: (() => boolean)[] = [];

/** Of the screens that wait for the key, the latest answers first. */
export function onBackKey(answer: () => boolean) {
  answers.unshift(answer);
  return () => void answers.splice(answers.indexOf(answer), 1);
}

/** For a field with a list under it: while both are in use, Back only takes the focus away, which closes the list. */
export function useBackFromList(isOpen: boolean) {
  useEffect(() => {
    const leaveField = () => {
      const focused = document.activeElement as HTMLElement;
      const isInField = focused.matches('input');
      if (isInField) focused.blur();
      return isInField;
    };
    return isOpen ? onBackKey(leaveField) : undefined;
  }, [isOpen]);
}

let position: number = history.state ?? 0;
/** Of entries from before this page was loaded, some browsers load it anew. */
let oldest = position;
/** Whether the browser can go forward is known only after an entry of ours. */
let isLast = false;
let isLeavingFrame = false;

/** The pages of a frame add entries that lead nowhere once it has gone. What this returns goes back past them. */
export function enterFrame() {
  const [own, length] = [position, history.length];
  return () => {
    const added = history.length - length;
    isLeavingFrame = added > 0 && history.state === own;
    if (isLeavingFrame) history.go(-added - 1);
  };
}

/** Screens, tabs and the menu, also those of a dashboard that others cover. */
const stepsIn = ({ routes, history = routes }: NavigationState): number =>
  routes.reduce((sum, { state }) => sum + (state ? stepsIn(state as NavigationState) : 0), history.length - 1);

/** Lets Back do what the back key does on Android. */
export function leadBack(app: NavigationContainerRefWithCurrent<ParamListBase>) {
  const steps = () => stepsIn(app.getRootState()!);
  const missing = () => oldest + steps() - position;

  /** Escape closes the dialog on top, and else the menu. */
  function isClosed() {
    const dialog = document.querySelector('[role=dialog]');
    const before = steps();
    const { documentElement, body } = document;
    (dialog ? documentElement : body).dispatchEvent(new KeyboardEvent('keyup', { key: 'Escape', bubbles: true }));
    return !!dialog || steps() < before;
  }

  function goBack() {
    if (isClosed() || answers.some((answer) => answer())) return true;
    if (!app.canGoBack()) return false;
    app.goBack();
    return true;
  }

  // One at each tap: browsers pass over entries on which nobody has tapped.
  function addEntry() {
    if (isLast && missing() < 0) return;
    history.pushState(++position, '');
    isLast = true;
  }
  addEventListener('click', addEntry, { capture: true });

  addEventListener('popstate', ({ state }) => {
    const before = { position, steps: steps() };
    position = state ?? 0;
    oldest = Math.min(oldest, position);
    isLast = false;
    if (isLeavingFrame) return void (isLeavingFrame = false);
    for (let step = before.position; step > position; step--) {
      if (!goBack()) return history.go(-position || -1);
    }
    // A press that changed no page gives its entry back.
    const forward = steps() < before.steps ? missing() : before.position - position;
    if (forward > 0) history.go(forward);
  });
}
