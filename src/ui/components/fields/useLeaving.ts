import { useEffect, useRef } from 'react';

// On the way from a field to its list the focus is nowhere for a moment.
const FOCUS_MOVES = 150;

/** For a field with a list under it: `onLeft` is called once the focus has left both of them. */
export function useLeaving(onLeft: () => void) {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  const stay = () => clearTimeout(timer.current);
  const leave = () => {
    stay();
    timer.current = setTimeout(onLeft, FOCUS_MOVES);
  };
  return { stay, leave };
}
