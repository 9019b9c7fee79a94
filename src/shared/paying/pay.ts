import { roundToThirdDecimal } from '@/app/helpers/CommonUtils';
import { readDate, SERVER_DATE_FORMAT } from '@/app/helpers/DateFormatter';
import { textOf } from '@/app/helpers/JsonHelpers';
import { MyNavigation } from '@/app/navigation/MyNavigation';
import type { Numeric } from '@/app/replies/Replies';
import { Form } from '@/app/server/Form';
import { StatusCodes } from '@/app/server/StatusCodes';
import { emptyUser, UserManager, type UserModel } from '@/app/session/UserManager';
import { fillIn, Strings } from '@/app/texts/Strings';
import type { AnyScreen } from '@/ui/screen/Screen';

import { findOut } from './followUp';
import { concernsSame, isForgotten, whatComesFirst, type PlannedPayment } from './outcome';
import { noCard, payBillForm, type AccountLine, type CardChoice, type Payment } from './payBillForm';
import { changeNote, paymentNotes } from './paymentNotes';

/** In rials, for each account. */
export const SMALLEST_PAYMENT = 1;

const ENDED_TRANSACTIONS = [2, 3, 4];
const EXPLAINED_REFUSALS: number[] = [StatusCodes.AMOUNT_INVALID, StatusCodes.CUSTOM_INVALID_ERR_MSG];

/** Whether anything is left of an amount once it is rounded for a payment. */
export const isPayable = (amount?: Numeric | null) => Number(roundToThirdDecimal(amount)) > 0;

const paying = new WeakSet<AnyScreen>();

/** Has the server register a payment, and opens its page. One at a time. */
export async function pay(screen: AnyScreen, payment: Payment, card = noCard) {
  if (paying.has(screen) || !screen.isOnTop) return;
  paying.add(screen);
  await screen.whileLoading(begin(screen, payment, card)).finally(() => paying.delete(screen));
}

async function begin(screen: AnyScreen, payment: Payment, card: CardChoice) {
  if (!isPayable(payment.total)) return screen._showError(Strings.err_msg_valid_amount_to_pay);
  if (payment.variant !== 'fee' && payment.lines.some((line) => !accountOf(line).OldAccountNo))
    return screen._showError(Strings.err_msg_outstanding_not_available);
  const user = (await UserManager.getInstance().getUserModel()) ?? emptyUser;
  const isTopUp = 'topUp' in payment && !!payment.topUp;
  const subject = { userId: user.userId, covers: payment.lines.map(accountOf), isTopUp, ...toReport(payment) };
  const isDebt = subject.covers.some(({ owed }) => owed);
  // A request without a date can be older than any payment.
  const savedAt =
    'task' in payment && isDebt ? Number(readDate(payment.task.Date, SERVER_DATE_FORMAT) ?? 0) : undefined;
  const planned = { ...subject, owedAt: payment.owedAt, savedAt };

  if ((!user.userId || isTopUp) && !(await noneIsInProgress(screen, accountOf(payment.lines[0]).OldAccountNo))) return;
  const settled = new Set<string>();
  if (!(await isFree(screen, planned, settled))) return;

  const trackingId = await register(screen, payment, card, user);
  if (!trackingId) return;
  await changeNote(trackingId, () => ({ trackingId, begunAt: Date.now(), ...subject }));
  // Another tab may have begun or made the same payment meanwhile.
  if (await isFree(screen, planned, settled.add(trackingId))) openPage(screen, payment, trackingId);
  else await changeNote(trackingId, () => undefined);
}

/** A fee doesn't say which of its numbers it gives. */
const accountOf = ({ oldAcntNum, newAcntNum, PayAmount, owed }: AccountLine) => ({
  OldAccountNo: textOf(oldAcntNum || newAcntNum).trim(),
  NewAccountNo: oldAcntNum ? textOf(newAcntNum).trim() : undefined,
  ...(isPayable(owed) && {
    owed: roundToThirdDecimal(String(owed)),
    left: roundToThirdDecimal(Number(owed) - Number(PayAmount)),
  }),
});

