import { Keyboard, type KeyboardTypeOptions, type TextInputProps } from 'react-native';

const modes: Partial<Record<KeyboardTypeOptions, TextInputProps['inputMode']>> = {
  numeric: 'decimal',
  'decimal-pad': 'decimal',
  'number-pad': 'numeric',
};

/** The browser's own e-mail field drops blanks while somebody types, and the e-mail keyboard serves names too. */
export const keyboardProps = (keyboardType?: KeyboardTypeOptions): TextInputProps => ({
  inputMode: modes[keyboardType ?? 'default'] ?? 'text',
});

/** Lets Enter press the main button of a form from its fields, and once only while it is held down. */
export const pressOnEnter = (press: () => void): TextInputProps => ({
  onSubmitEditing: ({ nativeEvent }) => !(nativeEvent as { repeat?: boolean }).repeat && press(),
  blurOnSubmit: false,
});

/** Only a keyboard on the screen can be closed. The Enter of another one needs the focus where it is. */
export const closeKeyboard = () => {
  if (matchMedia('(pointer: coarse)').matches) Keyboard.dismiss();
};
