import { MyNavigation, type Caller } from '@/app/navigation/MyNavigation';
import type { BillListRow } from '@/app/replies/bills';
import type { Screen } from '@/ui/screen/Screen';

import { parseBill, toMonthItems, type BillHistoryRow } from './bill';

/** In place of the XML, when a bill comes as JSON. */
export const NO_BILL_XML = '<BillInfo></BillInfo>';

export const viewBill = (caller: Caller, row: BillListRow) =>
  MyNavigation.goToBillInfo(caller, NO_BILL_XML, true, {}, parseBill(row));

/** The latest months up to the last bill run, with their bills. None when the server does not say when that was. */
export async function askForBillMonths(screen: Pick<Screen, 'callServer'>, rows: BillHistoryRow[], count: number) {
  let lastBillDate = '';
  await screen.callServer({
    operation: 'GET_COMMON_DATA',
    failures: 'quiet',
    expired: 'silent',
    onSuccess: ([common]) => (lastBillDate = common.LastBillDate),
  });
  return toMonthItems(rows, lastBillDate, count);
}
