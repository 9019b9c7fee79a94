/*
 * Collects the place of the project with its house and way number. The place lives in the shared
 * state of PlaceStep and is kept in the nocWasteWater section. The status decides whether it can
 * be changed; if not, the step neither checks it nor asks to confirm it.
 */
import { Strings } from '@/app/texts/Strings';
import { PlaceField } from '@/requests/common/fields/PlaceField';
import { keepPlaceIn, PlaceStep } from '@/requests/common/steps/PlaceStep';
import { confirmPlace } from '@/requests/wastewater/common/confirmPlace';
import { Section } from '@/ui/components/content/Section';
import { LabeledTextInput } from '@/ui/components/fields/LabeledTextInput';
import type { Check } from '@/ui/forms/checks';

import { allows } from './statuses';
import { nocWasteWater, wastewaterNoc, type Entries } from './wizard';

/** Where the project is. */
export class NocWaterConnectionMapScreen extends PlaceStep<Entries> {
  readonly wizard = wastewaterNoc;
  readonly kept = keepPlaceIn(nocWasteWater);

  checks(): Check[] {
    return allows(this.request, 'place') ? super.checks() : [];
  }

  async goOn() {
    // A locked place goes straight on. Otherwise the checks run only once confirmPlace has agreed,
    // and if either refuses, the user stays on this step.
    if (!allows(this.request, 'place')) this.openNext();
    else if ((await confirmPlace(this, this.state.place)) && this.passes(this.checks())) this.openNext();
  }

  renderContent() {
    const { request } = this;
    // The numbers have a lock of their own: status 1158 opens the place but not houseAndWay.
    const number = { maxLength: 60, editable: allows(request, 'houseAndWay') };
    return (
      <Section>
        <LabeledTextInput placeholder={Strings.house_number} {...number} {...this.input('houseNumber')} />
        <LabeledTextInput placeholder={Strings.way_number} {...number} {...this.input('wayNumber')} />
        <PlaceField
          screen={this}
          label={Strings.map_location}
          value={this.state.place}
          onChange={(place) => this.setState({ place })}
          locked={!allows(request, 'place')}
          startsAtDevice={!request.task}
        />
      </Section>
    );
  }
}
