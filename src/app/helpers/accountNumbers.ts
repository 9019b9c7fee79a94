import type { AccountRow } from '@/app/replies/accounts';

import { textOf } from './JsonHelpers';

const numberOf = (value: unknown) => textOf(value).trim();

/** What every list shows of an account: its old number and, in brackets, the new one if it has one. */
export function accountLabel({ OldAccountNo, NewAccountNo }: AccountRow) {
  const newNumber = numberOf(NewAccountNo);
  return `${numberOf(OldAccountNo)}${newNumber && ` (${newNumber})`}`.trim();
}

/** New numbers of up to four characters are placeholders: such an account goes by its old one. */
export const isLegacyAccount = ({ NewAccountNo }: AccountRow) => numberOf(NewAccountNo).length <= 4;

/** For the services that take any new number as it comes. */
export const lacksNewNumber = ({ NewAccountNo }: AccountRow) => !numberOf(NewAccountNo);

export const numberOfAccount = (row: AccountRow) => (isLegacyAccount(row) ? row.OldAccountNo : row.NewAccountNo);

export function findAccounts<Row extends AccountRow>(accounts: Row[], search: string): Row[] {
  const wanted = search.trim().toLowerCase();
  return accounts.filter((account) => accountLabel(account).toLowerCase().includes(wanted));
}

/** The number in a typed text. Of a list's label it is the new one, where the account has one. */
export function typedAccountNumber(typed: string): string {
  const text = typed.trim();
  const [open, close] = [text.indexOf('('), text.indexOf(')')];
  if (open <= 2) return text;
  const inBrackets = close > open ? text.slice(open + 1, close).trim() : '';
  return inBrackets || text.slice(0, open).trim();
}

export const isAmongAccounts = (accounts: AccountRow[], number: string) =>
  accounts.some(({ OldAccountNo, NewAccountNo }) => [OldAccountNo, NewAccountNo].map(numberOf).includes(number));
