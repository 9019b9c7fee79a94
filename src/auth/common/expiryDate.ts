import { DISPLAY_DATE_FORMAT, readDate, SYSTEM_DATE_FORMAT } from '@/app/helpers/DateFormatter';
import { textOf } from '@/app/helpers/JsonHelpers';
import type { UserOtherData } from '@/app/replies/users';

/** The server writes a date with the day first, or a date and a time with the month first. */
export function expiryDateOf({ ExpiryDate }: UserOtherData): Date | undefined {
  const [date, time] = textOf(ExpiryDate).trim().split(' ');
  return readDate(date, time ? SYSTEM_DATE_FORMAT : DISPLAY_DATE_FORMAT);
}
