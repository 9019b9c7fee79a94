import dayjs, { type Dayjs } from 'dayjs';

import { isAmount, roundTo2 } from '@/app/helpers/CommonUtils';
import { DATE_TIME_FORMAT_With_T, readDate } from '@/app/helpers/DateFormatter';
import type { AccountReadings, Reading } from '@/app/replies/dashboard';
import type { Numeric } from '@/app/replies/Replies';

/** The readings of each meter of an account. */
export type ConsumptionSeries = AccountReadings[];

/** Months count from 0. */
export type Month = { year: number; month: number };

const amountOf = ({ consumption }: Reading) => Number(consumption) || 0;
const total = (readings: Reading[]) => readings.reduce((sum, reading) => sum + amountOf(reading), 0);

/** Stands for an amount that is not known. */
export const UNKNOWN = '–';

export const rounded = (cubicMetres: number) => Number(roundTo2(cubicMetres));

/** From the start up to, but without, the end. */
function between(series: ConsumptionSeries, start: Dayjs, end: Dayjs) {
  const [from, to] = [start.valueOf(), end.valueOf()];
  return series
    .flatMap(({ readings }) => readings ?? [])
    .filter(({ readingDate }) => {
      const time = readDate(readingDate, DATE_TIME_FORMAT_With_T)?.getTime();
      return time !== undefined && time >= from && time < to;
    });
}

function inMonth(series: ConsumptionSeries, { year, month }: Month) {
  const start = dayjs(new Date(year, month));
  return between(series, start, start.add(1, 'month'));
}

/** Yesterday is the last of them. */
export function usageOfLastDays(series: ConsumptionSeries, days: number) {
  const today = dayjs().startOf('day');
  return rounded(total(between(series, today.subtract(days, 'day'), today)));
}

/** Not known until the month has its bill. */
export function usageOfMonth(series: ConsumptionSeries, month: Month) {
  const readings = inMonth(series, month);
  return readings.length ? total(readings) : undefined;
}

function usageMonthsAgo(series: ConsumptionSeries, count: number) {
  const then = dayjs().subtract(count, 'month');
  return usageOfMonth(series, { year: then.year(), month: then.month() });
}

export const usageOfPreviousMonth = (series: ConsumptionSeries) => usageMonthsAgo(series, 1);

/** Of the six whole months before this one, as far as they were read. */
export function sixMonthMean(series: ConsumptionSeries) {
  const months = [1, 2, 3, 4, 5, 6].flatMap((count) => usageMonthsAgo(series, count) ?? []);
  return months.length && months.reduce((sum, usage) => sum + usage) / months.length;
}

/** In per cent of the mean, both as they are shown. */
export const consumptionRatio = (usage: number, mean: number) =>
  rounded(mean) && rounded((rounded(usage) / rounded(mean)) * 100);

export const isBelowMean = (usage: number, mean: number) => rounded(usage) < rounded(mean);

/** Of the first meter's readings, in whole cubic metres. */
export function averageOf([first]: ConsumptionSeries) {
  const readings = first?.readings ?? [];
  return Math.max(0, Math.trunc(total(readings) / readings.length) || 0);
}

/** The whole cubic metres of the first meter in each month of a range. */
export function monthsOfYear(series: ConsumptionSeries, year: number, from: number, to: number) {
  const months = Array.from({ length: to - from + 1 }, (_, i) => from + i);
  return {
    categories: months.map((month) => dayjs(new Date(year, month)).format('MMM YYYY')),
    values: months.map((month) => Math.trunc(total(inMonth(series.slice(0, 1), { year, month }).slice(-1)))),
  };
}

export type Thresholds = { ConsumptionThreshold1?: Numeric; ConsumptionThreshold2?: Numeric };
export type AdviceLevel = 'good' | 'average' | 'over';

/** None without the utility's thresholds. */
export function levelOf(ratio: number, thresholds: Thresholds = {}): AdviceLevel | undefined {
  const { ConsumptionThreshold1: average, ConsumptionThreshold2: over } = thresholds;
  if (!isAmount(average) || !(Number(over) > 0)) return undefined;
  if (ratio >= Number(over)) return 'over';
  return ratio >= Number(average) ? 'average' : 'good';
}

export type TankSettings = { GallonsPerCubicMeter?: Numeric; GallonsPerTank?: Numeric };

export const knowsTanks = (settings?: TankSettings): settings is TankSettings =>
  Number(settings?.GallonsPerCubicMeter) > 0 && Number(settings?.GallonsPerTank) > 0;

/** An amount in gallons, as so many full tanks and a rest. */
export function inTanks(cubicMetres: number, { GallonsPerCubicMeter, GallonsPerTank }: TankSettings) {
  const size = Number(GallonsPerTank);
  const gallons = Number((Math.max(0, cubicMetres) * Number(GallonsPerCubicMeter)).toFixed(3));
  return { gallons, size, full: Math.trunc(gallons / size), rest: Number((gallons % size).toFixed(1)) };
}
