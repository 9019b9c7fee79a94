import { months, roundTo2 } from '@/app/helpers/CommonUtils';
import type { BillDataJson, BillListRow } from '@/app/replies/bills';
import { parseBill } from '@/shared/bills/bill';
import { colorMainApp, colorTextBlack } from '@/ui/theme/Colors';

export const ESTIMATE_COLOR = '#f45958';
const OTHER_COLOR = '#10474d';

const colors = new Map([
  ['Regular', colorTextBlack],
  ['Office Estimate', ESTIMATE_COLOR],
]);

export type ChartedBill = BillDataJson & Required<Pick<BillDataJson, 'Meters' | 'ConsumptionCharges' | 'statement'>>;

const isWhole = (bill: BillDataJson): bill is ChartedBill =>
  !!(bill.BillMonth && bill.Meters && bill.ConsumptionCharges && bill.statement);

/** Throws when one can't be read: its month would look like one without water. */
export function readChartedBills(list: BillListRow[]): ChartedBill[] {
  const bills = list.map(parseBill);
  if (!bills.every(isWhole)) throw new Error('A bill lacks one of its parts.');
  return bills;
}

/** Twelve values for each chart, January first. */
export function chartsOf(bills: ChartedBill[], year: number) {
  const byMonth = months.map((month) => bills.filter(({ BillMonth }) => BillMonth.trim() === `${month} ${year}`));
  const firstOfEach = (valuesOf: (bill: ChartedBill) => unknown[]) =>
    byMonth.map((ofMonth) => Number(ofMonth.flatMap(valuesOf)[0]) || 0);
  const rounded = (value: number) => Number(roundTo2(value));
  return {
    consumption: firstOfEach((bill) => bill.ConsumptionCharges.map(({ consumption }) => consumption)),
    dues: firstOfEach((bill) => [bill.TotalPayable]).map(rounded),
    readings: firstOfEach((bill) => bill.Meters.map(({ CR_Reading }) => CR_Reading)).map(rounded),
    payments: firstOfEach((bill) => [bill.statement.PaymentReceived]),
    /** By the way in which the month's meter was read. */
    colors: byMonth.map(([bill]) =>
      bill ? (colors.get(bill.Meters[0]?.CR_Reading_Type) ?? OTHER_COLOR) : colorMainApp,
    ),
    lastReading: byMonth
      .flat()
      .flatMap(({ Meters }) => Meters)
      .at(-1),
  };
}

export type Charts = ReturnType<typeof chartsOf>;
