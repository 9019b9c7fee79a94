import dayjs from 'dayjs';

import { SERVER_DATE_FORMAT_2 } from '@/app/helpers/DateFormatter';
import type { WetlandCalendarDay } from '@/app/replies/bookings';
import { dayOf } from '@/bookings/common/dates';

/** The days that can be picked. Without bounds all can. */
export type OpenDays = { minDate?: string; maxDate?: string; closed: string[] };

const closedStatuses = ['WO', 'SNA'];

/** Of the server's days, which are at least one and come in order. */
export const openDaysOf = (rows: WetlandCalendarDay[]): OpenDays => ({
  minDate: dayOf(rows[0].CalendarDate),
  maxDate: dayOf(rows[rows.length - 1].CalendarDate),
  closed: rows.filter((row) => closedStatuses.includes(row.CalendarStatus)).map((row) => dayOf(row.CalendarDate)),
});

export const isOpen = (day: string, { minDate = day, maxDate = day, closed }: OpenDays) =>
  minDate <= day && day <= maxDate && !closed.includes(day);

/** The first day of a month, counted from the month of a day. */
export const monthOf = (day: string | undefined, monthsLater = 0) =>
  dayjs(day).startOf('month').add(monthsLater, 'month').format(SERVER_DATE_FORMAT_2);

/** Six weeks from Sunday, so that all months are equally high. Days of other months are left empty. */
export function weeksOf(month: string) {
  const first = dayjs(month);
  return Array.from({ length: 6 }, (_, week) =>
    Array.from({ length: 7 }, (_, weekday) => {
      const day = first.add(week * 7 + weekday - first.day(), 'day');
      return day.month() === first.month() ? day.format(SERVER_DATE_FORMAT_2) : '';
    }),
  );
}
