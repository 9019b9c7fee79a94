/*
 * Shows the head of a saved order: the shared task box on the proof step, and on other steps a box
 * with reference number, review date and status. The officer's comments follow in both cases,
 * taken from Comments2 or, if that is empty, from CSRComments.
 */
import { convertDateFromSpecificFormat, DATE_TIME_FORMAT_BAR_CHART_24_hours } from '@/app/helpers/DateFormatter';
import { OfficerComments } from '@/requests/common/blocks/OfficerComments';
import { SummaryBox } from '@/requests/common/blocks/SummaryBox';
import { TaskBox } from '@/requests/common/blocks/TaskSummary';
import type { WizardRequest } from '@/requests/common/wizard';

/**
 * Compared with request.step, so it has to change if the proof step gets another number.
 */
const PROOF_STEP = 4;

export function Summary({ request }: { request: WizardRequest }) {
  const { task, saved, step } = request;
  const reviewed = convertDateFromSpecificFormat(
    saved.WorkOrderReviewDate,
    DATE_TIME_FORMAT_BAR_CHART_24_hours,
    'DD-MM-YYYY (hh:mm)',
  );
  return (
    <>
      {step === PROOF_STEP ? (
        <TaskBox request={request} />
      ) : (
        <SummaryBox
          lines={[
            [
              ['sr_hash', task?.ServiceReferenceNumber],
              ['request_date', reviewed],
            ],
            [['status', task?.Status]],
          ]}
        />
      )}
      <OfficerComments log={saved.Comments2 || saved.CSRComments} />
    </>
  );
}
