import { Strings } from '@/app/texts/Strings';
import { billedNumberOf } from '@/requests/common/accountValues';
import type { WizardRequest } from '@/requests/common/wizard';
import { askForBillSummary } from '@/shared/bills/accountLookup';
import { hasBill, toBillRows, type BillHistoryRow } from '@/shared/bills/bill';
import { askForBillMonths } from '@/shared/bills/billLists';
import { fieldsOf, type Check } from '@/ui/forms/checks';
import { Needed } from '@/ui/screen/Needed';
import type { AnyScreen } from '@/ui/screen/Screen';

export const billFields = fieldsOf<{ ticked: string[] }>('bills');

/** The bills of the latest months for the account that the request is about, the newest first. */
export const neededBills = (
  step: AnyScreen & { request: WizardRequest },
  months: number,
  onBills: (bills: BillHistoryRow[]) => void,
) =>
  new Needed(step, async () => {
    const summary = await askForBillSummary(step, billedNumberOf(step.request));
    const rows = summary && toBillRows(summary.BillList);
    const latest = rows ? await askForBillMonths(step, rows, months) : [];
    onBills(latest.filter(hasBill));
    return latest.length > 0;
  });

/** For a request that is about bills. */
export const billChecks = (ticked: string[]): Check[] => [
  [ticked.length === 0, Strings.err_msg_select_bill, billFields.ticked],
];
