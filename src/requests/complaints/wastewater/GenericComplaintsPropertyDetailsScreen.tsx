/*
 * Asks where the problem is: a house number, a way number and a point on the map. The inherited
 * place step holds these values and does the work of a step; this class says which wizard it
 * belongs to, where the values are kept and how the fields look.
 */
import { Strings } from '@/app/texts/Strings';
import { PlaceField } from '@/requests/common/fields/PlaceField';
import { keepPlaceIn, PlaceStep } from '@/requests/common/steps/PlaceStep';
import { FieldPair } from '@/requests/complaints/FieldPair';
import { Section } from '@/ui/components/content/Section';
import { LabeledTextInput } from '@/ui/components/fields/LabeledTextInput';

import { GenericComplaints, wastewaterComplaint, type Entries } from './wizard';

/** Where the problem is. */
export class GenericComplaintsPropertyDetailsScreen extends PlaceStep<Entries> {
  readonly wizard = wastewaterComplaint;
  /**
   * This is the same section that the details screen keeps its values in, so its keys for the
   * place, the house and the way must stay distinct from that screen's.
   */
  readonly kept = keepPlaceIn(GenericComplaints);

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
