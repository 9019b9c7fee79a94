import { accountLabel, findAccounts } from './accounts';

const accounts = [
  { OldAccountNo: 'M100-A ', NewAccountNo: '7000123' },
  { OldAccountNo: 'm200', NewAccountNo: null },
  { OldAccountNo: null, NewAccountNo: '7000456' },
];

test.each([
  ['', ['M100-A (7000123)', 'm200 ()', ' (7000456)']],
  [' m100-a', ['M100-A (7000123)']],
  ['M200 (', ['m200 ()']],
  ['7000', ['M100-A (7000123)', ' (7000456)']],
  ['null', []],
])('"%s" finds %j', (search, labels) => {
  expect(findAccounts(accounts, search).map(accountLabel)).toEqual(labels);
});
