import { DocumentsStep } from '../../common/DocumentsStep';
import { keepIn } from '../../common/keepIn';
import { stolenMeter, stolenMeterAttachments, type Entries } from './wizard';

export class StolenOrMissingMeterAttachmentsScreen extends DocumentsStep<Entries> {
  readonly wizard = stolenMeter;
  readonly kept = keepIn(stolenMeterAttachments, {
    texts: { remarks: ['remarks', 'Remarks'] },
    slots: 'arrayAttachments',
  });
}
