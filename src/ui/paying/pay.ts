import { roundToThirdDecimal } from '../../app/CommonUtils';
import { Form } from '../../app/Form';
import { textOf } from '../../app/JsonHelpers';
import { MyNavigation } from '../../app/MyNavigation';
import type { Numeric } from '../../app/replies/Replies';
import { StatusCodes } from '../../app/StatusCodes';
import { Strings } from '../../app/Strings';
import { keepPayment, settleIfOverdue, settlePayment, unsettledPayments } from '../../app/unsettledPayments';
import { emptyUser, UserManager, type UserModel } from '../../app/UserManager';
import type { AnyScreen } from '../Screen';
import { askForPaymentDetails, outcomeOf } from './outcome';
import { noCard, payBillForm, type CardChoice, type Payment } from './payBillForm';

/** In rials, for each account. */
export const SMALLEST_PAYMENT = 1;

const ENDED_TRANSACTIONS = [2, 3, 4];
const EXPLAINED_REFUSALS: number[] = [StatusCodes.AMOUNT_INVALID, StatusCodes.CUSTOM_INVALID_ERR_MSG];

/** Whether anything is left of an amount once it is rounded for a payment. */
export const isPayable = (amount?: Numeric | null) => Number(roundToThirdDecimal(amount)) > 0;

const paying = new WeakSet<AnyScreen>();

/** Has the server register a payment, and opens its page. One at a time. */
export async function pay(screen: AnyScreen, payment: Payment, card = noCard) {
  if (paying.has(screen)) return;
  paying.add(screen);
  await begin(screen, payment, card).finally(() => paying.delete(screen));
}

async function begin(screen: AnyScreen, payment: Payment, card: CardChoice) {
  if (!isPayable(payment.total)) return screen._showError(Strings.err_msg_valid_amount_to_pay);
  const user = (await UserManager.getInstance().getUserModel()) ?? emptyUser;
  const covers =
    payment.variant === 'fee'
      ? [`${payment.task.ServiceReferenceNumber}/${payment.task.TaskID}`]
      : payment.lines.map(({ newAcntNum, oldAcntNum }) => newAcntNum || oldAcntNum);
  if (!(await noneIsPaidAlready(screen, covers))) return;

  const isChecked = !user.userId || ('topUp' in payment && !!payment.topUp);
  if (isChecked && !(await noneIsInProgress(screen, payment.lines[0].oldAcntNum))) return;

  const trackingId = await register(screen, payment, card, user);
  if (!trackingId) return;
  await keepPayment({ trackingId, userId: user.userId, begunAt: Date.now(), covers, ...toReport(payment) });
  openPage(screen, payment, trackingId);
}

/** An earlier payment for the same that was left without a result may have gone through. Then its result opens. */
async function noneIsPaidAlready(screen: AnyScreen, covers: string[]) {
  for (const earlier of await unsettledPayments()) {
    if (!earlier.covers.some((number) => covers.includes(number))) continue;
    const details = await askForPaymentDetails(screen, earlier.trackingId, Strings.payment_outcome_unknown);
    if (!details) return false;
    const outcome = outcomeOf(details);
    if (outcome === 'paid') {
      MyNavigation.clearStackAndGoToPaymentResult(screen.caller, earlier);
      return false;
    }
    await (outcome === 'failed' ? settlePayment : settleIfOverdue)(earlier.trackingId);
  }
  return true;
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
    operation: user.userId || payment.variant !== 'bill' ? 'PAY_BILL_LOGGED_IN_USER' : 'PAY_BILL',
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