/** Stands for earlier payments of which the notes say nothing. */
const UNKNOWN = '';

/**
 * Whether no earlier payment on this device, whoever made it, speaks against this one. Else its result opens, or the
 * customer is asked. The settled ones are passed over.
 */
async function isFree(screen: AnyScreen, planned: PlannedPayment, settled: Set<string>) {
  const notes = await paymentNotes();
  const earlier = notes?.filter((note) => concernsSame(note, planned) && !settled.has(note.trackingId)) ?? [];
  const found = await Promise.all(earlier.map(async (note) => (await findOut(screen, note)).note));
  // Whoever has signed in meanwhile neither pays nor is shown anything.
  if (!screen.isOnTop) return false;

  const comesFirst = (what: 'result' | 'question') =>
    found.filter((note) => whatComesFirst(note, planned, Date.now()) === what);
  const [result] = comesFirst('result');
  if (result) {
    MyNavigation.clearStackAndGoToPaymentResult(screen.caller, result);
    return false;
  }
  const doubts = comesFirst('question').map(({ trackingId }) => trackingId);
  if ((!notes || isForgotten(planned, Date.now())) && !settled.has(UNKNOWN)) doubts.push(UNKNOWN);
  if (doubts.length && !(await wantsToPay(screen, doubts))) return false;
  for (const id of [...found.map(({ trackingId }) => trackingId), ...doubts]) settled.add(id);
  return true;
}

function wantsToPay(screen: AnyScreen, doubts: string[]) {
  const id = doubts.filter((one) => one !== UNKNOWN).join(', ');
  return screen.confirm(
    id
      ? { text: fillIn(Strings.payment_again_question, { id }), yesText: Strings.payment_again }
      : { text: Strings.payment_unreadable_question, yesText: Strings.pay_now },
  );
}

async function noneIsInProgress(screen: AnyScreen, oldAccountNumber: string) {
  let hasEnded = false;
  await screen.callServer({
    operation: 'CHECK_TRANSACTION_STATUS',
    form: new Form().cipher('AccountId', oldAccountNumber),
    failures: 'plain',
    onSuccess: ({ Result }) => {
      hasEnded = ENDED_TRANSACTIONS.includes(Number(Result.TransactionStatus));
      if (!hasEnded) screen._showError(Strings.payment_in_progress);
    },
  });
  return hasEnded;
}

/** No money moves yet: one whose answer is lost can be sent again. */
async function register(screen: AnyScreen, payment: Payment, card: CardChoice, user: UserModel) {
  let trackingId = '';
  await screen.callServer({
    operation: user.userId || payment.variant !== 'account' ? 'PAY_BILL_LOGGED_IN_USER' : 'PAY_BILL',
    form: payBillForm(payment, card, user),
    failures: 'plain',
    refused: ({ StatusCode, Data }) =>
      (EXPLAINED_REFUSALS.includes(Number(StatusCode)) && textOf(Data).trim()) || Strings.err_msg_some_error_occurred,
    onSuccess: (data) => {
      trackingId = textOf(data[0]?.TrackingID);
      if (!trackingId) screen._showErrorDialog(false);
    },
  });
  return trackingId;
}

function toReport(payment: Payment) {
  if (payment.variant !== 'fee') return {};
  const { ServiceCode, ProcessId, TaskID, ServiceReferenceNumber } = payment.task;
  return { task: { ServiceCode, ProcessId, TaskID, ServiceReferenceNumber }, accountId: payment.accountId };
}

function openPage({ caller }: AnyScreen, payment: Payment, trackingId: string) {
  if (payment.variant === 'group') MyNavigation.goToPaymentStatus(caller, trackingId, true, payment.onReturn);
  else if (payment.variant === 'fee')
    MyNavigation.goToPaymentStatus(caller, trackingId, false, null, payment.task, payment.accountId, payment.tag);
  else MyNavigation.goToPaymentStatus(caller, trackingId);
}
