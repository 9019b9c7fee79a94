import dayjs, { type Dayjs } from 'dayjs';

import { answers, NOT_OK, ok, refuse } from '../answers';
import { accountNumbered } from './bills';

/** How often each is read in a month. */
const periods = {
  Monthly: { unit: 'month', inMonth: 1 },
  Daily: { unit: 'day', inMonth: 30 },
  Hourly: { unit: 'hour', inMonth: 30 * 24 },
} as const;

const isFrequency = (text: string): text is keyof typeof periods => text in periods;

/** Around 1, and always the same for the same time. */
const swingAt = (time: Dayjs) => 0.6 + ((time.date() * 7 + time.hour() * 5) % 9) / 10;

export const smartMeter = answers({
  /** The newest first. A reading tells what was used since the one before it. */
  GET_AMR_READING: (call) => {
    const { AccountNumber, FromDate, ToDate, Frequency } = call.plain;
    const { hasSmartMeter, consumption } = accountNumbered(call, AccountNumber);
    if (!hasSmartMeter || !isFrequency(Frequency)) return refuse(NOT_OK, 'There are no such readings.');
    const { unit, inMonth } = periods[Frequency];
    const last = dayjs(ToDate).startOf(unit);
    const readings = Array.from({ length: last.diff(dayjs(FromDate).startOf(unit), unit) + 1 }, (_, i) => {
      const time = last.subtract(i, unit);
      const used = unit === 'month' ? (consumption[i] ?? 0) : (consumption[0] / inMonth) * swingAt(time);
      return { readingDate: time.format('YYYY-MM-DD HH:mm:ss'), consumption: Number(used.toFixed(3)) };
    });
    return ok(JSON.stringify({ status: 1, readings }));
  },
});
