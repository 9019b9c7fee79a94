/*
 * Tests the functions of `dues.ts` by what goes in and comes out: which rows are paid and in what
 * order, what typed text turns into, and which accounts a search finds.
 */
import { Strings, withTexts } from '@/app/texts/Strings';

import { findDues, linesOf, onceLeft, selecting, totalOf, typing, withAmounts } from './dues';

/**
 * Makes one row per amount, null being one that is not available. The index is part of both
 * account numbers, so a row can still be recognised after `withAmounts` has sorted it.
 */
const duesOf = (...amounts: (string | null)[]) =>
  withAmounts(
    amounts.map((_, i) => ({
      key: String(i),
      CAID: i,
      NewAccountNumber: `N${i}`,
      OldAccountNumber: `O${i}`,
      ServiceType: 'POSTPAID',
      MonthCharges: '',
      MonthOutstanding: '',
      BID: '',
    })),
    amounts,
  );

// `typing` takes its complaints from `Strings`, so the texts are set up first.
beforeAll(() => withTexts(Promise.resolve()));

// 1.000 is just enough, while null, 0.990 and -3.000 fall out: 20.100 + 9.200 + 1.000 = 30.300.
test('all that can be paid is selected, the largest first', () => {
  const lines = linesOf(selecting(duesOf('1.000', null, '0.990', '20.100', '-3.000', '9.200'), true));
  expect(lines.map(({ newAcntNum }) => newAcntNum)).toEqual(['N3', 'N5', 'N0']);
  expect(totalOf(lines)).toBe('30.300');
});

// Typed text, text shown, amount paid and key of the complaint. "0" pays all 2000.000 because zero
// counts as no other amount.
test.each([
  ['', '', '2000.000', undefined],
  ['0', '0', '2000.000', 'err_msg_minimum_1_omr'],
  ['0.5', '0.5', '0.500', 'err_msg_minimum_1_omr'],
  ['1', '1', '1.000', undefined],
  ['2000.01', '2000.000', '2000.000', 'err_msg_amount_pay_greater'],
  ['1,200.5', '1,200.5', '1200.500', undefined],
  ['5.559', '5.559', '5.550', undefined],
] as const)('"%s" shows as "%s" and pays %s', (typed, shown, paid, text) => {
  const [due, complaint] = typing(selecting(duesOf('2000.000'), true)[0], typed);
  expect([due.manualAmountToPay, linesOf([due])[0].PayAmount, complaint]).toEqual([shown, paid, text && Strings[text]]);
});

test.each([
  ['', ''],
  ['0.0', ''],
  ['0.5', '0.500'],
  ['1,200.559', '1200.550'],
  ['1,5', '1,5'],
])('"%s" becomes "%s" when its field is left', (typed, left) => expect(onceLeft(typed)).toBe(left));

test('an account is found by its old number, too, and blanks are none of it', () => {
  const find = (search: string) =>
    findDues(duesOf('1.000', '1.000'), search).map(({ NewAccountNumber }) => NewAccountNumber);
  expect([' N1', 'O1 ', ' ', 'x'].map(find)).toEqual([['N1'], ['N1'], ['N0', 'N1'], []]);
});

// 1.009 is cut to 1.000 in both rows, which makes 2.000 and not 2.018.
test('the total is that of its lines, and a row that is deselected forgets its amount', () => {
  const dues = selecting(duesOf('20.000', '20.000'), true).map((due) => typing(due, '1.009')[0]);
  expect(totalOf(linesOf(dues))).toBe('2.000');
  expect(totalOf(linesOf(selecting(selecting(dues, false), true)))).toBe('40.000');
});
