import { Strings } from '@/app/texts/Strings';
import { noPlace, placeChecks, savedPlace } from '@/requests/common/fields/place';
import { PlaceField } from '@/requests/common/fields/PlaceField';
import { keepIn } from '@/requests/common/keepIn';
import type { SavedRequest } from '@/requests/common/savedRequest';
import { stepState, WizardStep } from '@/requests/common/steps/WizardStep';
import { FieldPair } from '@/requests/complaints/FieldPair';
import { Section } from '@/ui/components/content/Section';
import { LabeledTextInput } from '@/ui/components/fields/LabeledTextInput';

import { GenericComplaints, wastewaterComplaint, type Entries } from './wizard';

const start = { ...stepState, place: noPlace, houseNumber: '', wayNumber: '' };

/** Where the problem is. */
export class GenericComplaintsPropertyDetailsScreen extends WizardStep<Entries, typeof start> {
  state = start;

  readonly wizard = wastewaterComplaint;
  readonly kept = keepIn(GenericComplaints, {
    texts: { houseNumber: ['houseNumber', 'BuildingNumber'], wayNumber: ['wayNumber', 'WayNumber'] },
    values: ['place'],
  });

  _setAlreadySavedValuesForEditMode(saved: SavedRequest) {
    this.setState({ place: savedPlace(saved) });
  }

  checks() {
    return placeChecks(this.state.place);
  }

  entries() {
    const { place, houseNumber, wayNumber } = this.state;
    return this.enter({ place, houseNumber, wayNumber });
  }

  renderContent() {
    return (
      <Section>
        <FieldPair>
          <LabeledTextInput
            {...this.input('houseNumber')}
            placeholder={Strings.house_number}
            differentHintPlaceholder=""
            maxLength={60}
          />
          <LabeledTextInput
            {...this.input('wayNumber')}
            placeholder={Strings.way_number}
            differentHintPlaceholder=""
            maxLength={60}
          />
        </FieldPair>
        <PlaceField
          screen={this}
          label={Strings.google_location}
          hint={Strings.please_tap_map_select_place}
          value={this.state.place}
          onChange={(place) => this.setState({ place })}
          startsAtDevice
        />
      </Section>
    );
  }
}
