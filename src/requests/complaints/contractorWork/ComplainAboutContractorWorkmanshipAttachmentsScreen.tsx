import { Disclaimer } from '../../common/Disclaimer';
import { DocumentsStep } from '../../common/DocumentsStep';
import { keepIn } from '../../common/keepIn';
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
