import { Platform, View } from 'react-native';

import formatDate from '@/app/helpers/DateFormatter';
import { Glyph } from '@/ui/components/icons/Glyph';
import { Text } from '@/ui/components/Text';
import type { Field } from '@/ui/forms/checks';
import { colorMainApp, colorTextGreyDark } from '@/ui/theme/Colors';
import { createStyles, rem } from '@/ui/theme/stylesheet';

import { shownDate } from './DateButton';
import { DateListsTrigger } from './DateListsTrigger';
import { DateTrigger, type DateTriggerProps } from './DateTrigger';
import { FieldLabel } from './FieldLabel';
import { fieldStyles } from './fieldStyles';
import { useField } from './useField';

type Props = Omit<DateTriggerProps, 'name' | 'target' | 'children'> & {
  field?: Field;
  label: string;
  /** While no day is chosen, in place of the label. */
  hint?: string;
  /** Where the day is not written as usual. */
  pattern?: string;
  disabled?: boolean;
} & (
    | { lists?: undefined }
    /** Where year, month and day are picked from lists, in place of the calendar. */
    | { lists: 'always' | 'on iOS'; startDate?: undefined; withTime?: undefined }
  );

/** A day, which people pick from the calendar of their device. */
export function DateField({
  field,
  label,
  hint = label,
  value,
  isMandatory,
  lists,
  pattern,
  disabled,
  ...picker
}: Props) {
  const { isInvalid, target } = useField(field, value?.getTime());
  const Trigger = lists === 'always' || (lists && Platform.OS === 'ios') ? DateListsTrigger : DateTrigger;
  const text = pattern ? formatDate(value, pattern) : shownDate(value, picker.withTime);
  const box = (
    <View style={styles.box}>
      <Text
        style={[
          fieldStyles.value,
          styles.value,
          disabled && fieldStyles.readOnly,
          isInvalid && fieldStyles.invalid,
          !value && { color: colorTextGreyDark },
        ]}
      >
        {text || (disabled ? ' ' : hint)}
      </Text>
      <View style={styles.icon}>
        <Glyph name="calendar-month-outline" size={rem(20)} color={disabled ? colorTextGreyDark : colorMainApp} />
      </View>
    </View>
  );
  return (
    <View {...(disabled && { role: 'group', 'aria-label': label, accessible: true, accessibilityValue: { text } })}>
      <FieldLabel text={label} isMandatory={isMandatory} />
      {disabled ? (
        box
      ) : (
        <Trigger {...picker} target={target} name={label} value={value} isMandatory={isMandatory}>
          {box}
        </Trigger>
      )}
    </View>
  );
}

const styles = createStyles(() => ({
  box: { justifyContent: 'center' },
  value: { paddingEnd: rem(36) },
  icon: { position: 'absolute', end: rem(10) },
}));
