import { DocumentsStep } from '../../common/DocumentsStep';
import { keepIn } from '../../common/keepIn';
import { changeOwnership, requestForChangeOwnership, type Entries } from './wizard';

export class RequestForChangeOwnsershipAttachment extends DocumentsStep<Entries> {
  readonly wizard = changeOwnership;
  readonly kept = keepIn(requestForChangeOwnership, {
    texts: { remarks: ['remarks', 'Remarks'] },
    savedFirst: true,
    slots: 'arrayOfAttachments',
  });
}
