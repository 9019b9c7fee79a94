import { keepIn } from '@/requests/common/keepIn';
import { DocumentsStep } from '@/requests/common/steps/DocumentsStep';

import { changeTariff, changeTariffData, type Entries } from './wizard';

export class ChagneTarrifRequestAttachments extends DocumentsStep<Entries> {
  readonly wizard = changeTariff;
  readonly disclaimer = 'last';
  readonly kept = keepIn(changeTariffData, { texts: { remarks: ['remarks', 'Remarks'] }, slots: 'arrayOfAttachments' });
}
