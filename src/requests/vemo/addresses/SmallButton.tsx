import { Pressable } from 'react-native';

import type { GlyphName } from '@/ui/art/glyphs';
import { Glyph } from '@/ui/components/icons/Glyph';
import { Text } from '@/ui/components/Text';
import { colorMainBlue } from '@/ui/theme/Colors';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { createStyles, rem } from '@/ui/theme/stylesheet';

type Props = { glyph: GlyphName; text: string; isOutlined?: boolean; onPress: () => void };

/** What can be done with an address, or with the list of them. */
export const SmallButton = ({ glyph, text, isOutlined, onPress }: Props) => (
  <Pressable
    role="button"
    onPress={() => onPress()}
    style={({ pressed }) => [styles.button, isOutlined && styles.outlined, pressed && styles.pressed]}
  >
    <Glyph name={glyph} size={rem(17)} color={colorMainBlue} />
    <Text style={[CommonStyles.semiBoldText, styles.text]}>{text}</Text>
  </Pressable>
);

const styles = createStyles(() => ({
  button: { flexDirection: 'row', alignItems: 'center', gap: rem(5), minHeight: 44, flexShrink: 1 },
  outlined: { paddingHorizontal: rem(10), borderWidth: 1, borderColor: colorMainBlue, borderRadius: rem(6) },
  pressed: { opacity: 0.6 },
  text: { flexShrink: 1, fontSize: rem(12), color: colorMainBlue },
}));
