import { useState, type ReactNode } from 'react';
import { Dimensions, ScrollView, View } from 'react-native';

import type { GlyphName } from '@/ui/art/glyphs';
import { Glyph } from '@/ui/components/icons/Glyph';
import { Text } from '@/ui/components/Text';
import { colorMainBlue } from '@/ui/theme/Colors';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { FontSizes } from '@/ui/theme/FontSizes';
import { createStyles, rem } from '@/ui/theme/stylesheet';

import { ModalCard } from './ModalCard';

type Props = {
  isVisible: boolean;
  icon: GlyphName;
  iconSize?: number;
  iconColor?: string;
  heading?: string | null;
  message?: string;
  /** The message in semi-bold, unless it is plain. */
  isPlain?: boolean;
  /** More room above and below, in rem. */
  room?: number;
  animation?: 'zoom' | 'slide';
  animationOutTime?: number;
  /** What follows the message, down to the buttons. */
  children: ReactNode;
};

/** The shape of the dialogs that tell something: an icon, an optional heading and a message above the buttons. */
export function MessageDialog(props: Props) {
  const { isVisible, icon, iconSize = 28, iconColor = colorMainBlue, heading, message, children } = props;
  const [isLong, setLong] = useState(false);
  const label = [heading, message].filter(Boolean).join('. ');
  return (
    <ModalCard
      isVisible={isVisible}
      label={label}
      animation={props.animation}
      animationOutTime={props.animationOutTime}
    >
      <View style={[styles.column, { paddingVertical: rem(20 + (props.room ?? 0)) }]}>
        <ScrollView
          // A message that may have to be scrolled can be reached with the keyboard.
          tabIndex={isLong ? 0 : undefined}
          onContentSizeChange={(_, height) => setLong(height > Dimensions.get('window').height / 2)}
          style={styles.texts}
          contentContainerStyle={styles.centred}
        >
          <Glyph name={icon} size={iconSize} color={iconColor} />
          {!!heading && (
            <Text
              role="heading"
              aria-level={2}
              style={[CommonStyles.semiBoldText, FontSizes.fontSize20, styles.heading]}
            >
              {heading}
            </Text>
          )}
          {!!message && (
            <Text style={[props.isPlain ? CommonStyles.normalText : CommonStyles.semiBoldText, styles.message]}>
              {message}
            </Text>
          )}
        </ScrollView>
        {children}
      </View>
    </ModalCard>
  );
}

const styles = createStyles(() => ({
  column: { flexShrink: 1, paddingHorizontal: rem(15) },
  texts: { flexGrow: 0 },
  centred: { alignItems: 'center' },
  heading: { marginTop: rem(15), textAlign: 'center' },
  message: { marginTop: rem(8), textAlign: 'center', lineHeight: rem(20) },
}));
