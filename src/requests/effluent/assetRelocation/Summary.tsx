import { TaskSummary } from '../../common/TaskSummary';
import type { WizardRequest } from '../../common/wizard';

export const Summary = ({ request }: { request: WizardRequest }) => (
  <TaskSummary request={request} startsOpen={[1, 3].includes(request.step)} />
);
