import type { PaymentDetails } from '@/app/replies/payments';
import { Form } from '@/app/server/Form';
import { Session } from '@/app/session/Session';
import { UserManager } from '@/app/session/UserManager';
import type { AnyScreen } from '@/ui/screen/Screen';

import { isToBeTold, judge } from './outcome';
import { changeNote, paymentNotes, type PaymentNote, type PaymentOutcome } from './paymentNotes';

/** Adds news to a payment's note, which ends if it has done its work. The copy stands in where none is stored. */
export async function learn(copy: PaymentNote, news: Partial<PaymentNote>, details?: PaymentDetails) {
  let judged = judge({ ...copy, ...news }, details);
  await changeNote(copy.trackingId, (stored) => {
    if (stored) judged = judge({ ...stored, ...news }, details);
    return stored && !judged.isOver ? judged.note : undefined;
  });
  return judged.note;
}

/** Asks the server what became of a payment. The screen shows and tells nothing of that. */
export async function findOut(screen: AnyScreen, note: PaymentNote) {
  if (note.outcome === 'paid') return { note: await learn(note, {}), isOffline: false };
  const form = new Form().text('TrackingId', note.trackingId).text('LangCode', UserManager.languageCode);
  const answer = await screen.callQuietly('GET_TRANSACTION_STATUS', form);
  const details = answer.kind === 'ok' ? answer.reply.Data : undefined;
  return { note: await learn(note, {}, details), isOffline: answer.kind === 'offline' };
}

/** What has been shown since the app started, and in which session. */
const shown = new Map<string, { outcome: PaymentOutcome; session: number }>();

export function noteAsTold(note: PaymentNote) {
  shown.set(note.trackingId, { outcome: note.outcome, session: Session.number });
  return learn(note, { told: note.outcome });
}

/** An earlier payment of the user's, or of a guest on this device, whose result is to open now. */
export async function paymentToTell(screen: AnyScreen) {
  const notes = await paymentNotes();
  const user = notes.length ? await UserManager.getInstance().getUserModel() : null;
  for (const noted of notes) {
    if (noted.userId && noted.userId !== user?.userId) {
      // Another's is not asked for, but it ends when its time is up.
      await learn(noted, {});
      continue;
    }
    const last = shown.get(noted.trackingId);
    const told = last?.session === Session.number && last.outcome;
    const note = noted.told || told ? (await findOut(screen, noted)).note : noted;
    if (told ? note.outcome === 'paid' && told !== 'paid' : isToBeTold(note)) return note;
  }
}
