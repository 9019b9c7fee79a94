import { Strings } from '../../../app/Strings';
import { LabeledTextInput } from '../../../ui/components/fields/LabeledTextInput';
import type { Detail } from '../../common/Details';
import { DetailsStep } from '../../common/DetailsStep';
import { keepIn } from '../../common/keepIn';
import { premise } from '../../common/premise';
import { stepState } from '../../common/WizardStep';
import { contractorWork, contractorWorkmanAttachmentsScreen, type Entries } from './wizard';

const start = { ...stepState, caseId: '' };

export class ComplainAboutContractorWorkmanshipPremiseDetailsScreen extends DetailsStep<Entries, typeof start> {
  state = start;

  readonly wizard = contractorWork;
  readonly kept = keepIn(contractorWorkmanAttachmentsScreen, { texts: { caseId: ['caseId', 'CaseId'] } });

  readonly details: Detail[] = [
    premise.governorate,
    premise.wilayat,
    premise.area,
    premise.plotNumber,
    premise.plotArea,
    premise.premiseType,
  ];

  entries() {
    return this.enter({ caseId: this.state.caseId });
  }

  renderInputs() {
    return <LabeledTextInput {...this.input('caseId')} placeholder={Strings.case_id} maxLength={60} />;
  }
}
