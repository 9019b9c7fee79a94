import { I18nManager } from 'react-native';

/** The platform applies a changed direction from the next start of the application. */
export function setLayoutDirection(isRTL: boolean) {
  I18nManager.allowRTL(isRTL);
  I18nManager.forceRTL(isRTL);
}

/** Where a line of text begins: React Native itself turns left into right for Arabic. */
export const lineStart = 'left' as const;

/** Where a row must be scrolled to, to be so far from its start. A device counts from the left in both directions. */
export const sidewaysOffset = (fromStart: number, farthest: number, isRTL: boolean) =>
  isRTL ? farthest - fromStart : fromStart;
