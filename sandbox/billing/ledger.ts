import dayjs, { type Dayjs } from 'dayjs';

import type { Account, Payment } from '../seed/accounts';
import type { Store } from '../store';

// What an account was charged and has paid. Amounts are whole baisa, so that they add up.

export const inRials = (baisa: number) => (baisa / 1000).toFixed(3);
export const inBaisa = (rials: number | string) => Math.round(Number(rials) * 1000);
export const sum = (amounts: number[]) => amounts.reduce((total, amount) => total + amount, 0);

/** For each cubic metre. */
export const rates = { Water: 660, Sewage: 160 };
/** For each bill. */
export const SEWAGE_FEE = 2000;

/** A month in which no water was counted has no bill. */
const priceOf = (cubicMetres: number) => cubicMetres && cubicMetres * sum(Object.values(rates)) + SEWAGE_FEE;

/** The account's new number, also where the customer's lists lack it. */
export const idOf = ({ record }: Account) => record.accountId;

/** By its old or its new number. An old one may belong to several. */
export const accountsNumbered = (store: Store, number: string) =>
  store.accounts
    .filter((account) => account.OldAccountNo === number || idOf(account) === number)
    .filter(({ record }, i, found) => found.findIndex((one) => one.record === record) === i);

/** Of the month after a bill's own. The app's statement takes this day for granted. */
const BILL_DAY = 9;

/** The latest month that has been billed. */
export const lastBillMonth = (now: Date) =>
  dayjs(now)
    .startOf('month')
    .subtract(now.getDate() < BILL_DAY ? 2 : 1, 'month');

/** On which a meter is read for the bill of a month. */
export const readingDayOf = (month: Dayjs) => month.add(1, 'month').subtract(4, 'day');

export type Charge = { month: Dayjs; issuedAt: Dayjs; monthsAgo: number; cubicMetres: number; baisa: number };

/** One for each bill, the latest first. */
export function chargesOf({ consumption }: Account, now: Date): Charge[] {
  const latest = lastBillMonth(now);
  return consumption.flatMap((cubicMetres, monthsAgo) => {
    const month = latest.subtract(monthsAgo, 'month');
    return cubicMetres
      ? [{ month, issuedAt: month.add(1, 'month').date(BILL_DAY), monthsAgo, cubicMetres, baisa: priceOf(cubicMetres) }]
      : [];
  });
}

/** The latest first: those made here, and one for each bill that was paid before, in the month in which it came. */
export function paymentsOf(account: Account, now: Date): Payment[] {
  const earlier = chargesOf(account, now)
    .filter(({ monthsAgo }) => monthsAgo >= account.unpaidMonths)
    .map(({ issuedAt, baisa }) => {
      const usualDay = issuedAt.date(10 + (Number(idOf(account)) % 15));
      const paidAt = usualDay.isAfter(now) ? dayjs(now).startOf('day') : usualDay;
      return { id: `P${issuedAt.format('YYMM')}${idOf(account).slice(-5)}`, paidAt: paidAt.toDate(), baisa };
    });
  return [...account.payments, ...earlier].sort((a, b) => b.paidAt.getTime() - a.paidAt.getTime());
}

/** What its top-ups have bought. The latest bill charges it, so that a statement ends with what is owed. */
export const creditBoughtBy = ({ payments }: Account) => sum(payments.map(({ forCredit = 0 }) => forCredit));

/** What the account owes now; below zero when more was paid. */
export const balanceOf = (account: Account) =>
  sum(account.consumption.slice(0, account.unpaidMonths).map(priceOf)) +
  creditBoughtBy(account) -
  sum(account.payments.map(({ baisa }) => baisa));
