import { Text, View } from 'react-native';

import { Glyph } from '../../ui/components/icons/Glyph';
import { colorErrorRed } from '../../ui/theme/Colors';
import { CommonStyles } from '../../ui/theme/CommonStyles';
import { createStyles, rem } from '../../ui/theme/stylesheet';

/** What the customer should not overlook. */
export const Note = ({ text }: { text: string }) => (
  <View style={styles.note}>
    <Glyph name="info-outline" size={rem(18)} color={colorErrorRed} />
    <Text style={[CommonStyles.normalText, styles.text]}>{text}</Text>
  </View>
);

const styles = createStyles(() => ({
  note: { flexDirection: 'row', gap: rem(8) },
  text: { flex: 1, color: colorErrorRed },
}));
