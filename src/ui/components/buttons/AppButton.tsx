import type { StyleProp, TextStyle, ViewStyle } from 'react-native';

import { Text } from '@/ui/components/Text';
import { colorMainApp, colorMainBlue, colorMainWhite } from '@/ui/theme/Colors';
import { CommonStyles } from '@/ui/theme/CommonStyles';

import { ButtonFace, type Size } from './ButtonFace';

type Props = {
  btnText: string;
  btnClickEvent: () => void;
  isOutlineButton?: boolean;
  backgroundColor?: string;
  /** Size, shape and border in place of the usual ones. */
  customStyle?: StyleProp<ViewStyle>;
  customFontStyle?: StyleProp<TextStyle>;
  marginTop?: Size;
  /** Presses do nothing. Callers give a grey `backgroundColor` with it. */
  isClickDisabled?: boolean;
};

/** The small button of dialogs and of the steps of a wizard. */
export function AppButton(props: Props) {
  const { btnText, btnClickEvent, isOutlineButton = false, backgroundColor = colorMainApp, marginTop } = props;
  const usualFace = isOutlineButton ? CommonStyles.btnMainDialogOutline : CommonStyles.btnMainDialog;
  return (
    <ButtonFace
      btnClickEvent={btnClickEvent}
      face={[props.customStyle ?? usualFace, { backgroundColor: isOutlineButton ? 'transparent' : backgroundColor }]}
      marginTop={marginTop}
      pressedOpacity={0.7}
      isDisabled={props.isClickDisabled}
    >
      <Text
        style={[
          CommonStyles.btnText,
          props.customFontStyle,
          { color: isOutlineButton ? colorMainBlue : colorMainWhite },
        ]}
      >
        {btnText}
      </Text>
    </ButtonFace>
  );
}
