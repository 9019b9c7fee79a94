import { keepIn } from '@/requests/common/keepIn';
import { DocumentsStep } from '@/requests/common/steps/DocumentsStep';

import { meterRelocation, meterRelocationAttachments, type Entries } from './wizard';

export class RelocationExistingMeterAttachmentsScreen extends DocumentsStep<Entries> {
  readonly wizard = meterRelocation;
  readonly kept = keepIn(meterRelocationAttachments, {
    texts: { remarks: ['remarks', 'Remarks'] },
    slots: 'arrayAttachments',
  });
}
