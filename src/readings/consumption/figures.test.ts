import {
  averageOf,
  consumptionRatio,
  inTanks,
  isBelowMean,
  knowsTanks,
  levelOf,
  monthsOfYear,
  sixMonthMean,
  usageOfLastDays,
  usageOfPreviousMonth,
} from './figures';

const meter = (readings: Record<string, number | string>) => ({
  legacyId: 'H1',
  readings: Object.entries(readings).map(([readingDate, consumption]) => ({ readingDate, consumption })),
});

const today = (time: string) => jest.useFakeTimers({ now: new Date(time) });
afterEach(() => jest.useRealTimers());

test('the last days end with yesterday, over all meters', () => {
  today('2025-03-15T08:00');
  const series = [
    meter({
      '2025-03-15 00:00:00': 1000,
      '2025-03-14T23:30:00': '0.1',
      '2025-03-08 00:00:00': 1,
      '2025-03-07 23:59:59': 2,
    }),
    meter({ '2025-03-14 00:00:00': 0.205, '2025-02-13 00:00:00': 4, '2025-02-12 00:00:00': 8 }),
    meter({ '2024-03-15 00:00:00': 16, '2024-03-14 23:00:00': 32, '2025-03-10': 'n/a' }),
    { legacyId: 'H2' },
  ];
  expect([1, 7, 30, 365].map((days) => usageOfLastDays(series, days))).toEqual([0.31, 1.31, 7.31, 31.31]);
});

test.each([
  ['2025-07-15', { '2024-12-31': 99, '2025-01-01': 10, '2025-06-30 23:00:00': 20, '2025-07-01': 99 }, 15, 20],
  ['2025-01-10', { '2024-06-30': 99, '2024-07-01': 3, '2024-12-28': 6 }, 4.5, 6],
  ['2025-03-31', { '2023-02-25': 99 }, 0, undefined],
  ['2025-01-08', { '2024-10-28': 3, '2024-11-27': 6 }, 4.5, undefined],
  ['2025-03-31', { '2025-01-28': 6, '2025-02-25': 0 }, 3, 0],
])('on %s the mean and the last bill are of whole months that were read', (day, readings, mean, billed) => {
  today(`${day}T12:00`);
  expect([sixMonthMean([meter(readings)]), usageOfPreviousMonth([meter(readings)])]).toEqual([mean, billed]);
});

test('steady use on two meters is as much as its mean', () => {
  today('2025-03-15T12:00');
  const series = [meter({ '2025-01-28': 15, '2025-02-25': 15 }), meter({ '2025-01-27': 5, '2025-02-25': 5 })];
  expect([sixMonthMean(series), usageOfPreviousMonth(series)]).toEqual([20, 20]);
});

test.each([
  [30, 20, 150, 'over'],
  [10, 3, 333.33, 'over'],
  [149.99, 100, 149.99, 'average'],
  [24, 20, 120, 'average'],
  [5, 0, 0, 'good'],
])('%d against a mean of %d is %d per cent: %s', (usage, mean, ratio, level) => {
  expect(consumptionRatio(usage, mean)).toBe(ratio);
  expect(levelOf(ratio, { ConsumptionThreshold1: '120', ConsumptionThreshold2: '150' })).toBe(level);
});

test('settings that are missing or nought give no level and no tanks', () => {
  expect([levelOf(50), levelOf(50, { ConsumptionThreshold1: 0, ConsumptionThreshold2: 0 })]).toEqual([
    undefined,
    undefined,
  ]);
  expect(knowsTanks({ GallonsPerCubicMeter: 220, GallonsPerTank: 0 })).toBe(false);
});

test('only less than the mean is smiled at', () => {
  expect([isBelowMean(4.99, 5), isBelowMean(5, 5), isBelowMean(0, 0)]).toEqual([true, false, false]);
});

test.each([
  [15.005, { gallons: 1500.5, full: 2, rest: 300.5 }],
  [12, { gallons: 1200, full: 2, rest: 0 }],
  [-1, { gallons: 0, full: 0, rest: 0 }],
])('%d cubic metres in tanks', (cubicMetres, tanks) => {
  expect(inTanks(cubicMetres, { GallonsPerCubicMeter: '100', GallonsPerTank: '600' })).toMatchObject(tanks);
});

test('the curve and the average line take whole cubic metres of the first meter', () => {
  const series = [
    meter({ '2025-05-02': 3, '2025-05-28': 7.2, '2025-03-28': 12.9, '2024-04-27': 8 }),
    meter({ '2025-04-27': 90 }),
  ];
  expect(monthsOfYear(series, 2025, 2, 4)).toEqual({
    categories: ['Mar 2025', 'Apr 2025', 'May 2025'],
    values: [12, 0, 7],
  });
  expect([averageOf(series), averageOf([])]).toEqual([7, 0]);
});
