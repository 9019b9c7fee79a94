import { useState, type ReactNode, type Ref } from 'react';
import { TextInput, View, type StyleProp, type TextInputProps, type TextStyle, type ViewStyle } from 'react-native';

import { UserManager } from '../../../app/UserManager';
import { keyboardProps } from '../../../platform/keyboard';
import { asTypedOnKeypad } from '../../keypad';
import { colorTextGreyDark } from '../../theme/Colors';
import { CommonStyles } from '../../theme/CommonStyles';
import { createStyles } from '../../theme/stylesheet';
import { fieldStyles } from './fieldStyles';

type Props = Omit<TextInputProps, 'style' | 'onChangeText'> & {
  ref?: Ref<TextInput>;
  /** What a screen reader calls the field. */
  name?: string;
  isMandatory?: boolean;
  isEmail?: boolean;
  onTextChange?: (text: string) => void;
  inputStyle?: StyleProp<TextStyle>;
  boxStyle?: StyleProp<ViewStyle>;
  /** Stands in the box before or after the text. */
  before?: ReactNode;
  after?: ReactNode;
};

/** The bordered box in which people type: what all text inputs of the app share. */
export function TextField(props: Props) {
  const { name, isMandatory, isEmail, onTextChange, inputStyle, boxStyle, before, after, ...input } = props;
  const { value, editable = true, keyboardType, onFocus, onBlur, placeholderTextColor = colorTextGreyDark } = input;
  const [hasFocus, setFocus] = useState(false);
  const box = [fieldStyles.box, !editable && fieldStyles.readOnly, boxStyle, hasFocus && fieldStyles.focused];
  const isAlone = !before && !after;

  const field = (
    <TextInput
      autoCapitalize={isEmail ? 'none' : 'sentences'}
      autoCorrect={false}
      autoComplete="off"
      returnKeyType={input.multiline ? undefined : 'done'}
      aria-label={name}
      {...{ 'aria-required': isMandatory }}
      {...input}
      {...keyboardProps(keyboardType)}
      value={value == null ? value : String(value)}
      placeholderTextColor={placeholderTextColor}
      onChangeText={(text) => onTextChange?.(asTypedOnKeypad(text, keyboardType))}
      onFocus={(event) => {
        setFocus(true);
        onFocus?.(event);
      }}
      onBlur={(event) => {
        setFocus(false);
        onBlur?.(event);
      }}
      style={[
        isAlone ? box : styles.inner,
        CommonStyles.inputBoxPadding,
        fieldStyles.text,
        styles.input,
        // An e-mail address is Latin text, whatever the language around it.
        !(isEmail && value && UserManager.isLangRTL()) && { textAlign: UserManager.textAlignment },
        inputStyle,
      ]}
    />
  );
  if (isAlone) return field;
  return (
    <View style={[styles.row, box]}>
      {before}
      {field}
      {after}
    </View>
  );
}

const styles = createStyles(() => ({
  row: { flexDirection: 'row', alignItems: 'center' },
  inner: { flex: 1, minWidth: 0, alignSelf: 'stretch' },
  // The box shows the focus.
  input: { outlineStyle: 'solid', outlineWidth: 0 },
}));
