import type { PaymentDetails } from '@/app/replies/payments';

import { isInDoubt, isToBeTold, judge } from './outcome';
import { newNote, type PaymentNote } from './paymentNotes';

const minutesAgo = (minutes: number) => ({ activeAt: Date.now() - minutes * 60_000 });
const [late, monthOld, yearOld] = [61, 30 * 24 * 60, 365 * 24 * 60].map(minutesAgo);
const ended = { hasPageEnded: true };
const paid = { outcome: 'paid', told: 'paid' } as const;
const paidFee = { ...paid, task: { TaskID: 'T1' } };

const status = (PaymentStatus?: string) => ({ PaymentStatus, TotalAmount: 1 });
const noReply = undefined;

type Sequel = 'ends' | 'is checked quietly' | 'warns' | 'is shown';

/** Each was shown as unknown before, unless it says otherwise. */
const cases: [string, Partial<PaymentNote>, unknown, PaymentNote['outcome'], Sequel][] = [
  ['Success', {}, status('Success'), 'paid', 'is shown'],
  ['success, a month later', monthOld, status('success'), 'paid', 'is shown'],
  ['a success that was just shown', paid, noReply, 'paid', 'is checked quietly'],
  ['a success that another tab may still offer', { ...paid, ...late }, noReply, 'paid', 'is checked quietly'],
  ['a success that was shown long ago', { ...paid, ...monthOld }, noReply, 'paid', 'ends'],
  ['a success that is denied later', { outcome: 'paid' }, status('Failure'), 'paid', 'is shown'],
  ['a failure', {}, status(' FAILURE'), 'failed', 'ends'],

  ['Pending, the page was left', minutesAgo(59), status('Pending'), 'unknown', 'warns'],
  ['the same, never shown', { told: undefined }, status('Pending'), 'unknown', 'is shown'],
  ["Pending after the bank's time", late, status('Pending'), 'unknown', 'warns'],
  ['the same, and passed over', { ...late, isPassedOver: true }, status('Pending'), 'unknown', 'ends'],
  ["another status in the bank's time", minutesAgo(59), status('Initiated'), 'unknown', 'warns'],
  ['another status after it', late, status('Initiated'), 'cancelled', 'ends'],
  ['Pending, the page has ended', ended, status('Pending'), 'cancelled', 'warns'],
  ["the same after the bank's time", { ...ended, ...late }, status('Pending'), 'cancelled', 'ends'],
  ['SUCCESS in capitals', ended, status('SUCCESS'), 'cancelled', 'is checked quietly'],
  ['Not failed', ended, status('Not failed'), 'cancelled', 'is checked quietly'],
  ['no status', ended, status(), 'cancelled', 'is checked quietly'],
  ['cancelled, then paid', { outcome: 'cancelled', told: 'cancelled' }, status('Success'), 'paid', 'is shown'],
  ['cancelled, then no reply', { ...late, outcome: 'cancelled' }, noReply, 'cancelled', 'is checked quietly'],

  ['no reply', ended, noReply, 'unknown', 'warns'],
  ['an empty list', ended, [], 'unknown', 'warns'],
  ['an empty record', { ...ended, ...late }, {}, 'unknown', 'warns'],
  ['a record of blanks', ended, { PaymentStatus: null, TotalAmount: 0 }, 'unknown', 'warns'],
  ['a text', ended, 'Success', 'unknown', 'warns'],
  ['no reply for a month', monthOld, noReply, 'unknown', 'warns'],
  ['no reply for a year', yearOld, noReply, 'unknown', 'ends'],
  ["passed over in the bank's time", { isPassedOver: true }, noReply, 'unknown', 'warns'],
  ['passed over long ago', { ...late, isPassedOver: true }, noReply, 'unknown', 'is checked quietly'],

  ['a fee that was never reported', { ...paidFee, ...yearOld }, noReply, 'paid', 'is shown'],
  ['a fee that was just reported', { ...paidFee, isReported: true }, noReply, 'paid', 'is checked quietly'],
  ['a fee that was reported long ago', { ...paidFee, ...late, isReported: true }, noReply, 'paid', 'ends'],
];

test.each(cases)('%s', (_, known, reply, outcome, sequel) => {
  const { note, isOver } = judge({ ...newNote('1'), told: 'unknown', ...known }, reply as PaymentDetails);
  const follows = isOver ? 'ends' : isToBeTold(note) ? 'is shown' : isInDoubt(note) ? 'warns' : 'is checked quietly';
  expect([note.outcome, follows]).toEqual([outcome, sequel]);
});
