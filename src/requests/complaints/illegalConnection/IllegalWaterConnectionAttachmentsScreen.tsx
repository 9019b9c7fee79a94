import { keepIn } from '@/requests/common/keepIn';
import { DocumentsStep } from '@/requests/common/steps/DocumentsStep';

import { illegalConnection, illegalConnectionAttachments, type Entries } from './wizard';

export class IllegalWaterConnectionAttachmentsScreen extends DocumentsStep<Entries> {
  readonly wizard = illegalConnection;
  readonly kept = keepIn(illegalConnectionAttachments, {
    texts: { remarks: ['remarks', 'Remarks'] },
    slots: 'arrayAttachments',
  });
}
