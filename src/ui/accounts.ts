import { textOf } from '../app/JsonHelpers';

/** A water account of the signed-in customer, as the server lists it. */
export type AccountRow = {
  OldAccountNo?: string | null;
  NewAccountNo?: string | null;
  CurrentDay?: string;
  GroupID?: string | number;
};

const numberOf = (value: unknown) => textOf(value).trim();

/** What every list shows of an account: its old number and the new one in brackets. */
export const accountLabel = ({ OldAccountNo, NewAccountNo }: AccountRow) =>
  `${numberOf(OldAccountNo)} (${numberOf(NewAccountNo)})`;

export function findAccounts<Row extends AccountRow>(accounts: Row[], search: string): Row[] {
  const wanted = search.trim().toLowerCase();
  return accounts.filter((account) => accountLabel(account).toLowerCase().includes(wanted));
}
