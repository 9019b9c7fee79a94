/*
 * Answers the requests for water use with one series of readings per meter. The handlers choose a
 * unit and a count, and seriesOf does the rest: it picks the accounts, splits them into meters and
 * turns litres into cubic metres, rounded to the whole litre. A quarter share of 1001 litres, for
 * instance, is 250.25, which becomes 250 and goes out as 0.25.
 */
import type { AccountReadings } from '@/app/replies/dashboard';

import { answers, ok, type Call } from '../answers';
import { accountsNumbered, readingDayOf } from '../billing/ledger';
import { billedUsageOf, usageOf, type Unit } from '../meters/usage';
import type { Account } from '../seed/accounts';

/**
 * Also limits the daily readings, to 31 * 24 = 744 days.
 */
const MONTHS_KEPT = 24;
const ACCOUNTS_SHOWN = 5;

/** Those named, whoever asks, or else all of the token's customer. The ones with the most water lead. */
function accountsAskedFor({ store, user }: Call, numbers = '') {
  // An empty text means that no account was named. Both branches build a new array, so the sort
  // below leaves the store's own order alone, on which the listing ids of the groups area depend.
  const accounts = numbers
    ? numbers.split(',').flatMap((number) => accountsNumbered(store, number))
    : store.accounts.filter(({ userId }) => userId === user?.profile.UserID);
  return accounts.sort((a, b) => b.consumption[0] - a.consumption[0]).slice(0, ACCOUNTS_SHOWN);
}

/** A second meter counts a quarter of the water. */
const metersOf = ({ OldAccountNo, hasSecondMeter }: Account) =>
  hasSecondMeter
    ? [
        { legacyId: OldAccountNo, share: 0.75 },
        { legacyId: `${OldAccountNo}-2`, share: 0.25 },
      ]
    : [{ legacyId: OldAccountNo, share: 1 }];

/**
 * Months are taken from the billed usage; days and hours come from usageOf.
 */
const readingsOf = (account: Account, unit: Unit, count: number, now: Date) =>
  unit === 'month' ? billedUsageOf(account, count, now) : usageOf(account, unit, count, now);

/** Without a meter there is nothing to tell but the billed months. */
const seriesOf = (call: Call, numbers: string, unit: Unit, count: number) =>
  accountsAskedFor(call, numbers)
    .filter(({ record }) => unit === 'month' || record.meterNumber)
    .flatMap((account) =>
      metersOf(account).map(({ legacyId, share }) => ({
        legacyId,
        readings: readingsOf(account, unit, count, call.now).map(({ time, litres }) => ({
          ...(unit === 'month'
            ? { BillMonth: time.format('MMMM YYYY'), readingDate: readingDayOf(time).format('YYYY-MM-DD') }
            : { readingDate: time.format('YYYY-MM-DD HH:mm:ss') }),
          consumption: Math.round(litres * share) / 1000,
        })),
      })),
    ) satisfies AccountReadings[];

export const consumption = answers({
  GET_DSAHBOARD_MONTHLY_UNIT_CONSUMES: (call) => ok(seriesOf(call, call.fields.AccountNumber, 'month', MONTHS_KEPT)),

  // A Frequency other than 'Hourly' gives the last 30 days.
  GET_DSAHBOARD_UNIT_CONSUMES: (call) => {
    const { accountNum, Frequency } = call.fields;
    return ok(Frequency === 'Hourly' ? seriesOf(call, accountNum, 'hour', 24) : seriesOf(call, accountNum, 'day', 30));
  },

  // Asking for 1000 days gives 744, asking for 30 gives 30.
  GET_CONSUMPTION_UNIT_DATE_NO_OF_DAYS: (call) =>
    ok(seriesOf(call, call.fields.accountNum, 'day', Math.min(Number(call.fields.DaysCount), 31 * MONTHS_KEPT))),

  // The year is matched against the reading date, not against BillMonth. Meters left without
  // readings in that year are dropped.
  GET_CUSTOMER_YEARLY: (call) =>
    ok(
      seriesOf(call, call.fields.AccountNumber, 'month', MONTHS_KEPT)
        .map(({ legacyId, readings }) => ({
          legacyId,
          readings: readings.filter(({ readingDate }) => readingDate.startsWith(`${call.fields.Year}-`)),
        }))
        .filter(({ readings }) => readings.length),
    ),
});
