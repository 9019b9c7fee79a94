import dayjs from 'dayjs';

import type { PaymentRow } from '@/app/replies/dashboard';

import { answers, ok, type Call } from '../answers';
import { accountNumbered } from './bills';
import { accountsOf } from './dashboard';
import { chargesOf, inRials, paymentsOf } from '../billing/ledger';
import { paymentIdOf, transactions } from '../payments/transactions';
import type { Account, Payment } from '../seed/accounts';

type Paid = Payment & { on: string };

const BILLS_IN_STATEMENT = 12;
const ON_DASHBOARD = 10;

const paymentsOn = (accounts: Account[], now: Date): Paid[] =>
  accounts.flatMap((account) => paymentsOf(account, now).map((payment) => ({ ...payment, on: account.OldAccountNo })));

/** What the customer paid on no account of their own: fees, and the bills of others. */
function paymentsElsewhere({ store, user }: Call, own: Account[]): Paid[] {
  const records = new Set(own.map(({ record }) => record));
  return transactions(store).flatMap((transaction) => {
    const { userId, changedAt: paidAt, baisa, fee, lines } = transaction;
    const id = paymentIdOf(transaction);
    if (!id || userId !== user?.profile.UserID) return [];
    if (fee) return [{ id, paidAt, baisa, on: fee.request.number }];
    return lines
      .filter(({ account }) => !records.has(account.record))
      .map((line) => ({ id, paidAt, baisa: line.baisa, on: line.account.OldAccountNo }));
  });
}

const latestFirst = (payments: Paid[]) => payments.sort((a, b) => b.paidAt.getTime() - a.paidAt.getTime());

const toRow = ({ paidAt, on, baisa, id }: Paid): PaymentRow => ({
  PaymentDate: dayjs(paidAt).format('DD-MM-YYYY'),
  AccountNum: on,
  PaymentID: id,
  PaymentAmount: inRials(baisa),
});

const dayOf = (text: string) => dayjs(text.split('-').reverse().join('-'));

/** The payments of the one ledger, in the three ways in which the app lists them. */
export const statements = answers({
  /** The oldest first, from the first of the bills that a summary holds. */
  GET_STATEMENT_API: (call) => {
    const account = accountNumbered(call, call.fields.actNum);
    const since = chargesOf(account, call.now).slice(0, BILLS_IN_STATEMENT).at(-1)?.issuedAt;
    return ok(
      paymentsOf(account, call.now)
        .filter(({ paidAt }) => !since?.isAfter(paidAt))
        .reverse()
        .map(({ id, paidAt, baisa }) => ({
          DocumentNumber: id,
          DocumentDate: dayjs(paidAt).format('DD/MM/YYYY'),
          Credit: inRials(-baisa),
        })),
    );
  },

  GET_TRANSACTION_HISTORY: (call) => {
    const own = accountsOf(call);
    return ok(latestFirst([...paymentsOn(own, call.now), ...paymentsElsewhere(call, own)]).map(toRow));
  },

  /** The dashboard names no days, not even empty ones, and gets only the latest. */
  GET_DASHBOARD_PAYMENT_HISTORY: (call) => {
    const { accountNum, fromDate, toDate } = call.fields;
    const from = fromDate ? dayOf(fromDate).valueOf() : -Infinity;
    const to = toDate ? dayOf(toDate).endOf('day').valueOf() : Infinity;
    return ok(
      latestFirst(paymentsOn(accountsOf(call, accountNum), call.now))
        .filter(({ paidAt }) => paidAt.getTime() >= from && paidAt.getTime() <= to)
        .slice(0, fromDate === undefined ? ON_DASHBOARD : undefined)
        .map(toRow),
    );
  },
});
