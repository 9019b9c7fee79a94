import type { ReactNode } from 'react';
import { View } from 'react-native';

import { textOf } from '@/app/helpers/JsonHelpers';
import { Text } from '@/ui/components/Text';
import { colorTextGreyDark } from '@/ui/theme/Colors';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { createStyles, rem } from '@/ui/theme/stylesheet';

/** Facts side by side. */
export const Facts = ({ children }: { children: ReactNode }) => <View style={styles.row}>{children}</View>;

type Props = {
  label: string;
  /** Numbers and Latin letters, which keep their order in Arabic. Anything else is a child. */
  value?: string | number | null;
  /** Of the width of its row; 0 in a column. */
  share?: number;
  children?: ReactNode;
};

/** A label above what it names. */
export function Fact({ label, value, share = 1, children }: Props) {
  return (
    <View style={[styles.fact, share > 0 && { flex: share }]}>
      <Text style={[CommonStyles.normalText, styles.label]}>{label}</Text>
      {children ?? <Text style={CommonStyles.semiBoldText}>{`\u200e${textOf(value)}`}</Text>}
    </View>
  );
}

const styles = createStyles(({ fontRegular }) => ({
  row: { flexDirection: 'row', gap: rem(12), marginTop: rem(12) },
  fact: { alignItems: 'flex-start', gap: rem(3) },
  label: { fontSize: rem(12), fontFamily: fontRegular, color: colorTextGreyDark },
}));
