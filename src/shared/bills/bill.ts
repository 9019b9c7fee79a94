import { roundToThirdDecimal } from '@/app/helpers/CommonUtils';
import formatDate, {
  convertDateFromSpecificFormat,
  getPrevious18Months,
  MONTH_YEAR_FORMAT,
  readDate,
  SERVER_DATE_FORMAT,
  SERVER_DATE_FORMAT_2,
  type DateValue,
} from '@/app/helpers/DateFormatter';
import { textOf } from '@/app/helpers/JsonHelpers';
import type { BillDataJson, BillListRow } from '@/app/replies/bills';
import { byLanguage } from '@/app/texts/byLanguage';
import { logError } from '@/platform/log';

import { getReadingTypeTitle } from './readingTypes';

/** A bill with its main values as lists show and send them. */
export type BillHistoryRow = BillListRow & {
  BID: string;
  BillId: string;
  NewAccountNo: string;
  OlAccountNo: string;
  MonthCharges: string;
  BillMonth: string;
  TotalPayable: string;
  DueDate: string;
  BillMonthYear: string;
  readingType?: string;
  readingTypeDisplay?: string;
};

export type BillMonthItem = { monthYear: string; BillMonthYear: string } & (
  ({ IsBillGenerated: true } & BillHistoryRow) | { IsBillGenerated: false }
);

export type BillListEntry = BillHistoryRow | BillMonthItem;

export const hasBill = <Entry extends BillListEntry>(entry: Entry): entry is Entry & BillHistoryRow => 'Bill' in entry;

/** Throws when the text is no JSON. */
export const parseBill = ({ Bill }: BillListRow): BillDataJson => JSON.parse(Bill);

export const billNumberOf = ({ BillMonth, BillId }: Partial<Record<'BillMonth' | 'BillId', string | null>>) =>
  convertDateFromSpecificFormat(BillMonth, MONTH_YEAR_FORMAT, 'YYYYM') + textOf(BillId);

/** The day of a bill or a payment. It is read from the right in Arabic. */
export const formatBillDate = (date: DateValue) =>
  formatDate(date, byLanguage(SERVER_DATE_FORMAT, SERVER_DATE_FORMAT_2));

const withDash = (month: string) => month.trim().replace(' ', ' - ');

function toBillRow(row: BillListRow): BillHistoryRow {
  const bill = parseBill(row);
  const meter = bill.Meters?.[0];
  return {
    ...row,
    BID: bill.BID,
    BillId: bill.BillId,
    NewAccountNo: bill.ccbAccountNumber,
    OlAccountNo: bill.LegacyAccountNumber,
    MonthCharges: roundToThirdDecimal(bill.MonthCharges),
    BillMonth: bill.BillMonth,
    TotalPayable: roundToThirdDecimal(bill.TotalPayable),
    DueDate: convertDateFromSpecificFormat(bill.DueDate, SERVER_DATE_FORMAT_2, SERVER_DATE_FORMAT),
    BillMonthYear: withDash(bill.BillMonth),
    ...(meter && {
      readingType: meter.CR_Reading_Type,
      readingTypeDisplay: getReadingTypeTitle(meter.CR_Reading_Type),
    }),
  };
}

const timeOf = ({ BillMonth }: BillHistoryRow) => readDate(BillMonth, MONTH_YEAR_FORMAT)?.getTime() ?? 0;

/** The newest month first; nothing when one of the bills can't be read, whose month must not pass for one without. */
export function toBillRows(list?: BillListRow[] | null): BillHistoryRow[] | undefined {
  try {
    return (list ?? []).map(toBillRow).sort((a, b) => timeOf(b) - timeOf(a));
  } catch (error) {
    logError('A bill could not be read', error);
    return undefined;
  }
}

/** The month of the last bill run and those before it, each with its first bill. */
export async function toMonthItems(rows: BillHistoryRow[], lastBillDate: string, count: number) {
  const lastMonth = convertDateFromSpecificFormat(lastBillDate, SERVER_DATE_FORMAT, MONTH_YEAR_FORMAT);
  return (await getPrevious18Months(lastMonth, count)).map(({ monthYear }): BillMonthItem => {
    const row = rows.find(({ BillMonth }) => BillMonth === monthYear);
    const month = { monthYear, BillMonthYear: withDash(monthYear) };
    return row ? { ...month, IsBillGenerated: true, ...row } : { ...month, IsBillGenerated: false };
  });
}
