import AsyncStorage from '@react-native-async-storage/async-storage';

import { newQueue } from '@/app/helpers/newQueue';
import type { PaymentDetails } from '@/app/replies/payments';
import type { TaskItem } from '@/app/replies/tracking';
import { logError } from '@/platform/log';
import { secrets } from '@/platform/secrets';

// The app can be closed, or lose its connection, between the bank's work and the result. So a payment is noted on the
// device before its page opens, and the note outlasts a log-out. `outcome.ts` says for how long.

export type PaymentOutcome = 'paid' | 'failed' | 'cancelled' | 'unknown';

export type PaymentNote = {
  trackingId: string;
  /** 0 for a guest. */
  userId: number;
  /** The numbers of the accounts, or of the request and its task, that it pays for. */
  covers: string[];
  /** What the report of a fee needs. */
  task?: Partial<Pick<TaskItem, 'ServiceCode' | 'ProcessId' | 'TaskID' | 'ServiceReferenceNumber'>>;
  accountId?: string;

  /** When its page last moved, or it was found paid. */
  activeAt: number;
  /** The page reached its last address. */
  hasPageEnded?: boolean;
  outcome: PaymentOutcome;
  /** The latest that could be read. */
  details?: PaymentDetails;
  /** What the customer was last shown as its result. */
  told?: PaymentOutcome;
  /** The customer was warned of it, and paid again. */
  isPassedOver?: boolean;
  /** Of a fee: its request has taken the report, or waits for it no more. */
  isReported?: boolean;
};

export const newNote = (trackingId: string): PaymentNote => ({
  trackingId,
  userId: 0,
  covers: [],
  activeAt: Date.now(),
  outcome: 'unknown',
});

const KEY = 'PaymentNotes';
/** Where earlier versions kept them, in plain storage. */
const PLAIN_KEY = 'UnsettledPayments';

function listIn<Row extends { covers: string[] }>(text: string | null): Row[] {
  try {
    return JSON.parse(text ?? '[]').filter((row?: Row) => Array.isArray(row?.covers));
  } catch {
    return [];
  }
}

/** What the store refused to take. It still guards the payments of this run. */
let unsaved: PaymentNote[] | undefined;

async function write(notes: PaymentNote[]) {
  unsaved = notes;
  await secrets.set(KEY, JSON.stringify(notes));
  unsaved = undefined;
}

async function read(): Promise<PaymentNote[]> {
  if (unsaved) return unsaved;
  const notes = listIn<PaymentNote>(await secrets.get(KEY));
  const plain = await AsyncStorage.getItem(PLAIN_KEY);
  if (plain === null) return notes;

  for (const { begunAt, ...note } of listIn<PaymentNote & { begunAt: number }>(plain))
    if (!notes.some(({ trackingId }) => trackingId === note.trackingId))
      notes.push({ ...note, activeAt: begunAt, outcome: 'unknown' });
  await secrets.set(KEY, JSON.stringify(notes));
  await AsyncStorage.removeItem(PLAIN_KEY);
  return notes;
}

const inTurn = newQueue();

/** One after the other, so that no change undoes another. What could not be read is never written over. */
const withNotes = <Result>(work: (notes: PaymentNote[]) => Result | Promise<Result>) =>
  inTurn(() => read().then(work)).catch((error) => void logError('The notes of payments are out of reach', error));

/** Of everybody who has paid on this device. */
export const paymentNotes = async () => (await withNotes((notes) => notes)) ?? [];

/** Puts what `change` makes of a payment's note, if there is one, in its place. Nothing ends the note. */
export const changeNote = (trackingId: string, change: (stored?: PaymentNote) => PaymentNote | undefined) =>
  withNotes((notes) => {
    const stored = notes.find((note) => note.trackingId === trackingId);
    const changed = change(stored);
    return write([...notes.filter((note) => note !== stored), ...(changed ? [changed] : [])]);
  });
