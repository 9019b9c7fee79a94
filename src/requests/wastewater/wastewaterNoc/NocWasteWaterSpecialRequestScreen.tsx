/*
 * Asks whether the request is a special case and collects the proof and a description for it. The
 * answer steers the rest: with yes, the documents and the description become mandatory, and with
 * no they stay optional. The state is kept in the nocWasteWater section, and the entries take it
 * on to the wizard, which sends the flag, the text and the files. In statuses that don't allow
 * specialRequest the step can only be read, and nothing is checked.
 */
import { isSet } from '@/app/helpers/JsonHelpers';
import type { SavedRequest } from '@/app/replies/savedRequest';
import { Strings } from '@/app/texts/Strings';
import { YesNoQuestion } from '@/requests/common/fields/YesNoQuestion';
import { keepIn } from '@/requests/common/keepIn';
import { stepState, WizardStep } from '@/requests/common/steps/WizardStep';
import { Section } from '@/ui/components/content/Section';
import { DocumentSlots } from '@/ui/components/documents/DocumentSlots';
import { Star } from '@/ui/components/fields/FieldLabel';
import { LabeledTextInput } from '@/ui/components/fields/LabeledTextInput';
import { Text } from '@/ui/components/Text';
import { isBlank, type Check } from '@/ui/forms/checks';
import { CommonStyles } from '@/ui/theme/CommonStyles';

import { allows } from './statuses';
import { nocWasteWater, wastewaterNoc, type Entries } from './wizard';

const start = { ...stepState, isRequestForMosq: false, specialReqDesc: '' };

/** Whether the request is for a mosque or a family on social benefit, which has to be proved. */
export class NocWasteWaterSpecialRequestScreen extends WizardStep<Entries, typeof start> {
  state = start;

  readonly wizard = wastewaterNoc;
  readonly fileRules = { isComingFromNocRequest: true };
  /**
   * The names must match keys of the nocWasteWater section. Contents is the name under which
   * processData sends the description, so a saved request holds it there.
   */
  readonly kept = keepIn(nocWasteWater, {
    texts: { specialReqDesc: ['specialReqDesc', 'Contents'] },
    values: ['isRequestForMosq'],
    slots: 'specialReqAttachment',
  });

  /**
   * The saved flag has no place among the kept texts, so it is turned into a boolean here.
   */
  _setAlreadySavedValuesForEditMode({ IsNOCMosqueRequest }: SavedRequest) {
    this.setState({ isRequestForMosq: isSet(IsNOCMosqueRequest) });
  }

  /**
   * Gives copies of the slots whose isMandatory follows the answer, and leaves the state alone, so
   * switching back to no lifts the demand but keeps the files. Checks and drawing both use it, so
   * what is shown as mandatory is also what is checked.
   */
  private proof() {
    return this.state.arrayAttachments.map((slot) => ({ ...slot, isMandatory: this.state.isRequestForMosq }));
  }

  checks(): Check[] {
    const { isRequestForMosq, specialReqDesc } = this.state;
    // A locked step must not hold anybody up: in status 1158 a saved yes without a description
    // still passes, as it could not be corrected here.
    if (!isRequestForMosq || !allows(this.request, 'specialRequest')) return [];
    return [
      ...this.documentChecks(undefined, this.proof()),
      [isBlank(specialReqDesc), Strings.Please_enter_special_request_description, this.fields.specialReqDesc],
    ];
  }

  entries() {
    const { isRequestForMosq, specialReqDesc, arrayAttachments } = this.state;
    // The slots go on as they are in the state, without the isMandatory that proof() sets for this
    // screen.
    return this.enter({ isRequestForMosq, specialReqDesc, specialReqAttachment: arrayAttachments });
  }

  renderContent() {
    const { isRequestForMosq } = this.state;
    // One flag locks the question and the text and takes the camera and delete buttons off the
    // documents.
    const isOpen = allows(this.request, 'specialRequest');
    return (
      <Section>
        <YesNoQuestion
          label={Strings.please_select_yes_no_noc}
          isMandatory
          locked={!isOpen}
          value={isRequestForMosq}
          onChange={(isYes) => this.setState({ isRequestForMosq: isYes })}
        />
        <Text style={CommonStyles.semiBoldText}>
          {Strings.proof_of_special_case}
          {isRequestForMosq && <Star />}
        </Text>
        <DocumentSlots {...this.slots} arrayAttachments={this.proof()} showCamera={isOpen} showDeleteBtn={isOpen} />
        <LabeledTextInput
          placeholder={Strings.special_req_description}
          isMandatory={isRequestForMosq}
          isMultiline
          lines={4}
          maxLength={10_000}
          editable={isOpen}
          {...this.input('specialReqDesc')}
        />
      </Section>
    );
  }
}
