import { OfficerComments } from './OfficerComments';
import { SummaryBox, type Line } from './SummaryBox';
import type { WizardRequest } from './wizard';

type Props = {
  request: WizardRequest;
  /** What the request is about, between its number and its status. */
  about?: Line;
  /** Whether the officer's comment is unfolded at first. */
  startsOpen?: boolean;
};

/** The task that brought a request back, and what its officer wrote. */
export const TaskSummary = ({ request: { task, saved }, about, startsOpen = true }: Props) => (
  <>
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
    <OfficerComments log={saved.CSRComments} startsOpen={startsOpen} />
  </>
);
