import { DocumentsStep } from '../../common/DocumentsStep';
import { keepIn } from '../../common/keepIn';
import { illegalConnection, illegalConnectionAttachments, type Entries } from './wizard';

export class IllegalWaterConnectionAttachmentsScreen extends DocumentsStep<Entries> {
  readonly wizard = illegalConnection;
  readonly kept = keepIn(illegalConnectionAttachments, {
    texts: { remarks: ['remarks', 'Remarks'] },
    slots: 'arrayAttachments',
  });
}
