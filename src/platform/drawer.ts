import type { ViewStyle } from 'react-native';

/** Phones hide a closed drawer by themselves. */
export const hiddenUnless = (_isOpen: boolean): ViewStyle => ({});
