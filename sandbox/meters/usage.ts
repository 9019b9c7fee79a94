import dayjs, { type Dayjs } from 'dayjs';

import { alarmOn } from './alarms';
import { lastBillMonth, readingDayOf, sum } from '../billing/ledger';
import type { Account } from '../seed/accounts';

// What a meter has counted. Amounts are whole litres, so that hours add up to their day, and days to their bill.

export type Unit = 'month' | 'day' | 'hour';

/** The share of one of several weighted parts. All shares together are the whole. */
function shareOf(litres: number, weights: number[], part: number) {
  const upTo = (end: number) => Math.round((litres * sum(weights.slice(0, end))) / sum(weights));
  return upTo(part + 1) - upTo(part);
}

const leaks = (account: Account, day: Dayjs) => !!alarmOn(account, day)?.isLeak;

/** The month that has not been billed yet runs as the one before it. */
const litresOfMonth = ({ consumption }: Account, month: Dayjs, now: Date) =>
  1000 * (consumption[Math.max(0, lastBillMonth(now).diff(month.startOf('month'), 'month'))] ?? 0);

/** More at the weekend, and much more through a leak. */
const weightOfDay = (account: Account, day: Dayjs) =>
  (day.day() >= 5 ? 13 : 10) + ((day.date() * 7) % 3) + (leaks(account, day) ? 10 : 0);

function litresOfDay(account: Account, day: Dayjs, now: Date) {
  const weights = Array.from({ length: day.daysInMonth() }, (_, i) => weightOfDay(account, day.date(i + 1)));
  return shareOf(litresOfMonth(account, day, now), weights, day.date() - 1);
}

const HOURS = [1, 0, 0, 0, 2, 6, 9, 8, 5, 4, 3, 4, 6, 6, 4, 3, 4, 6, 8, 9, 7, 5, 3, 2];

/** A leak runs through the night too. */
function litresOfHour(account: Account, hour: Dayjs, now: Date) {
  const weights = HOURS.map((weight) => weight + (leaks(account, hour) ? 4 : 0));
  return shareOf(litresOfDay(account, hour, now), weights, hour.hour());
}

const litresOf = { month: litresOfMonth, day: litresOfDay, hour: litresOfHour };

/** The last months, days or hours that are over, the oldest first. A month without water has no reading. */
export function usageOf(account: Account, unit: Unit, count: number, now: Date, end = dayjs(now).startOf(unit)) {
  return Array.from({ length: count }, (_, i) => end.subtract(count - i, unit))
    .map((time) => ({ time, litres: litresOf[unit](account, time, now) }))
    .filter(({ litres }) => unit !== 'month' || litres > 0);
}

/** Up to the latest bill, which in the first days of a month is not yet that of the month before. */
export const billedUsageOf = (account: Account, count: number, now: Date) =>
  usageOf(account, 'month', count, now, lastBillMonth(now).add(1, 'month'));

/** The account's record as it stands today: its meter was last read for the latest bill, or for an instant one since. */
export function recordOf({ record, instantReading }: Account, now: Date) {
  const usualDay = readingDayOf(lastBillMonth(now));
  const since = instantReading && usualDay.isBefore(instantReading.readAt) ? instantReading : undefined;
  const readAt = dayjs(since?.readAt ?? usualDay).format('MM/DD/YYYY hh:mm:ss A');
  const latestMeterRead = since?.figure ?? record.latestMeterRead;
  return { ...record, latestMeterRead, latestReadDateTime: readAt, PreviousMeterReadingDate: readAt };
}
