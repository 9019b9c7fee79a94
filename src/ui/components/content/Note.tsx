import { View } from 'react-native';

import { Glyph } from '@/ui/components/icons/Glyph';
import { Text } from '@/ui/components/Text';
import { colorMainApp } from '@/ui/theme/Colors';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { createStyles, rem } from '@/ui/theme/stylesheet';

/** A hint beside its icon. */
export const Note = ({ text, color = colorMainApp }: { text: string; color?: string }) => (
  <View style={styles.note}>
    <Glyph name="info-outline" size={rem(18)} color={color} />
    <Text style={[CommonStyles.normalText, styles.text, { color }]}>{text}</Text>
  </View>
);

const styles = createStyles(() => ({
  note: { flexDirection: 'row', alignItems: 'center', gap: rem(8) },
  text: { flex: 1, fontSize: rem(12) },
}));
