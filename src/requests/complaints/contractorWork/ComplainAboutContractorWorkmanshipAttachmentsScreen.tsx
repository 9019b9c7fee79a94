import { keepIn } from '@/requests/common/keepIn';
import { DocumentsStep } from '@/requests/common/steps/DocumentsStep';

import { contractorWork, contractorWorkmanAttachmentsScreen, type Entries } from './wizard';

export class ComplainAboutContractorWorkmanshipAttachmentsScreen extends DocumentsStep<Entries> {
  readonly wizard = contractorWork;
  readonly disclaimer = 'last';
  readonly kept = keepIn(contractorWorkmanAttachmentsScreen, {
    texts: { remarks: ['remarks', 'Remarks'] },
    slots: 'arrayAttachments',
  });
}
