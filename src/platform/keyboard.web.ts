import type { KeyboardTypeOptions, TextInputProps } from 'react-native';

const modes: Partial<Record<KeyboardTypeOptions, TextInputProps['inputMode']>> = {
  numeric: 'decimal',
  'decimal-pad': 'decimal',
  'number-pad': 'numeric',
};

/** The browser's own e-mail field drops blanks while somebody types, and the e-mail keyboard serves names too. */
export const keyboardProps = (keyboardType?: KeyboardTypeOptions): TextInputProps => ({
  inputMode: modes[keyboardType ?? 'default'] ?? 'text',
});
