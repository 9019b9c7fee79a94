import { isSameAccount } from '@/app/helpers/accountNumbers';
import { readDate } from '@/app/helpers/DateFormatter';
import { isRealText, requestNumberOf, textOf } from '@/app/helpers/JsonHelpers';
import type { PaymentDetails } from '@/app/replies/payments';
import type { TaskItem } from '@/app/replies/tracking';
import type { Outcome } from '@/app/server/callServer';

// What follows from the note of a payment. Nothing else decides it, and nothing here has a screen, a store or a clock:
// - A payment is open until the server names its end, for a week at most. What it has not named by then was never paid.
//   Until then nothing that the payment covers is paid again unasked.
// - What the server calls paid is told to the one who paid it, once, however late it comes.
// - A paid fee is reported until its request has taken that. Until then nobody pays it again unasked.
// - Nobody is kept from paying for ever: in the end it is a question.

type PaymentOutcome = 'paid' | 'failed' | 'cancelled' | 'unknown';

/** Only what happened. What follows from it is worked out anew each time. */
export type PaymentNote = {
  trackingId: string;
  /** 0 for a guest. */
  userId: number;
  /** The accounts that it pays for. Where it pays a debt of theirs: what they owed before, and what is left of that. */
  covers: { OldAccountNo?: string; NewAccountNo?: string; owed?: string; left?: string }[];
  /** What the report of a fee needs. */
  task?: Partial<Pick<TaskItem, 'ServiceCode' | 'ProcessId' | 'TaskID' | 'ServiceReferenceNumber'>>;
  accountId?: string;
  isTopUp?: boolean;
  begunAt: number;
  /** The time that the server's first answer names. The device's clock may have been behind when the payment began. */
  datedAt?: number;

  /** The page reached its last address. */
  hasPageEnded?: boolean;
  /** The latest that say something, and an end rather than none. */
  details?: PaymentDetails;
  /** When it came to that end, or when the request has taken the fee. */
  endedAt?: number;
  /** When it was last asked what the server then answered, be that nothing. */
  askedAt?: number;
  /** When it first refused to say, a week after the payment or later. */
  refusedAt?: number;
  /** What the customer was last shown as its result. */
  told?: PaymentOutcome;
  /** A report of the fee has left, and may have arrived. */
  hasBeenSent?: boolean;
  /** The request has taken it. */
  isReported?: boolean;
  /** A day after the note was first found to be over. */
  goesAt?: number;
};

const DAY = 24 * 60 * 60 * 1000;

/** No bank takes longer. */
const LONGEST_PAYMENT = 7 * DAY;

/**
 * For how long an ended payment is remembered: the server may still name the old amount, a screen may have been left
 * open with it, and a bank may correct itself.
 */
const AFTERMATH = 7 * DAY;

/** For how long a paid debt is remembered, for the sake of requests whose fee it is. */
const LONGEST_REQUEST = 180 * DAY;

const CANCELLED =
  /^\s*(cancell?ed|declined|expired|rejected|refused|denied|aborted|voided|time(d )?out|reversed|refunded)\b/i;

/** The end that a status names, if it names one. */
function endIn(details?: PaymentDetails): PaymentOutcome | undefined {
  const status = String(details?.PaymentStatus);
  if (status === 'Success' || status === 'success') return 'paid';
  if (/^\s*fail/i.test(status)) return 'failed';
  return CANCELLED.test(status) ? 'cancelled' : undefined;
}

const saysSomething = (details?: PaymentDetails): details is PaymentDetails =>
  isRealText(details?.PaymentStatus) || Number(details?.TotalAmount) > 0;

/** What asking leaves in a note. After the week, one refusal may be a bad moment; one that lasts a day is an answer. */
export function asked(note: PaymentNote, { kind }: Outcome, askedAt: number): Partial<PaymentNote> {
  const { begunAt, refusedAt = askedAt } = note;
  if (kind === 'ok' || (kind === 'refused' && askedAt - refusedAt >= DAY)) return { askedAt };
  return kind === 'refused' && askedAt - begunAt >= LONGEST_PAYMENT ? { refusedAt: Math.min(refusedAt, askedAt) } : {};
}

/** A note with what the server has just answered, if that says anything new. */
export function informed(note: PaymentNote, details: PaymentDetails | undefined, now: number): PaymentNote {
  const [known, end] = [endIn(note.details), endIn(details)];
  if (!saysSomething(details) || known === 'paid' || (known && !end)) return note;
  // The app may learn of it long after the bank, whose clock may be ahead. Its own may be behind.
  const date = readDate(details.PaymentDate)?.getTime();
  const endedAt = known === end ? note.endedAt : Math.max(Math.min(date ?? now, now), note.begunAt);
  return { ...note, details, datedAt: note.datedAt ?? date, endedAt };
}

const isPaid = ({ details }: PaymentNote) => endIn(details) === 'paid';

function wasNeverPaid({ details, begunAt, datedAt = 0, askedAt = 0 }: PaymentNote) {
  // A date that lies ahead says nothing of its age: either clock may be wrong.
  const isAhead = datedAt - askedAt > DAY;
  return !endIn(details) && askedAt - Math.max(begunAt, isAhead ? 0 : datedAt) >= LONGEST_PAYMENT;
}

/** What its result says. To the customer, a payment whose page has ended without success or failure is cancelled. */
export const outcomeOf = (note: PaymentNote): PaymentOutcome =>
  endIn(note.details) ?? (note.details && (note.hasPageEnded || wasNeverPaid(note)) ? 'cancelled' : 'unknown');

