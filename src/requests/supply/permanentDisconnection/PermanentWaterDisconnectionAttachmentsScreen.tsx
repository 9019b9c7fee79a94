import { keepIn } from '@/requests/common/keepIn';
import { DocumentsStep } from '@/requests/common/steps/DocumentsStep';

import { permanentDisconnection, permanentWaterDisconnectionData, type Entries } from './wizard';

export class PermanentWaterDisconnectionAttachmentsScreen extends DocumentsStep<Entries> {
  readonly wizard = permanentDisconnection;
  readonly kept = keepIn(permanentWaterDisconnectionData, {
    texts: { remarks: ['remarks', 'Remarks'] },
    slots: 'arrayAttachments',
  });
}
