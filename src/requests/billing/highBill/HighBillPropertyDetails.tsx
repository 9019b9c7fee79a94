/*
 * Asks where the property is: a house number, a way number and a place on the map. The same screen
 * serves a new complaint, where the fields can be filled in, and one that has come back as a task,
 * where they are locked and go unchecked. A leak status changes the buttons as well.
 */
import { Strings } from '@/app/texts/Strings';
import { placeChecks } from '@/requests/common/fields/place';
import { PlaceField } from '@/requests/common/fields/PlaceField';
import { keepPlaceIn, PlaceStep } from '@/requests/common/steps/PlaceStep';
import { Section } from '@/ui/components/content/Section';
import { LabeledTextInput } from '@/ui/components/fields/LabeledTextInput';
import type { Check } from '@/ui/forms/checks';

import { isLeakFollowUp } from './complaint';
import { FollowUpButtons } from './FollowUpButtons';
import { highBill, highBillComplaintProprtyDetails, type Entries } from './wizard';

export class HighBillPropertyDetails extends PlaceStep<Entries> {
  readonly wizard = highBill;
  readonly kept = keepPlaceIn(highBillComplaintProprtyDetails);

  /**
   * A returned complaint must skip the place check, because its locked field would leave the user
   * no way to supply a missing place. For a new one the place is checked here, while the house and
   * way numbers are not.
   */
  checks(): Check[] {
    return this.request.task ? [] : placeChecks(this.state.place, 'err_msg_enter_mandatory');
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
