/*
 * Answers the signed-in customer's dashboard: accounts by group, amounts owed, a tally of
 * requests, and a few profile settings. Accounts are picked through accountsOf, which starts from
 * the token's user, so naming another customer's account adds nothing. Groups and accounts are
 * joined by GroupID, and settings are written straight onto the user's profile in the store.
 */
import dayjs from 'dayjs';

import { answers, done, NOT_OK, ok, refuse, type Call } from '../answers';
import { balanceOf, idOf, inRials, lastBillMonth, sum } from '../billing/ledger';
import type { ServiceRequest } from '../seed/requests';
import type { User } from '../seed/users';

/**
 * Just what the lookups below need. The user may be undefined, so calls that admit guests fit as
 * well.
 */
type Reader = Pick<Call<User | undefined>, 'store' | 'user'>;

/** The customer's own accounts: those named, or all of them. */
export function accountsOf({ store, user }: Reader, ids = '') {
  // Splitting an empty text gives one empty entry, not an empty list, so the filter tests ids
  // itself to mean all accounts. Either account number will do, but the match is exact: a space
  // after a comma makes it fail.
  const wanted = ids.split(',');
  return store.accounts.filter(
    (one) =>
      one.userId === user?.profile.UserID && (!ids || wanted.includes(idOf(one)) || wanted.includes(one.OldAccountNo)),
  );
}

const groupsOf = ({ store, user }: Reader) => store.groups.filter(({ userId }) => userId === user?.profile.UserID);

/**
 * A status that is not listed here is counted as completed, so a new waiting status has to be
 * added.
 */
const waitingStatuses: ServiceRequest['status'][] = ['Pending Review by CSR Team', 'Return to Customer'];

export const dashboard = answers({
  UPDATE_PROFILE_LANGUAGE: ({ fields, user }) => {
    if (fields.UserID !== String(user.profile.UserID)) return refuse(NOT_OK, 'Not your profile.');
    user.profile.PreffredLang = fields.PrefLang.toUpperCase();
    return done;
  },

  // The bill date is the group's billDay put into the last bill month. Accounts outside the
  // customer's groups do not show up.
  GET_ACCOUNTS_BY_GROUP: (call) =>
    ok(
      groupsOf(call).map(({ GroupID, name, billDay }) => ({
        label: name,
        GroupId: GroupID,
        billDate: lastBillMonth(call.now).date(billDay).format('DD-MM-YYYY'),
        options: accountsOf(call)
          .filter((account) => account.GroupID === GroupID)
          .map((account) => ({
            AccountId: idOf(account),
            label: `${account.OldAccountNo} (${idOf(account)})`,
            value: idOf(account),
          })),
      })),
    ),

  // The balances are added up first and converted to rials once, at the end.
  GET_TOTAL_OUTSTANDING: (call) => ok(inRials(sum(accountsOf(call, call.fields.accountNum).map(balanceOf)))),

  // A group stays in the reply with an empty list if none of its accounts were asked for.
  GET_DASHBOARD_GET_OUTSTANDING_BY_GROUP: (call) => {
    const accounts = accountsOf(call, call.fields.accountNum);
    return ok(
      groupsOf(call).map(({ GroupID, name }) => ({
        GroupName: name,
        Accounts: accounts
          .filter((account) => account.GroupID === GroupID)
          .map((account) => ({ AccountOutstandingAmount: inRials(balanceOf(account)) })),
      })),
    );
  },

  GET_DASHBOARD_MY_REQUEST: ({ fields, store, user, now }) => {
    // An Option other than Month or Week finds nothing here, and the requests are then not limited
    // by date. One sent exactly at the start of the period still counts.
    const since = { Month: dayjs(now).startOf('month'), Week: dayjs(now).startOf('week') }[fields.Option];
    const requests = store.requests.filter(
      ({ userId, sentAt }) => userId === user.profile.UserID && (!since || !since.isAfter(sentAt)),
    );
    const Pending = requests.filter(({ status }) => waitingStatuses.includes(status)).length;
    // With 7 requests of which 2 are waiting, Completed is 5.
    return ok([{ TotalCount: requests.length, Completed: requests.length - Pending, Cancelled: 0, Pending }]);
  },

  UPDATE_TOUCH_ID_FACE_ID: ({ fields, user }) => {
    // Both settings are written on each call, and whatever is not the text 'true' becomes 0.
    // Leaving one out therefore switches it off.
    user.profile.TouchID = Number(fields.TouchID === 'true');
    user.profile.FaceID = Number(fields.FaceID === 'true');
    return done;
  },
});
