import { keepIn } from '@/requests/common/keepIn';
import { DocumentsStep } from '@/requests/common/steps/DocumentsStep';

import { vacantPremise, vacantPremiseDetails, type Entries } from './wizard';

export class ReportVacantPremiseAttachmentsScreen extends DocumentsStep<Entries> {
  readonly wizard = vacantPremise;
  readonly kept = keepIn(vacantPremiseDetails, {
    texts: { remarks: ['remarks', 'Remarks'] },
    slots: 'arrayAttachments',
  });
}
