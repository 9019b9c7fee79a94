import { useState, type KeyboardEvent, type MouseEvent } from 'react';
import { View } from 'react-native';

import formatDate, { readDate, SERVER_DATE_FORMAT_2 } from '../../../app/DateFormatter';
import { colorMainApp } from '../../theme/Colors';
import { createStyles, rem } from '../../theme/stylesheet';
import type { DateTriggerProps } from './DateTrigger';

const inputDate = (date?: Date) => formatDate(date, SERVER_DATE_FORMAT_2);

const openCalendar = (event: KeyboardEvent<HTMLInputElement> | MouseEvent<HTMLInputElement>) => {
  event.preventDefault();
  event.currentTarget.showPicker?.();
};

/** The browser's own date input lies invisible over what it surrounds, which shows the date as the app writes it. */
export function DateTrigger({
  name,
  value,
  onSelect,
  isMandatory,
  minimumDate,
  maximumDate,
  target,
  children,
}: DateTriggerProps) {
  const [hasFocus, setFocus] = useState(false);
  return (
    <View ref={target?.ref} style={hasFocus && !target?.['aria-invalid'] && styles.focused}>
      {children}
      <input
        type="date"
        aria-label={name}
        aria-invalid={target?.['aria-invalid']}
        aria-required={isMandatory}
        value={inputDate(value)}
        min={inputDate(minimumDate)}
        max={inputDate(maximumDate)}
        onClick={openCalendar}
        // Half a typed date could not be seen.
        onKeyDown={(event) => event.key !== 'Tab' && openCalendar(event)}
        onChange={({ target: input }) => {
          const date = input.validity.valid && readDate(input.value, SERVER_DATE_FORMAT_2);
          if (date) onSelect(date);
        }}
        onFocus={() => setFocus(true)}
        onBlur={() => setFocus(false)}
        style={overlay}
      />
    </View>
  );
}

const overlay = {
  position: 'absolute',
  inset: 0,
  width: '100%',
  height: '100%',
  opacity: 0,
  cursor: 'pointer',
} as const;

const styles = createStyles(() => ({
  focused: { borderRadius: rem(5), outlineWidth: 1, outlineStyle: 'solid', outlineColor: colorMainApp },
}));
