import type { PressableProps } from 'react-native';

export const pressOnSpace = (onPress: () => void): PressableProps => ({
  onKeyDown: (event) => {
    if (event.nativeEvent.key !== ' ') return;
    event.preventDefault();
    onPress();
  },
});
