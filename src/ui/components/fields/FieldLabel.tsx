import type { ReactNode } from 'react';
import { View, type StyleProp, type TextStyle } from 'react-native';

import { Text } from '@/ui/components/Text';
import { colorErrorRed, colorTextBlack } from '@/ui/theme/Colors';
import { createStyles, rem } from '@/ui/theme/stylesheet';

type Props = { text?: string; isMandatory?: boolean; style?: StyleProp<TextStyle>; children?: ReactNode };

/** The line over a field. The field carries the same name, so a screen reader skips this one. */
export function FieldLabel({ text, isMandatory, style, children }: Props) {
  return (
    <View style={styles.line}>
      <Text aria-hidden style={[styles.label, style]}>
        {text}
        {isMandatory && <Star />}
      </Text>
      {children}
    </View>
  );
}

/** Marks what has to be filled in. */
export const Star = () => <Text style={styles.star}>&nbsp;*</Text>;

const styles = createStyles(({ fontSemiBold }) => ({
  line: { flexDirection: 'row', alignItems: 'center', marginBottom: rem(5) },
  label: { flexShrink: 1, fontSize: rem(12), color: colorTextBlack, fontFamily: fontSemiBold },
  star: { color: colorErrorRed },
}));
