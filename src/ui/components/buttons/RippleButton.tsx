/*
 * Draws a filled button with a text by giving `ButtonFace` the shared main face, a fill and a
 * ripple that suits the fill. Presses, disabling and the margin are handled there.
 */
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';

import { Text } from '@/ui/components/Text';
import { colorErrorRed, colorMainApp, colorRippleBlue, colorRippleMainApp, colorRippleRed } from '@/ui/theme/Colors';
import { CommonStyles } from '@/ui/theme/CommonStyles';

import { ButtonFace, type Size } from './ButtonFace';

type Props = {
  btnText: string;
  btnClickEvent: () => void;
  backgroundColor?: string;
  /** Merged over the usual face. */
  customStyle?: StyleProp<ViewStyle>;
  textStyles?: StyleProp<TextStyle>;
  marginTop?: Size;
  /** Presses do nothing. Callers give a grey `backgroundColor` with it. */
  isClickDisabled?: boolean;
};

/**
 * No colour gives the ripple of the main colour, `colorErrorRed` the red one and any other colour
 * the blue one. It must be given the caller's colour and not `fill`, or the default button would
 * ripple blue.
 */
const rippleFor = (backgroundColor?: string) => {
  if (!backgroundColor) return colorRippleMainApp;
  return backgroundColor === colorErrorRed ? colorRippleRed : colorRippleBlue;
};

/** The wide main button of a screen. */
export function RippleButton(props: Props) {
  const { btnText, btnClickEvent, backgroundColor, customStyle, textStyles, marginTop, isClickDisabled } = props;
  // Applied after `customStyle`, so a background set in that style is overridden.
  const fill = backgroundColor ?? colorMainApp;
  return (
    <ButtonFace
      btnClickEvent={btnClickEvent}
      face={[CommonStyles.btnMain, customStyle, { backgroundColor: fill, shadowColor: fill }]}
      marginTop={marginTop}
      pressedOpacity={0.8}
      rippleColor={rippleFor(backgroundColor)}
      isDisabled={isClickDisabled}
    >
      <Text style={[CommonStyles.btnText, textStyles]}>{btnText}</Text>
    </ButtonFace>
  );
}