/** Whether its result opens by itself: once, and again when it turns out paid. */
export const isToBeTold = (note: PaymentNote) =>
  !wasNeverPaid(note) && (!note.told || (isPaid(note) && note.told !== 'paid'));

/** Whether the server can have news of it. The result of a fresh one asks by itself when it opens. */
export const mayHaveChanged = (note: PaymentNote, now: number) =>
  !isPaid(note) && !wasNeverPaid(note) && (!!note.told || now - note.begunAt >= LONGEST_PAYMENT);

export const awaitsReport = (note: PaymentNote) => isPaid(note) && !!note.task && !note.isReported;

/** A request that wants anything of its customer may still want the fee, also under the number of another task. */
const wantsNothing = ({ task }: PaymentNote, tasks: Outcome<TaskItem[]>) =>
  tasks.kind === 'ok' &&
  Array.isArray(tasks.reply.Data) &&
  tasks.reply.Data.map((row) => textOf(row?.ServiceReferenceNumber)).every(
    (number) => number && number !== textOf(task?.ServiceReferenceNumber),
  );

/** Whether a request has taken the report of its fee: it says so, or refuses a repeated one and wants nothing more. */
export function hasTaken(note: PaymentNote, answer: Outcome, tasks?: Outcome<TaskItem[]>) {
  if (answer.kind === 'ok') return !['', '0'].includes(requestNumberOf(answer.reply.Data));
  return answer.kind === 'refused' && !!note.hasBeenSent && !!tasks && wantsNothing(note, tasks);
}

/** When the note may go. */
export function isOver(note: PaymentNote, now: number) {
  const { details, endedAt = 0, covers } = note;
  const mayBeFee = isPaid(note) && covers.some(({ owed }) => owed);
  const hasServed = now - endedAt >= (mayBeFee ? LONGEST_REQUEST : AFTERMATH);
  return wasNeverPaid(note) || (hasServed && !!endIn(details) && !isToBeTold(note) && !awaitsReport(note));
}

/** The note, unless it was over a day ago too: at first only the clock may have been put right. */
export function remembered(stored: PaymentNote, now: number): PaymentNote[] {
  const { askedAt = 0 } = stored;
  // Asked under a clock that was ahead, it may still be open. No other time is rewritten: now the clock may be behind.
  const note = askedAt - now > DAY ? { ...stored, askedAt: now } : stored;
  if (!isOver(note, now)) return [note];
  const goesAt = Math.min(note.goesAt ?? Infinity, now + DAY);
  return now < goesAt ? [{ ...note, goesAt }] : [];
}

/** A payment that is about to be made. */
export type PlannedPayment = Pick<PaymentNote, 'userId' | 'covers' | 'task' | 'isTopUp'> & {
  /** When its amounts were looked up. */
  owedAt?: number;
  /** When the request was made whose fee is what its account owes: it may have saved the amount then. */
  savedAt?: number;
};

/** Whether it may have been made already by one that is forgotten. */
export const isForgotten = ({ owedAt }: PlannedPayment, now: number) => !!owedAt && now - owedAt >= AFTERMATH;

const agree = (one?: string, other?: string) => !!one && one === other;

type Account = PaymentNote['covers'][number];

const sharesAccount = (one: PlannedPayment, other: PlannedPayment, isSo = (_one: Account, _other: Account) => true) =>
  one.covers.some((a) => other.covers.some((b) => isSameAccount(a, b) && isSo(a, b)));

const isSameRequest = (one: PlannedPayment, other: PlannedPayment) =>
  agree(one.task?.ServiceReferenceNumber, other.task?.ServiceReferenceNumber);

/** A fee can be what its account owes, as with a new meter or a payment plan. */
export const concernsSame = (one: PlannedPayment, other: PlannedPayment) =>
  sharesAccount(one, other) || isSameRequest(one, other);

/** Whether this pays again what has been paid, as far as amounts tell that were known so long after that. */
function paysAgain(paid: PaymentNote, planned: PlannedPayment, timeAfter: number) {
  // Each buys more.
  if (paid.isTopUp && planned.isTopUp) return false;
  const mayBeNamed = timeAfter < AFTERMATH || awaitsReport(paid);
  const isOwedStill = (then: Account, now: Account) =>
    timeAfter < 0 ? Number(now.owed) > Number(then.left) : mayBeNamed && Number(now.owed) >= Number(then.owed);
  return sharesAccount(paid, planned, isOwedStill) || agree(paid.task?.TaskID, planned.task?.TaskID);
}

/** What an earlier payment puts before another one for the same: its result, a question, or nothing. */
export function whatComesFirst(earlier: PaymentNote, planned: PlannedPayment, now: number) {
  const end = endIn(earlier.details);
  if (!end && !wasNeverPaid(earlier)) return 'question';
  if (end !== 'paid') return undefined;
  const { endedAt = 0 } = earlier;
  const { owedAt = now, savedAt = owedAt } = planned;
  // One that ended later than now, as the clock has been put right, may have ended before the amounts were known.
  const isDated = endedAt <= now;
  const isPaidAgain = paysAgain(earlier, planned, isDated ? Math.min(owedAt, savedAt) - endedAt : 0);
  const isNews = isToBeTold(earlier) || (isDated && owedAt < endedAt && isPaidAgain);
  if (isNews && earlier.userId === planned.userId) return 'result';
  return isPaidAgain || (awaitsReport(earlier) && isSameRequest(earlier, planned)) ? 'question' : undefined;
}
