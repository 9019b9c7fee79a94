import type { AccountBillSummary, BillListRow } from '@/app/replies/bills';
import { billSummaryCall } from '@/shared/bills/accountLookup';
import { onlyRefusals } from '@/ui/screen/serverCall';

/** Asks for the bills from which the statement and the statistics of an account are made. */
export const ownBillsCall = (oldNumber: string, onBills: (list?: BillListRow[] | null) => void) => ({
  ...billSummaryCall(oldNumber),
  ...onlyRefusals,
  call: 'formToken' as const,
  onSuccess: ({ BillList }: AccountBillSummary) => onBills(BillList),
});
