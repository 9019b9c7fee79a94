import type { KeyboardEvent } from 'react';
import type { PressableProps } from 'react-native';

export const pressOnSpace = (onPress: () => void) =>
  ({
    onKeyDown: (event: KeyboardEvent) => {
      if (event.key !== ' ') return;
      event.preventDefault();
      onPress();
    },
  }) as PressableProps;
