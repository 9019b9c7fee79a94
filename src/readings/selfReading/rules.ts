import dayjs from 'dayjs';

import type { AttachmentSlot } from '@/app/device/attachments';
import { isAmount } from '@/app/helpers/CommonUtils';
import { readDate, SERVER_DATE_FORMAT } from '@/app/helpers/DateFormatter';
import type { AccountRow, CustomerInfo } from '@/app/replies/accounts';
import { Strings } from '@/app/texts/Strings';

/** A figure that did not rise above the last reading. */
export type Standstill = 'equal' | 'lower';

/** What the customer says to such a figure. An equal one needs a reason, and that reason its bill or a comment. */
export type Justification = { reason?: 'bill' | 'other sources'; comment: string; bill?: AttachmentSlot };

const FIRST_REGULAR_TYPE = 45;
/** After the day of a regular reading. The message counts that day too, and so says 28 to 32. */
const WINDOW = { first: 27, last: 31 };

export function standstillOf(figure: string, record?: CustomerInfo): Standstill | undefined {
  const [current, previous] = [Number(figure), Number(record?.latestMeterRead)];
  if (current > 0 && current <= previous) return current === previous ? 'equal' : 'lower';
  return undefined;
}

export const lacksJustification = (standstill?: Standstill, justification?: Justification) =>
  standstill === 'equal' ? !justification?.reason : standstill === 'lower' && !justification;

export const knowsReadType = (record?: CustomerInfo): record is CustomerInfo => isAmount(record?.readTypeId);

const isRegular = ({ readTypeId }: CustomerInfo) => Number(readTypeId) >= FIRST_REGULAR_TYPE;

export const lastReadType = (record: CustomerInfo) => (isRegular(record) ? Strings.regular : Strings.estimate);

export function lastReadingDay(record?: CustomerInfo) {
  const time = readDate(record?.latestReadDateTime, 'MM/DD/YYYY hh:mm:ss A');
  return time && dayjs(time).startOf('day').toDate();
}

/** The days that the calendar offers. After an estimate they end with the server's day, else with the device's. */
export function dayLimits(record: CustomerInfo | undefined, { CurrentDay }: AccountRow) {
  const startDate = readDate(CurrentDay, SERVER_DATE_FORMAT) ?? new Date();
  return {
    startDate,
    minimumDate: lastReadingDay(record),
    maximumDate: record && isRegular(record) ? new Date() : startDate,
  };
}

export function isOutsideWindow(day: Date, record: CustomerInfo) {
  const days = dayjs(day).startOf('day').diff(lastReadingDay(record), 'day');
  return isRegular(record) && (days < WINDOW.first || days > WINDOW.last);
}
