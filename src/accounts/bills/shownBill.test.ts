import { convertXmlToJson } from '@/app/helpers/JsonHelpers';
import { UserManager } from '@/app/session/UserManager';

import { showJsonBill, showXmlBill, type ShownBill } from './shownBill';

afterEach(() => UserManager.saveAppLanguageLocal('en'));

test('a JSON bill shows its charges, and those fees that are above zero', () => {
  const charge = { Service: ' Water ', consumption: '12 ', rete: 0.66, amount: 7.925 };
  const Fees = [
    { Service: 'sewage service', amount: 1.5 },
    { Service: 'Adjustments', amount: -2 },
    { Service: 'Stamp', amount: 0.004 },
  ];
  const shown = showJsonBill({ ConsumptionCharges: [charge, charge], Fees, TotalPayable: 17.355 });
  expect(shown.charges[1]).toEqual([2, 'Water', '12', '0.66', '7.920']);
  expect(shown.fees).toEqual([[3, 'Sewage Service', '', '1.500 OMR', '1.500 OMR']]);
  expect([shown.total, shown.statement[3]]).toEqual(['17.350', 17.355]);
});

test('in Arabic the month has its Arabic name and dates begin with the year', async () => {
  const bill = { BillMonth: 'March 2024', DueDate: '2024-04-05' };
  expect(showJsonBill(bill)).toMatchObject({ month: 'March 2024', dueDate: '05-04-2024' });
  await UserManager.saveAppLanguageLocal('ar');
  expect(showJsonBill(bill)).toMatchObject({ month: 'مارس 2024', dueDate: '2024-04-05' });
});

const xml = (elements: object): string =>
  Object.entries(elements)
    .flatMap(([name, content]) => [content].flat().map((one) => [name, typeof one === 'object' ? xml(one) : one]))
    .map(([name, inner]) => `<${name}>${inner}</${name}>`)
    .join('');

const show = (text: string) =>
  new Promise<ShownBill>((resolve) => convertXmlToJson(text, (tree) => resolve(showXmlBill(tree))));

const agreement = (serviceType: string, wastewaterServiceFeeCharges: string) => ({
  serviceAgreement: {
    serviceType,
    wastewaterServiceFeeCharges,
    slabRate: { calcLines: { slabConsumed: '11.6', slabRate: '0.66', slabAmount: '7.656' } },
  },
});

test.each(['-4', '4'])('an XML bill whose last payment is %s', async (lastPayment) => {
  const billPrint = {
    billDetails: { monthYear: '032024', billNumber: '0077', previousOutstanding: '10.5', lastPayment },
    drovColumns: { legacyAccountNo: 'H1', currentReadingDate: '2024-03-28', readingType: 'Billing Force' },
    aging: { sixtyDays: '3.5' },
    serviceAgreements: [agreement('P-W-RES', '0'), agreement('P-S', '1.5'), agreement('P-S', '2')],
  };
  const shown = await show(xml({ 'CM-BillPrintBillRecordExtDrov': { billPrint } }));
  expect(shown).toMatchObject({
    month: 'March 2024',
    account: ['0077', 'H1', '', '', ''],
    currentReading: ['28-03-2024', ''],
    consumed: ['', 'Estimate'],
    aging: ['', '3.5', '', ''],
    statement: ['14.500', '', lastPayment, ''],
  });
  expect(shown.charges.slice(0, 2)).toEqual([
    [1, 'Water', 12, '0.66', '7.656 OMR'],
    [2, 'Sewage', 12, '0.66', '7.656 OMR'],
  ]);
  expect(shown.fees.map(([number, , , , fee]) => [number, fee])).toEqual([
    [4, '1.5 OMR'],
    [5, '2 OMR'],
  ]);
});

test('without a bill every value is empty', async () => {
  for (const shown of [showJsonBill(), await show('<BillInfo></BillInfo>'), await show('<<')]) {
    expect(Object.values(shown).flat().filter(Boolean)).toEqual([]);
  }
});
