import {
  accountLabel,
  findAccounts,
  isLegacyAccount,
  isSameAccount,
  namesAnother,
  newNumberOf,
  numberOfAccount,
  typedAccountNumber,
} from './accountNumbers';

const accounts = [
  { OldAccountNo: 'M100-A ', NewAccountNo: '7000123' },
  { OldAccountNo: 'm200', NewAccountNo: null },
  { OldAccountNo: null, NewAccountNo: '7000456' },
];

test.each([
  ['', ['M100-A (7000123)', 'm200', '(7000456)']],
  [' m100-a', ['M100-A (7000123)']],
  ['M200', ['m200']],
  ['٧٠ ٠٠١', ['M100-A (7000123)']],
  ['7000', ['M100-A (7000123)', '(7000456)']],
  ['null', []],
])('"%s" finds %j', (search, labels) => {
  expect(findAccounts(accounts, search).map(accountLabel)).toEqual(labels);
});

test.each([
  [' H0451207 ', 'H0451207'],
  ['H0451207 ( 1000451207 )', '1000451207'],
  ['AB (1000451207)', '1000451207'],
  ['١٠٠٠ ٤٥١ ٣٩٩', '1000451399'],
  ['H0451207 (10004', 'H0451207'],
  ['H0451207 (', 'H0451207'],
  ['H0099120 ()', 'H0099120'],
  ['H0(451207)', 'H0(451207)'],
  ['G0610066 (6066)', 'G0610066'],
])('who types %j means the account %j', (text, number) => {
  expect(typedAccountNumber(text)).toBe(number);
});

const row = (OldAccountNo?: string | null, NewAccountNo?: string | null) => ({ OldAccountNo, NewAccountNo });

test.each([
  [row('H0451207', '1000451207'), '1000451207', false],
  [row('H0099120', ''), 'H0099120', true],
  [row('H0099120', null), 'H0099120', true],
  [row('G0610066', ' 6066 '), 'G0610066', true],
  [row('G0610066', '16066'), '16066', false],
])('%j goes by %s', (account, number, isLegacy) => {
  expect([numberOfAccount(account), isLegacyAccount(account)]).toEqual([number, isLegacy]);
});

test.each([
  [row('H0451207', '1000451207'), '1000451207'],
  [row('G0610066', '6066'), '1000610066'],
  [row('H0099120', ''), undefined],
])('%j and the number %s in its record', (account, accountId) => {
  expect(newNumberOf(account, { accountId })).toBe(accountId ?? account.OldAccountNo);
});

test.each([
  ['H0300500', false],
  ['H0300500 (1000300502)', true],
  ['1000300502', true],
  ['١٠٠٠ ٣٠٠ ٥٠٢', true],
  ['h0099120', true],
  ['H00991', false],
  ['', false],
])('"%s" over one half of a divided house names another account: %s', (typed, isAnother) => {
  const half = row('H0300500', '1000300501');
  const own = [half, row('H0300500', '1000300502'), row('H0099120')];
  expect([namesAnother(own, half, typed), namesAnother(own, undefined, typed)]).toEqual([isAnother, false]);
});

test.each([
  ['both numbers', row('H0451207', '1000451207'), row('H0451207 ', ' 1000451207'), true],
  ['the new one alone', row('H0451207', '1000451207'), row(undefined, '1000451207'), true],
  ['the old one alone', row('H0451207', '1000451207'), row('h0451207'), true],
  ['a number of either kind', row('H0451207', '1000451207'), row('1000451207'), true],
  ['a placeholder beside the old one', row('G0610066', '6066'), row('G0610066', '1000610066'), true],
  ['the same placeholder', row('G0610066', '6066'), row('G0610077', '6066'), false],
  ['a placeholder alone', row('G0610066', '6066'), row(undefined, '6066'), false],
  ['the halves of a divided house', row('H0300500', '1000300501'), row('H0300500', '1000300502'), false],
  ['nothing at all', row('', ''), row(undefined, null), false],
])('%s: %j and %j', (_, one, other, isSame) => {
  expect([isSameAccount(one, other), isSameAccount(other, one)]).toEqual([isSame, isSame]);
});
