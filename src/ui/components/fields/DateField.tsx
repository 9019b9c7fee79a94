import { Text, View } from 'react-native';

import formatDate, { DISPLAY_DATE_FORMAT } from '../../../app/DateFormatter';
import { UserManager } from '../../../app/UserManager';
import type { Field } from '../../checks';
import { colorMainApp, colorTextGreyDark } from '../../theme/Colors';
import { createStyles, rem } from '../../theme/stylesheet';
import { DateTrigger, type DateTriggerProps } from './DateTrigger';
import { FieldLabel } from './FieldLabel';
import { fieldStyles } from './fieldStyles';
import { Glyph } from '../icons/Glyph';
import { useField } from './useField';

type Props = Omit<DateTriggerProps, 'name' | 'target' | 'children'> & { field?: Field; label: string };

/** A day, which people pick from the calendar of their device. */
export function DateField({ field, label, value, isMandatory, ...picker }: Props) {
  const { isInvalid, target } = useField(field, value?.getTime());
  return (
    <View>
      <FieldLabel text={label} isMandatory={isMandatory} />
      <DateTrigger {...picker} target={target} name={label} value={value} isMandatory={isMandatory}>
        <View style={styles.box}>
          <Text
            style={[
              fieldStyles.value,
              styles.value,
              isInvalid && fieldStyles.invalid,
              { textAlign: UserManager.textAlignTextLabel },
              !value && { color: colorTextGreyDark },
            ]}
          >
            {value ? formatDate(value, DISPLAY_DATE_FORMAT) : label}
          </Text>
          <View style={styles.icon}>
            <Glyph name="calendar-month-outline" size={rem(20)} color={colorMainApp} />
          </View>
        </View>
      </DateTrigger>
    </View>
  );
}

const styles = createStyles(() => ({
  box: { justifyContent: 'center' },
  value: { paddingEnd: rem(36) },
  icon: { position: 'absolute', end: rem(10) },
}));
