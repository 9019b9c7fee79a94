import type { ViewStyle } from 'react-native';

/** The style of what is swiped sideways inside a list. Phones need none. */
export const swipeArea: ViewStyle = {};
