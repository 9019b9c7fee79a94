import type { StyleProp, TextStyle } from 'react-native';

import { Text } from '@/ui/components/Text';
import iconFont from '@/ui/theme/iconFontGlyphs.json';

const codes = new Map(iconFont.icons.map(({ properties }) => [properties.name, properties.code]));

type Props = {
  name: string;
  /** In points. */
  size: number;
  color: string;
  style?: StyleProp<TextStyle>;
};

/** A pictogram of the application's own icon font. It says nothing to a screen reader: its button or text does. */
export function CustomIcon({ name, size, color, style }: Props) {
  return (
    <Text
      aria-hidden
      allowFontScaling={false}
      selectable={false}
      style={[{ fontFamily: 'icomoon', fontSize: size, lineHeight: size, color }, style]}
    >
      {String.fromCodePoint(codes.get(name) ?? 0x20)}
    </Text>
  );
}
