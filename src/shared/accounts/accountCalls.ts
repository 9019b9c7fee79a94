import { isLegacyAccount, numberOfAccount } from '@/app/helpers/accountNumbers';
import { listIn } from '@/app/helpers/JsonHelpers';
import type { AccountRow, WaterAccountRow } from '@/app/replies/accounts';
import { Form } from '@/app/server/Form';
import { Session } from '@/app/session/Session';
import { UserManager } from '@/app/session/UserManager';
import { Needed, type NeededCall } from '@/ui/screen/Needed';
import type { AnyScreen } from '@/ui/screen/Screen';
import { onlyRefusals, type ServerCall } from '@/ui/screen/serverCall';

import type { AccountGroup } from './accountGroups';

/** Asks for the customer's accounts. Who has none gets a list of one empty row. */
export const ownAccountsCall = (
  userId: number | string,
  onAccounts: (accounts: AccountRow[]) => void,
): NeededCall<'GET_ACCOUNTS_SMR'> => ({
  operation: 'GET_ACCOUNTS_SMR',
  form: new Form().text('UserID', userId),
  ...onlyRefusals,
  onSuccess: (rows) => onAccounts(rows[0]?.OldAccountNo ? rows : []),
});

/** The accounts of whoever uses the app. A guest has none, and goes on without. */
export const neededAccounts = (
  screen: AnyScreen,
  onAccounts: (accounts: AccountRow[]) => void,
  ownWay: (userId: number) => Partial<NeededCall<'GET_ACCOUNTS_SMR'>> = () => ({}),
) =>
  new Needed(screen, () => {
    const user = Session.signedInUser;
    return !user || { ...ownAccountsCall(user.userId, onAccounts), ...ownWay(user.userId) };
  });

/** Asks for the customer's accounts in their groups, of which one can be empty. */
export const accountGroupsCall = (onGroups: (groups: AccountGroup[]) => void) =>
  ({
    operation: 'GET_ACCOUNTS_BY_GROUP',
    form: new Form().text('', ''),
    onSuccess: (groups) => onGroups(groups.map((group) => ({ ...group, options: listIn(group.options) }))),
  }) satisfies NeededCall<'GET_ACCOUNTS_BY_GROUP'>;

/** Asks whether an account may take a service. */
export const serviceStatusForm = (serviceCode: string, row: AccountRow) =>
  new Form()
    .text('ServiceCode', serviceCode)
    .text('AccountNumber', numberOfAccount(row))
    .text('LangCode', UserManager.languageCode);

/** Asks for the utility's record of an account. */
export const customerForm = (row: AccountRow) =>
  new Form().text('accountNumber', numberOfAccount(row)).text('islegacy', isLegacyAccount(row) ? 1 : 0);

/** Asks whether there are prepaid meters for a place. */
export const prepaidRegionCall = (latitude?: string | number, longitude?: string | number) =>
  ({
    operation: 'IS_REGION_PREPAID_ENABLED',
    form: new Form()
      .text('XCoordinate', latitude)
      .text('YCoordinate', longitude)
      .text('LangCode', UserManager.languageCode),
    ...onlyRefusals,
  }) satisfies ServerCall;

/** Asks for the customer's accounts as the wastewater side knows them. */
export const waterAccountsCall = (
  userId: number | string,
  userGuid: string | undefined,
  onSuccess: (rows: WaterAccountRow[]) => void,
): NeededCall<'GET_WATER_ACCOUNT_NUMBER'> => ({
  operation: 'GET_WATER_ACCOUNT_NUMBER',
  form: new Form().text('UserID', userId).text('UserGuid', userGuid),
  failures: 'sessionless',
  offline: 'silent',
  onSuccess,
});
