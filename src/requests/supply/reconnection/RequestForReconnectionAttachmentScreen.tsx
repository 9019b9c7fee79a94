import { DocumentsStep } from '../../common/DocumentsStep';
import { keepIn } from '../../common/keepIn';
import { reconnection, requestForRelocation, type Entries } from './wizard';

export class RequestForReconnectionAttachmentScreen extends DocumentsStep<Entries> {
  readonly wizard = reconnection;
  readonly kept = keepIn(requestForRelocation, {
    texts: { remarks: ['remarks', 'Remarks'] },
    savedFirst: true,
    slots: 'arrayOfAttachments',
  });
}
