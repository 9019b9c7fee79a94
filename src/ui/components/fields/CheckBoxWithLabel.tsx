import type { StyleProp, TextStyle, ViewStyle } from 'react-native';

import { Text } from '@/ui/components/Text';
import type { Field } from '@/ui/forms/checks';
import { colorMainBlue } from '@/ui/theme/Colors';
import { createStyles, rem } from '@/ui/theme/stylesheet';

import { ChoiceRow } from './ChoiceRow';

type Props = {
  field?: Field;
  isOn?: boolean;
  onCheckChange: () => void;
  labelText?: string;
  RadioDisabled?: boolean;
  isRoundRadioButton?: boolean;
  checkBoxcolor?: string;
  /** For a box without a label. */
  accessibilityLabel?: string;
  additionalStyle?: StyleProp<ViewStyle>;
  additionalTextStyle?: StyleProp<TextStyle>;
};

/** A box to tick, or the round mark of a choice. */
export function CheckBoxWithLabel(props: Props) {
  const {
    isOn = false,
    onCheckChange,
    labelText = '',
    isRoundRadioButton = false,
    checkBoxcolor = colorMainBlue,
  } = props;
  return (
    <ChoiceRow
      field={props.field}
      role={isRoundRadioButton ? 'radio' : 'checkbox'}
      isOn={isOn}
      isDisabled={props.RadioDisabled}
      name={props.accessibilityLabel ?? labelText}
      color={checkBoxcolor}
      onPress={onCheckChange}
      style={props.additionalStyle}
    >
      <Text style={[styles.label, props.additionalTextStyle]}>{labelText}</Text>
    </ChoiceRow>
  );
}

const styles = createStyles(() => ({
  label: { flexShrink: 1, fontSize: rem(12), color: colorMainBlue, marginHorizontal: rem(4) },
}));
