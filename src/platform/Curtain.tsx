import type { ReactNode } from 'react';
import { useWindowDimensions, View, type StyleProp, type ViewStyle } from 'react-native';

export type CurtainProps = { style: StyleProp<ViewStyle>; children: ReactNode };

/** Covers the screen without being a window: nothing under it can be pressed, but a field keeps its focus. */
export function Curtain({ style, children }: CurtainProps) {
  const { width, height } = useWindowDimensions();
  return (
    <View accessibilityViewIsModal style={[style, { position: 'absolute', top: 0, start: 0, width, height }]}>
      {children}
    </View>
  );
}
