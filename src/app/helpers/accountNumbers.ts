import type { AccountRow, CustomerInfo } from '@/app/replies/accounts';

import { textOf } from './JsonHelpers';
import { plainNumber, searchFor } from './search';

const numberOf = (value: unknown) => textOf(value).trim();

/** As a record of any kind has them. */
type Numbers = { OldAccountNo?: unknown; NewAccountNo?: unknown };

/** What every list shows of an account: its old number and, in brackets, the new one if it has one. */
export function accountLabel({ OldAccountNo, NewAccountNo }: Numbers) {
  const newNumber = numberOf(NewAccountNo);
  return `${numberOf(OldAccountNo)}${newNumber && ` (${newNumber})`}`.trim();
}

/** New numbers of up to four characters are placeholders: such an account goes by its old one. */
export const isLegacyAccount = ({ NewAccountNo }: Numbers) => numberOf(NewAccountNo).length <= 4;

/** By which the server is asked for an account. */
export const numberOfAccount = (row: AccountRow) => (isLegacyAccount(row) ? row.OldAccountNo : row.NewAccountNo);

/** For a form that wants the new number: the utility's record of the account can know one that the row lacks. */
export const newNumberOf = (row: AccountRow, { accountId }: Partial<CustomerInfo>) =>
  (isLegacyAccount(row) && accountId) || numberOfAccount(row);

/**
 * Whether two records name the same account. The new numbers decide where both have one, because an old one can name
 * several accounts. A number of which nobody knows whether it is old or new stands in a record as the old one.
 */
export function isSameAccount(one: Numbers, other: Numbers): boolean {
  if (!isLegacyAccount(one) && !isLegacyAccount(other)) return keyOf(one.NewAccountNo) === keyOf(other.NewAccountNo);
  return keysOf(one).some((key) => keysOf(other).includes(key));
}

const keyOf = (number: unknown) => plainNumber(textOf(number)).toUpperCase();

const keysOf = (row: Numbers) =>
  [row.OldAccountNo, isLegacyAccount(row) ? '' : row.NewAccountNo].map(keyOf).filter(Boolean);

export function findAccounts<Row extends AccountRow>(accounts: Row[], search: string): Row[] {
  const has = searchFor(search);
  return accounts.filter((account) => has(accountLabel(account)));
}

/** The number in a typed text. Of a list's label it is the one by which the account goes. */
export function typedAccountNumber(typed: string): string {
  const text = typed.trim();
  const [open, close] = [text.indexOf('('), text.indexOf(')')];
  if (open <= 2) return plainNumber(text);
  const NewAccountNo = close > open ? text.slice(open + 1, close) : '';
  return plainNumber(textOf(numberOfAccount({ OldAccountNo: text.slice(0, open), NewAccountNo })));
}

/** Of a typed number, be it the old or the new one. */
export const isAmongAccounts = (accounts: AccountRow[], number: string) =>
  accounts.some((account) => isSameAccount(account, { OldAccountNo: number }));

/** Whether the text that was typed over the chosen account is the number of another one. */
export function namesAnother(accounts: AccountRow[], chosen?: AccountRow, typed = '') {
  const number = typedAccountNumber(typed);
  return !!chosen && isAmongAccounts(accounts, number) && !isAmongAccounts([chosen], number);
}
