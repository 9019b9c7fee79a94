import { useEffect, useRef } from 'react';

import { useBackFromList } from '@/platform/backKey';
import { afterTap } from '@/platform/tap';

// On the way from a field to its list the focus is nowhere for a moment.
const FOCUS_MOVES = 150;

/** For a field with a list under it: `onLeft` is called once the focus has left both of them. */
export function useLeaving(isOpen: boolean, onLeft: () => void) {
  useBackFromList(isOpen);
  const stop = useRef(() => {});
  useEffect(() => () => stop.current(), []);

  const stay = () => stop.current();
  const leave = () => {
    stay();
    let timer: ReturnType<typeof setTimeout>;
    // A button that takes the focus still finds what stands in the field.
    const forget = afterTap(() => (timer = setTimeout(onLeft, FOCUS_MOVES)));
    stop.current = () => {
      forget();
      clearTimeout(timer);
    };
  };
  return { stay, leave };
}
