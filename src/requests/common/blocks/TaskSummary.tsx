import type { WizardRequest } from '@/requests/common/wizard';

import { OfficerComments } from './OfficerComments';
import { SummaryBox, type Line } from './SummaryBox';

type Props = {
  request: WizardRequest;
  /** What the request is about, between its number and its status. */
  about?: Line;
  /** Whether the officer's comment is unfolded at first. */
  startsOpen?: boolean;
};

/** The task that brought a request back. */
export const TaskBox = ({ request: { task }, about }: Omit<Props, 'startsOpen'>) => (
  <SummaryBox
    lines={[
      [
        ['sr_hash', task?.ServiceReferenceNumber],
        ['created_date', task?.Date],
      ],
      ...(about ? [about] : []),
      [['status', task?.Status]],
    ]}
  />
);

/** The same with what its officer wrote. */
export const TaskSummary = ({ request, about, startsOpen = true }: Props) => (
  <>
    <TaskBox request={request} about={about} />
    <OfficerComments log={request.saved.CSRComments} startsOpen={startsOpen} />
  </>
);
