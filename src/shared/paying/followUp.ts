import { newQueue } from '@/app/helpers/newQueue';
import type { PaymentDetails } from '@/app/replies/payments';
import { Form } from '@/app/server/Form';
import { emptyUser, UserManager } from '@/app/session/UserManager';
import { myTasksForm } from '@/shared/tasks/myTasks';
import type { AnyScreen } from '@/ui/screen/Screen';

import {
  asked,
  awaitsReport,
  hasTaken,
  informed,
  isToBeTold,
  mayHaveChanged,
  outcomeOf,
  type PaymentNote,
} from './outcome';
import { changeNote, paymentNotes } from './paymentNotes';
import { cardReportForm } from './taskUpdates';

/** Adds news to a payment's note. The copy stands in where none is stored. */
export async function learn(copy: PaymentNote, news: Partial<PaymentNote>, details?: PaymentDetails) {
  const add = (note: PaymentNote) => informed({ ...note, ...news }, details, Date.now());
  let learnt = add(copy);
  await changeNote(copy.trackingId, (stored) => stored && (learnt = add(stored)));
  return learnt;
}

/** Asks the server what became of a payment. The screen shows and tells nothing of that. */
export async function findOut(screen: AnyScreen, note: PaymentNote) {
  if (outcomeOf(note) === 'paid') return { note, isOffline: false };
  const form = new Form().text('TrackingId', note.trackingId).text('LangCode', UserManager.languageCode);
  const askedAt = Date.now();
  const answer = await screen.callQuietly('GET_TRANSACTION_STATUS', form);
  const details = answer.kind === 'ok' ? answer.reply.Data : undefined;
  return { note: await learn(note, asked(note, answer, askedAt), details), isOffline: answer.kind === 'offline' };
}

const inTurn = newQueue();

/** Tells a request of its paid fee, unless it knows. True when it has taken that. */
export const reportFee = (screen: AnyScreen, copy: PaymentNote) =>
  inTurn(async () => {
    const note = await learn(copy, {});
    const { trackingId, task = {}, accountId, details } = note;
    if (!awaitsReport(note) || !details) return true;

    const { userId } = (await UserManager.getInstance().getUserModel()) ?? emptyUser;
    const form = cardReportForm({ task, userId, accountId }, trackingId, details);
    const answer = await screen.callQuietly('UPDATE_PANEL_DATA', form);
    const tasks =
      answer.kind === 'refused' ? await screen.callQuietly('GET_PENDING_TASK', myTasksForm(userId)) : undefined;
    const isReported = hasTaken(note, answer, tasks);
    const endedAt = Math.max(Date.now(), note.endedAt ?? 0);
    const hasBeenSent = note.hasBeenSent || ['ok', 'refused', 'unanswered'].includes(answer.kind);
    await learn(note, isReported ? { isReported, endedAt } : { hasBeenSent });
    return isReported;
  });

async function ownNotes() {
  const notes = await paymentNotes();
  const { userId } = (notes?.length && (await UserManager.getInstance().getUserModel())) || emptyUser;
  return notes?.filter((note) => note.userId === userId) ?? [];
}

/**
 * Brings the user's earlier payments up to date, and hands back one whose result is to open now: as it was never told,
 * or as it has turned out paid since.
 */
export async function followUp(screen: AnyScreen, tellsNew = true) {
  const open = (await ownNotes()).filter((note) => mayHaveChanged(note, Date.now()));
  await Promise.all(open.map((note) => findOut(screen, note)));
  // Another tab may have told one meanwhile.
  const notes = await ownNotes();
  for (const note of notes) if (awaitsReport(note)) reportFee(screen, note);
  return notes.find((note) => isToBeTold(note) && (tellsNew || note.told));
}
