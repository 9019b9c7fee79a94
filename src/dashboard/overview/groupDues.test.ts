import { toGroupDueChart } from './groupDues';

const group = (GroupName: string, ...amounts: (string | number | null)[]) => ({
  GroupName,
  Accounts: amounts.map((AccountOutstandingAmount) => ({ AccountOutstandingAmount })),
});

test('shows the groups that owe something under their own names', () => {
  const { labels, series } = toGroupDueChart([
    group('Home', 0, '12.500'),
    group('Empty'),
    group('Paid', '0.000', null, -3),
    group('Farm', 1, '2', 3),
  ]);
  expect(labels).toEqual(['Home', 'Farm']);
  expect(series.map(({ values }) => values)).toEqual([
    [12.5, 1],
    [0, 2],
    [0, 3],
  ]);
  expect(series.map(({ color }) => color)).toEqual(['#01474D', '#01474D', '#095F67']);
});

test('is empty when nobody owes anything', () => {
  expect(toGroupDueChart([group('Home', '0.000')])).toEqual({ labels: [], series: [] });
});
