import { OfficerComments } from '../../common/OfficerComments';
import { SummaryBox } from '../../common/SummaryBox';
import type { WizardRequest } from '../../common/wizard';

/** Stands above every step of a complaint that was sent back. */
export const ComplaintSummary = ({ request: { task, saved } }: { request: WizardRequest }) => (
  <>
    <SummaryBox
      lines={[
        [
          ['sr_hash', task?.ServiceReferenceNumber],
          ['created_date', task?.Date],
        ],
        [
          ['account_number', saved.AccountNumber],
          ['legancyId', saved.LegacyID],
        ],
        [['review_status', task?.Status]],
      ]}
    />
    <OfficerComments log={saved.CSRComments} />
  </>
);
