import {
  Platform,
  type PressableAndroidRippleConfig,
  type PressableProps,
  type StyleProp,
  type ViewStyle,
} from 'react-native';

type Style = StyleProp<ViewStyle>;

/** How a press shows: as a ripple on Android, and elsewhere by a style. */
export const rippling = (ripple: PressableAndroidRippleConfig, style: Style, pressedStyle: Style): PressableProps => ({
  android_ripple: ripple,
  style: ({ pressed }) => [style, pressed && Platform.OS !== 'android' && pressedStyle],
});
