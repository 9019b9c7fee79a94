import { View, type StyleProp, type TextStyle } from 'react-native';

import { Text } from '@/ui/components/Text';
import { colorTextGreyDark } from '@/ui/theme/Colors';
import { FONTS_EN } from '@/ui/theme/Fonts';
import { createStyles } from '@/ui/theme/stylesheet';

import { FieldLabel } from './FieldLabel';
import { fieldStyles } from './fieldStyles';
import { textFieldProps, type FormFieldProps } from './formField';
import { TextField } from './TextField';

type Props = FormFieldProps & {
  onFocus?: () => void;
  onUnFocus?: () => void;
  /** The label, when it isn't the `placeholder`. */
  customPlaceHolder?: string;
  hidePlaceholder?: boolean;
  /** False keeps the look of an input while the field can't be edited. */
  isLabel?: boolean;
  lines?: number;
  customTextInputStyle?: StyleProp<TextStyle>;
  customPlaceholderTextStyle?: StyleProp<TextStyle>;
  /** For a field that shows no label. */
  accessibilityLabel?: string;
};

/** The text field of every form, or a read-only value in the same box. */
export function LabeledTextInput(props: Props) {
  const { value, placeholder, editable = true, isLabel = true, customTextInputStyle } = props;
  const label = props.customPlaceHolder ?? placeholder;
  const name = props.accessibilityLabel ?? label;
  const labelLine = !props.hidePlaceholder && !!label && (
    <FieldLabel text={label} isMandatory={props.isMandatory} style={props.customPlaceholderTextStyle} />
  );

  if (!editable && isLabel) {
    return (
      <View role="group" aria-label={name} accessible accessibilityValue={{ text: value }}>
        {labelLine}
        <Text style={[fieldStyles.value, fieldStyles.readOnly, !value && styles.hint, customTextInputStyle]}>
          {value || props.differentHintPlaceholder}
        </Text>
      </View>
    );
  }

  return (
    <View>
      {labelLine}
      <TextField
        {...textFieldProps(props)}
        name={name}
        onFocus={props.onFocus}
        onBlur={props.onUnFocus}
        numberOfLines={props.lines}
        inputStyle={[customTextInputStyle, { fontFamily: FONTS_EN.FONT_NORMAL }]}
      />
    </View>
  );
}

const styles = createStyles(() => ({ hint: { color: colorTextGreyDark } }));
