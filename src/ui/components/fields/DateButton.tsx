import { Keyboard, Pressable } from 'react-native';

import formatDate, { DISPLAY_DATE_FORMAT, DISPLAY_DATE_TIME_FORMAT } from '@/app/helpers/DateFormatter';
import { createStyles } from '@/ui/theme/stylesheet';

import type { DateTriggerProps } from './DateTrigger';

type Props = Pick<DateTriggerProps, 'name' | 'value' | 'withTime' | 'target' | 'children'> & { onPress: () => void };

export const shownDate = (date?: Date, withTime?: boolean) =>
  formatDate(date, withTime ? DISPLAY_DATE_TIME_FORMAT : DISPLAY_DATE_FORMAT);

/** Makes a button of the box that shows a day. */
export const DateButton = ({ name, value, withTime, target, onPress, children }: Props) => (
  <Pressable
    {...target}
    role="button"
    aria-label={name}
    accessibilityValue={{ text: value && shownDate(value, withTime) }}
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
