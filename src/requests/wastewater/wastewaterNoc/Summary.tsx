/*
 * Shows a saved request's type and sub-type by name, with the codes from NOCRequestType and
 * NocType looked up in the request's lists.
 */
import { TaskSummary } from '@/requests/common/blocks/TaskSummary';
import { findRow, rowName } from '@/requests/common/listRows';
import type { WizardRequest } from '@/requests/common/wizard';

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
