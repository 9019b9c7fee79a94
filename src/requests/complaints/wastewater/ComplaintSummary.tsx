import { textOf } from '../../../app/JsonHelpers';
import { OfficerComments } from '../../common/OfficerComments';
import { TaskBox } from '../../common/TaskSummary';
import type { WizardRequest } from '../../common/wizard';

/** The task, and the words of whichever team sent the complaint back. */
export const ComplaintSummary = ({ request }: { request: WizardRequest }) => (
  <>
    <TaskBox request={request} />
    <OfficerComments log={textOf(request.saved.ValidationTeamComments) || textOf(request.saved.WorkOrderComments)} />
  </>
);
