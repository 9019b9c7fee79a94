import { useImperativeHandle, useState, type ReactNode, type Ref } from 'react';
import {
  TextInput,
  View,
  type StyleProp,
  type TextInputInstance,
  type TextInputProps,
  type TextStyle,
  type ViewStyle,
} from 'react-native';

import { UserManager } from '@/app/session/UserManager';
import { keyboardProps } from '@/platform/keyboard';
import type { Field } from '@/ui/forms/checks';
import { asAddress, asFarAsFits, asTypedOnKeypad, isCleaned } from '@/ui/forms/keypad';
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
      maxLength={isCleaned(keyboardType) ? undefined : maxLength}
      value={value == null ? value : String(value)}
      placeholderTextColor={placeholderTextColor}
      onChangeText={(text) =>
        onTextChange?.(
          isAddress
            ? asAddress(text)
            : asFarAsFits(asTypedOnKeypad(text, keyboardType), String(value ?? ''), maxLength),
        )
      }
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
