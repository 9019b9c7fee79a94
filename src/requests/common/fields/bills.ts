import { Strings } from '../../../app/Strings';
import { askForBillSummary, type Asker } from '../../../ui/bills/accountLookup';
import { hasBill, toBillRows, type BillHistoryRow } from '../../../ui/bills/bill';
import { askForBillMonths } from '../../../ui/bills/billLists';
import { fieldsOf, type Check } from '../../../ui/checks';

export const billFields = fieldsOf<{ ticked: string[] }>('bills');

/** The bills of an account's latest months, the newest first. After a failure there are none, and the step goes on. */
export async function loadBillHistory(step: Asker, accountNumber: string, months: number): Promise<BillHistoryRow[]> {
  const summary = await askForBillSummary(step, accountNumber);
  const rows = summary && toBillRows(summary.BillList);
  return rows ? (await askForBillMonths(step, rows, months)).filter(hasBill) : [];
}

/** For a request that is about bills. */
export const billChecks = (ticked: string[]): Check[] => [
  [ticked.length === 0, Strings.err_msg_select_bill, billFields.ticked],
];
