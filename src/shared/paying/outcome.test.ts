/*
 * Checks the rules that decide what follows from the note of a payment. Time is passed in as plain
 * numbers, so no clock has to be faked. The tables build a note from a shared base and the
 * overrides of a row, in some tests run it through informed, asked or remembered, and then compare
 * what the deciding functions say of it. Several times lie exactly on a limit of a day, a week or
 * 180 days, so that a shift from "at least" to "more than" in the rules shows up.
 */
import type { PaymentDetails } from '@/app/replies/payments';

import {
  asked,
  concernsSame,
  hasTaken,
  informed,
  isOver,
  isToBeTold,
  outcomeOf,
  remembered,
  whatComesFirst,
  type PaymentNote,
} from './outcome';

const NOW = Date.UTC(2026, 0);
const DAY = 24 * 60 * 60 * 1000;

const status = (PaymentStatus?: string | null) => ({ PaymentStatus, TotalAmount: 1 }) as PaymentDetails;
/**
 * Nothing was learnt: informed then returns the note as it was.
 */
const noReply = undefined;
const ended = { hasPageEnded: true };
/**
 * Ended a day ago and told as paid, so its result doesn't open again, and the week for which it is
 * remembered still runs.
 */
const paid = { details: status('Success'), begunAt: NOW - DAY, endedAt: NOW - DAY, told: 'paid' } as const;
/**
 * Exactly a week past its end, the first moment at which a note without a debt may go.
 */
const old = { begunAt: NOW - 7 * DAY, endedAt: NOW - 7 * DAY };
/**
 * Asked exactly seven days after it began: where no end is named, that is the least that makes it
 * never paid.
 */
const lastWeek = { begunAt: NOW - 7 * DAY, askedAt: NOW };
const fee = { task: { TaskID: 'T1', ServiceReferenceNumber: 'SR-1' } };

/** What follows: its result opens, it ends, or another payment of the same meets a question or nothing. */
type Sequel = 'told' | 'over' | 'question' | undefined;

/** Each was shown as unknown before, unless it says otherwise. The other payment pays the next bill. */
const cases: [string, Partial<PaymentNote>, unknown, ReturnType<typeof outcomeOf>, Sequel][] = [
  ['Success', {}, status('Success'), 'paid', 'told'],
  ['success, after a cancelled page', { ...ended, told: 'cancelled' }, status('success'), 'paid', 'told'],
  ['a success after a failure', { details: status('Failure'), told: 'failed' }, status('Success'), 'paid', 'told'],
  ['a failure after a success', paid, status('Failure'), 'paid', undefined],
  ['a success of last week', { ...paid, ...old }, noReply, 'paid', 'over'],
  ['a fee that nobody has taken', { ...paid, ...old, ...fee }, noReply, 'paid', undefined],
  ['a fee that its request has taken', { ...paid, ...fee, isReported: true }, noReply, 'paid', undefined],

  ['a failure', {}, status(' FAILURE'), 'failed', undefined],
  ['cancelled by the server, on a page that was left', {}, status('Cancelled'), 'cancelled', undefined],
  [
    'nothing new after an end',
    { details: status('Declined'), endedAt: NOW },
    status('Pending'),
    'cancelled',
    undefined,
  ],

  ['Pending, on a page that was left', {}, status('Pending'), 'unknown', 'question'],
  ['the same, never shown', { told: undefined }, status('Pending'), 'unknown', 'told'],
  ['Pending, on a page that has ended', ended, status('Pending'), 'cancelled', 'question'],
  ['SUCCESS in capitals', ended, status('SUCCESS'), 'cancelled', 'question'],
  ['Not failed', ended, status('Not failed'), 'cancelled', 'question'],
  ['no status', ended, status(null), 'cancelled', 'question'],

  ['no status, a week later', lastWeek, status(null), 'cancelled', 'over'],
  ['the same, never shown', { ...lastWeek, told: undefined }, status(null), 'cancelled', 'over'],
  ['success, a week later', lastWeek, status('Success'), 'paid', 'told'],
  [
    'no end, of a payment that the server dates later than the device',
    { begunAt: NOW - 31 * DAY, askedAt: NOW },
    { ...status('Pending'), PaymentDate: new Date(NOW - DAY).toISOString() },
    'unknown',
    'question',
  ],
  ['no answer, a week later', { ...lastWeek, askedAt: NOW - DAY }, noReply, 'unknown', 'question'],

  ['no reply', ended, noReply, 'unknown', 'question'],
  ['an empty list', ended, [], 'unknown', 'question'],
  ['an empty record', ended, {}, 'unknown', 'question'],
  ['a record of blanks', ended, { PaymentStatus: null, TotalAmount: 0 }, 'unknown', 'question'],
  ['a text', ended, 'Success', 'unknown', 'question'],
];

