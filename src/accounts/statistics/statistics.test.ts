import { chartsOf, readChartedBills } from './statistics';

const row = (BillMonth: string, CR_Reading_Type: string, more: object = {}) => ({
  Bill: JSON.stringify({
    BillMonth,
    TotalPayable: '12.346',
    Meters: [{ CR_Reading: 100, CR_Reading_Type, MeterNumber: BillMonth }],
    ConsumptionCharges: [{ consumption: '12.346' }, { consumption: 99 }],
    statement: { PaymentReceived: '5.500' },
    ...more,
  }),
});

const bills = readChartedBills([
  row('October 2024', 'Office Estimate'),
  row('March 2024', 'Verified'),
  row('January 2024', 'Regular'),
  row('February 2023', 'Regular'),
]);

test('each bill of the year stands under its month, in the colour of its reading', () => {
  const { consumption, dues, readings, payments, colors } = chartsOf(bills, 2024);
  const inMonth = (i: number) => [consumption[i], dues[i], readings[i], payments[i], colors[i]];
  expect([0, 1, 2, 9].map(inMonth)).toEqual([
    [12.346, 12.35, 100, 5.5, '#000000'],
    [0, 0, 0, 0, '#01474d'],
    [12.346, 12.35, 100, 5.5, '#10474d'],
    [12.346, 12.35, 100, 5.5, '#f45958'],
  ]);
});

test('the last reading is that of the latest month, however the bills are listed', () => {
  expect(chartsOf(bills, 2024).lastReading?.MeterNumber).toBe('October 2024');
});

test.each(['Meters', 'ConsumptionCharges', 'statement'])('a bill without its %s is not charted', (part) => {
  expect(() => readChartedBills([row('May 2024', 'Regular', { [part]: undefined })])).toThrow();
});
