import type { StyleProp, TextStyle, ViewStyle } from 'react-native';

import { colorErrorRed, colorMainApp, colorRippleBlue, colorRippleMainApp, colorRippleRed } from '../../theme/Colors';
import { CommonStyles } from '../../theme/CommonStyles';
import { Text } from '../Text';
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

const rippleFor = (backgroundColor?: string) => {
  if (!backgroundColor) return colorRippleMainApp;
  return backgroundColor === colorErrorRed ? colorRippleRed : colorRippleBlue;
};

/** The wide main button of a screen. */
export function RippleButton(props: Props) {
  const { btnText, btnClickEvent, backgroundColor, customStyle, textStyles, marginTop, isClickDisabled } = props;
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
