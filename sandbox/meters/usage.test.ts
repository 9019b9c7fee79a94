/*
 * Checks that the hourly, daily and monthly usage of a meter agree with one another, with its
 * bills and with its latest reading, and that water in the night goes with leak alarms.
 */
import dayjs from 'dayjs';

import { billsOf } from '../billing/bills';
import { accountsNumbered, sum } from '../billing/ledger';
import { seedStore } from '../store';
import { alarmOn } from './alarms';
import { billedUsageOf, recordOf, usageOf } from './usage';

const store = seedStore();
const accountOf = (number: string) => accountsNumbered(store, number)[0];
const total = (usage: { litres: number }[]) => sum(usage.map(({ litres }) => litres));

// Without a zone these are midnights in local time. The last 24 hours are then exactly the last
// finished day, which the first check relies on.
describe.each(['2024-03-08T00:00', '2024-03-09T00:00', '2026-01-01T00:00', '2026-01-20T00:00'])('on %s', (time) => {
  const now = new Date(time);

  test.each(['H0451207', 'H0460018', 'C0020145'])('the meter of %s agrees with its bills and its record', (number) => {
    const account = accountOf(number);
    const bills = billsOf(account, now);
    const days = usageOf(account, 'day', 130, now);

    expect(total(usageOf(account, 'hour', 24, now))).toBe(days.at(-1)?.litres);
    // The 130 days reach back over the three whole months before the current one, enough for the
    // two latest bills.
    for (const { BillMonth, Meters } of bills.slice(0, 2)) {
      expect(total(days.filter(({ time }) => time.format('MMMM YYYY') === BillMonth))).toBe(
        1000 * Number(Meters[0].Consumed),
      );
    }
    // Bills come newest first, usage oldest first.
    expect(
      billedUsageOf(account, 24, now).map(({ time, litres }) => [time.format('MMMM YYYY'), litres / 1000]),
    ).toEqual(bills.map(({ BillMonth, Meters }) => [BillMonth, Meters[0].Consumed]).reverse());
    const { latestReadDateTime, latestMeterRead, readType } = recordOf(account, now);
    expect(bills[0].Meters[0]).toMatchObject({
      CR_Reading: Number(latestMeterRead),
      CR_Reading_Date: dayjs(latestReadDateTime).format('YYYY-MM-DD'),
      CR_Reading_Type: readType,
    });
  });
});

test('water runs at two in the night only when a leak is reported', () => {
  const account = accountOf('H0451207');
  const hours = usageOf(account, 'hour', 24 * 70, new Date('2026-03-20'));
  const nights = hours.filter(({ time }) => time.hour() === 2);
  const leaking = nights.filter(({ time }) => alarmOn(account, time)?.isLeak);
  // Without a single leak the next comparison could pass on two empty lists.
  expect(leaking).not.toEqual([]);
  expect(nights.filter(({ litres }) => litres > 0)).toEqual(leaking);
});
