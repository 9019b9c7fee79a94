import { convertDateFromSpecificFormat, DATE_TIME_FORMAT_With_T } from '@/app/helpers/DateFormatter';
import type { WizardRequest } from '@/requests/common/wizard';

import { SummaryBox } from './SummaryBox';

/** What a request about a water account says of itself once it was sent back. Its first step goes by the task. */
export function RequestSummary({ request: { saved, task, step } }: { request: WizardRequest }) {
  const { CreatedDateTime, LegacyID, AccountNumber } = saved;
  const [number, status] =
    step === 1 ? [task?.ServiceReferenceNumber, task?.Status] : [saved.ServiceRequestNo, saved.ReviewStatus];
  const created = convertDateFromSpecificFormat(CreatedDateTime, DATE_TIME_FORMAT_With_T, 'DD-MM-YYYY (HH:mm)');
  return (
    <SummaryBox
      lines={[
        [
          ['sr_hash', number],
          ['created_date', created],
        ],
        [
          ['legancyId', LegacyID],
          ['account_no', AccountNumber],
        ],
        [['status', status]],
      ]}
    />
  );
}
