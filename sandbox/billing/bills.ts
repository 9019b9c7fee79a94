import type { Dayjs } from 'dayjs';

import type { BillDataJson, MeterEntry } from '@/app/replies/bills';

import {
  chargesOf,
  creditBoughtBy,
  idOf,
  inRials,
  paymentsOf,
  rates,
  readingDayOf,
  SEWAGE_FEE,
  sum,
  type Charge,
} from './ledger';
import type { Account } from '../seed/accounts';

/** The sandbox's bills have all of their parts. */
export type Bill = Required<BillDataJson>;

const DAYS_TO_PAY = 21;

/** By the age of the bill, over and over. */
const readingTypes = ['Regular', 'Regular', 'Office Estimate', 'Verified', 'Customer Read', 'Regular', 'Regular'];

const written = (day: Dayjs) => day.format('YYYY-MM-DD');

/** The latest first. Each begins with the total of the one before it. */
export function billsOf(account: Account, now: Date): Bill[] {
  const { record, OldAccountNo } = account;
  const credit = creditBoughtBy(account);
  const charges = chargesOf(account, now).map((charge, i) =>
    i ? charge : { ...charge, baisa: charge.baisa + credit },
  );
  const payments = paymentsOf(account, now);

  const totalAt = (i: number) =>
    i < charges.length
      ? sum(charges.slice(i).map(({ baisa }) => baisa)) -
        sum(payments.filter(({ paidAt }) => charges[i].issuedAt.isAfter(paidAt)).map(({ baisa }) => baisa))
      : 0;

  return charges.map((charge, i) => {
    const { month, issuedAt, cubicMetres, baisa } = charge;
    const [total, previous] = [totalAt(i), totalAt(i + 1)];
    const ids = { BillId: idOf(account).slice(-5) + month.format('YYMM'), ccbAccountNumber: idOf(account) };
    return {
      ...ids,
      BID: idOf(account) + month.format('YYMM'),
      BillMonth: month.format('MMMM YYYY'),
      BillDate: written(issuedAt),
      DueDate: written(issuedAt.add(DAYS_TO_PAY, 'day')),
      TotalPayable: inRials(total),
      MonthCharges: inRials(baisa),
      LegacyAccountNumber: OldAccountNo,
      CustomerDetails: {
        CustomerName: record.personName,
        CustomerAddress1: `Plot ${record.plotNumber}, Way ${record.wayNumber}, ${record.area}`,
      },
      Meters: record.meterNumber ? [{ ...readingsOf(account, charge, charges[i + 1]), ...ids }] : [],
      aging: agingOf(total, charges.slice(i)),
      statement: {
        PreviousBalance: inRials(previous),
        CurrentCharges: inRials(baisa),
        PaymentReceived: inRials(previous + baisa - total),
      },
      ConsumptionCharges: Object.entries(rates).map(([Service, rate]) => ({
        Service,
        consumption: cubicMetres,
        rete: inRials(rate),
        amount: inRials(cubicMetres * rate),
      })),
      Fees: [
        { Service: 'Sewage Service', amount: inRials(SEWAGE_FEE) },
        ...(credit && !i ? [{ Service: 'Prepaid Top-ups', amount: inRials(credit) }] : []),
      ],
    };
  });
}

/** Counted back from where the meter stands. */
function readingsOf(
  { record, consumption }: Account,
  { month, monthsAgo, cubicMetres }: Charge,
  before?: Charge,
): Omit<MeterEntry, 'BillId' | 'ccbAccountNumber'> {
  const reading = Number(record.latestMeterRead) - sum(consumption.slice(0, monthsAgo));
  return {
    MeterNumber: String(record.meterNumber),
    PR_Reading: reading - cubicMetres,
    PR_Reading_Date: written(readingDayOf(before?.month ?? month.subtract(1, 'month'))),
    CR_Reading: reading,
    CR_Reading_Date: written(readingDayOf(month)),
    CR_Reading_Type: monthsAgo ? readingTypes[monthsAgo % readingTypes.length] : record.readType,
    Consumed: cubicMetres,
  };
}

/** Payments settle the oldest debt first. */
function agingOf(total: number, charges: Charge[]): Bill['aging'] {
  const ofLatest = (count: number) => Math.min(total, sum(charges.slice(0, count).map(({ baisa }) => baisa)));
  return {
    ThirtyDays: inRials(ofLatest(1)),
    SixtyDays: inRials(ofLatest(2) - ofLatest(1)),
    NinetyDays: inRials(ofLatest(3) - ofLatest(2)),
    MoreThanNinetyDays: inRials(total - ofLatest(3)),
  };
}
