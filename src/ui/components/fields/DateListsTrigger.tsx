import dayjs, { type Dayjs } from 'dayjs';
import { useState } from 'react';
import { View } from 'react-native';

import { Strings } from '@/app/texts/Strings';
import { ListPickerDialog } from '@/ui/components/dialogs/ListPickerDialog';

import { DateButton } from './DateButton';
import type { DateTriggerProps } from './DateTrigger';
import { openIfAllowed } from './mayOpen';

const FIRST_YEAR = 1970;
/** A list that reaches far into the future opens with so many years to come above this one. */
const YEARS_IN_SIGHT = 5;
const MONTHS = ['Jan', 'Feb', 'Mar', 'Apr', 'May', 'June', 'July', 'Aug', 'Sep', 'Oct', 'Nov', 'Dec'];

const titles = { year: 'select_year', month: 'select_month', day: 'select_date' } as const;

/** What is asked for, inside the year or month that `within` begins. */
type Stage = { unit: 'year' } | { unit: 'month' | 'day'; within: Dayjs };
type Row = { text: string | number; start: Dayjs };

function rowsOf(stage: Stage, lastYear: number): Row[] {
  if (stage.unit === 'month') return MONTHS.map((text, month) => ({ text, start: stage.within.month(month) }));
  if (stage.unit === 'day')
    return Array.from({ length: stage.within.daysInMonth() }, (_, i) => ({
      text: i + 1,
      start: stage.within.date(i + 1),
    }));
  return Array.from({ length: lastYear - FIRST_YEAR + 1 }, (_, i) => ({
    text: lastYear - i,
    start: dayjs(new Date(lastYear - i, 0)),
  }));
}

/** Opens the lists of years, months and days, one after the other, over what it surrounds. */
export function DateListsTrigger({
  name,
  value,
  onSelect,
  minimumDate,
  maximumDate,
  tooEarlyMsg,
  mayOpen,
  target,
  children,
}: DateTriggerProps) {
  const [isOpen, setOpen] = useState(false);
  const [isRefused, setRefused] = useState(false);
  const [stage, setStage] = useState<Stage>({ unit: 'year' });
  const { unit } = stage;

  const isTooEarly = ({ start }: Row) => !!minimumDate && start.isBefore(minimumDate, unit);
  const rows = rowsOf(stage, dayjs(maximumDate).year()).filter(
    (row) => (tooEarlyMsg || !isTooEarly(row)) && !(maximumDate && row.start.isAfter(maximumDate, unit)),
  );

  const inSight = dayjs().add(YEARS_IN_SIGHT, 'year');
  const firstRow = unit === 'year' ? rows.filter(({ start }) => start.isAfter(inSight)).length : 0;

  const open = () => {
    setStage({ unit: 'year' });
    setRefused(false);
    setOpen(true);
  };

  const pick = (row: Row) => {
    const { start } = row;
    if (unit !== 'day') return setStage({ unit: unit === 'year' ? 'month' : 'day', within: start });
    if (isTooEarly(row)) return setRefused(true);
    setOpen(false);
    onSelect(start.toDate());
  };

  return (
    <View>
      <DateButton name={name} value={value} target={target} onPress={() => openIfAllowed(mayOpen, open)}>
        {children}
      </DateButton>
      <ListPickerDialog
        isVisible={isOpen}
        title={Strings[titles[unit]]}
        arrayItems={rows}
        keyString="text"
        firstRow={firstRow}
        complaint={isRefused ? tooEarlyMsg : undefined}
        onItemClick={pick}
        onBackdropPress={() => setOpen(false)}
      />
    </View>
  );
}
