import type { ListedAccount } from '@/accounts/groups/groupAccounts';
import { roundToThirdDecimal } from '@/app/helpers/CommonUtils';
import { textOf } from '@/app/helpers/JsonHelpers';
import { isValidFloatNumber } from '@/app/helpers/Validators';
import { Strings } from '@/app/texts/Strings';
import { SMALLEST_PAYMENT } from '@/shared/paying/pay';
import type { AccountLine } from '@/shared/paying/payBillForm';
import { commaAsPoint } from '@/ui/forms/keypad';

/** An account with what it owes, and what of that is to be paid. */
export type Due = ListedAccount & {
  /** Absent until it has arrived, and null when it is not available. */
  totalOutstanding?: string | null;
  isSelected?: boolean;
  /** The typed amount is paid, and not all that is owed. */
  paysPart?: boolean;
  manualAmountToPay?: string;
};

const inFull = { paysPart: false, manualAmountToPay: '' };

export const isGreyedOut = ({ totalOutstanding }: Due) => !(Number(totalOutstanding) >= SMALLEST_PAYMENT);

/** A group may list an account twice, which owes its amount only once. */
export function onceEach(accounts: ListedAccount[]) {
  const first = new Map<string, ListedAccount>();
  for (const account of accounts) {
    const number = textOf(account.NewAccountNumber).trim() || textOf(account.OldAccountNumber).trim();
    if (!first.has(number)) first.set(number, account);
  }
  return [...first.values()];
}

/** Nothing is selected, and the largest debt comes first. */
export const withAmounts = (accounts: ListedAccount[], amounts: (string | null)[] = []): Due[] =>
  accounts
    .map((account, i) => ({ ...account, totalOutstanding: amounts[i], isSelected: false, ...inFull }))
    .sort((a, b) => Number(b.totalOutstanding ?? 0) - Number(a.totalOutstanding ?? 0));

export const selecting = (dues: Due[], isSelected: boolean, isMeant: (due: Due) => boolean = () => true) =>
  dues.map((due) => (isMeant(due) && !isGreyedOut(due) ? { ...due, isSelected, ...(!isSelected && inFull) } : due));

/** What a typed text makes of a row, and what the customer is told about it. */
export function typing(due: Due, typed: string): [Due, complaint?: string] {
  const text = commaAsPoint(typed.trim());
  if (!isValidFloatNumber(text)) return [{ ...due, ...inFull }];
  if (Number(text) < SMALLEST_PAYMENT) return [{ ...due, ...inFull }, Strings.err_msg_minimum_1_omr];
  if (Number(text) > Number(due.totalOutstanding))
    return [{ ...due, ...inFull, manualAmountToPay: textOf(due.totalOutstanding) }, Strings.err_msg_amount_pay_greater];
  return [{ ...due, paysPart: true, manualAmountToPay: text }];
}

export const linesOf = (dues: Due[]): AccountLine[] =>
  dues
    .filter(({ isSelected }) => isSelected)
    .map((due) => ({
      oldAcntNum: due.OldAccountNumber,
      newAcntNum: due.NewAccountNumber,
      PayAmount: roundToThirdDecimal(textOf(due.paysPart ? due.manualAmountToPay : due.totalOutstanding)),
    }));

/** Of the lines as they are paid, so that the two never differ. */
export const totalOf = (lines: AccountLine[]) =>
  roundToThirdDecimal(lines.reduce((sum, { PayAmount }) => sum + Number(PayAmount), 0));

export const findDues = (dues: Due[], search: string) =>
  dues.filter(({ NewAccountNumber, OldAccountNumber }) =>
    [NewAccountNumber, OldAccountNumber].some((number) => String(number ?? '').includes(search)),
  );
