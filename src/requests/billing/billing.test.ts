import { Strings } from '@/app/texts/Strings';
import { buildSubmission } from '@/requests/common/submission';
import { emptyRequest, type WizardRequest } from '@/requests/common/wizard';
import { firstFault } from '@/ui/forms/checks';

import { dayChecks } from './changeTariff/reading';
import { offeredTariffs } from './changeTariff/tariffs';
import { tariffName } from './highBill/complaint';
import { highBill, type Entries } from './highBill/wizard';
import { refusalOf } from './instantBill/wizard';

jest.mock('@/platform/log');

const request = (change: Partial<WizardRequest>) => ({ ...emptyRequest(), ...change });
const task = { ProcessId: '1' } as WizardRequest['task'];
const rows = (...codes: number[]) => codes.map((Code) => ({ Code, DisplayName: `T${Code}` }));

beforeAll(() => void jest.useFakeTimers({ now: new Date(2025, 2, 12, 10) }));

describe('the tariffs that are offered', () => {
  const lists = { 'New Tariff': rows(1, 296, 297, 571), 'New Tariff1': rows(1, 605, 606) };
  const codesFor = (PersonType: string, change: Partial<WizardRequest>) =>
    offeredTariffs(request({ lists, profile: { PersonType }, ...change })).map(({ Code }) => Code);

  test.each([
    ['IND', '283', [297, 571]],
    ['IND', '263', [296]],
    ['IND', '284', [296, 297]],
    ['IND', '999', [296, 297, 571]],
    ['COR', '283', [605]],
    ['COR', '263', [606]],
    ['COR', '284', [606]],
  ])('to %s in class %s are %j', (personType, customerClass, codes) => {
    expect(codesFor(personType, { customer: { customerClass, tariffTypeName: 'T1' } })).toEqual(codes);
  });

  test('to an edit lack only the current one', () => {
    expect(codesFor('IND', { task, saved: { CurrentTariff: 'T297', CustomerClass: '263' } })).toEqual([1, 296, 571]);
  });
});

test.each([
  [undefined, undefined],
  [new Date(2025, 1, 25), 'current_meter_reading_date_should_not_be_less_than_previous_reading'],
  [new Date(2025, 1, 26), undefined],
  [new Date(2025, 2, 12), undefined],
  [new Date(2025, 2, 13), 'selected_date_should_be_less_then_previous_and_greater_than_today'],
] as const)('a change of tariff read on %s is told %s', (date, key) => {
  const fault = firstFault(dayChecks({ figure: '1', date }, new Date(2025, 1, 25, 9)));
  expect(fault?.message).toBe(key && Strings[key]);
});

test.each([
  ['03/01/2025 09:30::00 AM', 'bill_already_generate'],
  ['03/20/2024 09:30::00 AM', undefined],
  ['02/03/2025 09:30::00 AM', undefined],
  ['', undefined],
])('an instant bill after a reading of "%s" is told %s', (latestReadDateTime, refusal) => {
  expect(refusalOf({ meterNumber: 'M1', latestReadDateTime })).toBe(refusal);
});

test.each([
  ['301', 'T301'],
  ['T301', 'T301'],
  ['No longer listed', 'No longer listed'],
])('a complaint saved with the tariff %s goes out with %s', (TariffType, name) => {
  expect(tariffName(request({ task, lists: { 'Tariff Type': rows(301) }, saved: { TariffType } }))).toBe(name);
});

test('a complaint about bills of which some have no id names the others', () => {
  const complaint = { ...emptyRequest<Entries>(), entries: { billIds: ['', 'B1', '', 'B0'] } };
  expect(String(buildSubmission(highBill, complaint, []).valuesOf('ProcessData'))).toContain('"BillId":"B1,B0"');
});
