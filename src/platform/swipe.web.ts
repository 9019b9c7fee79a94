import type { GestureResponderEvent, PanResponderGestureState } from 'react-native';

import { addStyle } from './addStyle';

export const swipeArea = { dataSet: { swipe: '' } };

addStyle(`
/* The browser would take a finger's swipe for a scroll, or for a selection of text. */
[data-swipe] { touch-action: pan-y; -webkit-user-select: none; user-select: none }
@media (pointer: fine) { [data-swipe] [dir=auto] { -webkit-user-select: text; user-select: text } }`);

/** A mouse selects the text that it was pressed on. Beside the texts it swipes, as a finger does. */
export function selectsText({ nativeEvent }: GestureResponderEvent, { dx, dy }: PanResponderGestureState) {
  const { type, pageX, pageY } = nativeEvent as unknown as MouseEvent;
  const isMouse = type === 'mousemove' && matchMedia('(pointer: fine)').matches;
  return isMouse && !!document.elementFromPoint(pageX - dx, pageY - dy)?.closest('[dir=auto]');
}
