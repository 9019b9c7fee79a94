import { useEffect, useRef, type ReactNode } from 'react';
import type { DimensionValue, ViewStyle } from 'react-native';

import { rememberFocus, returnFocus } from './focus';

/** Takes a covered tab, or a drawer that only stands beside the window, from the keyboard and from screen readers. */
export const hiddenUnless = (isShown: boolean) =>
  ({ visibility: isShown ? 'visible' : 'hidden', transition: isShown ? undefined : 'visibility 0.3s' }) as ViewStyle;

const WIDEST = 420;

/**
 * Follows a window that changes its size, and leaves most of a wide one in sight. Since a wide start the letters are
 * larger, and need more of a narrow one.
 */
export const drawerWidth = (atStart: number) =>
  `min(100% - ${atStart > WIDEST ? 44 : 70}px, ${WIDEST}px)` as DimensionValue;

/** In sight under an open drawer, but out of the keyboard's reach. */
export const PageUnderDrawer = ({ isCovered, children }: { isCovered: boolean; children: ReactNode }) => (
  <div inert={isCovered} style={{ display: 'contents' }}>
    {children}
  </div>
);

/** Gives the focus to an open drawer, and back. */
export function useDrawerFocus(isOpen: boolean) {
  const drawer = useRef<HTMLElement>(null);
  useEffect(() => {
    if (!isOpen) return;
    const { current } = drawer;
    rememberFocus();
    current?.querySelector('button')?.focus({ preventScroll: true });
    return () => {
      if (current?.contains(document.activeElement)) (document.activeElement as HTMLElement).blur();
      returnFocus();
    };
  }, [isOpen]);
  return drawer;
}
