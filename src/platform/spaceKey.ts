import type { PressableProps } from 'react-native';

/** Lets the space bar press what isn't a plain button. Only browsers need to be told. */
export const pressOnSpace = (_onPress: () => void): PressableProps => ({});
