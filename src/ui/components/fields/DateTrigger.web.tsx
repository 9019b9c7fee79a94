import { useState, type KeyboardEvent, type MouseEvent } from 'react';
import { View } from 'react-native';

import formatDate, { readDate, SERVER_DATE_FORMAT_2 } from '@/app/helpers/DateFormatter';
import { colorMainApp } from '@/ui/theme/Colors';
import { createStyles, rem } from '@/ui/theme/stylesheet';

import type { DateTriggerProps } from './DateTrigger';
import { openIfAllowed } from './mayOpen';

// The browser's calendar holds only the day to a limit, so a time that lies beyond one is for the screen to refuse.
const kinds = {
  day: { type: 'date', format: SERVER_DATE_FORMAT_2, min: SERVER_DATE_FORMAT_2, max: SERVER_DATE_FORMAT_2 },
  time: { type: 'datetime-local', format: 'YYYY-MM-DDTHH:mm', min: 'YYYY-MM-DDT00:00', max: 'YYYY-MM-DDT23:59' },
};

/** The browser's own date input lies invisible over what it surrounds, which shows the date as the app writes it. */
export function DateTrigger({
  name,
  value,
  onSelect,
  isMandatory,
  minimumDate,
  maximumDate,
  withTime,
  mayOpen,
  target,
  children,
}: DateTriggerProps) {
  const [hasFocus, setFocus] = useState(false);
  const openCalendar = (event: KeyboardEvent<HTMLInputElement> | MouseEvent<HTMLInputElement>) => {
    event.preventDefault();
    const input = event.currentTarget;
    // A browser refuses its calendar once the tap is some seconds old.
    openIfAllowed(mayOpen, () => navigator.userActivation?.isActive !== false && input.showPicker?.());
  };
  const { type, format, min, max } = withTime ? kinds.time : kinds.day;
  return (
    <View ref={target?.ref} style={hasFocus && !target?.['aria-invalid'] && styles.focused}>
      {children}
      <input
        type={type}
        aria-label={name}
        aria-invalid={target?.['aria-invalid']}
        aria-required={isMandatory}
        value={formatDate(value, format)}
        min={formatDate(minimumDate, min)}
        max={formatDate(maximumDate, max)}
        onClick={openCalendar}
        // Half a typed date could not be seen.
        onKeyDown={(event) => event.key !== 'Tab' && openCalendar(event)}
        onChange={({ target: input }) => {
          const date = input.validity.valid && readDate(input.value, format);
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