test.each(cases)('%s', (_, known, reply, outcome, sequel) => {
  const before: PaymentNote = {
    trackingId: '1',
    userId: 1,
    covers: [{ OldAccountNo: 'H1' }],
    begunAt: NOW - DAY,
    told: 'unknown',
    ...known,
  };
  const note = informed(before, reply as PaymentDetails, NOW);
  // The next bill names no amount. As a number that is NaN, for which no comparison holds, so a
  // payment that is paid and told puts nothing before it.
  const next = whatComesFirst(note, { userId: 1, covers: [{ OldAccountNo: 'H1' }], owedAt: NOW }, NOW);
  expect(outcomeOf(note)).toBe(outcome);
  // A row names the first of these that applies. Pending on a page that was left has been told as
  // unknown and isn't known to be a week old, so neither of the first two holds, and its missing
  // end makes it a question.
  expect(isToBeTold(note) ? 'told' : isOver(note, NOW) ? 'over' : next).toBe(sequel);
});

/**
 * The two amounts go into the covered account, and the rest overrides the note.
 */
type Bill = { owed?: string; left?: string } & Partial<PaymentNote>;
type Another = Partial<Parameters<typeof whatComesFirst>[1]> & { owed?: string };

const ownFee = { ...fee, isReported: true };
/**
 * If 15.120 is named again after the payment, it may be the old amount, hence a question; 12.000
 * is below it and passes as a new bill. Looked up before the payment ended, 12.000 is measured
 * against the 0.000 that is left, and counts as paid again.
 */
const inFull = { owed: '15.120', left: '0.000' };
/**
 * A later 9.120 is below the 15.120 owed before and passes as the rest. An earlier lookup of
 * 15.120 is above the 9.120 left, so the result opens.
 */
const inPart = { owed: '15.120', left: '9.120' };
const otherFee = { task: { TaskID: 'T2', ServiceReferenceNumber: 'SR-2' } };
/**
 * The payment ended a day ago, so these amounts are a day older than its end.
 */
const earlier = { owedAt: NOW - 2 * DAY };
/**
 * The earlier of savedAt and owedAt counts. That puts the amount nine days before the end in
 * lastMonth, though it was looked up today. For the same reason a question comes and not the
 * result, which needs an old lookup.
 */
const olderFee = { ...otherFee, savedAt: NOW - 40 * DAY };
/**
 * Past the week in which an old amount may still be named, so the same 15.120 passes as the next
 * bill unless an older request saved it.
 */
const lastMonth = { ...inFull, endedAt: NOW - 31 * DAY };

/** The payment ended a day ago. The amounts of the next one are of today, unless it says otherwise. */
test.each<[string, paid: Bill, next: Another, first: 'result' | 'question' | undefined]>([
  ['amount that was looked up before', inFull, { owed: '12.000', ...earlier }, 'result'],
  ['the same, by another customer', inFull, { owed: '12.000', ...earlier, userId: 2 }, 'question'],
  ['a part, looked up before', inPart, { owed: '15.120', ...earlier }, 'result'],
  ['amount that is still named', inFull, { owed: '15.120' }, 'question'],
  ['amount that is still named, beside a new bill', inFull, { owed: '27.120' }, 'question'],
  ['the same with more digits', { owed: '9.500', left: '0.000' }, { owed: '21.500' }, 'question'],
  ['new and smaller bill', inFull, { owed: '12.000' }, undefined],
  ['the rest', inPart, { owed: '9.120' }, undefined],

  ['as a fee', inFull, { owed: '15.120', ...otherFee }, 'question'],
  ['as the fee of an older request, without the latest bill', inFull, { owed: '12.000', ...olderFee }, 'question'],
  ['as the fee of an older request, a month later', lastMonth, { owed: '15.120', ...olderFee }, 'question'],
  ['the next bill as the fee of a new request', lastMonth, { owed: '15.120', ...otherFee, savedAt: NOW }, undefined],
  ['the next bill, which is higher', lastMonth, { owed: '18.400' }, undefined],
  ['the rest, as a fee', inPart, { owed: '9.120', ...olderFee }, undefined],
  ['a fee of its own', inFull, otherFee, undefined],
  ['what a fee has paid', { ...inFull, ...ownFee }, { owed: '15.120' }, 'question'],
  ['what a fee has left', { ...inPart, ...ownFee }, { owed: '9.120' }, undefined],
  ['a bill after a fee of its own', ownFee, { owed: '15.120' }, undefined],
  ['the same, looked up before', ownFee, { owed: '15.120', ...earlier }, undefined],
  ['for another top-up', { ...inFull, isTopUp: true }, { owed: '15.120', isTopUp: true }, undefined],
  ['the charges after a top-up', { ...inFull, isTopUp: true }, { owed: '15.120' }, 'question'],
  ['a top-up after the charges', inFull, { owed: '15.120', isTopUp: true }, 'question'],

  ['the same fee', ownFee, fee, 'question'],
  ['a request that has not taken its fee', fee, { task: { ...fee.task, TaskID: 'T2' } }, 'question'],
  ['a bill after such a fee', fee, { owed: '15.120' }, undefined],
  ['the same fee, on a screen that was left open', ownFee, { ...fee, ...earlier }, 'result'],
  ['the fee of another request', ownFee, otherFee, undefined],
])('after a payment of an account, %s: %j, then %j', (_, { owed, left, ...known }, next, first) => {
  const covers = [{ OldAccountNo: 'H1', NewAccountNo: '1000000001', owed, left }];
  // The row comes last, so that lastMonth can move the end that paid sets.
  const note: PaymentNote = { trackingId: '1', userId: 1, covers, ...paid, ...known };
  const { owed: owedNow, ...other } = next;
  // Its old number is what the note holds as the new one, so the accounts have to match across the
  // two fields.
  const planned = { userId: 1, covers: [{ OldAccountNo: '1000000001', owed: owedNow }], owedAt: NOW, ...other };
  // Makes sure that a row which expects nothing owes that to its amounts and times, and not to
  // accounts that fail to match.
  expect(concernsSame(note, planned)).toBe(true);
  expect(whatComesFirst(note, planned, NOW)).toBe(first);
});

