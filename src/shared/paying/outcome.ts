import { isRealText } from '@/app/helpers/JsonHelpers';
import type { PaymentDetails } from '@/app/replies/payments';

import type { PaymentNote, PaymentOutcome } from './paymentNotes';

// What became of a payment, and for how long it is followed. Nothing else decides either.

const HOUR = 60 * 60 * 1000;
/** No bank takes longer. */
const BANK_TIME = HOUR;
/** For how long a screen that was left open, as in another tab, may still offer a bill that has been paid. */
const LEFT_OPEN = 7 * 24 * HOUR;
/** For a payment whose end the server never tells. */
const LONGEST_WAIT = 90 * 24 * HOUR;

const isOlderThan = (time: number, { activeAt }: PaymentNote) => Date.now() - activeAt >= time;

const holdsSomething = (details?: PaymentDetails): details is PaymentDetails =>
  isRealText(details?.PaymentStatus) || Number(details?.TotalAmount) > 0;

const isPending = (details?: PaymentDetails) => /pending/i.test(String(details?.PaymentStatus));

function outcomeBy(details: PaymentDetails, note: PaymentNote): PaymentOutcome {
  const { PaymentStatus } = details;
  if (PaymentStatus === 'Success' || PaymentStatus === 'success') return 'paid';
  if (/^\s*fail/i.test(String(PaymentStatus))) return 'failed';
  if (note.hasPageEnded) return 'cancelled';
  return isOlderThan(BANK_TIME, note) && !isPending(details) ? 'cancelled' : 'unknown';
}

/** A note in the light of the details that have just come, if any, and whether it has done its work. */
export function judge(note: PaymentNote, details?: PaymentDetails): { note: PaymentNote; isOver: boolean } {
  const isNews = note.outcome !== 'paid' && holdsSomething(details);
  const judged = isNews ? { ...note, details, outcome: outcomeBy(details, note) } : { ...note };
  if (isNews && judged.outcome === 'paid') judged.activeAt = Date.now();
  return { note: judged, isOver: isOver(judged, isNews) };
}

function isOver(note: PaymentNote, isNews: boolean) {
  if (note.outcome === 'failed') return true;
  // One that is not paid can still become so.
  if (note.outcome !== 'paid') return isOlderThan(isNews && !isInDoubt(note) ? BANK_TIME : LONGEST_WAIT, note);
  return !isToBeTold(note) && isOlderThan(note.task ? BANK_TIME : LEFT_OPEN, note);
}

/** Whether it has paid what is about to be paid: a fee, or an amount that was looked up at `owedAt`. */
export const hasPaid = (note: PaymentNote, owedAt = Infinity) =>
  note.outcome === 'paid' && (isToBeTold(note) || !!note.task || note.activeAt > owedAt);

/** Whether the customer is to be warned of it before paying for the same again. */
export function isInDoubt(note: PaymentNote) {
  if (note.outcome === 'paid') return note.told !== 'paid' && !note.isPassedOver;
  // The bank's word may reach the server after the page has ended.
  if (note.outcome === 'cancelled') return isPending(note.details) && !isOlderThan(BANK_TIME, note);
  return note.outcome === 'unknown' && !(note.isPassedOver && isOlderThan(BANK_TIME, note));
}

export const awaitsReport = ({ outcome, task, isReported }: PaymentNote) => outcome === 'paid' && !!task && !isReported;

/** Whether its result opens by itself: once, again when it turns out paid, and while its request doesn't know that. */
export const isToBeTold = (note: PaymentNote) =>
  !note.told || (note.outcome === 'paid' && note.told !== 'paid') || awaitsReport(note);
