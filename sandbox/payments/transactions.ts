import { randomUUID } from 'node:crypto';

import type { Words } from '../requests/Service';
import type { Account } from '../seed/accounts';
import type { ServiceRequest } from '../seed/requests';
import { storePart, type Store } from '../store';
import { savedCards, type Card } from './cards';
import { creditOf, splitTopUp } from './credit';

export type Ending = 'Success' | 'Failure' | 'Cancelled';

/** A payment, from when the app asks for it. */
export type Transaction = {
  trackingId: string;
  userId?: number;
  language: keyof Words;
  purpose: Words;
  baisa: number;
  /** What each account gets. A fee has none. */
  lines: { account: Account; baisa: number }[];
  isTopUp: boolean;
  /** Whose fee it is, and for which of its tasks. */
  fee?: { request: ServiceRequest; taskId: string };
  /** A saved one, or the one that was typed on the page. */
  card?: Card;
  savesCard: boolean;
  /** Pending while its page is open. */
  status: 'Initiated' | 'Pending' | Ending;
  changedAt: Date;
};

export const transactions = storePart((): Transaction[] => []);

export const findTransaction = (store: Store, id: unknown) =>
  transactions(store).find(({ trackingId }) => trackingId === id);

export const isOpen = ({ status }: Transaction) => status === 'Initiated' || status === 'Pending';

/** The bank's, which only a paid payment has. */
export const paymentIdOf = ({ trackingId, status }: Transaction) => (status === 'Success' ? `P${trackingId}` : null);

/** Only once: a page that is sent again takes no more money. */
export function endTransaction(store: Store, transaction: Transaction, ending: Ending, typed: Card, now: Date) {
  if (!isOpen(transaction)) return;
  Object.assign(transaction, { status: ending, changedAt: now, card: transaction.card ?? typed });
  const id = paymentIdOf(transaction);
  if (!id) return;

  for (const { account, baisa } of transaction.lines) {
    const topUp = transaction.isTopUp ? splitTopUp(store, account, baisa) : undefined;
    if (topUp) creditOf(store, account).baisa += topUp.net;
    account.payments.push({ id, paidAt: now, baisa, forCredit: topUp && baisa - topUp.charges });
  }
  const { userId, savesCard } = transaction;
  const cards = savedCards(store);
  if (userId && savesCard && !cards.some((card) => card.userId === userId && card.number === typed.number))
    cards.push({ ...typed, userId, token: randomUUID() });
}
