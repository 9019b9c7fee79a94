import { Strings } from '../../../app/Strings';
import { LabeledTextInput } from '../../../ui/components/fields/LabeledTextInput';
import { noPlace, placeChecks, savedPlace } from '../../common/fields/place';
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

  _setAlreadySavedValuesForEditMode(saved: Row) {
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
