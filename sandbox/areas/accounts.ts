import dayjs from 'dayjs';

import { answers, forGuestsToo, NOT_OK, ok, refuse } from '../answers';
import { accountsNumbered, idOf } from '../billing/ledger';
import { recordOf } from '../meters/usage';
import type { Account } from '../seed/accounts';
import type { Store } from '../store';

/** What the wastewater side calls an account. */
export const waterAccountId = (store: Store, account: Account) => 80001 + store.accounts.indexOf(account);

export const accounts = answers({
  GET_ACCOUNTS_SMR: ({ fields, plain, user, store, now }) => {
    const { UserID } = user.profile;
    // Most screens send the id as it is.
    if (fields.UserID !== String(UserID) && plain.UserID !== String(UserID))
      return refuse(NOT_OK, 'Not your accounts.');
    return ok(
      store.accounts
        .filter(({ userId }) => userId === UserID)
        .map(({ OldAccountNo, NewAccountNo, GroupID, record }) => ({
          OldAccountNo,
          NewAccountNo,
          GroupID,
          Servicetype: record.serviceTypeFlg,
          CurrentDay: dayjs(now).format('DD-MM-YYYY'),
        })),
    );
  },

  GET_WATER_ACCOUNT_NUMBER: ({ fields, user: { profile }, store }) => {
    if (fields.UserID !== String(profile.UserID) || fields.UserGuid !== profile.UserGuid)
      return refuse(NOT_OK, 'Not your accounts.');
    return ok(
      store.accounts
        .filter(({ userId }) => userId === profile.UserID)
        .map((account) => ({
          ID: waterAccountId(store, account),
          AccountName: `${account.OldAccountNo} (${account.NewAccountNo})`,
          LegacyAccountNumber: account.OldAccountNo,
          LegacyID: account.OldAccountNo,
          CCBAccountNumber: account.NewAccountNo,
          AccountID: account.NewAccountNo,
          GroupId: account.GroupID,
          GroupName: store.groups.find(({ GroupID }) => GroupID === account.GroupID)?.name ?? '',
        })),
    );
  },

  GET_CUSTOMER_INFO_SERVICE: forGuestsToo(({ fields, store, user, now }) => {
    const { accountNumber, islegacy } = fields;
    const isNamed = (one: Account) => (islegacy === '1' ? one.OldAccountNo : idOf(one)) === accountNumber;
    // A guest types whichever number is at hand.
    const [account] = user ? store.accounts.filter(isNamed) : accountsNumbered(store, accountNumber);
    if (!account) return refuse(NOT_OK, `There is no account ${accountNumber}.`);
    const { personName, personNameArabic, gsmNumber, emailId } = account.record;
    return ok({
      ...recordOf(account, now),
      tenantNameEn: personName,
      tenantNameAr: personNameArabic,
      tenantGsmNumber: gsmNumber,
      tenantEmailId: emailId,
    });
  }),
});
