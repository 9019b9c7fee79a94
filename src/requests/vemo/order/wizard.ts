import { MyNavigation } from '@/app/navigation/MyNavigation';
import { AttachmentsTemps } from '@/app/session/AttachmentsTemps';
import { SERVICE_CODES } from '@/app/tables/serviceCodes';
import { noSlots } from '@/requests/common/keepIn';
import { hasStatus, neededWhenNew, sureToSend, type Wizard, type WizardRequest } from '@/requests/common/wizard';

import { PROOF_WANTED, type Entries } from './entries';
import { editedOrder, newOrder, proofOfPayment } from './submissions';
import { Summary } from './Summary';

export const VemoProofOfPaymentAttachment = AttachmentsTemps.section(() => ({ arrayAttachments: noSlots() }));

const wantsProof = (request: WizardRequest) => hasStatus(request, PROOF_WANTED);

export const order: Wizard<Entries> = {
  serviceCode: SERVICE_CODES.vemo,
  title: 'vemo_order_fulfilment',
  steps: [
    { title: 'request_details', progress: [1, 3] },
    {
      title: 'applicant_details',
      progress: [2, 3],
      open: MyNavigation.goToVemoOrderFullfillmentApplicantDetailsScreen,
    },
    { title: 'shippingAddress', progress: [3, 3], open: MyNavigation.goToVemoOrderFullfillmentShippingAddressScreen },
    {
      title: 'attech_payment_proof',
      open: MyNavigation.goToVemoOrderFullfillmentAttachmentProof,
      when: wantsProof,
      documents: [{ part: 'PaymentReceipt', title: 'Payment_proof', mandatory: true }],
    },
  ],
  lists: neededWhenNew,
  listsNeedToken: true,
  summary: Summary,
  summaryFollows: true,
  payment: { caseId: '', amount: ({ saved }) => saved.ServiceFees, account: '', tag: 'NOC_WASTE_WATER' },
  question: (request) => (request.task && !wantsProof(request) ? 'sure_resubmit_address' : sureToSend(request)),
  new: newOrder,
  edit: (request) => (wantsProof(request) ? proofOfPayment : editedOrder),
  requestNoTitle: 'your_request_number_is',
};
