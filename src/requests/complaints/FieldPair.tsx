import type { ReactNode } from 'react';
import { View } from 'react-native';

import { createStyles, rem } from '@/ui/theme/stylesheet';

/** Two short fields side by side. Their boxes stay level when a label takes two lines. */
export const FieldPair = ({ children: [first, second] }: { children: [ReactNode, ReactNode] }) => (
  <View style={styles.row}>
    <View style={styles.half}>{first}</View>
    <View style={styles.half}>{second}</View>
  </View>
);

const styles = createStyles(() => ({
  row: { flexDirection: 'row', alignItems: 'flex-end', gap: rem(12) },
  half: { flex: 1 },
}));
