import { Pressable, type StyleProp, type ViewStyle } from 'react-native';

import '@/platform/browserControls';
import { Strings } from '@/app/texts/Strings';
import { Glyph } from '@/ui/components/icons/Glyph';
import { colorMainApp, colorPasswordVisibility } from '@/ui/theme/Colors';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { rem } from '@/ui/theme/stylesheet';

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
