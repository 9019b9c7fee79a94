import type { ComponentProps } from 'react';
// eslint-disable-next-line no-restricted-imports
import { TextInput as PlatformInput } from 'react-native';

import { keepCaret } from '@/platform/caret';

const DIRECTION_MARKS = /[\u061c\u200b\u200e\u200f\u202a-\u202e\u2066-\u2069]/g;

/** Arabic apps put invisible marks around numbers and addresses, and who pastes one doesn't mean them. */
export const TextInput = ({ onChangeText, ...props }: ComponentProps<typeof PlatformInput>) => (
  <PlatformInput
    onChange={keepCaret}
    {...props}
    onChangeText={(text) => onChangeText?.(text.replace(DIRECTION_MARKS, ''))}
  />
);
