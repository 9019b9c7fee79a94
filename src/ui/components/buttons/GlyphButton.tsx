import { Pressable } from 'react-native';

import type { GlyphName } from '@/ui/art/glyphs';
import { Glyph } from '@/ui/components/icons/Glyph';
import { colorMainBlue } from '@/ui/theme/Colors';
import { createStyles, rem } from '@/ui/theme/stylesheet';

type Props = {
  glyph: GlyphName;
  /** What a screen reader calls it. */
  label: string;
  color?: string;
  onPress: () => void;
};

/** A button that shows only a pictogram. Several of them share a narrow row. */
export const GlyphButton = ({ glyph, label, color = colorMainBlue, onPress }: Props) => (
  <Pressable
    role="button"
    aria-label={label}
    onPress={onPress}
    style={({ pressed }) => [styles.button, pressed && styles.pressed]}
  >
    <Glyph name={glyph} size={rem(22)} color={color} />
  </Pressable>
);

const styles = createStyles(() => ({
  button: { width: 44, height: 44, flexShrink: 1, alignItems: 'center', justifyContent: 'center' },
  pressed: { opacity: 0.6 },
}));