test.each<[string, object, object, boolean]>([
  ['the same request, under the number of another task', fee.task, { ...fee.task, TaskID: 'T2' }, true],
  ['another request', fee.task, otherFee.task, false],
  ['no request', {}, {}, false],
])('fees without an account concern the same where they name %s', (_, one, other, isSo) => {
  // Two missing request numbers don't agree, so fees that name no request stay apart. The TaskID
  // has no say in this.
  const feeOf = (task: object) => ({ userId: 1, covers: [{ OldAccountNo: '' }], task });
  expect(concernsSame(feeOf(one), feeOf(other))).toBe(isSo);
});

test('a payment of which a server refuses to tell is given up when that lasts, and not for a bad moment', () => {
  const note: PaymentNote = { trackingId: '1', userId: 1, covers: [], begunAt: NOW, told: 'unknown' };
  const ask = (known: PaymentNote, kind: 'ok' | 'refused' | 'failed', day: number) => {
    const askedAt = NOW + day * DAY;
    return { ...known, ...asked(known, { kind } as never, askedAt) };
  };
  // The refusal on day 30 only sets refusedAt, and the failure on day 31 adds nothing. A refusal
  // on day 31 is a full day after the first, so it sets askedAt, and 31 days without an end make
  // the note over.
  const refusedOnce = ask(ask(note, 'refused', 30), 'failed', 31);
  expect(isOver(refusedOnce, NOW + 31 * DAY)).toBe(false);
  expect(isOver(ask(refusedOnce, 'refused', 31), NOW + 31 * DAY)).toBe(true);
  // Day 1 lies within the week and leaves no trace. Day 8 is therefore the first refusal that
  // counts, and a single one decides nothing.
  const refusedInItsWeek = ask(ask(note, 'refused', 1), 'refused', 8);
  expect(isOver(refusedInItsWeek, NOW + 8 * DAY)).toBe(false);
});

/** An answer that names no end, on a day by the device's clock. */
function pending(note: PaymentNote, day: number, datedOn: number): PaymentNote {
  const askedAt = NOW + day * DAY;
  const details = { ...status('Pending'), PaymentDate: new Date(NOW + datedOn * DAY).toISOString() };
  // askedAt is added as an ok answer would add it, while informed keeps the date of the first
  // answer. Dated on days 1, 6 and 8, the payment counts from day 1 and is over on day 8. A date
  // on day 365 is more than a day ahead, so the beginning counts instead.
  return { ...informed(note, details as PaymentDetails, askedAt), askedAt };
}

test.each<[string, begunOn: number, answers: [day: number, datedOn: number, isOver: boolean][]]>([
  [
    'anew with each answer',
    0,
    [
      [1, 1, false],
      [6, 6, false],
      [8, 8, true],
    ],
  ],
  [
    'a year ahead',
    0,
    [
      [1, 365, false],
      [8, 365, true],
    ],
  ],
  [
    'rightly, while the clock is a month behind',
    -30,
    [
      [-30, 0, false],
      [0.1, 0, false],
      [6, 0, false],
      [7, 0, true],
    ],
  ],
])('a payment that the server dates %s is given up after a week', (_, begunOn, answers) => {
  // In the last row it begins on day -30 and is dated on day 0. Once the clock is right, that date
  // counts, so the jump of 30 days isn't taken for age and the week ends on day 7.
  let note: PaymentNote = { trackingId: '1', userId: 1, covers: [], begunAt: NOW + begunOn * DAY, told: 'unknown' };
  for (const [day, datedOn, isGivenUp] of answers) {
    note = pending(note, day, datedOn);
    // The day is compared along with the result so that a failure shows which answer it was.
    expect([day, isOver(note, NOW + day * DAY)]).toEqual([day, isGivenUp]);
  }
});

