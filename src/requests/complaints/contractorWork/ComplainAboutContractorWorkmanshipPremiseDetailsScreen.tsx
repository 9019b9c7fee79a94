import { Strings } from '@/app/texts/Strings';
import type { Detail } from '@/requests/common/blocks/Details';
import { keepIn } from '@/requests/common/keepIn';
import { premise } from '@/requests/common/premise';
import { DetailsStep } from '@/requests/common/steps/DetailsStep';
import { stepState } from '@/requests/common/steps/WizardStep';
import { LabeledTextInput } from '@/ui/components/fields/LabeledTextInput';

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
