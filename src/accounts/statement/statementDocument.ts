import { roundToThirdDecimal } from '@/app/helpers/CommonUtils';
import formatDate, { readDate, SERVER_DATE_FORMAT, SERVER_DATE_FORMAT_2 } from '@/app/helpers/DateFormatter';
import { textOf } from '@/app/helpers/JsonHelpers';
import type { SelectedAccountObj } from '@/app/openers/accounts';
import type { Numeric } from '@/app/replies/Replies';
import { UserManager } from '@/app/session/UserManager';
import { Strings, type TextKey } from '@/app/texts/Strings';
import { PAPER } from '@/platform/paper';

import { balanceAfter, oldestFirst, type StatementBill, type StatementPayment } from './statement';

const columns = [
  'documentNumber',
  'documentDate',
  'billMonth',
  'meterNumber',
  'reading',
  'consumption',
  'read_type',
  'debit',
  'credit',
  'balance',
] as const satisfies TextKey[];

/** Its cells, by the titles of their columns. */
type StatementPdfRow = Partial<Record<(typeof columns)[number], Numeric>>;

function billRow({ bill, month, day }: StatementBill): StatementPdfRow {
  const meter = bill.Meters?.[0];
  return {
    documentNumber: `BS ${textOf(bill.BillId)}`,
    documentDate: formatDate(day, SERVER_DATE_FORMAT),
    billMonth: formatDate(month, 'MM/YYYY'),
    meterNumber: meter?.MeterNumber,
    reading: meter?.CR_Reading,
    consumption: meter?.Consumed,
    read_type: meter?.CR_Reading_Type,
    debit: roundToThirdDecimal(bill.MonthCharges),
    balance: roundToThirdDecimal(bill.TotalPayable),
  };
}

const paymentRow = ({ number, day, amount }: StatementPayment, before?: StatementPdfRow): StatementPdfRow => ({
  documentNumber: `PS ${textOf(number)}`,
  documentDate: formatDate(day, SERVER_DATE_FORMAT),
  credit: roundToThirdDecimal(amount),
  balance: before ? balanceAfter(before.balance, amount) : roundToThirdDecimal(amount),
});

/** Unlike the screen, the document puts a bill among the payments by the day on which it was issued. */
export function processData(bills: StatementBill[], payments: StatementPayment[]): StatementPdfRow[] {
  if (payments.length === 0) return bills.map(billRow);
  const issued = bills.map((one) => ({ one, day: readDate(one.bill.BillDate, SERVER_DATE_FORMAT_2) ?? one.day }));
  const rows: StatementPdfRow[] = [];
  for (const entry of oldestFirst([...issued, ...payments]))
    rows.push('one' in entry ? billRow(entry.one) : paymentRow(entry, rows.at(-1)));
  return rows;
}

const style = `
  @page { margin: ${PAPER.margin}pt }
  body { margin: 0; padding: 15px; font: 12px sans-serif }
  header { text-align: center }
  hr { margin: 10px 0 }
  table { width: 100%; border-collapse: collapse; font: inherit }
  tr { break-inside: avoid }
  th, td { padding: 8px; text-align: center; white-space: nowrap }
  tr > :nth-child(3), tr > :nth-child(7) { border-right: 1px solid black }`;

const escaped = (value: unknown) => textOf(value).replace(/[&<>"']/g, (mark) => `&#${mark.charCodeAt(0)};`);

// The page runs from the left in both languages, so label and value each keep their own direction.
const labelFirst = (label: TextKey, value?: string) =>
  `<b><bdi>${escaped(Strings[label])}</bdi>:</b> <bdi>${escaped(value)}</bdi>`;

const inReadingOrder = (label: TextKey, value?: string) =>
  UserManager.isLangRTL()
    ? `<bdi>${escaped(value)}</bdi> <b>:<bdi>${escaped(Strings[label])}</bdi></b>`
    : labelFirst(label, value);

const line = (cell: 'th' | 'td', values: unknown[]) =>
  `<tr>${values.map((value) => `<${cell}>${escaped(value)}</${cell}>`).join('')}</tr>`;

/** The whole statement as a page to be printed. */
export function statementHtml(account: Partial<SelectedAccountObj>, rows: StatementPdfRow[]) {
  const titles = columns.map((title) => Strings[title]);
  const cells = rows.map((row) => columns.map((title) => row[title]));
  return `<!doctype html><html><head><meta charset="utf-8"><style>${style}</style></head><body>
    <header><h2>Velor Water Services</h2><h3>${escaped(Strings.accountStatement)}</h3></header>
    <hr>
    <p>${inReadingOrder('old_account_no', account.OldAccountNo)}</p>
    <p>${labelFirst('new_account_no', account.NewAccountNo)}
      <span style="float: right">${labelFirst('date', account.CurrentDay)}</span></p>
    <p>${inReadingOrder('name', account.AccountName)}</p>
    <hr>
    <table><thead>${line('th', titles)}</thead><tbody>${cells.map((row) => line('td', row)).join('')}</tbody></table>
  </body></html>`;
}
