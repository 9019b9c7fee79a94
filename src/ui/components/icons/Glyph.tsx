import { View, type StyleProp, type ViewStyle } from 'react-native';
import Svg, { Path } from 'react-native-svg';

import { glyphs, type GlyphName } from '../../art/glyphs';

type Props = {
  name: GlyphName;
  /** In points. */
  size: number;
  color: string;
  style?: StyleProp<ViewStyle>;
};

/** A public pictogram. It says nothing to a screen reader: its button or text does. */
export function Glyph({ name, size, color, style }: Props) {
  return (
    <View aria-hidden style={[{ width: size, height: size }, style]}>
      <Svg width={size} height={size} viewBox="0 0 24 24">
        <Path d={glyphs[name]} fill={color} />
      </Svg>
    </View>
  );
}
