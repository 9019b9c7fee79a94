import { Disclaimer } from '../../common/Disclaimer';
import { DocumentsStep } from '../../common/DocumentsStep';
import { keepIn } from '../../common/keepIn';
import { changeTariff, changeTariffData, type Entries } from './wizard';

export class ChagneTarrifRequestAttachments extends DocumentsStep<Entries> {
  readonly wizard = changeTariff;
  readonly kept = keepIn(changeTariffData, { texts: { remarks: ['remarks', 'Remarks'] }, slots: 'arrayOfAttachments' });

  renderDisclaimer() {
    return <Disclaimer row={this.request.lists.Disclimer?.at(-1)} />;
  }
}
