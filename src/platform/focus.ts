import { AccessibilityInfo, Keyboard, type HostInstance, type ScrollViewInstance } from 'react-native';

// Phones give the focus of their screen readers back by themselves.
export const rememberFocus = () => {};
export const dropFocus = () => {};
export const returnFocus = () => {};
export const modalOnlyOnTop = (_dialog: unknown) => {};

/** For the field's label, and the alert bar that drops over the top of the page. */
const ROOM_ABOVE = 120;

/** Brings a field into sight and gives it the focus. */
export function leadTo(field: HostInstance, scroll?: ScrollViewInstance | null) {
  const isTypedIn = 'isFocused' in field;
  if (isTypedIn) field.focus();
  else Keyboard.dismiss();
  AccessibilityInfo.sendAccessibilityEvent(field, 'focus');

  const content = scroll?.getInnerViewRef();
  if (content) field.measureLayout(content, (_, y) => scroll?.scrollTo({ y: Math.max(0, y - ROOM_ABOVE) }));
}
