/*
 * Answers with the store's settings plus the last day of the last bill month.
 */
import { answers, ok } from '../answers';
import { lastBillMonth } from '../billing/ledger';

export const common = answers({
  GET_COMMON_DATA: ({ store, now }) =>
    ok([{ ...store.settings, LastBillDate: lastBillMonth(now).endOf('month').format('DD-MM-YYYY') }]),
});
