import { convertDateFromSpecificFormat, DATE_TIME_FORMAT_With_T } from '../../app/DateFormatter';
import { SummaryBox } from './SummaryBox';
import type { Row, WizardRequest } from './wizard';

type Props = {
  request: WizardRequest;
  /** Values that a step knows otherwise than from the saved request. */
  known?: Row;
};

/** What a request about a water account says of itself once it was sent back. */
export function RequestSummary({ request: { saved }, known }: Props) {
  const { ServiceRequestNo, CreatedDateTime, LegacyID, AccountNumber, ReviewStatus } = { ...saved, ...known };
  if (!ServiceRequestNo) return null;
  const created = convertDateFromSpecificFormat(CreatedDateTime, DATE_TIME_FORMAT_With_T, 'DD-MM-YYYY (HH:mm)');
  return (
    <SummaryBox
      lines={[
        [
          ['sr_hash', ServiceRequestNo],
          ['created_date', created],
        ],
        [
          ['legancyId', LegacyID],
          ['account_no', AccountNumber],
        ],
        [['status', ReviewStatus]],
      ]}
    />
  );
}
