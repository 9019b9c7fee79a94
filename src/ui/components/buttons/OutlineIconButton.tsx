/*
 * Draws a framed button of fixed look, with icon and text as direct children of `ButtonFace`,
 * which handles presses and feedback.
 */
import { CustomIcon } from '@/ui/components/icons/CustomIcon';
import { Text } from '@/ui/components/Text';
import { colorMainApp, colorRippleMainApp } from '@/ui/theme/Colors';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { createStyles, rem } from '@/ui/theme/stylesheet';

import { ButtonFace, type Size } from './ButtonFace';

type Props = {
  btnText: string;
  /** Of the application's own font. */
  iconName: string;
  /**
   * This and `marginTop` reach `ButtonFace` through the rest props, so their names must match the
   * ones it takes.
   */
  btnClickEvent: () => void;
  marginTop?: Size;
};

/** A button in a frame, with an icon before its text. */
export const OutlineIconButton = ({ btnText, iconName, ...button }: Props) => (
  <ButtonFace {...button} face={styles.face} pressedOpacity={0.8} rippleColor={colorRippleMainApp}>
    <CustomIcon name={iconName} size={24} color={colorMainApp} />
    <Text style={[CommonStyles.btnText, styles.text]}>{btnText}</Text>
  </ButtonFace>
);

/**
 * The row direction has to be set here, as children are stacked by default. `ButtonFace` treats
 * `height` as a minimum, so a wrapped text makes the frame taller.
 */
const styles = createStyles(() => ({
  face: {
    flexDirection: 'row',
    gap: 10,
    width: rem(240),
    height: rem(44),
    borderRadius: rem(6),
    borderWidth: rem(2),
    borderColor: colorMainApp,
  },
  text: { flexShrink: 1, color: colorMainApp },
}));
