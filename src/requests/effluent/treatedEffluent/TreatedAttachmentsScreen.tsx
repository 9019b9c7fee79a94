import { keepIn } from '@/requests/common/keepIn';
import { DocumentsStep } from '@/requests/common/steps/DocumentsStep';

import { isContractorSendBack, treatedAttachment, type Entries } from './entries';
import { treatedEffluent } from './wizard';

export class TreatedAttachmentsScreen extends DocumentsStep<Entries> {
  readonly wizard = treatedEffluent;
  readonly disclaimer = 'none';
  readonly kept = keepIn(treatedAttachment, { slots: 'arrayAttachments' });
  readonly fileRules = { isComingFromGC: true };
  readonly remarks = 'none';

  isReadOnly() {
    return isContractorSendBack(this.request);
  }
}
