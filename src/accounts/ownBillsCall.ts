import type { BillListRow } from '@/app/replies/bills';
import { billSummaryForm } from '@/shared/bills/accountLookup';
import { onlyRefusals, type ServerCall } from '@/ui/screen/serverCall';

/** Asks for the bills from which the statement and the statistics of an account are made. */
export const ownBillsCall = (
  oldNumber: string,
  onBills: (list: BillListRow[] | undefined) => void,
): ServerCall<'GET_ACCOUNT_BILL_INFO_V1_LOGGED_IN_USER'> => ({
  operation: 'GET_ACCOUNT_BILL_INFO_V1_LOGGED_IN_USER',
  call: 'formToken',
  form: billSummaryForm(oldNumber),
  ...onlyRefusals,
  onSuccess: ({ BillList }) => onBills(BillList),
});
