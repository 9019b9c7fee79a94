import { DocumentsStep } from '../../common/DocumentsStep';
import { keepIn } from '../../common/keepIn';
import { vacantPremise, vacantPremiseDetails, type Entries } from './wizard';

export class ReportVacantPremiseAttachmentsScreen extends DocumentsStep<Entries> {
  readonly wizard = vacantPremise;
  readonly kept = keepIn(vacantPremiseDetails, {
    texts: { remarks: ['remarks', 'Remarks'] },
    slots: 'arrayAttachments',
  });
}
