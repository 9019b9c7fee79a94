import { keepIn } from '@/requests/common/keepIn';
import { DocumentsStep } from '@/requests/common/steps/DocumentsStep';

import { changeOwnership, requestForChangeOwnership, type Entries } from './wizard';

export class RequestForChangeOwnsershipAttachment extends DocumentsStep<Entries> {
  readonly wizard = changeOwnership;
  readonly kept = keepIn(requestForChangeOwnership, {
    texts: { remarks: ['remarks', 'Remarks'] },
    savedFirst: true,
    slots: 'arrayOfAttachments',
  });
}
