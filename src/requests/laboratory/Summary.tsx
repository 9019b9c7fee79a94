import { Strings } from '../../app/Strings';
import { CORPORATE } from '../../app/tables/customerTypes';
import { OfficerComments } from '../common/OfficerComments';
import { SummaryBox } from '../common/SummaryBox';
import type { WizardRequest } from '../common/wizard';

/** Above the first two steps; the officer's comment only above the first. */
export function Summary({ request: { step, task, profile, saved } }: { request: WizardRequest }) {
  if (step > 2) return null;
  return (
    <>
      <SummaryBox
        lines={[
          [
            ['sr_hash', task?.ServiceReferenceNumber],
            ['created_date', task?.Date],
          ],
          [
            ['status', task?.Status],
            ['applicant_type', profile.PersonType === CORPORATE ? Strings.corporate : Strings.individual],
          ],
        ]}
      />
      {step === 1 && <OfficerComments log={saved.supervisorComment} />}
    </>
  );
}
