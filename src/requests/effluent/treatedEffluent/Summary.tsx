import { findRow, rowName } from '../../common/listRows';
import { TaskSummary } from '../../common/TaskSummary';
import type { WizardRequest } from '../../common/wizard';

export function Summary({ request }: { request: WizardRequest }) {
  const { TERequestType, TEAccountNo, AccountNumber } = request.saved;
  return (
    <TaskSummary
      request={request}
      startsOpen={false}
      about={[
        ['request_type', rowName(findRow(request.lists['Request Type'], TERequestType))],
        String(TEAccountNo) === '0' ? ['account_no', AccountNumber] : ['te_acc_no', TEAccountNo],
      ]}
    />
  );
}
