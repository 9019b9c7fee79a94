import dayjs, { type Dayjs } from 'dayjs';

import {
  DATE_TIME_FORMAT_BAR_CHART,
  DATE_TIME_FORMAT_DISPLAY_ABOVE_BAR_CHART,
  DATE_TIME_HHS_SS,
  MONTH_YEAR_FORMAT,
  readDate,
  SERVER_DATE_FORMAT,
} from '@/app/helpers/DateFormatter';
import type { AccountReadings, Reading } from '@/app/replies/dashboard';
import { Form } from '@/app/server/Form';
import type { BarSeries } from '@/ui/charts/BarChart';

export type ConsumptionType = 1 | 2 | 3;

export type ConsumptionChart = { categories: string[]; series: BarSeries[]; range: string };

type Scale = {
  field: 'BillMonth' | 'readingDate';
  pattern: string;
  unit: 'month' | 'day' | 'minute';
  label: string;
  range?: string;
};

const scales: Record<ConsumptionType, Scale> = {
  1: { field: 'BillMonth', pattern: MONTH_YEAR_FORMAT, unit: 'month', label: 'MMM YY' },
  2: {
    field: 'readingDate',
    pattern: DATE_TIME_FORMAT_BAR_CHART,
    unit: 'day',
    label: SERVER_DATE_FORMAT,
    range: SERVER_DATE_FORMAT,
  },
  3: {
    field: 'readingDate',
    pattern: DATE_TIME_FORMAT_BAR_CHART,
    unit: 'minute',
    label: DATE_TIME_HHS_SS,
    range: DATE_TIME_FORMAT_DISPLAY_ABOVE_BAR_CHART,
  },
};

const MONTHS = 13;
/** More than any meter has, and fewer than the noise of a sum. */
const DECIMALS = 6;

// By the account's place in the reply; the last one is for all that follow.
const colors = ['red', '#37BAC5', 'purple', 'black', 'green'];

/** Asks what one or several accounts used by month, day or hour. */
export const consumptionCall = (accountId: string, type: ConsumptionType) =>
  type === 1
    ? ({ operation: 'GET_DSAHBOARD_MONTHLY_UNIT_CONSUMES', form: new Form().text('AccountNumber', accountId) } as const)
    : ({
        operation: 'GET_DSAHBOARD_UNIT_CONSUMES',
        form: new Form().text('accountNum', accountId).text('Frequency', type === 2 ? 'Daily' : 'Hourly'),
      } as const);

/** A bar for each account at each time that any of them was read, the oldest first. */
export function toConsumptionChart(
  accounts: AccountReadings[],
  type: ConsumptionType,
  today = new Date(),
): ConsumptionChart {
  const { field, pattern, unit, label, range } = scales[type];
  const timeOf = (reading: Reading) => {
    const date = readDate(reading[field], pattern);
    return date && dayjs(date).startOf(unit).valueOf();
  };
  const isShown = (time?: number): time is number =>
    time !== undefined && (type !== 1 || isAmongLastMonths(dayjs(time), dayjs(today)));

  const readings = accounts.flatMap((account) => account.readings ?? []);
  const times = [...new Set(readings.map(timeOf).filter(isShown))].sort((a, b) => a - b);
  const series = accounts.flatMap(({ legacyId, readings: own }, position) => {
    if (!own?.length) return [];
    const amounts = new Map<number | undefined, number>();
    for (const reading of own) {
      const time = timeOf(reading);
      amounts.set(time, (amounts.get(time) ?? 0) + (Number(reading.consumption) || 0));
    }
    const values = times.map((time) => Number((amounts.get(time) ?? 0).toFixed(DECIMALS)));
    return [{ label: legacyId, color: colors[Math.min(position, colors.length - 1)], values }];
  });
  const ends = range && times.length > 0 ? [times[0], times[times.length - 1]] : [];
  return {
    categories: times.map((time) => dayjs(time).format(label)),
    series,
    range: ends.map((time) => dayjs(time).format(range)).join(' - '),
  };
}

function isAmongLastMonths(month: Dayjs, today: Dayjs) {
  const age = today.startOf('month').diff(month, 'month');
  return age >= 0 && age < MONTHS;
}
