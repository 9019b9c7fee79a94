/*
 * Answers the requests about bills: a summary, the amount owed, the details of one bill, its PDF
 * and its delivery by e-mail. Accounts are looked up by number in the ledger, and their bills are
 * worked out for the time of the call, so nothing is kept here between requests. A bill is then
 * picked by its BID. The account lookup and the outstanding amount serve the groups area as well.
 */
import dayjs from 'dayjs';

import type { AccountBillSummary, OutstandingInfo } from '@/app/replies/bills';

import { answers, done, forGuestsToo, NOT_OK, ok, Refusal, refuse, type Call } from '../answers';
import { billPdf } from '../billing/billPdf';
import { billsOf } from '../billing/bills';
import { accountsNumbered, balanceOf, idOf, inRials, paymentsOf } from '../billing/ledger';
import type { Account } from '../seed/accounts';

/**
 * Goes out as Code when a number fits more than one account; no bills are sent with it.
 */
const SEVERAL_ACCOUNTS = 6;
/**
 * Goes out as the status, in place of 1, when the balance is null.
 */
const BALANCE_UNKNOWN = -98;
export const [FOUND, NO_DATA] = [200, 204];

/** The one account of that number, old or new. Refuses the request when there is none. */
export function accountNumbered({ store }: Pick<Call, 'store'>, number: string): Account {
  // Taking the first two matches is enough to tell none, one and several apart. A number shared by
  // several accounts is refused just like an unknown one.
  const [account, another] = accountsNumbered(store, number);
  if (!account || another) throw new Refusal(refuse(NOT_OK, `There is no account ${number}.`));
  return account;
}

/**
 * The first entry of paymentsOf is reported as the last payment, so that list must start with the
 * newest. Without payments both the amount and the date are null. An unknown balance is null too,
 * which keeps it distinct from a balance of zero.
 */
export function outstandingOf(account: Account, now: Date): OutstandingInfo {
  const { record, OldAccountNo, isBalanceUnknown } = account;
  const [payment] = paymentsOf(account, now);
  return {
    totalBalance: isBalanceUnknown ? null : inRials(balanceOf(account)),
    status: isBalanceUnknown ? BALANCE_UNKNOWN : 1,
    customerName: record.personName,
    customerNamePrim: record.personNameArabic,
    customerNameAlt: record.personName,
    accountId: idOf(account),
    legencyID: OldAccountNo,
    lastPaymentAmount: payment ? Number(inRials(payment.baisa)) : null,
    lastPaymentDate: payment ? dayjs(payment.paidAt).format('YYYY-MM-DD') : null,
  };
}

/**
 * Unlike accountNumbered, this does not refuse an unknown or shared number but describes the case
 * in the reply. Mn limits how many bills are sent, counted from the start of billsOf; if it is not
 * a number, slice takes it as 0 and the list is empty.
 */
function summary({ plain, store, now }: Call) {
  const [account, another] = accountsNumbered(store, plain.AccountNumber);
  if (!account) return ok<AccountBillSummary>({ Accountexist: false });
  if (another) return ok<AccountBillSummary>({ Accountexist: true, Code: SEVERAL_ACCOUNTS });
  return ok<AccountBillSummary>({
    Accountexist: true,
    isAMR: account.hasSmartMeter,
    LegacyAccount: account.OldAccountNo,
    BillList: billsOf(account, now)
      .slice(0, Number(plain.Mn))
      .map((bill) => ({ Bill: JSON.stringify(bill) })),
  });
}

/** The payment of a whole group names the number otherwise. */
const amountOwed = (call: Call) =>
  ok<OutstandingInfo>(outstandingOf(accountNumbered(call, call.plain.actNum ?? call.plain.accountNum), call.now));

/**
 * An account that can't be settled on throws a Refusal, while a missing bill gives undefined,
 * which the callers have to handle.
 */
const findBill = (call: Call, accountNumber: string, key: string) =>
  billsOf(accountNumbered(call, accountNumber), call.now).find(({ BID }) => BID === key);

function billFile(call: Call) {
  const bill = findBill(call, call.plain.AccNum, call.plain.billID);
  return ok<{ File64: string | null }>({ File64: bill ? billPdf(bill).toString('base64') : null });
}

export const bills = answers({
  GET_ACCOUNT_BILL_INFO_V1: summary,
  GET_ACCOUNT_BILL_INFO_V1_LOGGED_IN_USER: summary,

  GET_SERVICE_TYPE: ({ plain, store }) =>
    ok({ ServiceType: accountsNumbered(store, plain.accountNumber)[0]?.record.serviceTypeFlg }),

  GET_ACCOUNT_OUTSTANDING_AMOUNT: amountOwed,
  GET_OUTSTANDING_FOR_PREPAID_GUEST: amountOwed,
  GET_OUTSTANDING_FOR_PREPAID_LOGGEDIN: amountOwed,

  // UserId arrives as text, hence the String around the token's id. Content is JSON inside the
  // reply, and an empty string goes with NO_DATA.
  GET_VIEW_BILL_DATA_INFO: (call) => {
    const { fields, plain, user } = call;
    if (fields.UserId !== String(user.profile.UserID)) return refuse(NOT_OK, 'Not your bill.');
    const bill = findBill(call, plain.ccbAccount, plain.BillId);
    return ok({ IntegrationStatus: bill ? FOUND : NO_DATA, Content: bill ? JSON.stringify(bill) : '' });
  },

  DOWNLOAD_BILL_PDF: forGuestsToo(billFile),
  DOWNLOAD_BILL_PDF_LOGGED_IN_USER: billFile,

  EMAIL_BILL: (call) => {
    const { Accountnumber, billID, EmailId, UserName, TatalAmount } = call.plain;
    const bill = findBill(call, Accountnumber, billID);
    if (!bill) return refuse(NOT_OK, 'There is no such bill.');
    // Reached only with a bill in hand, as the message needs its month. The amount and the due
    // date are repeated from the request.
    call.notify(
      EmailId,
      `Dear ${UserName}, your water bill of ${bill.BillMonth} for account ${Accountnumber} is attached. ` +
        `${TatalAmount} OMR are due by ${call.fields.DueDate}.`,
    );
    return done;
  },
});
