import { Strings } from '@/app/texts/Strings';
import { firstFault } from '@/ui/forms/checks';

import { dateChecks, openFilters, toOptions } from './alarmFilters';

test('a list begins with all and runs backwards, and an empty one stays empty', () => {
  const Accounts = ['H1', 'H2'].map((label) => ({ label, value: '1' }));
  const { account, serviceType } = toOptions({ Accounts, AlertTypes: [], ServiceTypes: [] });
  expect([account.map(({ sent }) => sent), serviceType]).toEqual([['ALL', 'H2', 'H1'], []]);
});

test.each([
  ['2025-03-02', '2025-03-01', 'err_msg_to_date_should_not_be_less'],
  ['2999-01-01', '', 'err_msg_from_date_should_not_be_greate_to_current_date'],
  ['', '2999-01-01', 'err_msg_to_date_should_not_be_greate_to_current_date'],
  ['2025-03-01T18:00', '2025-03-01T06:00', undefined],
] as const)('from "%s" to "%s": %s', (from, to, message) => {
  const dateOf = (text: string) => (text ? new Date(text) : undefined);
  const fault = firstFault(dateChecks({ ...openFilters(), from: dateOf(from), to: dateOf(to) }));
  expect(fault?.message).toBe(message && Strings[message]);
});
