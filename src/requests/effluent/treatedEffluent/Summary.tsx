import { isSame } from '@/app/helpers/JsonHelpers';
import { TaskSummary } from '@/requests/common/blocks/TaskSummary';
import { findRow, rowName } from '@/requests/common/listRows';
import type { WizardRequest } from '@/requests/common/wizard';

export function Summary({ request }: { request: WizardRequest }) {
  const { TERequestType, TEAccountNo, AccountNumber } = request.saved;
  return (
    <TaskSummary
      request={request}
      startsOpen={false}
      about={[
        ['request_type', rowName(findRow(request.lists['Request Type'], TERequestType))],
        isSame(TEAccountNo, 0) ? ['account_no', AccountNumber] : ['te_acc_no', TEAccountNo],
      ]}
    />
  );
}
