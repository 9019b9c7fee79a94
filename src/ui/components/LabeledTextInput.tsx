/*
 * Shows a value in one of two forms under the same label line. A field that isn't editable, with
 * `isLabel` left on, becomes plain text, grouped with its label for screen readers. Otherwise it
 * is a `TextField`, which may itself be locked when `isLabel` is false. Edits and loss of focus go
 * straight to the caller, who owns the value.
 */
import { Text, View, type KeyboardTypeOptions, type StyleProp, type TextStyle } from 'react-native';

import { UserManager } from '../../app/UserManager';
import { colorTextGreyDark } from '../theme/Colors';
import { FONTS_EN } from '../theme/Fonts';
import { FieldLabel } from './FieldLabel';
import { fieldStyles } from './fieldStyles';
import { TextField } from './TextField';

type Props = {
  value?: string;
  onTextChange?: (text: string) => void;
  onUnFocus?: () => void;
  /** The label, and the hint in the empty box. */
  placeholder?: string;
  /**
   * Replaces the label only; the hint still comes from `placeholder`.
   */
  customPlaceHolder?: string;
  /**
   * Replaces the hint only, and leaves the label alone.
   */
  differentHintPlaceholder?: string;
  hidePlaceholder?: boolean;
  isMandatory?: boolean;
  editable?: boolean;
  /** False keeps the look of an input while the field can't be edited. */
  isLabel?: boolean;
  maxLength?: number;
  keyboardType?: KeyboardTypeOptions;
  isEmail?: boolean;
  isMultiline?: boolean;
  lines?: number;
  customTextInputStyle?: StyleProp<TextStyle>;
  customPlaceholderTextStyle?: StyleProp<TextStyle>;
  customPlaceholderTextColor?: string;
  /** For a field that shows no label. */
  accessibilityLabel?: string;
};

/** The text field of every form, or a read-only value in the same box. */
export function LabeledTextInput(props: Props) {
  const { value, placeholder, editable = true, isLabel = true, isMandatory, maxLength = 80, customTextInputStyle } = props;
  const label = props.customPlaceHolder ?? placeholder;
  const hint = props.differentHintPlaceholder ?? placeholder;
  const name = props.accessibilityLabel ?? label;
  // `!!label` turns an empty text into false, as a bare string may not be a child of a `View`.
  const labelLine = !props.hidePlaceholder && !!label && (
    <FieldLabel text={label} isMandatory={isMandatory} style={props.customPlaceholderTextStyle} />
  );

  if (!editable && isLabel) {
    // A value equal to `placeholder` counts as a hint and is greyed: with the placeholder "City",
    // the value "City" is grey and "Paris" is not.
    const isHint = !!value && value === placeholder;
    // `accessible` makes label and text one element, read as a name with its value. The text falls
    // back to the hint for a missing value, but an empty string leaves the box empty.
    return (
      <View role="group" aria-label={name} accessible accessibilityValue={{ text: value }}>
        {labelLine}
        <Text
          style={[
            fieldStyles.value,
            fieldStyles.readOnly,
            { textAlign: UserManager.textAlignTextLabel },
            isHint && { color: colorTextGreyDark },
            customTextInputStyle,
          ]}
        >
          {value ?? hint}
        </Text>
      </View>
    );
  }

  // The font family comes after the caller's style, so `customTextInputStyle` can't change it. A
  // missing value is passed as '' so that the field gets a string throughout.
  return (
    <View>
      {labelLine}
      <TextField
        name={name}
        isMandatory={isMandatory}
        value={value ?? ''}
        onTextChange={props.onTextChange}
        onBlur={props.onUnFocus}
        placeholder={hint}
        placeholderTextColor={props.customPlaceholderTextColor}
        editable={editable}
        maxLength={maxLength}
        keyboardType={props.keyboardType ?? 'email-address'}
        isEmail={props.isEmail}
        multiline={props.isMultiline}
        numberOfLines={props.lines}
        inputStyle={[customTextInputStyle, { fontFamily: FONTS_EN.FONT_NORMAL }]}
      />
    </View>
  );
}
