import dayjs, { type Dayjs } from 'dayjs';

import formatDate, {
  convertDateFromSpecificFormat,
  DATE_TIME_FORMAT_BAR_CHART,
  MONTH_YEAR_FORMAT,
  readDate,
  SERVER_DATE_FORMAT,
} from '@/app/helpers/DateFormatter';
import type { BillListRow } from '@/app/replies/bills';
import type { SmartMeterReading } from '@/app/replies/payments';
import { Form } from '@/app/server/Form';
import { parseBill, toBillRows } from '@/shared/bills/bill';

export type Frequency = 'Monthly' | 'Daily' | 'Hourly';

/** Cubic metres, with a label each, and the time that they span. */
export type Consumption = { values: number[]; labels: string[]; range: string };

const BARS = 12;
const MONTH = 'MMMYYYY';
const HOUR = 'DD-MM-YYYY HH:00:00';

type Period = {
  from: (now: Dayjs) => Dayjs;
  sentAs: string;
  label: string;
  range: (now: Dayjs, from: Dayjs) => string;
};

const periods: Record<Frequency, Period> = {
  Monthly: {
    from: (now) => now.subtract(12, 'month'),
    sentAs: DATE_TIME_FORMAT_BAR_CHART,
    label: 'MMM-YY',
    range: (now, from) => `${now.format(MONTH)}-${from.add(1, 'month').format(MONTH)}`,
  },
  Daily: {
    from: (now) => now.subtract(13, 'day'),
    sentAs: DATE_TIME_FORMAT_BAR_CHART,
    label: 'DD',
    range: (now, from) => `${now.format(SERVER_DATE_FORMAT)}-${from.add(2, 'day').format(SERVER_DATE_FORMAT)}`,
  },
  Hourly: {
    from: (now) => now.subtract(1, 'day'),
    sentAs: 'YYYY-MM-DD HH:00:00',
    label: 'HH:mm',
    range: (now, from) => `${now.format(HOUR)}\n${from.add(1, 'hour').format(HOUR)}`,
  },
};

export function readingsForm(accountNumber: string, frequency: Frequency, now: Date) {
  const { from, sentAs } = periods[frequency];
  return new Form()
    .cipher('AccountNumber', accountNumber)
    .cipher('FromDate', from(dayjs(now)).format(sentAs))
    .cipher('ToDate', dayjs(now).format(sentAs))
    .cipher('Frequency', frequency);
}

const timeOf = (date?: string) => readDate(date)?.getTime() ?? 0;

export function consumptionOfReadings(readings: SmartMeterReading[], frequency: Frequency, now: Date): Consumption {
  const { from, label, range } = periods[frequency];
  const bars = frequency === 'Hourly' ? readings.slice(0, BARS).reverse() : sinceEachReading(readings);
  return {
    values: bars.map(({ consumption }) => Number(consumption) || 0),
    labels: bars.map(({ readingDate }) => formatDate(readingDate, label)),
    range: range(dayjs(now), from(dayjs(now))),
  };
}

/** The newest first. A reading tells what was used since the one before it, whose date the bar bears. */
function sinceEachReading(readings: SmartMeterReading[]): SmartMeterReading[] {
  const newest = [...readings].sort((a, b) => timeOf(b.readingDate) - timeOf(a.readingDate));
  return newest.slice(1, BARS + 1).map(({ readingDate }, i) => ({ readingDate, consumption: newest[i].consumption }));
}

/** For an account without a smart meter. */
export function consumptionOfBills(rows?: BillListRow[] | null): Consumption {
  const bills = (toBillRows(rows) ?? [])
    .map(parseBill)
    .sort((a, b) => timeOf(b.BillDate) - timeOf(a.BillDate))
    .slice(0, BARS);
  const labels = bills.map(({ BillMonth }) => convertDateFromSpecificFormat(BillMonth, MONTH_YEAR_FORMAT, MONTH));
  return {
    values: bills.map(({ Meters }) => Number(Meters?.[0]?.Consumed) || 0),
    labels,
    range: `${labels[0]}-${labels.at(-1)}`,
  };
}
