import { useImperativeHandle, useState, type ReactNode, type Ref } from 'react';
import {
  View,
  type StyleProp,
  type TextInputInstance,
  type TextInputProps,
  type TextStyle,
  type ViewStyle,
} from 'react-native';

import { latinDigits } from '@/app/helpers/search';
import { UserManager } from '@/app/session/UserManager';
import { keyboardProps } from '@/platform/keyboard';
import { TextInput } from '@/ui/components/TextInput';
import type { Field } from '@/ui/forms/checks';
import { asAddress, asFarAsFits, asTypedOnKeypad, isForFigures, isRead } from '@/ui/forms/keypad';
import { colorTextGreyDark } from '@/ui/theme/Colors';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { createStyles } from '@/ui/theme/stylesheet';

import { fieldStyles } from './fieldStyles';
import { useField } from './useField';

type Props = Omit<TextInputProps, 'style' | 'onChangeText'> & {
  ref?: Ref<TextInputInstance | null>;
  field?: Field;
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
  const { ref, field, name, isMandatory, isEmail, onTextChange, inputStyle, boxStyle, before, after, ...input } = props;
  const {
    value,
    editable = true,
    keyboardType,
    maxLength,
    onFocus,
    onBlur,
    placeholderTextColor = colorTextGreyDark,
  } = input;
  const [hasFocus, setFocus] = useState(false);
  // Stays in the box until it is left: whether a comma is one of thousands shows only with the keys that follow.
  const [typed, setTyped] = useState('');
  const isAsTyped = isForFigures(keyboardType) && asTypedOnKeypad(typed, keyboardType) === value;
  const { isInvalid, target } = useField<TextInputInstance>(field, value);
  useImperativeHandle<TextInputInstance | null, TextInputInstance | null>(ref, () => target.ref.current, [target.ref]);
  const box = [
    fieldStyles.box,
    !editable && fieldStyles.readOnly,
    boxStyle,
    hasFocus && fieldStyles.focused,
    isInvalid && fieldStyles.invalid,
  ];
  const isAlone = !before && !after;
  /** It is Latin text, whatever the language around it. */
  const isAddress = isEmail || keyboardType === 'url';

  const text = (
    <TextInput
      autoCapitalize={isAddress ? 'none' : 'sentences'}
      autoCorrect={false}
      autoComplete="off"
      returnKeyType={input.multiline ? undefined : 'done'}
      aria-label={name}
      {...{ 'aria-required': isMandatory }}
      {...input}
      {...target}
      {...keyboardProps(keyboardType)}
      maxLength={isRead(keyboardType) ? undefined : maxLength}
      value={isAsTyped ? typed : value == null ? value : String(value)}
      placeholderTextColor={placeholderTextColor}
      onChangeText={(text) => {
        setTyped(latinDigits(text));
        onTextChange?.(
          isAddress
            ? asAddress(text)
            : asFarAsFits(asTypedOnKeypad(text, keyboardType), String(value ?? ''), maxLength),
        );
      }}
      onFocus={(event) => {
        setFocus(true);
        onFocus?.(event);
      }}
      onBlur={(event) => {
        setFocus(false);
        setTyped('');
        onBlur?.(event);
      }}
      style={[
        isAlone ? box : styles.inner,
        CommonStyles.inputBoxPadding,
        fieldStyles.text,
        styles.input,
        !(isAddress && value && UserManager.isLangRTL()) && { textAlign: UserManager.textAlignment },
        // A browser takes the direction from what is typed, so an Arabic hint would end at the wrong side.
        input.multiline && !value && UserManager.isLangRTL() && styles.arabicHint,
        inputStyle,
      ]}
    />
  );
  if (isAlone) return text;
  return (
    <View style={[styles.row, box]}>
      {before}
      {text}
      {after}
    </View>
  );
}

const styles = createStyles(() => ({
  row: { flexDirection: 'row', alignItems: 'center' },
  inner: { flex: 1, minWidth: 0, alignSelf: 'stretch' },
  arabicHint: { writingDirection: 'rtl' },
  // The box shows the focus.
  input: { outlineStyle: 'solid', outlineWidth: 0 },
}));
