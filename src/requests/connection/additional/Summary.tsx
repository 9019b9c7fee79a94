import { OfficerComments } from '../../common/OfficerComments';
import { RequestSummary } from '../../common/RequestSummary';
import type { WizardRequest } from '../../common/wizard';

export const Summary = ({ request }: { request: WizardRequest }) => (
  <>
    <RequestSummary request={request} />
    {request.step === 1 && <OfficerComments log={request.saved.InitiatorCommentLog} />}
  </>
);
