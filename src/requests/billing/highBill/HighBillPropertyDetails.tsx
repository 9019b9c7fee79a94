import { Strings } from '@/app/texts/Strings';
import { noPlace, placeChecks, savedPlace } from '@/requests/common/fields/place';
import { PlaceField } from '@/requests/common/fields/PlaceField';
import { keepIn } from '@/requests/common/keepIn';
import type { SavedRequest } from '@/requests/common/savedRequest';
import { stepState, WizardStep } from '@/requests/common/steps/WizardStep';
import { Section } from '@/ui/components/content/Section';
import { LabeledTextInput } from '@/ui/components/fields/LabeledTextInput';
import type { Check } from '@/ui/forms/checks';

import { isLeakFollowUp } from './complaint';
import { FollowUpButtons } from './FollowUpButtons';
import { highBill, highBillComplaintProprtyDetails, type Entries } from './wizard';

const start = { ...stepState, place: noPlace, houseNumber: '', wayNumber: '' };

export class HighBillPropertyDetails extends WizardStep<Entries, typeof start> {
  state = start;
  readonly wizard = highBill;
  readonly kept = keepIn(highBillComplaintProprtyDetails, {
    texts: { houseNumber: ['houseNumber', 'BuildingNumber'], wayNumber: ['wayNumber', 'WayNumber'] },
    values: ['place'],
  });

  _setAlreadySavedValuesForEditMode(saved: SavedRequest) {
    this.setState({ place: savedPlace(saved) });
  }

  checks(): Check[] {
    return this.request.task ? [] : placeChecks(this.state.place, 'err_msg_enter_mandatory');
  }

  entries() {
    const { place, houseNumber, wayNumber } = this.state;
    return this.enter({ place, houseNumber, wayNumber });
  }

  renderContent() {
    const locked = !!this.request.task;
    const box = { editable: !locked, maxLength: 60 };
    return (
      <Section>
        <LabeledTextInput {...this.input('houseNumber')} {...box} placeholder={Strings.asset_houseNumber_nearest} />
        <LabeledTextInput {...this.input('wayNumber')} {...box} placeholder={Strings.asset_wayNumber} />
        <PlaceField
          screen={this}
          label={Strings.map_location}
          value={this.state.place}
          onChange={(place) => this.setState({ place })}
          startsAtDevice
          locked={locked}
        />
      </Section>
    );
  }

  renderButtons() {
    return isLeakFollowUp(this.request) ? <FollowUpButtons step={this} /> : super.renderButtons();
  }
}
