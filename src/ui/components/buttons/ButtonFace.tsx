import type { ReactNode } from 'react';
import { Platform, Pressable, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { createStyles, rem } from '@/ui/theme/stylesheet';

/** A size in rem, such as "15rem", or in points. */
export type Size = `${number}rem` | number;

const TOUCHABLE = 44;

type Props = {
  btnClickEvent: () => void;
  face: StyleProp<ViewStyle>;
  marginTop?: Size;
  pressedOpacity: number;
  /** On Android a press then shows as a ripple of this colour in place of the opacity. */
  rippleColor?: string;
  isDisabled?: boolean;
  children: ReactNode;
};

/** What all buttons share: place, press feedback and an area that a finger hits, however low the face is. */
export function ButtonFace(props: Props) {
  const { btnClickEvent, face, marginTop = '10rem', pressedOpacity, rippleColor, isDisabled, children } = props;
  const ripples = Platform.OS === 'android' && rippleColor !== undefined;
  // The face grows with a text that its size would cut.
  const { width, height, ...look }: ViewStyle = StyleSheet.flatten(face) ?? {};
  const size: ViewStyle = { minHeight: height, ...(typeof width === 'number' ? { minWidth: width } : { width }) };
  const reach = typeof height === 'number' ? Math.max(0, (TOUCHABLE - height) / 2) : 0;
  return (
    <Pressable
      role="button"
      disabled={isDisabled}
      onPress={() => btnClickEvent()}
      hitSlop={{ top: reach, bottom: reach }}
      android_ripple={ripples ? { color: rippleColor } : undefined}
      style={({ pressed }) => [
        styles.face,
        size,
        look,
        { marginTop: typeof marginTop === 'string' ? rem(parseFloat(marginTop)) : marginTop },
        ripples ? styles.clipped : pressed && { opacity: pressedOpacity },
      ]}
    >
      {children}
      {Platform.OS === 'web' && <View style={[styles.reach, { top: -reach, bottom: -reach }]} />}
    </Pressable>
  );
}

const styles = createStyles(() => ({
  face: {
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    flexShrink: 1,
    paddingHorizontal: rem(12),
    paddingVertical: rem(4),
  },
  clipped: { overflow: 'hidden' },
  reach: { position: 'absolute', start: 0, end: 0 },
}));
