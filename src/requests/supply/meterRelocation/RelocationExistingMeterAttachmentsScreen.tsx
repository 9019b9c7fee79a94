import { DocumentsStep } from '../../common/DocumentsStep';
import { keepIn } from '../../common/keepIn';
import { meterRelocation, meterRelocationAttachments, type Entries } from './wizard';

export class RelocationExistingMeterAttachmentsScreen extends DocumentsStep<Entries> {
  readonly wizard = meterRelocation;
  readonly kept = keepIn(meterRelocationAttachments, {
    texts: { remarks: ['remarks', 'Remarks'] },
    slots: 'arrayAttachments',
  });
}
