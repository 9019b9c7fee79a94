import type { GestureResponderEvent, PanResponderGestureState, ViewProps } from 'react-native';

/** For what is swiped sideways inside a list. Phones need nothing. */
export const swipeArea: ViewProps = {};

/** Whether this is no swipe. A finger selects nothing on its way. */
export const selectsText = (_event: GestureResponderEvent, _gesture: PanResponderGestureState) => false;
