import { View, type StyleProp, type ViewStyle } from 'react-native';

import { SvgImage } from '@/platform/SvgImage';

export type DrawingProps = {
  width: number;
  height: number;
  /** The colour of the lines. Without it the drawing shows in its own colours. */
  color?: string;
  /** What a screen reader says. Without it the drawing is decoration. */
  label?: string;
  style?: StyleProp<ViewStyle>;
};

export function Drawing({ svg, width, height, color, label, style }: DrawingProps & { svg: string }) {
  const spoken = label ? ({ accessible: true, role: 'img', 'aria-label': label } as const) : { 'aria-hidden': true };
  return (
    <View {...spoken} style={[{ width, height }, style]}>
      <SvgImage svg={svg} width={width} height={height} color={color} />
    </View>
  );
}
