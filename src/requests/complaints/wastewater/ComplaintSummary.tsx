import { textOf } from '@/app/helpers/JsonHelpers';
import { OfficerComments } from '@/requests/common/blocks/OfficerComments';
import { TaskBox } from '@/requests/common/blocks/TaskSummary';
import type { WizardRequest } from '@/requests/common/wizard';

/** The task, and the words of whichever team sent the complaint back. */
export const ComplaintSummary = ({ request }: { request: WizardRequest }) => (
  <>
    <TaskBox request={request} />
    <OfficerComments log={textOf(request.saved.ValidationTeamComments) || textOf(request.saved.WorkOrderComments)} />
  </>
);
