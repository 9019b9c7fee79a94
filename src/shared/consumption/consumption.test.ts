import { toConsumptionChart } from './consumption';

const today = new Date(2026, 5, 15);

const monthly = (BillMonth: string, consumption: number | string, readingDate = '2026-07-01') => ({
  BillMonth,
  readingDate,
  consumption,
});

test('puts each month of an account in its place, whatever is missing', () => {
  const accounts = [
    { legacyId: 'H1', readings: [monthly('May 2026', '9.5'), monthly('March 2026', 7), monthly('April 2026', 8)] },
    { legacyId: 'H2', readings: [] },
    { legacyId: 'H3', readings: [monthly('January 2026', 3), monthly('April 2026', 4)] },
  ];
  expect(toConsumptionChart(accounts, 1, today)).toEqual({
    categories: ['Jan 26', 'Mar 26', 'Apr 26', 'May 26'],
    series: [
      { label: 'H1', color: 'red', values: [0, 7, 8, 9.5] },
      { label: 'H3', color: 'purple', values: [3, 0, 4, 0] },
    ],
    range: '',
  });
});

test('adds up the readings of one month', () => {
  const readings = [monthly('May 2026', '0.1'), monthly('April 2026', 8), monthly('May 2026', 0.2)];
  expect(toConsumptionChart([{ legacyId: 'H1', readings }], 1, today).series[0].values).toEqual([8, 0.3]);
});

test('goes back 13 months', () => {
  const months = ['April 2025', 'May 2025', 'June 2025', 'May 2026', 'June 2026', 'July 2026'];
  const readings = months.map((month, i) => monthly(month, i));
  const { categories, series } = toConsumptionChart([{ legacyId: 'H1', readings }], 1, today);
  expect(categories).toEqual(['Jun 25', 'May 26', 'Jun 26']);
  expect(series[0].values).toEqual([2, 3, 4]);
});

test.each([
  [2 as const, ['31-05-2026', '01-06-2026'], '31-05-2026 - 01-06-2026'],
  [3 as const, ['23:00', '00:00'], '31 May 2026 - 01 Jun 2026'],
])('shows days and hours from the oldest on (%s)', (type, categories, range) => {
  const readings = [
    { readingDate: '2026-06-01 00:00:00', consumption: 2 },
    { readingDate: '2026-05-31 23:00:00', consumption: 1 },
  ];
  expect(toConsumptionChart([{ legacyId: 'H1', readings }], type)).toEqual({
    categories,
    series: [{ label: 'H1', color: 'red', values: [1, 2] }],
    range,
  });
});
