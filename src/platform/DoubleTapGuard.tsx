import { useRef, type ReactNode } from 'react';
import { View, type GestureResponderEvent, type HostInstance } from 'react-native';

import { endUntoldWindows } from './DialogWindow';
import { DOUBLE_TAP_REACH, DOUBLE_TAP_TIME } from './doubleTap';

type Touch = { view: HostInstance; pageX: number; pageY: number; timestamp: number };

const touchOf = ({ target, nativeEvent: { pageX, pageY, timestamp } }: GestureResponderEvent): Touch => ({
  // The number in its type is of older React Natives.
  view: target as HostInstance,
  pageX,
  pageY,
  timestamp,
});

const isNear = (one: Touch, other: Touch) =>
  Math.hypot(one.pageX - other.pageX, one.pageY - other.pageY) <= DOUBLE_TAP_REACH.finger;

/** A finger may find a button once and its text the next time. */
const isSameControl = ({ view: one }: Touch, { view: other }: Touch) =>
  one === other || one.parentNode === other || other.parentNode === one;

/** Stands around the app, its dialogs too, and takes the second half of a double tap for itself. */
export function DoubleTapGuard({ children }: { children: ReactNode }) {
  const begun = useRef<Touch>(undefined);
  const lastTap = useRef<Touch>(undefined);

  const onStart = (event: GestureResponderEvent) => {
    const [first, touch] = [lastTap.current, touchOf(event)];
    const follows = !!first && touch.timestamp - first.timestamp < DOUBLE_TAP_TIME && isNear(first, touch);
    const isStray = follows && !isSameControl(first, touch);
    begun.current = isStray ? undefined : touch;
    return isStray;
  };

  const onEnd = (event: GestureResponderEvent) => {
    const [start, end] = [begun.current, touchOf(event)];
    if (start) lastTap.current = isNear(start, end) ? { ...start, timestamp: end.timestamp } : undefined;
  };

  return (
    <View
      style={{ flex: 1 }}
      onStartShouldSetResponderCapture={onStart}
      onTouchStartCapture={endUntoldWindows}
      onTouchEndCapture={onEnd}
    >
      {children}
    </View>
  );
}
