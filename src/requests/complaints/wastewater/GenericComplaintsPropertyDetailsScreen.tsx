import { Strings } from '../../../app/Strings';
import { LabeledTextInput } from '../../../ui/components/fields/LabeledTextInput';
import { addressCheck, insideOmanCheck, noPlace, placeFrom } from '../../common/fields/place';
import { PlaceField } from '../../common/fields/PlaceField';
import { keepIn } from '../../common/keepIn';
import { Section } from '../../common/Section';
import type { Row } from '../../common/wizard';
import { stepState, WizardStep } from '../../common/WizardStep';
import { FieldPair } from '../FieldPair';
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

  _setAlreadySavedValuesForEditMode({ Latitude, Longitude, Location }: Row) {
    this.setState({ place: placeFrom(Latitude, Longitude, Location) });
  }

  checks() {
    const { place } = this.state;
    // The saved place has passed once, and doesn't wait for its country to be looked up.
    return place.needsLookUp ? [addressCheck(place)] : [addressCheck(place), insideOmanCheck(place)];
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
