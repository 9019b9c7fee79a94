import type { BillDataJson } from '@/app/replies/bills';

import { billNumberOf, toBillRows, toMonthItems } from './bill';

const listed = (BillMonth: string, bill: Partial<Record<keyof BillDataJson, unknown>> = {}) => ({
  Bill: JSON.stringify({ BillMonth, BID: BillMonth, Meters: [{ CR_Reading_Type: 'Customer Read' }], ...bill }),
});

test('a row holds the values of its bill as they are shown and sent', () => {
  const row = listed('March 2024', {
    BillId: '77',
    ccbAccountNumber: '1000',
    LegacyAccountNumber: 'H1',
    MonthCharges: 2.345,
    TotalPayable: '7.1',
    DueDate: '2024-04-05',
  });
  expect(toBillRows([row])).toEqual([
    {
      ...row,
      BID: 'March 2024',
      BillId: '77',
      NewAccountNo: '1000',
      OlAccountNo: 'H1',
      MonthCharges: '2.340',
      BillMonth: 'March 2024',
      TotalPayable: '7.100',
      DueDate: '05-04-2024',
      BillMonthYear: 'March - 2024',
      readingType: 'Customer Read',
      readingTypeDisplay: 'Self-Meter Read',
    },
  ]);
});

test('rows run from the newest month, also past a bill without a meter', () => {
  const rows = toBillRows([listed('September 2023'), listed('April 2024', { Meters: [] }), listed('December 2023')]);
  expect(rows?.map(({ BillMonth, readingType }) => [BillMonth, readingType])).toEqual([
    ['April 2024', undefined],
    ['December 2023', 'Customer Read'],
    ['September 2023', 'Customer Read'],
  ]);
});

test('a list with an unreadable bill gives no rows', () => {
  expect(toBillRows([listed('March 2024'), { Bill: '<html>' }])).toBeUndefined();
});

test('each month takes its first bill, or has none', async () => {
  const list = [listed('November 2023'), listed('January 2024', { BID: 'first' }), listed('January 2024')];
  expect(await toMonthItems(toBillRows(list)!, '31-01-2024', 2)).toEqual([
    expect.objectContaining({ monthYear: 'January 2024', IsBillGenerated: true, BID: 'first' }),
    { monthYear: 'December 2023', BillMonthYear: 'December - 2023', IsBillGenerated: false },
  ]);
});

test.each([
  [{ BillMonth: 'March 2024', BillId: '77' }, '2024377'],
  [{ BillMonth: 'December 2024', BillId: '77' }, '20241277'],
  [{ BillMonth: 'March 2024', BillId: null }, '20243'],
  [{}, ''],
])('the number of %j is %j', (bill, number) => {
  expect(billNumberOf(bill)).toBe(number);
});
