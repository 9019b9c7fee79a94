/*
 * Draws a row of outlined dots and fills the one at current, which counts from 0: with count 3 and
 * current 1, the middle one.
 */
import { View } from 'react-native';

import { createStyles, rem } from '@/ui/theme/stylesheet';

type Props = { count: number; current?: number; color: string };

/** One dot for each page, the current one filled. */
export const PageDots = ({ count, current = 0, color }: Props) => (
  <View aria-hidden style={styles.row}>
    {Array.from({ length: count }, (_, index) => (
      <View key={index} style={[styles.dot, { borderColor: color }, index === current && { backgroundColor: color }]} />
    ))}
  </View>
);

/**
 * A radius of more than half the width makes the squares round.
 */
const styles = createStyles(() => ({
  row: { flexDirection: 'row', justifyContent: 'center', gap: rem(6) },
  dot: { width: rem(7), height: rem(7), borderRadius: rem(4), borderWidth: 1 },
}));
