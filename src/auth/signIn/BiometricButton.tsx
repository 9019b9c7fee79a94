import { Platform, Pressable } from 'react-native';

import { FINGERPRINT_OPTIONS, type FingerprintOption } from '@/app/session/BiometricAuth';
import { Strings } from '@/app/texts/Strings';
import { CustomIcon } from '@/ui/components/icons/CustomIcon';
import { colorMainApp, colorMainBlue, colorMainWhite } from '@/ui/theme/Colors';
import { createStyles, rem } from '@/ui/theme/stylesheet';

type Props = {
  /** What the customer signs in with; any other text for neither. */
  option: string;
  onPress: (option: FingerprintOption) => void;
};

/** Signs in with the finger or the face. */
export function BiometricButton({ option, onPress }: Props) {
  const { OPTION_TOUCH_ID, OPTION_FACE_ID } = FINGERPRINT_OPTIONS;
  const isFace = option === OPTION_FACE_ID && Platform.OS !== 'android';
  if (option !== OPTION_TOUCH_ID && !isFace) return null;
  const [icon, size, name] = isFace
    ? (['ic_mobile_face_id', 32, Strings.face_id] as const)
    : (['ic_mobile_finger_print', 36, Strings.fingerprint] as const);
  return (
    <Pressable
      role="button"
      aria-label={name}
      onPress={() => onPress(isFace ? OPTION_FACE_ID : OPTION_TOUCH_ID)}
      style={({ pressed }) => [styles.button, pressed && styles.pressed]}
    >
      <CustomIcon name={icon} size={rem(size)} color={colorMainApp} />
    </Pressable>
  );
}

const styles = createStyles(() => ({
  button: {
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    width: rem(48),
    height: rem(48),
    marginTop: rem(16),
    borderRadius: rem(24),
    borderWidth: 1,
    borderColor: colorMainBlue,
    backgroundColor: colorMainWhite,
  },
  pressed: { opacity: 0.6 },
}));
