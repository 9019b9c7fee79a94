import { cloneElement, useEffect, useRef, useState, type ReactElement } from 'react';
import {
  Animated,
  StyleSheet,
  useWindowDimensions,
  View,
  type StyleProp,
  type TextInputInstance,
  type TextInputProps,
  type ViewStyle,
} from 'react-native';

import { UserManager } from '@/app/session/UserManager';
import { useFilledIn } from '@/platform/savedLogin';
import { useField } from '@/ui/components/fields/useField';
import type { Field } from '@/ui/forms/checks';
import { colorTextBoxGrey, errorColorRed } from '@/ui/theme/Colors';
import { FONTS_EN } from '@/ui/theme/Fonts';
import { createStyles, variables } from '@/ui/theme/stylesheet';

type Props = {
  field?: Field;
  /** One text field, which gives its height and font size in its style. */
  children: ReactElement<TextInputProps>;
  /** The field's placeholder when it isn't given. */
  labelText?: string;
  /** Of the raised label. */
  labelFontSize?: number;
  hintColor?: string;
  focusColor?: string;
  errorColor?: string;
  checkValid?: (text: string) => boolean;
  style?: StyleProp<ViewStyle>;
};

/** A text field whose label rests in the empty field and rises above what is typed. */
export function FloatingLabelInput(props: Props) {
  const {
    labelFontSize = 11,
    hintColor = '#C7C7CD',
    focusColor = '#414Db1',
    errorColor = errorColorRed,
    checkValid,
  } = props;
  const field = props.children.props;
  const text = field.value ?? field.defaultValue ?? '';
  const label = props.labelText ?? field.placeholder;

  const [isFocused, setFocused] = useState(false);
  const [wasChecked, setChecked] = useState(false);
  const { isInvalid, target } = useField<TextInputInstance>(props.field, text);
  const isError = isInvalid || (wasChecked && !!checkValid && !checkValid(text));

  const isFilledIn = useFilledIn(target.ref);
  const showLabel = isFocused || isFilledIn || text !== '';
  const [position] = useState(() => new Animated.Value(showLabel ? 1 : 0));
  const wasShown = useRef(showLabel);
  useEffect(() => {
    if (wasShown.current === showLabel) return;
    wasShown.current = showLabel;
    Animated.spring(position, { toValue: showLabel ? 1 : 0, friction: 10, useNativeDriver: false }).start();
  }, [showLabel, position]);

  const { height = 40, fontSize = 14 } = StyleSheet.flatten(field.style) as { height?: number; fontSize?: number };
  // The system enlarges the text and its line for people who read large letters, but no box around them.
  const { fontScale } = useWindowDimensions();
  const line = fontSize + 10;
  const labelHeight = line * fontScale;
  const between = (resting: number, raised: number) =>
    position.interpolate({ inputRange: [0, 1], outputRange: [resting, raised] });

  return (
    <View
      style={[
        { paddingTop: labelHeight },
        isFocused ? [styles.focused, { borderBottomColor: focusColor }] : styles.resting,
        isInvalid && { borderBottomColor: errorColor },
        props.style,
      ]}
    >
      <Animated.Text
        aria-hidden
        numberOfLines={1}
        style={[
          styles.label,
          {
            height: labelHeight,
            lineHeight: line,
            top: between(Math.floor((height + labelHeight) / 2), labelHeight - labelFontSize * fontScale),
            fontSize: between(fontSize, labelFontSize),
            fontFamily: variables.fontRegular,
            textAlign: UserManager.textAlignTextLabel,
            color: isError ? errorColor : isFocused ? focusColor : hintColor,
          },
        ]}
      >
        {label}
      </Animated.Text>
      {cloneElement(props.children, {
        ...target,
        'aria-label': label,
        placeholder: undefined,
        underlineColorAndroid: 'transparent',
        style: [field.style, styles.field],
        onFocus: (event) => {
          setFocused(true);
          field.onFocus?.(event);
        },
        onBlur: (event) => {
          setFocused(false);
          setChecked(true);
          field.onBlur?.(event);
        },
        onChangeText: (changed) => {
          setChecked(true);
          field.onChangeText?.(changed);
        },
      })}
    </View>
  );
}

const styles = createStyles(() => ({
  resting: { borderBottomWidth: 1, borderBottomColor: colorTextBoxGrey, marginBottom: 1 },
  focused: { borderBottomWidth: 2 },
  label: { position: 'absolute', start: 0, end: 0, pointerEvents: 'none' },
  field: {
    padding: 0,
    backgroundColor: 'transparent',
    textAlignVertical: 'center',
    fontFamily: FONTS_EN.FONT_NORMAL,
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
}));
