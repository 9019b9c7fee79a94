import type { KeyboardTypeOptions, TextInputProps } from 'react-native';

export const keyboardProps = (keyboardType?: KeyboardTypeOptions): TextInputProps => ({ keyboardType });
