import { keepIn } from '@/requests/common/keepIn';
import { DocumentsStep } from '@/requests/common/steps/DocumentsStep';

import { stolenMeter, stolenMeterAttachments, type Entries } from './wizard';

export class StolenOrMissingMeterAttachmentsScreen extends DocumentsStep<Entries> {
  readonly wizard = stolenMeter;
  readonly kept = keepIn(stolenMeterAttachments, {
    texts: { remarks: ['remarks', 'Remarks'] },
    slots: 'arrayAttachments',
  });
}
