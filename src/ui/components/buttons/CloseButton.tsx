import { Strings } from '@/app/texts/Strings';

import { GlyphButton } from './GlyphButton';

/** The cross in the header of a sheet. */
export const CloseButton = ({ color, onPress }: { color: string; onPress: () => void }) => (
  <GlyphButton glyph="close" label={Strings.close} color={color} onPress={onPress} />
);
