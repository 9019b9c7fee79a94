import { Text, View } from 'react-native';

import formatDate, { DISPLAY_DATE_FORMAT } from '../../../app/DateFormatter';
import { UserManager } from '../../../app/UserManager';
import { colorMainApp, colorTextGreyDark } from '../../theme/Colors';
import { createStyles, rem } from '../../theme/stylesheet';
import { DateTrigger, type DateTriggerProps } from './DateTrigger';
import { FieldLabel } from './FieldLabel';
import { fieldStyles } from './fieldStyles';
import { Glyph } from '../icons/Glyph';

type Props = Omit<DateTriggerProps, 'name' | 'children'> & { label: string };

/** A day, which people pick from the calendar of their device. */
export function DateField({ label, value, isMandatory, ...picker }: Props) {
  return (
    <View>
      <FieldLabel text={label} isMandatory={isMandatory} />
      <DateTrigger {...picker} name={label} value={value} isMandatory={isMandatory}>
        <View style={styles.box}>
          <Text
            style={[
              fieldStyles.value,
              styles.value,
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
