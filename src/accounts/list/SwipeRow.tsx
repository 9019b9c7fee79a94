/*
 * Moves the row's content sideways with the finger and draws the panel beneath it. A swipe doesn't
 * decide the outcome: on release it is reported through onSwipe, the owner answers with openSide,
 * and the effect slides the row to the matching resting place.
 */
import { useEffect, useMemo, useState, type ReactNode } from 'react';
import { Animated, PanResponder, Platform, View } from 'react-native';

import { UserManager } from '@/app/session/UserManager';
import { selectsText, swipeArea } from '@/platform/swipe';
import { createStyles } from '@/ui/theme/stylesheet';

export type Side = 'start' | 'end';

type Props = {
  widths: Record<Side, number>;
  renderPanel: (side: Side) => ReactNode;
  /** Only this opens and closes a panel. */
  openSide?: Side;
  /** Has to stay the same function during a swipe. */
  onSwipe: (side?: Side) => void;
  children: ReactNode;
};

const SLOP = 10;
const DECIDING_DISTANCE = 30;

const sideOf = (shift: number): Side => (shift > 0 ? 'start' : 'end');

/** Slides sideways to uncover a panel on either side. A panel that is covered isn't there, for keyboards either. */
export function SwipeRow({ widths, renderPanel, openSide, onSwipe, children }: Props) {
  const { start, end } = widths;
  // Distances count towards the end of the line.
  const direction = UserManager.isLangRTL() ? -1 : 1;
  // With widths of 80 and 160, an open end panel rests at -160. Right to left, the direction turns
  // that into a shift of 160.
  const rest = openSide ? { start, end: -end }[openSide] : 0;
  const [shift] = useState(() => new Animated.Value(rest * direction));
  const [uncovered, setUncovered] = useState(openSide);
  const [isDragged, setDragged] = useState(false);
  // Set while rendering, so that the panel is there before the effect slides the row. The
  // comparison keeps this from looping.
  if (openSide && !isDragged && uncovered !== openSide) setUncovered(openSide);

  useEffect(() => {
    if (isDragged || !uncovered) return;
    // The panel is removed only after a completed closing slide. One that is interrupted reports
    // finished as false and leaves it in place.
    Animated.timing(shift, { toValue: rest * direction, duration: 180, useNativeDriver: Platform.OS !== 'web' }).start(
      ({ finished }) => finished && !rest && setUncovered(undefined),
    );
  }, [shift, rest, direction, isDragged, uncovered]);

  const { panHandlers } = useMemo(
    () =>
      PanResponder.create({
        // Claims clearly sideways moves: 24 across and 10 down is taken, 24 across and 15 down is
        // not.
        onMoveShouldSetPanResponderCapture: (event, gesture) =>
          Math.abs(gesture.dx) > Math.max(SLOP, 2 * Math.abs(gesture.dy)) && !selectsText(event, gesture),
        onPanResponderTerminationRequest: () => false,
        onPanResponderGrant: () => setDragged(true),
        onPanResponderMove: (_, { dx }) => {
          const distance = Math.min(start, Math.max(-end, rest + dx * direction));
          shift.setValue(distance * direction);
          setUncovered(sideOf(distance));
        },
        onPanResponderRelease: (_, { dx }) => {
          const side = sideOf(dx * direction);
          // Swiping further towards the open side keeps it open, and swiping back closes it. Going
          // from one panel to the other thus takes two swipes.
          if (Math.abs(dx) > DECIDING_DISTANCE) onSwipe(!rest || side === sideOf(rest) ? side : undefined);
          setDragged(false);
        },
        onPanResponderTerminate: () => setDragged(false),
      }),
    [shift, rest, direction, start, end, onSwipe],
  );

  return (
    <View style={styles.row}>
      <Animated.View {...panHandlers} {...swipeArea} style={[styles.front, { transform: [{ translateX: shift }] }]}>
        {children}
      </Animated.View>
      {uncovered && (
        <View style={[styles.panel, { [uncovered]: 0, width: widths[uncovered] }]}>{renderPanel(uncovered)}</View>
      )}
    </View>
  );
}

const styles = createStyles(() => ({
  row: { overflow: 'hidden' },
  front: { zIndex: 1 },
  panel: { position: 'absolute', top: 0, bottom: 0 },
}));
