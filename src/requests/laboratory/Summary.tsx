/*
 * Shows the reference number, date, status and applicant type of a request above the early steps
 * of the wizard. A new request has no task, so the first three values are then undefined and are
 * left to SummaryBox.
 */
import { isCorporate } from '@/app/tables/customerTypes';
import { Strings } from '@/app/texts/Strings';
import { OfficerComments } from '@/requests/common/blocks/OfficerComments';
import { SummaryBox } from '@/requests/common/blocks/SummaryBox';
import type { WizardRequest } from '@/requests/common/wizard';

/** Above the first two steps; the officer's comment only above the first. */
export function Summary({ request: { step, task, profile, saved } }: { request: WizardRequest }) {
  // Steps 1 and 2 pass; from 3 on nothing is drawn.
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
            ['applicant_type', isCorporate(profile) ? Strings.corporate : Strings.individual],
          ],
        ]}
      />
      {step === 1 && <OfficerComments log={saved.supervisorComment} />}
    </>
  );
}
