/*
 * Checks a payment that the app asks for and stores it as an Initiated transaction, answering with
 * its tracking ID. registerPayment checks the payer, the amount and the saved card, then lets one
 * of three builders (fee, top-up or bills) check the purpose and supply the matching part of the
 * record. Each failed check throws a Refusal through demand before anything is pushed, so a
 * refused payment leaves no trace in the list. Amounts are compared in baisa.
 */
import type { Replies } from '@/app/replies/Replies';

import { AMOUNT_INVALID, CUSTOM_ERROR, NOT_OK, ok, Refusal, refuse, type Call } from '../answers';
import { savedCards } from './cards';
import { splitTopUp } from './credit';
import { caseNumbered, feeOf } from './fees';
import { transactions, type Transaction } from './transactions';
import { accountNumbered } from '../areas/bills';
import { inBaisa, inRials, sum } from '../billing/ledger';
import { decipher } from '../cipher';
import { serviceOf } from '../requests/catalogue';

type Line = { oldAcntNum: string; newAcntNum: string; PayAmount: string };
type Subject = Pick<Transaction, 'purpose' | 'lines' | 'isTopUp' | 'fee'>;

/**
 * Tracking IDs count on from here by the length of the list: with two transactions stored, the
 * next is 7000003. They stay unique only as long as nothing is removed from the list singly.
 */
const FIRST_TRACKING_ID = 7_000_001;

/** The app pays in tens of baisa. */
const isPaymentOf = (paid: number, due: number) => paid <= due && due - paid < 10;

/**
 * The assertion in the return type lets the code after a call rely on the condition, as fee does
 * with taskId.
 */
function demand(isSo: unknown, code: Parameters<typeof refuse>[0], otherwise: string): asserts isSo {
  if (!isSo) throw new Refusal(refuse(code, otherwise));
}

const linesOf = ({ fields }: Call): Line[] => JSON.parse(fields.ActData);
const accountOf = (call: Call, { newAcntNum, oldAcntNum }: Line) => accountNumbered(call, newAcntNum || oldAcntNum);

function bills(call: Call, baisa: number): Subject {
  const lines = linesOf(call).map((line) => ({ account: accountOf(call, line), baisa: inBaisa(line.PayAmount) }));
  // For bills of 12345 baisa, 12340 passes with 5 missing; 12335 is refused with 10 missing, and
  // so is 12346 for being too much.
  demand(
    isPaymentOf(baisa, sum(lines.map((line) => line.baisa))),
    AMOUNT_INVALID,
    'The total is not that of its accounts.',
  );
  // Accounts with nothing to pay are dropped only after the sum, which they don't change. The rest
  // keep their exact amounts, so the lines may add up to as much as 9 baisa more than was paid.
  return { purpose: { EN: 'Bill', AR: 'فاتورة' }, lines: lines.filter((line) => line.baisa), isTopUp: false };
}

/**
 * Only the first line counts, and its account gets the whole amount. The net that the app worked
 * out must lie within 10 baisa of what splitTopUp gives now: 9520 against 9530 passes, 9519
 * doesn't.
 */
function topUp(call: Call, baisa: number): Subject {
  const account = accountOf(call, linesOf(call)[0]);
  const net = inBaisa(decipher(JSON.parse(call.fields.TopupData).netTopUpCurrency) ?? '');
  demand(
    net > 0 && Math.abs(net - splitTopUp(call.store, account, baisa).net) <= 10,
    AMOUNT_INVALID,
    'The top-up was calculated for another amount.',
  );
  return { purpose: { EN: 'Top-up', AR: 'تعبئة رصيد' }, lines: [{ account, baisa }], isTopUp: true };
}

function fee(call: Call, baisa: number): Subject {
  const request = caseNumbered(call, call.plain.ProcessID);
  const [due, taskId] = [feeOf(request), request.task?.id];
  demand(taskId && due && request.userId === call.user?.profile.UserID, CUSTOM_ERROR, 'This request waits for no fee.');
  const { PaymentFor, ServiceType, ServiceRequestNo } = call.plain;
  demand(
    PaymentFor && ServiceType && ServiceRequestNo === request.number,
    NOT_OK,
    'The fee does not name its request.',
  );
  // The match is by task, so a later task of the same request can have a fee of its own. Failed
  // and cancelled attempts don't stand in the way of another try.
  const isPaid = transactions(call.store).some((one) => one.fee?.taskId === taskId && one.status === 'Success');
  demand(!isPaid, CUSTOM_ERROR, 'This fee has been paid.');
  // The mere presence of the field makes it a down payment, which may be any amount up to the fee.
  const isDownPayment = 'PostpaidInstallmentAmount' in call.fields;
  demand(isDownPayment ? baisa <= due : isPaymentOf(baisa, due), AMOUNT_INVALID, `The fee is ${inRials(due)} OMR.`);
  return { purpose: serviceOf(request.serviceCode).name, lines: [], isTopUp: false, fee: { request, taskId } };
}

/** Notes what is to be paid. The money moves on the payment page. */
export function registerPayment(call: Call) {
  const { fields, plain, store, user, now } = call;
  const userId = user?.profile.UserID;
  demand(userId ? plain.UserID === String(userId) : !fields.UserID, NOT_OK, 'Not your payment.');
  const baisa = inBaisa(plain.totalPayAmt);
  demand(baisa > 0, AMOUNT_INVALID, 'The amount is not valid.');
  const card = savedCards(store).find((one) => one.userId === userId && one.token === fields.PaymentToken);
  demand(card || !fields.PaymentToken, CUSTOM_ERROR, 'This card is no longer saved.');

  // ProcessID is looked at first, so a payment that has it is a fee whatever Istopup says.
  const subject = 'ProcessID' in fields ? fee : plain.Istopup === 'true' ? topUp : bills;
  const trackingId = String(FIRST_TRACKING_ID + transactions(store).length);
  transactions(store).push({
    ...subject(call, baisa),
    trackingId,
    userId,
    language: plain.LanguageCode === 'AR' ? 'AR' : 'EN',
    baisa,
    card,
    savesCard: fields.SaveCard === 'true',
    status: 'Initiated',
    changedAt: now,
  });
  return ok<Replies['PAY_BILL']>([{ TrackingID: trackingId }]);
}
