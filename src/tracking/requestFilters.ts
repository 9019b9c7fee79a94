import dayjs from 'dayjs';

import { readDate } from '@/app/helpers/DateFormatter';
import { isValidAlphaNumeric } from '@/app/helpers/Validators';
import type { MyRequestRow } from '@/app/replies/tracking';

export const ofService = (rows: MyRequestRow[], serviceName: string) =>
  rows.filter(({ ServiceRequested }) => ServiceRequested === serviceName);

/** The text may stand anywhere in the number. A text with other characters finds nothing. */
export function withNumber(rows: MyRequestRow[], text: string): MyRequestRow[] {
  if (text === '') return rows;
  const wanted = text.trim().toLowerCase();
  if (!wanted || !isValidAlphaNumeric(text)) return [];
  return rows.filter(({ RequestNumber }) => String(RequestNumber).trim().toLowerCase().includes(wanted));
}

/** Both days belong to the range; a day that isn't set sets no limit. */
export function between(rows: MyRequestRow[], from?: Date, to?: Date): MyRequestRow[] {
  return rows.filter(({ RequestedDate }) => {
    const day = readDate(RequestedDate);
    return !!day && !(from && dayjs(day).isBefore(from, 'day')) && !(to && dayjs(day).isAfter(to, 'day'));
  });
}

export const hasDocument = ({ BillId, DownloadDocumentStatus, CurrentStatus }: MyRequestRow) =>
  !!BillId || DownloadDocumentStatus === CurrentStatus;
