/*
 * Checks how meter readings and bills become the values, labels and range of the consumption
 * chart, both with the newest first.
 */
import { consumptionOfBills, consumptionOfReadings } from './consumption';

// Three readings give two bars: the 4 read on 1 April counts from 1 March, and the oldest reading
// has no earlier date to start from. Month 3 in `Date` is April.
test('a bar bears the date from which its water was counted, whatever the order of the reply', () => {
  const readings = [2, 4, 3].map((month) => ({ readingDate: `2026-0${month}-01 00:00:00`, consumption: month }));
  expect(consumptionOfReadings(readings, 'Monthly', new Date(2026, 3, 12))).toEqual({
    values: [4, 3],
    labels: ['Mar-26', 'Feb-26'],
    range: 'Apr2026-May2025',
  });
});

// December's bill is dated in 2026 but keeps the label `Dec2025`, because the year comes from
// `BillMonth`.
test('bills run from the newest, under their own year, and one without a meter counts nothing', () => {
  const bills = [
    { BillMonth: 'December 2025', BillDate: '2026-01-01', Meters: [{ Consumed: 14 }] },
    { BillMonth: 'January 2026', BillDate: '2026-02-01', Meters: [] },
  ];
  expect(consumptionOfBills(bills.map((bill) => ({ Bill: JSON.stringify(bill) })))).toEqual({
    values: [0, 14],
    labels: ['Jan2026', 'Dec2025'],
    range: 'Jan2026-Dec2025',
  });
});
