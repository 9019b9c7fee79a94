/*
 * Lays out a dialog inside a `ModalCard`: icon, heading and message in a scrolling part, and the
 * caller's children below it. Visibility and animation are passed through to the card, and the
 * caller decides when to show or hide it.
 */
import type { ReactNode } from 'react';
import { ScrollView, Text, View, type StyleProp, type TextStyle } from 'react-native';

import type { GlyphName } from '../art/glyphs';
import { colorMainBlue } from '../theme/Colors';
import { CommonStyles } from '../theme/CommonStyles';
import { FontSizes } from '../theme/FontSizes';
import { createStyles, rem } from '../theme/stylesheet';
import { Glyph } from './Glyph';
import { ModalCard } from './ModalCard';

type Props = {
  isVisible: boolean;
  icon: GlyphName;
  iconSize?: number;
  iconColor?: string;
  /**
   * Null, undefined and an empty string all leave the heading out.
   */
  heading?: string | null;
  message?: string;
  messageStyle?: StyleProp<TextStyle>;
  animation?: 'zoom' | 'slide';
  animationOutTime?: number;
  /** What follows the message, down to the buttons. */
  children: ReactNode;
};

/** The shape of the dialogs that tell something: an icon, an optional heading and a message above the buttons. */
export function MessageDialog(props: Props) {
  const { isVisible, icon, iconSize = 28, iconColor = colorMainBlue, heading, message, children } = props;
  // Empty parts are dropped before joining, so no stray full stop is left: "Saved" and "Request
  // sent" give "Saved. Request sent", and a message alone stays as it is.
  const label = [heading, message].filter(Boolean).join('. ');
  // The children stand outside the `ScrollView`, so the buttons stay in place while a long message
  // scrolls.
  return (
    <ModalCard
      isVisible={isVisible}
      label={label}
      animation={props.animation}
      animationOutTime={props.animationOutTime}
    >
      <View style={styles.column}>
        <ScrollView style={styles.texts} contentContainerStyle={styles.centred}>
          <Glyph name={icon} size={iconSize} color={iconColor} />
          {!!heading && (
            <Text role="heading" style={[CommonStyles.semiBoldText, FontSizes.fontSize20, styles.heading]}>
              {heading}
            </Text>
          )}
          {!!message && (
            <Text style={[CommonStyles.semiBoldText, styles.message, props.messageStyle]}>{message}</Text>
          )}
        </ScrollView>
        {children}
      </View>
    </ModalCard>
  );
}

/**
 * `flexShrink` lets the column give way when the card is short of height, and `flexGrow: 0` keeps
 * the scrolling part from stretching beyond a short text. `paddingHorizontal` overrides `padding`
 * at the sides, 15 in place of 20.
 */
const styles = createStyles(() => ({
  column: { flexShrink: 1, padding: rem(20), paddingHorizontal: rem(15) },
  texts: { flexGrow: 0 },
  centred: { alignItems: 'center' },
  heading: { marginTop: rem(15), textAlign: 'center' },
  message: { marginTop: rem(8), textAlign: 'center', lineHeight: rem(20) },
}));
