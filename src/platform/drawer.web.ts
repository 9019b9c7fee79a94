import type { ViewStyle } from 'react-native';

/** Takes a closed drawer, which only stands beside the window, from the keyboard and from screen readers. */
export const hiddenUnless = (isOpen: boolean) =>
  ({ visibility: isOpen ? 'visible' : 'hidden', transition: 'visibility 0.3s' }) as ViewStyle;
