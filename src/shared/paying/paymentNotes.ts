import { newQueue } from '@/app/helpers/newQueue';
import { logError } from '@/platform/log';
import { amongTabs } from '@/platform/otherTabs';
import { secrets } from '@/platform/secrets';
import { newPatience } from '@/platform/within';

import { remembered, type PaymentNote } from './outcome';

// The app can be closed, or lose its connection, between the bank's work and the result. So a payment is noted on the
// device before its page opens, and the note outlasts a log-out.

const KEY = 'PaymentNotes';

function notesIn(text: string | null): PaymentNote[] {
  try {
    const rows = JSON.parse(text ?? '[]').filter((row?: PaymentNote) => Array.isArray(row?.covers));
    // Earlier versions didn't note when a payment began.
    return rows.map((row: PaymentNote) => ({ ...row, begunAt: row.begunAt ?? Date.now() }));
  } catch {
    return [];
  }
}

/** A note that the store refused is tried again before anybody has paid at the bank, and until most have. */
const TRIES = { every: 5000, most: 60 };

type Change = (notes: PaymentNote[]) => PaymentNote[];

/** The notes as one run of the app knows them. */
export function openNotes() {
  /** Made while the store could not be read or written. They hold in this run all the same. */
  let unsaved: Change[] = [];
  let nextTry: ReturnType<typeof setTimeout>;
  let triesLeft = 0;
  const inTurn = newQueue();
  const inTime = newPatience();

  async function update() {
    const text = await secrets.get(KEY);
    const notes = unsaved
      .reduce((known, change) => change(known), notesIn(text))
      .flatMap((note) => remembered(note, Date.now()));
    await save(JSON.stringify(notes), text).catch((error) => logError('Payments could not be noted', error));
    return notes;
  }

  async function save(notes: string, text: string | null) {
    if (notes !== (text ?? '[]')) await secrets.set(KEY, notes);
    unsaved = [];
  }

  /** The app may be closed before anybody asks for the notes. */
  function tryAgain() {
    clearTimeout(nextTry);
    if (unsaved.length && triesLeft-- > 0) nextTry = setTimeout(take, TRIES.every);
  }

  const take = (change?: Change) =>
    inTime(
      inTurn(() => {
        if (change) {
          unsaved.push(change);
          triesLeft = TRIES.most;
        }
        return amongTabs(KEY, update).finally(tryAgain);
      }),
    ).catch((error) => void logError('The notes of payments are out of reach', error));

  return {
    /** Of everybody who has paid on this device. Nothing when they can't be read, which is not the same as none. */
    paymentNotes: () => take(),

    /** Puts what `change` makes of a payment's note, if there is one, in its place. Nothing ends the note. */
    changeNote: (trackingId: string, change: (stored?: PaymentNote) => PaymentNote | undefined) =>
      take((notes) => {
        const stored = notes.find((note) => note.trackingId === trackingId);
        const changed = change(stored);
        return [...notes.filter((note) => note !== stored), ...(changed ? [changed] : [])];
      }),
  };
}

export const { paymentNotes, changeNote } = openNotes();
