import { Pressable } from 'react-native';

import { Strings } from '../../../app/Strings';
import { createStyles, rem } from '../../theme/stylesheet';
import { Glyph } from '../icons/Glyph';

/** The cross in the header of a sheet. */
export const CloseButton = ({ color, onPress }: { color: string; onPress: () => void }) => (
  <Pressable role="button" aria-label={Strings.close} onPress={onPress} style={styles.button}>
    <Glyph name="close" size={rem(22)} color={color} />
  </Pressable>
);

const styles = createStyles(() => ({
  button: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
}));
