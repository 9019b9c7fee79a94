import { I18nManager } from 'react-native';

/** The platform applies a changed direction from the next start of the application. */
export function setLayoutDirection(isRTL: boolean) {
  I18nManager.allowRTL(isRTL);
  I18nManager.forceRTL(isRTL);
}
