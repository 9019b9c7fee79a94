import type { ReactNode } from 'react';
import { View } from 'react-native';

import { CustomIcon } from '@/ui/components/icons/CustomIcon';
import { loginAuthIconColors } from '@/ui/theme/Colors';
import { createStyles, rem } from '@/ui/theme/stylesheet';

/** An input of the sign-in behind its icon. */
export const LoginRow = ({ icon, children }: { icon: string; children: ReactNode }) => (
  <View style={styles.row}>
    <CustomIcon name={icon} size={rem(24)} color={loginAuthIconColors} style={styles.icon} />
    <View style={styles.input}>{children}</View>
  </View>
);

const styles = createStyles(() => ({
  row: { flexDirection: 'row', alignItems: 'flex-end', gap: rem(12) },
  icon: { marginBottom: rem(9) },
  input: { flex: 1 },
}));
