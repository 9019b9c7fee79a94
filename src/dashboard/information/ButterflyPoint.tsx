/*
 * Draws a butterfly picture beside a text that takes the rest of the row.
 */
import { View } from 'react-native';

import { Picture } from '@/ui/art/Picture';
import { Text } from '@/ui/components/Text';
import { colorTextBlack } from '@/ui/theme/Colors';
import { createStyles, rem } from '@/ui/theme/stylesheet';

/** One point of a list in the information screens. */
export const ButterflyPoint = ({ text }: { text: string }) => (
  <View style={styles.row}>
    <Picture name="ic_tarv_butterfly" width={rem(22)} height={rem(22)} />
    <Text style={styles.text}>{text}</Text>
  </View>
);

/**
 * The flex of the text makes a long point wrap inside the width left by the picture and the gap,
 * instead of running past the row's edge.
 */
const styles = createStyles(({ fontRegular }) => ({
  row: { flexDirection: 'row', gap: rem(8), paddingVertical: rem(4) },
  text: { flex: 1, fontSize: rem(12), lineHeight: rem(19), color: colorTextBlack, fontFamily: fontRegular },
}));
