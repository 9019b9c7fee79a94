import dayjs from 'dayjs';

import { Strings, type TextKey } from '@/app/texts/Strings';
import { fieldsOf, isBlank, isMistyped, type Check } from '@/ui/forms/checks';

/** What the meter shows, as typed, and the day on which it did. */
export type Reading = {
  figure: string;
  /** The figure of a returned request, which may stay as it is. */
  saved?: string;
  date?: Date;
};

export const noReading: Reading = { figure: '' };

export const readingFields = fieldsOf<Reading>('reading');

type FigureRule = { missing?: TextKey; isValid?: (figure: string) => boolean };

/** There is a figure, and it is neither nought nor below. */
export function figureChecks({ figure, saved }: Reading, rule: FigureRule = {}): Check[] {
  const { missing = 'enter_current_meter_reading', isValid } = rule;
  const isInvalid = figure === '0' || figure.includes('-') || isMistyped(figure, saved, isValid);
  return [
    [isBlank(figure), Strings[missing], readingFields.figure],
    [isInvalid, Strings.err_msg_enter_Valid_current_meter_reading, readingFields.figure],
  ];
}

/** The meter has run on. An empty previous reading counts as 0, and one that is no number stops nobody. */
export const abovePreviousCheck = ({ figure }: Reading, previous: string): Check => [
  Number(figure) <= Number(previous),
  Strings.current_meter_reading_should_not_be_less_than_previous,
  readingFields.figure,
];

/** The same where the meter may have stood still. */
export const notBelowPreviousCheck = ({ figure }: Reading, previous: string): Check => [
  Number(figure) < Number(previous),
  Strings.current_meter_reading_should_be_greater_than_previous,
  readingFields.figure,
];

/** From the day of the previous reading, where that is known, until today. */
export const readingDayCheck = ({ date }: Reading, previous?: Date): Check => [
  !date || dayjs().isBefore(date, 'day') || (!!previous && dayjs(date).isBefore(previous, 'day')),
  Strings.selected_date_should_be_less_then_previous_and_greater_than_today,
  readingFields.date,
];
