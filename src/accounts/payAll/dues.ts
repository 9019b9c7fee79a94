import type { ListedAccount } from '@/accounts/groups/groupAccounts';
import { numberOfAccount } from '@/app/helpers/accountNumbers';
import { isAmount, roundToThirdDecimal } from '@/app/helpers/CommonUtils';
import { textOf } from '@/app/helpers/JsonHelpers';
import { searchFor } from '@/app/helpers/search';
import { Strings } from '@/app/texts/Strings';
import { SMALLEST_PAYMENT } from '@/shared/paying/pay';
import type { AccountLine } from '@/shared/paying/payBillForm';
import { readAmount } from '@/shared/paying/readAmount';
import { fieldsOf, isBlank, type Check } from '@/ui/forms/checks';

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
    const { OldAccountNumber: OldAccountNo, NewAccountNumber: NewAccountNo } = account;
    const number = textOf(numberOfAccount({ OldAccountNo, NewAccountNo })).trim();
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

export const amountField = ({ NewAccountNumber }: Due) => fieldsOf<Due>(NewAccountNumber).manualAmountToPay;

const amountOf = (due: Due) =>
  roundToThirdDecimal(due.paysPart ? readAmount(textOf(due.manualAmountToPay)) : textOf(due.totalOutstanding));

/**
 * What a typed text makes of a row, and what the customer is told about it. The text stays as it is, even where it is
 * no amount: it may only be the beginning of one.
 */
export function typing(due: Due, typed: string): [Due, complaint?: string] {
  if (isBlank(typed)) return [{ ...due, ...inFull }];
  if (Number(readAmount(typed)) > Number(due.totalOutstanding))
    return [{ ...due, ...inFull, manualAmountToPay: textOf(due.totalOutstanding) }, Strings.err_msg_amount_pay_greater];
  // As it will be once left: the tap on Pay Now, which leaves the field, must not change the total.
  const amount = onceLeft(typed);
  return [
    { ...due, paysPart: !!amount, manualAmountToPay: typed },
    Number(amount) < SMALLEST_PAYMENT ? Strings.err_msg_minimum_1_omr : undefined,
  ];
}

/** What becomes of a typed amount when its field is left. Zero is no other amount. */
export function onceLeft(typed: string) {
  const amount = roundToThirdDecimal(readAmount(typed));
  return Number(amount) === 0 ? '' : amount;
}

export const amountChecks = (dues: Due[]): Check[] =>
  dues
    .filter(({ isSelected }) => isSelected)
    .flatMap((due): Check[] => [
      [!isAmount(amountOf(due)), Strings.err_msg_valid_amount_to_pay, amountField(due)],
      [Number(amountOf(due)) < SMALLEST_PAYMENT, Strings.err_msg_minimum_1_omr, amountField(due)],
    ]);

export const linesOf = (dues: Due[]): AccountLine[] =>
  dues
    .filter(({ isSelected }) => isSelected)
    .map((due) => ({
      oldAcntNum: due.OldAccountNumber,
      newAcntNum: due.NewAccountNumber,
      PayAmount: amountOf(due),
      owed: due.totalOutstanding,
    }));

/** Of the lines as they are paid, so that the two never differ. */
export const totalOf = (lines: AccountLine[]) =>
  roundToThirdDecimal(lines.reduce((sum, { PayAmount }) => sum + (Number(PayAmount) || 0), 0));

export function findDues(dues: Due[], search: string) {
  const has = searchFor(search);
  return dues.filter(({ NewAccountNumber, OldAccountNumber }) => has(NewAccountNumber, OldAccountNumber));
}
