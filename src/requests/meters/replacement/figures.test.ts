import type { CommonData } from '@/app/replies/information';
import type { SavedRequest } from '@/app/replies/savedRequest';
import type { TaskItem } from '@/app/replies/tracking';
import { AttachmentsTemps } from '@/app/session/AttachmentsTemps';
import { emptyRequest } from '@/requests/common/wizard';

import { endingOf } from './ending';
import type { Entries, ReplacementRequest } from './entries';
import { instalmentRows } from './instalments';

const toPrepaid = { CustomerType: 307, ReasonType: 1240, currentServiceType: 490 };

const asNew = (entries: Partial<Entries>, customerClass = '283'): ReplacementRequest => ({
  ...emptyRequest(),
  customer: { customerClass },
  entries: { ...toPrepaid, totalOutstandingAmt: 120, ...entries },
});

const sentBack = (saved: SavedRequest, entries?: Partial<Entries>, InternalStatusID = '155'): ReplacementRequest => ({
  ...emptyRequest(),
  task: { ProcessId: 'P1', InternalStatusID } as TaskItem,
  lists: { 'Customer Class': [{ Code: 9, DisplayName: 'Residential' }] },
  saved: { CustomerClass: 283, LastOutstandingBill: '120', ...saved },
  entries: { ...toPrepaid, ...entries },
});

const unpaid = (saved: SavedRequest, entries?: Partial<Entries>) => sentBack(saved, entries, '330');

const inInstalments = unpaid({ CustomerClass: 9, BillPaymentMethod: '2450' });

describe('where the documents lead', () => {
  beforeEach(() => (AttachmentsTemps.minimumOmrForInstalment = '50'));

  test.each([
    ['a debt above the minimum', asNew({}), 'instalments'],
    ['codes as texts', asNew({ CustomerType: '307', ReasonType: '1240', currentServiceType: '490' }), 'instalments'],
    ['the minimum itself', asNew({ totalOutstandingAmt: '50.000' }), 'submission'],
    ['a small debt', asNew({ totalOutstandingAmt: '9' }), 'submission'],
    ['a debt that did not arrive', asNew({ totalOutstandingAmt: null }), 'submission'],
    ['a shop', asNew({}, '263'), 'submission'],
    ['another type of customer', asNew({ CustomerType: 308 }), 'submission'],
    ['another reason', asNew({ ReasonType: 1238 }), 'submission'],
    ['a prepaid account', asNew({ currentServiceType: 489 }), 'submission'],
    ['an edit above the minimum', sentBack({}), 'instalments'],
    ['an edit of a home by its name', sentBack({ CustomerClass: '9' }), 'instalments'],
    ['an edit of a shop', sentBack({ CustomerClass: 263 }), 'submission'],
    ['an edit to postpaid, whatever was saved', sentBack({}, { requestedServiceType: 490 }), 'submission'],
    ['an edit at the minimum', sentBack({ LastOutstandingBill: 50 }), 'submission'],
    ['an edit below it, for any reason', sentBack({ LastOutstandingBill: '9' }, { ReasonType: 1238 }), 'payment'],
    ['an edit with nothing to pay', sentBack({ LastOutstandingBill: '0.000' }), 'submission'],
    ['an edit with a credit', sentBack({ LastOutstandingBill: -3 }), 'submission'],
    ['an edit without an amount', sentBack({ LastOutstandingBill: null }), 'submission'],
    ['an edit with an empty amount', sentBack({ LastOutstandingBill: '' }), 'submission'],
    ['an unpaid case without an amount', unpaid({ LastOutstandingBill: null }), 'payment'],
    ['an unpaid case above the minimum', unpaid({ LastOutstandingBill: 120, CustomerClass: 263 }), 'payment'],
    ['an unpaid case that may have instalments', unpaid({}), 'instalments'],
    ['one that chose them, without the list that names its class', { ...inInstalments, lists: {} }, 'instalments'],
  ])('%s', (_, request, ending) => {
    expect(endingOf(request)).toBe(ending);
  });

  test('a minimum that did not arrive is 0', () => {
    AttachmentsTemps.takeSettings({} as CommonData);
    expect(endingOf(asNew({ totalOutstandingAmt: '0.5' }))).toBe('instalments');
    expect(endingOf(unpaid({ LastOutstandingBill: 15 }, { ReasonType: 1238 }))).toBe('payment');
  });
});

test.each([
  [1200, 25, 12, '75.000'],
  ['1000', '25', '7', '107.143'],
  [1000, '', 4, '250.000'],
])('%p rials less %p per cent, in %p instalments of %s', (amount, percentage, count, each) => {
  AttachmentsTemps.monthlyInstallmentPercentage = percentage;
  expect(instalmentRows(amount, count).map((row) => row[2])).toEqual(Array(Number(count)).fill(each));
});

test('instalments are counted in words', () => {
  const rows = instalmentRows(100, 24);
  const ordinals = [1, 2, 3, 4, 10, 11, 12, 13, 21, 22, 23].map((number) => String(rows[number - 1][1]).split(' ')[0]);
  expect(ordinals.join(' ')).toBe('1st 2nd 3rd 4th 10th 11th 12th 13th 21st 22nd 23rd');
});