test.each<[string, begunAt: number, PaymentDate: string | null]>([
  ['a month ago, of which the app learns today', NOW - 31 * DAY, '2025-12-01T10:00:00'],
  ['under a clock that was a month ahead', NOW + 30 * DAY, null],
])('a payment %s holds up no other bill', (_, begunAt, PaymentDate) => {
  const covers = [{ OldAccountNo: 'H1', owed: '15.120', left: '0.000' }];
  const begun: PaymentNote = { trackingId: '1', userId: 1, covers, begunAt, told: 'paid' };
  // For the first row the end becomes the server's date, not the day of learning. The second has
  // no date, so its end is begunAt, 30 days after NOW.
  const learnt = informed(begun, { ...status('Success'), PaymentDate } as PaymentDetails, Math.max(NOW, begunAt));
  const [note] = remembered(learnt, NOW);
  const owedAt = NOW + 1;
  // Were the time since the end negative, 5.120 would be measured against the 0.000 left and raise
  // a question. The first payment ended too long ago for an old amount; for the second the time
  // counts as 0, and 5.120 is below 15.120.
  expect(
    whatComesFirst(note, { userId: 2, covers: [{ ...covers[0], owed: '5.120' }], owedAt }, owedAt),
  ).toBeUndefined();
  expect(isOver(note, Math.max(NOW, begunAt) + 180 * DAY)).toBe(true);
});

test('a payment that a clock far ahead took for forgotten goes when its time has come', () => {
  const note: PaymentNote = { trackingId: '1', userId: 1, covers: [], ...paid };
  // A forgotten note comes back as an empty list, which flatMap drops.
  const read = (notes: PaymentNote[], day: number) => notes.flatMap((one) => remembered(one, NOW + day * DAY));
  // Over by that clock, but a first finding only sets goesAt, here to day 3651.
  const ahead = read([note], 3650);
  expect(read(ahead, 1)).toHaveLength(1);
  // On day 7 it is eight days past its end and over again, so goesAt comes down from day 3651 to
  // day 8, when the note goes.
  expect(read(read(ahead, 7), 8)).toEqual([]);

  // A request that is older can have it as its fee.
  const bill = [{ ...note, covers: [{ owed: '15.120', left: '0.000' }] }];
  // A debt is kept for 180 days, so on days 7 and 8 this note isn't over.
  expect(read(read(read(bill, 3650), 7), 8)).toHaveLength(1);
  // Day 180 is 181 days after the end, which sets goesAt to day 181.
  expect(read(read(bill, 180), 181)).toEqual([]);
});

const refused = { kind: 'refused', reply: { StatusCode: 606, Data: '' } };
/**
 * Serves for the report and for the list of tasks alike, since hasTaken goes by the kind and the
 * Data of both.
 */
const saying = (Data: unknown) => ({ kind: 'ok', reply: { StatusCode: 605, Data } });
const otherTask = { ServiceReferenceNumber: 'SR-9' };

test.each<[string, object, answer: object, tasks: unknown, isTaken: boolean]>([
  ['its number', {}, saying('SR-1'), undefined, true],
  ['nothing that means anything', {}, saying(null), undefined, false],
  ['no answer, and no tasks', { hasBeenSent: true }, { kind: 'unanswered' }, [], false],
  ['a first refusal', {}, refused, [], false],
  ['a second one, and no tasks', { hasBeenSent: true }, refused, [], true],
  ['a second one, and tasks of others', { hasBeenSent: true }, refused, [otherTask], true],
  ['a second one, and a new task', { hasBeenSent: true }, refused, [{ ...fee.task, TaskID: 'T2' }], false],
  ['a second one, and a list that says nothing', { hasBeenSent: true }, refused, [null], false],
])('a request that answers the report of its fee with %s', (_, known, answer, tasks, isTaken) => {
  const note = { trackingId: '1', userId: 1, covers: [], ...paid, ...fee, ...known };
  // A refusal counts only after an earlier report and with a list in which each row names a
  // different request. An empty list passes that test, while SR-1 under another task or a row
  // without a number fails it.
  expect(hasTaken(note, answer as never, saying(tasks) as never)).toBe(isTaken);
});
