import { DocumentsStep } from '../../common/DocumentsStep';
import { keepIn } from '../../common/keepIn';
import { permanentDisconnection, permanentWaterDisconnectionData, type Entries } from './wizard';

export class PermanentWaterDisconnectionAttachmentsScreen extends DocumentsStep<Entries> {
  readonly wizard = permanentDisconnection;
  readonly kept = keepIn(permanentWaterDisconnectionData, {
    texts: { remarks: ['remarks', 'Remarks'] },
    slots: 'arrayAttachments',
  });
}
