/*
 * Answers for payments, saved cards and the fees of service requests. Starting a payment is left
 * to the imported handlers; the rest here reads the same stored transactions afterwards, by
 * tracking number or by account. Amounts are kept in baisa and turned into rials only in the
 * answer. The fee answers first find the request by its case number and then ask for its fee.
 */
import dayjs from 'dayjs';

import { answers, done, forGuestsToo, NOT_OK, ok, refuse } from '../answers';
import { inRials } from '../billing/ledger';
import { encipher } from '../cipher';
import { savedCards } from '../payments/cards';
import { caseNumbered, feeOf } from '../payments/fees';
import { openPaymentPage } from '../payments/page';
import { registerPayment } from '../payments/registering';
import { findTransaction, paymentIdOf, transactions } from '../payments/transactions';

const [IN_PROGRESS, ENDED] = [1, 2];
/** For how many minutes an open payment page holds up the next payment of its accounts. */
const PAGE_HOLDS = 5;

export const payments = answers({
  PAY_BILL: forGuestsToo(registerPayment),
  PAY_BILL_LOGGED_IN_USER: registerPayment,
  PAY_BILL_WEB_VIEW: openPaymentPage,

  GET_TRANSACTION_STATUS: ({ fields, store }) => {
    const transaction = findTransaction(store, fields.TrackingId);
    if (!transaction) return refuse(NOT_OK, 'There is no such payment.');
    return ok({
      PaymentStatus: transaction.status,
      TransactionID: paymentIdOf(transaction),
      PaymentFor: transaction.purpose.EN,
      PaymentForAR: transaction.purpose.AR,
      PaymentTypeCode: transaction.card?.family,
      PaymentDate: dayjs(transaction.changedAt).format('YYYY-MM-DDTHH:mm:ss'),
      TotalAmount: Number(inRials(transaction.baisa)),
      Currency: 'OMR',
    });
  },

  CHECK_TRANSACTION_STATUS: forGuestsToo(({ plain: { AccountId }, store, now }) => {
    // diff counts whole minutes, so a page opened 4 minutes 59 seconds ago still holds the account
    // and one of 5 minutes does not. Without this limit, a payment left pending would hold its
    // accounts for good.
    const isInProgress = transactions(store).some(
      ({ status, changedAt, lines }) =>
        status === 'Pending' &&
        dayjs(now).diff(changedAt, 'minute') < PAGE_HOLDS &&
        lines.some(({ account }) => account.OldAccountNo === AccountId),
    );
    // ENDED is also the answer for an account that has no payment at all.
    return ok({ Result: { TransactionStatus: isInProgress ? IN_PROGRESS : ENDED } });
  }),

  Payments_Save_Card: ({ fields, store, user }) => {
    // Fields arrive as text, so the number in the profile is made text before the two are
    // compared.
    if (fields.UserID !== String(user.profile.UserID)) return refuse(NOT_OK, 'Not your cards.');
    return ok(
      savedCards(store)
        .filter(({ userId }) => userId === user.profile.UserID)
        .map(({ token, brand, number, expiry, family }) => ({
          Token: token,
          CardType: encipher(brand),
          CardNumber: encipher(number),
          CardExpiry: encipher(expiry),
          CardFamily: family,
        })),
    );
  },

  Delete_Save_Card: ({ fields, store, user }) => {
    const cards = savedCards(store);
    // The token must match and the card must be this user's, so another customer's token is
    // answered like an unknown one.
    const position = cards.findIndex(({ userId, token }) => userId === user.profile.UserID && token === fields.Token);
    if (position < 0) return refuse(NOT_OK, 'There is no such card.');
    cards.splice(position, 1);
    return done;
  },

  GET_CASE_ACCOUNT_BALANCE: (call) => {
    const request = caseNumbered(call, call.fields.caseID);
    const { AccountId, AccountNumber } = request.data;
    return ok({ currentBalance: inRials(feeOf(request)), accountId: String(AccountId ?? AccountNumber ?? '') });
  },

  /** Every connection is taken to have two meters, which share its fee. */
  GET_CHILD_ACC_DETAILS: (call) => {
    const request = caseNumbered(call, call.fields.CaseId);
    const fee = feeOf(request);
    // The second share is rounded down to a multiple of 10 baisa and the first takes the rest, so
    // the two always add up to the fee. A fee of 5050 gives 2520 and 2530; a fee of 0 gives no
    // meters.
    const half = Math.floor(fee / 20) * 10;
    const shares = fee ? [fee - half, half] : [];
    return ok({
      TotalAmount: Number(inRials(fee)),
      ChildAct: shares.map((baisa, i) => ({
        acctId: `200${request.processId}${i + 1}`,
        balanceAmount: inRials(baisa),
      })),
    });
  },
});
