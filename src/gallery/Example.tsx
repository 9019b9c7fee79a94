import type { ReactNode } from 'react';
import { View } from 'react-native';

import { Text } from '@/ui/components/Text';
import { colorTextGreyDark } from '@/ui/theme/Colors';
import { createStyles, rem } from '@/ui/theme/stylesheet';

/** One component in one state, under its name. */
export function Example({ name, children }: { name: string; children: ReactNode }) {
  return (
    <View style={styles.example}>
      <Text style={styles.name}>{name}</Text>
      {children}
    </View>
  );
}

const styles = createStyles(() => ({
  example: { marginBottom: rem(24) },
  name: { fontSize: rem(11), color: colorTextGreyDark, marginBottom: rem(6) },
}));
