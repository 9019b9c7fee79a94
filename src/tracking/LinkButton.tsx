/*
 * Draws a pressable row of text with one glyph: the given icon before the text, or an arrow after
 * it. Only the arrow gets the rotation from UserManager, so it can follow the reading direction.
 */
import { Pressable } from 'react-native';

import { UserManager } from '@/app/session/UserManager';
import type { GlyphName } from '@/ui/art/glyphs';
import { Glyph } from '@/ui/components/icons/Glyph';
import { Text } from '@/ui/components/Text';
import { colorMainApp } from '@/ui/theme/Colors';
import { createStyles, rem } from '@/ui/theme/stylesheet';

type Props = {
  text: string;
  /** Without one, an arrow says that the way leads on. */
  icon?: GlyphName;
  onPress: () => void;
  /**
   * Falls back to the visible text. Lists pass a longer one with the request number, since equal
   * buttons in many rows would sound alike to a screen reader.
   */
  accessibilityLabel?: string;
};

/** A quiet action at the end of a row. */
export const LinkButton = ({ text, icon, onPress, accessibilityLabel = text }: Props) => (
  <Pressable
    role="button"
    aria-label={accessibilityLabel}
    onPress={onPress}
    style={({ pressed }) => [styles.button, pressed && styles.pressed]}
  >
    {icon && <Glyph name={icon} size={rem(18)} color={colorMainApp} />}
    <Text style={styles.text}>{text}</Text>
    {!icon && <Glyph name="arrow-forward" size={rem(18)} color={colorMainApp} style={UserManager.getIconRotation()} />}
  </Pressable>
);

/**
 * The minimum height is a plain 44, not passed through rem like the other sizes.
 */
const styles = createStyles(({ fontSemiBold }) => ({
  button: { flexDirection: 'row', alignItems: 'center', gap: rem(6), minHeight: 44, paddingHorizontal: rem(6) },
  pressed: { opacity: 0.6 },
  text: { fontSize: rem(13), fontFamily: fontSemiBold, color: colorMainApp },
}));
