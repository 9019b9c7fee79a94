import { TaskSummary } from '@/requests/common/blocks/TaskSummary';
import type { WizardRequest } from '@/requests/common/wizard';

export const Summary = ({ request }: { request: WizardRequest }) => (
  <TaskSummary request={request} startsOpen={[1, 3].includes(request.step)} />
);
