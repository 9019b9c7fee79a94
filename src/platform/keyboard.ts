import { Keyboard, type KeyboardTypeOptions, type TextInputProps } from 'react-native';

export const keyboardProps = (keyboardType?: KeyboardTypeOptions): TextInputProps => ({ keyboardType });

/** On a phone "done" closes the keyboard, and presses nothing. */
export const pressOnEnter = (_press: () => void): TextInputProps => ({});

/** Once there is nothing more to type. */
export const closeKeyboard = () => Keyboard.dismiss();
