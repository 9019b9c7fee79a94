import { findRow, rowName } from '../../common/listRows';
import { TaskSummary } from '../../common/TaskSummary';
import type { WizardRequest } from '../../common/wizard';
import { requestTypes } from './lists';

export const Summary = ({ request }: { request: WizardRequest }) => (
  <TaskSummary
    request={request}
    about={[
      ['request_type', rowName(findRow(requestTypes(request), request.saved.NOCRequestType))],
      ['request_sub_type', rowName(findRow(request.lists.RequestSubType, request.saved.NocType))],
    ]}
  />
);
