/*
 * Answers with smart meter readings as JSON text, made from the usage per month, day or hour. Each
 * is dated at the end of its period, and litres become cubic metres.
 */
import dayjs from 'dayjs';

import { answers, NOT_OK, ok, refuse } from '../answers';
import { accountNumbered } from './bills';
import { usageOf, type Unit } from '../meters/usage';

const units: Partial<Record<string, Unit>> = { Monthly: 'month', Daily: 'day', Hourly: 'hour' };

export const smartMeter = answers({
  /** The newest first. A reading tells what was used since the one before it. */
  GET_AMR_READING: (call) => {
    const { AccountNumber, FromDate, ToDate, Frequency } = call.plain;
    const [account, unit] = [accountNumbered(call, AccountNumber), units[Frequency]];
    if (!account.hasSmartMeter || !unit) return refuse(NOT_OK, 'There are no such readings.');
    // Both end dates count, hence the 1: daily readings from 1 to 3 March differ by 2 days but
    // make 3 readings.
    const readings = usageOf(account, unit, dayjs(ToDate).diff(FromDate, unit) + 1, call.now).map(
      ({ time, litres }) => ({
        readingDate: time.add(1, unit).format('YYYY-MM-DD HH:mm:ss'),
        consumption: litres / 1000,
      }),
    );
    return ok(JSON.stringify({ status: 1, readings: readings.reverse() }));
  },
});
