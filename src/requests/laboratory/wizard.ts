import { MyNavigation } from '@/app/navigation/MyNavigation';
import { SERVICE_CODES } from '@/app/tables/serviceCodes';
import type { Wizard } from '@/requests/common/wizard';

import { type Entries, type LabRequestData } from './entries';
import { isPaymentByChequeOrWired, stateOf, type LaterStep } from './states';
import { submissionFor } from './submissions';
import { Summary } from './Summary';

const leadsTo = (step: LaterStep) => (request: LabRequestData) => !!stateOf(request).then?.includes(step);

export const laboratory: Wizard<Entries> = {
  serviceCode: SERVICE_CODES.laboratory,
  title: 'lab_analysis_req',
  steps: [
    { title: 'applicant_details', progress: (request) => [1, isPaymentByChequeOrWired(request) ? 3 : 2] },
    {
      title: 'request_details',
      open: MyNavigation.goToCentralLabRequestDetailsScreen,
      progress: (request) => [2, stateOf(request).steps],
    },
    {
      title: 'chain_custody',
      open: MyNavigation.goToCentralLabChainOfCustody,
      when: leadsTo('custody'),
      progress: [3, 4],
    },
    {
      title: 'attachments',
      open: MyNavigation.goToCentralLabProofOfPaymentScreen,
      when: leadsTo('purchase orders'),
      progress: [4, 4],
      documents: [{ part: 'POOrder', title: 'po_Document', mandatory: true }],
    },
    {
      title: 'attachments',
      open: MyNavigation.goToCentralLabProofOfPaymentScreen,
      when: leadsTo('evidence'),
      progress: [3, 3],
      documents: [{ part: 'PaymentAttachment', title: 'payment_evidence', mandatory: true }],
    },
  ],
  // A chain of custody takes its methods from them.
  lists: (request) => (request.task && stateOf(request).form !== 'custody' ? 'helpful' : 'needed'),
  listsNeedToken: true,
  listsOperation: 'GET_MASTER_DATA',
  summary: Summary,
  new: submissionFor,
  edit: submissionFor,
  requestNoTitle: 'your_request_number_is',
};
