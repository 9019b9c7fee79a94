import { Strings } from '@/app/texts/Strings';
import type { Detail } from '@/requests/common/blocks/Details';
import { keepIn } from '@/requests/common/keepIn';
import { englishNameIn, premise } from '@/requests/common/premise';
import { DetailsStep } from '@/requests/common/steps/DetailsStep';
import { stepState } from '@/requests/common/steps/WizardStep';
import { LabeledTextInput } from '@/ui/components/fields/LabeledTextInput';
import { isMistyped, type Check } from '@/ui/forms/checks';

import { complaintAboutDisconnection, disconnectionComplaint, type Entries } from './wizard';

const start = { ...stepState, caseID: '' };

export class ComplaintAboutDisconnectionPremiseScreen extends DetailsStep<Entries, typeof start> {
  state = start;

  readonly wizard = disconnectionComplaint;
  readonly kept = keepIn(complaintAboutDisconnection, { texts: { caseID: ['caseID', 'CaseId'] }, savedFirst: true });

  readonly details: Detail[] = [
    premise.governorate,
    premise.wilayat,
    premise.area,
    premise.savedPlotNumber,
    premise.savedPlotArea,
    ['premise_type', englishNameIn('Premise Type', 'premiseType'), englishNameIn('Premise Type', 'PremiseType')],
    [
      'customer_class',
      englishNameIn('Customer class', 'customerClass'),
      englishNameIn('Customer class', 'CustomerClass'),
    ],
  ];

  checks(): Check[] {
    const { caseID } = this.state;
    const isInvalid = caseID === '0' || caseID.includes('-') || isMistyped(caseID, this.request.saved.CaseId);
    return [
      [!caseID, Strings.err_msg_enter_case_id, this.fields.caseID],
      [isInvalid, Strings.err_msg_enter_valid_case_id, this.fields.caseID],
    ];
  }

  entries() {
    return this.enter({ caseID: this.state.caseID });
  }

  renderInputs() {
    return (
      <LabeledTextInput
        placeholder={Strings.case_id}
        isMandatory
        keyboardType="numeric"
        maxLength={15}
        {...this.input('caseID')}
      />
    );
  }
}
