import { textOf } from '../app/JsonHelpers';
import type { AccountRow } from '../app/replies/accounts';

const numberOf = (value: unknown) => textOf(value).trim();

/** What every list shows of an account: its old number and the new one in brackets. */
export const accountLabel = ({ OldAccountNo, NewAccountNo }: AccountRow) =>
  `${numberOf(OldAccountNo)} (${numberOf(NewAccountNo)})`;

export function findAccounts<Row extends AccountRow>(accounts: Row[], search: string): Row[] {
  const wanted = search.trim().toLowerCase();
  return accounts.filter((account) => accountLabel(account).toLowerCase().includes(wanted));
}
