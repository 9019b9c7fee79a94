import dayjs from 'dayjs';

import { isAmount, roundToThirdDecimal } from '@/app/helpers/CommonUtils';
import { DISPLAY_DATE_FORMAT, MONTH_YEAR_FORMAT, readDate } from '@/app/helpers/DateFormatter';
import type { BillDataJson, BillListRow, StatementDocumentRow } from '@/app/replies/bills';
import type { Numeric } from '@/app/replies/Replies';
import { parseBill } from '@/shared/bills/bill';

export type StatementBill = {
  row: BillListRow;
  bill: BillDataJson;
  month: Date;
  /** A statement dates every bill on the same day of the month after it. */
  day: Date;
};

export type StatementPayment = { number: string; day: Date; amount: string };

/** One line of the statement as the screen shows it. */
export type StatementSheetRow = {
  year: string;
  date: string;
  amount: Numeric;
  amountType: string;
  /** What was owed after it. A payment before the first bill has nothing to start from. */
  outstanding?: string;
  /** A payment has none. */
  bill?: BillListRow;
};

const BILL_DAY = 9;

function dateIn(text: string, pattern: string) {
  const date = readDate(text, pattern);
  if (!date) throw new Error('A date of the statement can not be read.');
  return date;
}

/** Throws when one can't be read, as does `readPayments`: a statement with a gap would mislead. */
export const readBills = (list: BillListRow[]): StatementBill[] =>
  list.map((row) => {
    const bill = parseBill(row);
    const month = dateIn(bill.BillMonth, MONTH_YEAR_FORMAT);
    return { row, bill, month, day: new Date(month.getFullYear(), month.getMonth() + 1, BILL_DAY) };
  });

export const readPayments = (rows: StatementDocumentRow[]): StatementPayment[] =>
  rows.map(({ DocumentNumber, DocumentDate, Credit }) => ({
    number: DocumentNumber,
    day: dateIn(DocumentDate, DISPLAY_DATE_FORMAT),
    amount: String(Credit ?? '').replaceAll('-', ''),
  }));

/** In which bills were issued, the newest first. */
export const yearsOf = (bills: StatementBill[]) =>
  [...new Set(bills.map(({ bill }) => bill.BillDate.split('-')[0]))].sort((a, b) => Number(b) - Number(a));

/** Rounded at each step, as it is shown. */
export const balanceAfter = (balance: Numeric | undefined, paid: string) =>
  isAmount(balance) && isAmount(paid) ? roundToThirdDecimal(Number(balance) - Number(paid)) : undefined;

/** Those of one day keep their order. */
export const oldestFirst = <Entry extends { day: Date }>(entries: Entry[]) =>
  [...entries].sort((a, b) => a.day.getTime() - b.day.getTime());

/** The newest first. A bill sets the balance, and each payment after it lowers it. */
export function sheetRows(bills: StatementBill[], payments: StatementPayment[]): StatementSheetRow[] {
  let outstanding: string | undefined;
  return oldestFirst([...bills, ...payments])
    .map((entry) => {
      const when = { year: String(entry.day.getFullYear()), date: dayjs(entry.day).format('DD - MMM') };
      if (!('bill' in entry)) {
        outstanding = balanceAfter(outstanding, entry.amount);
        return { ...when, amount: entry.amount, amountType: 'Payment', outstanding };
      }
      outstanding = roundToThirdDecimal(entry.bill.TotalPayable);
      const amountType = `${dayjs(entry.month).format('MMMM')} Bill`;
      return { ...when, amount: entry.bill.MonthCharges, amountType, outstanding, bill: entry.row };
    })
    .reverse();
}

/** Nothing where there is no payment among them. */
export function totalPaid(rows: StatementSheetRow[]) {
  const amounts = rows.filter(({ bill, amount }) => !bill && isAmount(amount)).map(({ amount }) => Number(amount));
  return amounts.length > 0 ? roundToThirdDecimal(amounts.reduce((sum, amount) => sum + amount)) : undefined;
}
