import dayjs from 'dayjs';

import { answers, NOT_OK, ok, refuse } from '../answers';
import { listsOf } from '../seed/lists';

/** What a new connection costs, in rials. */
const CONNECTION_FEE = 110;
const connectionServices = ['KUNEWCON', 'KUMULTNC', 'KUNCADD'];
const waitsForPayment = ['330', '2440'];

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

  CHECK_SERVICE_STATUS: ({ fields, store }) => {
    const { AccountNumber, LangCode } = fields;
    const account = store.accounts.find(({ OldAccountNo, NewAccountNo }) =>
      [OldAccountNo, NewAccountNo].includes(AccountNumber),
    );
    if (!account) return refuse(NOT_OK, `There is no account ${AccountNumber}.`);
    const { refusal } = account;
    return ok({ status: refusal ? 0 : 1, ErrorMsg: refusal?.[LangCode === 'AR' ? 'AR' : 'EN'] ?? '' });
  },

  /** What is still to be paid for connections that were asked for on this account. */
  GetPrepaidPostpaidOutstanding: ({ plain, store }) => {
    const unpaid = store.requests.filter(
      ({ serviceCode, task, data }) =>
        connectionServices.includes(serviceCode) &&
        waitsForPayment.includes(task?.internalStatusId ?? '') &&
        [data.AccountNumber, data.LegacyID].includes(plain.accountNum),
    );
    return ok(unpaid.length * CONNECTION_FEE);
  },

  GET_CUSTOMER_INFO_SERVICE: ({ fields, store }) => {
    const { accountNumber, islegacy } = fields;
    const name = islegacy === '1' ? 'OldAccountNo' : 'NewAccountNo';
    const account = store.accounts.find((one) => one[name] === accountNumber);
    return account ? ok(account.record) : refuse(NOT_OK, `There is no account ${accountNumber}.`);
  },

  NC_DROPDOWN: ({ fields }) => ok(listsOf(fields.ServiceCode)),
});
