import { roundToThirdDecimal } from '@/app/helpers/CommonUtils';
import { textOf } from '@/app/helpers/JsonHelpers';
import { MyNavigation } from '@/app/navigation/MyNavigation';
import type { Numeric } from '@/app/replies/Replies';
import { Form } from '@/app/server/Form';
import { StatusCodes } from '@/app/server/StatusCodes';
import { emptyUser, UserManager, type UserModel } from '@/app/session/UserManager';
import { fillIn, Strings } from '@/app/texts/Strings';
import type { AnyScreen } from '@/ui/screen/Screen';

import { findOut, learn } from './followUp';
import { hasPaid, isInDoubt } from './outcome';
import { noCard, payBillForm, type AccountLine, type CardChoice, type Payment } from './payBillForm';
import { changeNote, newNote, paymentNotes, type PaymentNote } from './paymentNotes';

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
  await begin(screen, payment, card).finally(() => paying.delete(screen));
}

async function begin(screen: AnyScreen, payment: Payment, card: CardChoice) {
  if (!isPayable(payment.total)) return screen._showError(Strings.err_msg_valid_amount_to_pay);
  if (payment.variant !== 'fee' && payment.lines.some((line) => !numbersOf(line).length))
    return screen._showError(Strings.err_msg_outstanding_not_available);
  const user = (await UserManager.getInstance().getUserModel()) ?? emptyUser;
  const subject = { covers: coversOf(payment), ...toReport(payment) };

  const earlier = await earlierPayments(screen, subject);
  const paid = earlier.find((note) => overlap(note.covers, subject.covers) && hasPaid(note, payment.owedAt));
  if (paid) return MyNavigation.clearStackAndGoToPaymentResult(screen.caller, paid);

  const isChecked = !user.userId || ('topUp' in payment && !!payment.topUp);
  if (isChecked && !(await noneIsInProgress(screen, numbersOf(payment.lines[0])[0]))) return;
  const doubts = earlier.filter(isInDoubt);
  if (doubts.length && !(await wantsToPayAgain(screen, doubts))) return;

  const trackingId = await register(screen, payment, card, user);
  if (!trackingId) return;
  await changeNote(trackingId, () => ({ ...newNote(trackingId), userId: user.userId, ...subject }));
  for (const doubt of doubts) learn(doubt, { isPassedOver: true });
  openPage(screen, payment, trackingId);
}

/** The old one first. */
const numbersOf = ({ oldAcntNum, newAcntNum }: AccountLine) =>
  [oldAcntNum, newAcntNum].map((number) => textOf(number).trim()).filter(Boolean);

const coversOf = (payment: Payment) =>
  payment.variant === 'fee'
    ? [`${payment.task.ServiceReferenceNumber}/${payment.task.TaskID}`]
    : payment.lines.flatMap(numbersOf);

type Subject = Pick<PaymentNote, 'covers' | 'accountId'>;

/** A fee can be what its account owes, as with a new meter or a payment plan. */
const concernsOf = ({ covers, accountId }: Subject) => (accountId ? [...covers, accountId.trim()] : covers);

const overlap = (these: string[], those: string[]) => these.some((one) => those.includes(one));

/** Those that concern any of the same, whoever began them on this device, as they stand now. */
async function earlierPayments(screen: AnyScreen, subject: Subject) {
  const notes = (await paymentNotes()).filter((note) => overlap(concernsOf(note), concernsOf(subject)));
  if (!notes.length) return [];
  screen._showLoading();
  const found = await Promise.all(notes.map((note) => findOut(screen, note))).finally(screen._hideLoading);
  return found.map(({ note }) => note);
}

const wantsToPayAgain = (screen: AnyScreen, doubts: PaymentNote[]) =>
  screen.confirm({
    text: fillIn(Strings.payment_again_question, { id: doubts.map(({ trackingId }) => trackingId).join(', ') }),
    yesText: Strings.payment_again,
  });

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
