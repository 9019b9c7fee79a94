import {
  findGroups,
  keepTicks,
  tickedAccounts,
  toggleAccount,
  toggleGroup,
  toGroupRecords,
  type AccountGroup,
} from './accountGroups';

const group = (GroupId: string, label: string, ...ids: string[]): AccountGroup => ({
  GroupId,
  label,
  billDate: '05-06-2026',
  options: ids.map((AccountId) => ({ AccountId, label: `H${AccountId}`, value: AccountId })),
});

const groups = [group('10', 'Home', '1', '2'), group('20', 'Farm', '3')];

test('takes a group along with its accounts, and an account alone', () => {
  const ticked = toggleAccount(toggleGroup(groups, '10'), '1');
  expect(tickedAccounts(ticked)).toEqual(['2']);
  expect(toGroupRecords(ticked).chosen).toMatchObject({ GroupID: '10', isChecked: true });
});

test('keeps the ticks when the list arrives anew', () => {
  const ticked = toggleAccount(toggleGroup(groups, '20'), '2');
  const later = keepTicks([group('20', 'Farm', '3', '4'), group('10', 'Home', '2')], ticked);
  expect(tickedAccounts(later)).toEqual(['3', '2']);
  expect(later.map(({ isChecked }) => isChecked)).toEqual([true, false]);
});

test('begins with the first group when none is ticked', () => {
  expect(toGroupRecords(groups).chosen).toEqual({
    GroupID: '10',
    GroupName: 'Home',
    isChecked: false,
    BillGenDate: '05-06-2026',
  });
  expect(toGroupRecords([]).chosen).toBeUndefined();
});

test.each([
  ['fAR', ['Farm']],
  [' h2 ', ['Home']],
  ['H٢', ['Home']],
  ['', ['Home', 'Farm']],
  ['9', []],
])('finds groups by their names and accounts: "%s"', (search, found) => {
  expect(findGroups(groups, search).map(({ label }) => label)).toEqual(found);
});
