import { keepIn } from '@/requests/common/keepIn';
import { DocumentsStep } from '@/requests/common/steps/DocumentsStep';

import { reconnection, requestForRelocation, type Entries } from './wizard';

export class RequestForReconnectionAttachmentScreen extends DocumentsStep<Entries> {
  readonly wizard = reconnection;
  readonly kept = keepIn(requestForRelocation, {
    texts: { remarks: ['remarks', 'Remarks'] },
    savedFirst: true,
    slots: 'arrayOfAttachments',
  });
}
