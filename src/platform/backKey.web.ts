import type { NavigationContainerRefWithCurrent, NavigationState, ParamListBase } from '@react-navigation/native';

const answers: (() => boolean)[] = [];

/** The browser's Back is its back key. Of the screens that wait for it, the latest answers first. */
export function onBackKey(answer: () => boolean) {
  answers.unshift(answer);
  return () => void answers.splice(answers.indexOf(answer), 1);
}

/** Screens, tabs and the menu, also those of a dashboard that others cover. */
const stepsIn = ({ routes, history = routes }: NavigationState): number =>
  routes.reduce((sum, { state }) => sum + (state ? stepsIn(state as NavigationState) : 0), history.length - 1);

/**
 * Lets the browser's Back do what the back key does on Android. For that its history has an entry for each step back of
 * the app, and one for what the next tap opens. Each holds its number alone. Those that are left over stay: where the
 * app has no step back, Back leaves past them all.
 */
export function leadBack(app: NavigationContainerRefWithCurrent<ParamListBase>) {
  let position: number = history.state ?? 0;
  const steps = () => stepsIn(app.getRootState()!);

  // One at each tap: browsers pass over entries on which nobody has tapped.
  const addEntry = () => position <= steps() && history.pushState(++position, '');
  addEventListener('click', addEntry, { capture: true });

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

  addEventListener('popstate', ({ state }) => {
    const before = position;
    position = state ?? 0;
    for (let step = before; step > position; step--) {
      if (!goBack()) return history.go(-position || -1);
    }
    // What the step closed may have had no entry, or may still be there.
    const missing = steps() - position;
    if (missing > 0) history.go(missing);
  });
}
