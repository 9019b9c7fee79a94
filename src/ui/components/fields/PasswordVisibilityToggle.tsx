import { Pressable, type StyleProp, type ViewStyle } from 'react-native';

import '../../../platform/passwordReveal';
import { Strings } from '../../../app/Strings';
import { colorMainApp, colorPasswordVisibility } from '../../theme/Colors';
import { CommonStyles } from '../../theme/CommonStyles';
import { rem } from '../../theme/stylesheet';
import { Glyph } from '../icons/Glyph';

type Props = {
  passwordVisible: boolean;
  onPress: () => void;
  /** Replaces the usual place over the end of the field. */
  style?: StyleProp<ViewStyle>;
  iconColor?: string;
};

/** The eye that shows or hides a password. */
export function PasswordVisibilityToggle({ passwordVisible, onPress, style, iconColor }: Props) {
  return (
    <Pressable
      role="switch"
      aria-checked={passwordVisible}
      aria-label={Strings.show_password}
      onPress={onPress}
      hitSlop={12}
      style={({ pressed }) => [style ?? CommonStyles.bgPasswordVisibility, pressed && { opacity: 0.8 }]}
    >
      <Glyph
        name={passwordVisible ? 'visibility' : 'visibility-off'}
        size={rem(20)}
        color={iconColor ?? (passwordVisible ? colorMainApp : colorPasswordVisibility)}
      />
    </Pressable>
  );
}
