import { Disclaimer } from '@/requests/common/blocks/Disclaimer';
import { keepIn } from '@/requests/common/keepIn';
import { DocumentsStep } from '@/requests/common/steps/DocumentsStep';

import { contractorWork, contractorWorkmanAttachmentsScreen, type Entries } from './wizard';

export class ComplainAboutContractorWorkmanshipAttachmentsScreen extends DocumentsStep<Entries> {
  readonly wizard = contractorWork;
  readonly kept = keepIn(contractorWorkmanAttachmentsScreen, {
    texts: { remarks: ['remarks', 'Remarks'] },
    slots: 'arrayAttachments',
  });

  renderDisclaimer() {
    return <Disclaimer row={this.request.lists.Disclimer?.at(-1)} />;
  }
}
