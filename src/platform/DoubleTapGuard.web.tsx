import { useEffect, type ReactNode } from 'react';

import { DOUBLE_TAP_REACH, DOUBLE_TAP_TIME } from './doubleTap';

const CONTROL = 'a, button, input, textarea, [tabindex]';

/** A patch that nobody sees. It takes the taps around a point, and leaves the focus where it is. */
function patchAround(x: number, y: number, reach: number) {
  const patch = document.createElement('div');
  patch.style.cssText = `position: fixed; z-index: 10000; left: ${x - reach}px; top: ${y - reach}px; padding: ${reach}px`;
  for (const start of ['mousedown', 'touchstart']) patch.addEventListener(start, (event) => event.preventDefault());
  patch.hidden = true;
  return document.documentElement.appendChild(patch);
}

/** Covers the place of a tap for as long as a second half may come and would find something else there. */
function coverPlaceOf({ target, detail, pointerType, clientX: x, clientY: y }: PointerEvent) {
  const isByKey = detail === 0;
  if (isByKey || !(target instanceof Element) || !document.body.contains(target)) return;
  const control = target.closest(CONTROL) ?? target;
  const patch = patchAround(x, y, DOUBLE_TAP_REACH[pointerType === 'mouse' ? 'mouse' : 'finger']);
  const changes = new MutationObserver(() => {
    const found = document.elementsFromPoint(x, y).find((element) => document.body.contains(element));
    patch.hidden = control.contains(found ?? null);
  });
  changes.observe(document.body, { subtree: true, childList: true, attributes: true });
  setTimeout(() => {
    changes.disconnect();
    patch.remove();
  }, DOUBLE_TAP_TIME);
}

/** A browser presses whatever lies under a click, so here the second half of a double tap must not get that far. */
export function DoubleTapGuard({ children }: { children: ReactNode }) {
  useEffect(() => {
    addEventListener('click', coverPlaceOf, { capture: true });
    return () => removeEventListener('click', coverPlaceOf, { capture: true });
  }, []);
  return children;
}
