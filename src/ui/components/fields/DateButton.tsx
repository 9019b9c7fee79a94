import { Keyboard, Pressable } from 'react-native';

import formatDate, { DISPLAY_DATE_FORMAT } from '../../../app/DateFormatter';
import { createStyles } from '../../theme/stylesheet';
import type { DateTriggerProps } from './DateTrigger';

type Props = Pick<DateTriggerProps, 'name' | 'value' | 'target' | 'children'> & { onPress: () => void };

/** Makes a button of the box that shows a day. */
export const DateButton = ({ name, value, target, onPress, children }: Props) => (
  <Pressable
    {...target}
    role="button"
    aria-label={name}
    accessibilityValue={{ text: value && formatDate(value, DISPLAY_DATE_FORMAT) }}
    onPress={() => {
      Keyboard.dismiss();
      onPress();
    }}
    style={({ pressed }) => pressed && styles.pressed}
  >
    {children}
  </Pressable>
);

const styles = createStyles(() => ({ pressed: { opacity: 0.6 } }));
