import { accountLabel, findAccounts, typedAccountNumber } from './accountNumbers';

const accounts = [
  { OldAccountNo: 'M100-A ', NewAccountNo: '7000123' },
  { OldAccountNo: 'm200', NewAccountNo: null },
  { OldAccountNo: null, NewAccountNo: '7000456' },
];

test.each([
  ['', ['M100-A (7000123)', 'm200', '(7000456)']],
  [' m100-a', ['M100-A (7000123)']],
  ['M200', ['m200']],
  ['7000', ['M100-A (7000123)', '(7000456)']],
  ['null', []],
])('"%s" finds %j', (search, labels) => {
  expect(findAccounts(accounts, search).map(accountLabel)).toEqual(labels);
});

test.each([
  [' H0451207 ', 'H0451207'],
  ['H0451207 ( 1000451207 )', '1000451207'],
  ['H0451207 (10004', 'H0451207'],
  ['H0451207 (', 'H0451207'],
  ['H0099120 ()', 'H0099120'],
  ['H0(451207)', 'H0(451207)'],
])('who types %j means the account %j', (text, number) => {
  expect(typedAccountNumber(text)).toBe(number);
});
