import { OfficerComments } from '@/requests/common/blocks/OfficerComments';
import { RequestSummary } from '@/requests/common/blocks/RequestSummary';
import type { WizardRequest } from '@/requests/common/wizard';

export const Summary = ({ request }: { request: WizardRequest }) => (
  <>
    <RequestSummary request={request} />
    {request.step === 1 && <OfficerComments log={request.saved.InitiatorCommentLog} />}
  </>
);
