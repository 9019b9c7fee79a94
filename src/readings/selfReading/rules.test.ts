import type { CustomerInfo } from '@/app/replies/accounts';
import { addFile } from '@/ui/forms/slots';

import { BILL, PHOTO, readingForm, slotOf, type ReadingRequest } from './readingRequest';
import { dayLimits, isOutsideWindow, standstillOf } from './rules';

const record = (readTypeId: number) =>
  ({ latestMeterRead: '1250', latestReadDateTime: '03/01/2025 11:30::00 PM', readTypeId }) as CustomerInfo;

test.each([
  ['1250.0', 'equal'],
  ['1200', 'lower'],
  ['1300', undefined],
  ['', undefined],
  ['1.2.3', undefined],
])('the figure "%s" after 1250 is %s', (figure, standstill) => {
  expect(standstillOf(figure, record(45))).toBe(standstill);
  expect(standstillOf(figure)).toBeUndefined();
});

test.each([
  ['2025-03-27T23:00', true],
  ['2025-03-28T00:00', false],
  ['2025-04-01T23:00', false],
  ['2025-04-02T00:00', true],
])('after a regular reading on 1 March, %s is refused: %s', (day, isRefused) => {
  expect(isOutsideWindow(new Date(day), record(45))).toBe(isRefused);
  expect(isOutsideWindow(new Date(day), record(44))).toBe(false);
});

test("after an estimate the calendar ends with the server's day", () => {
  expect(dayLimits(record(44), { CurrentDay: '10-03-2025' })).toMatchObject({
    minimumDate: new Date(2025, 2, 1),
    maximumDate: new Date(2025, 2, 10),
  });
});

describe('a correction', () => {
  const stored = { PhotoOfSMR: [{ Name: 'meter.jpg', Token: 'photo', Url: 'https://example.com/photo' }] };
  const partsOf = (change: Partial<ReadingRequest>) => {
    const { parts } = readingForm({
      account: { NewAccountNo: '1000451207' },
      userId: 1,
      customerInfo: record(45),
      lastbillreadData: {},
      reading: { figure: '1200', date: new Date(2025, 2, 28) },
      alternateNumber: '',
      photo: slotOf(PHOTO, stored),
      edit: { task: {}, saved: { Lastbilledregulerread: '' }, removedTokens: ['bill', 'bill'] },
      ...change,
    });
    return Object.fromEntries(parts.map(({ name, value }) => [name, value]));
  };

  test('without a reason has a code of its own, and names a removed file once', () => {
    const { ProcessData, DeleteFiles, PhotoOfSMR } = partsOf({});
    expect(JSON.parse(String(ProcessData))).toMatchObject({ SelectTheAttachment: '2471', Lastbilledregulerread: null });
    expect([DeleteFiles, PhotoOfSMR]).toEqual(['bill', null]);
  });

  test('keeps what was saved of the billed reading while that has not come', () => {
    const { ProcessData } = partsOf({ lastbillreadData: undefined });
    expect(JSON.parse(String(ProcessData))).toMatchObject({ Lastbilledregulerread: '' });
  });

  test('sends a new bill as its second file', () => {
    const bill = slotOf(BILL);
    const file = { uri: 'file:///b', fileName: 'b.jpg', fileType: 'image/jpeg' };
    addFile(bill, { ...file, sizeInKb: 1, absoluteFilePathUri: '', base64String: '' });
    const parts = partsOf({ justification: { reason: 'bill', comment: '', bill } });
    expect(parts.SMRLatestElectricityBill).toMatchObject({ uri: file.uri, name: 'FileName_2' });
  });
});
