import type { StyleProp, ViewStyle } from 'react-native';

import { Drawing } from '@/ui/art/Drawing';
import { glyphs, type GlyphName } from '@/ui/art/glyphs';

type Props = {
  name: GlyphName;
  /** In points. */
  size: number;
  color: string;
  style?: StyleProp<ViewStyle>;
};

/** A public pictogram. It says nothing to a screen reader: its button or text does. */
export function Glyph({ name, size, color, style }: Props) {
  const svg = `<svg viewBox="0 0 24 24"><path fill="currentColor" d="${glyphs[name]}"/></svg>`;
  return <Drawing svg={svg} width={size} height={size} color={color} style={style} />;
}
