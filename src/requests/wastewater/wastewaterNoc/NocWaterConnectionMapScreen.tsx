import { Strings } from '@/app/texts/Strings';
import { PlaceField } from '@/requests/common/fields/PlaceField';
import { keepPlaceIn, PlaceStep, placeStepState } from '@/requests/common/steps/PlaceStep';
import { PlaceQuestion } from '@/requests/wastewater/common/PlaceQuestion';
import { Section } from '@/ui/components/content/Section';
import { LabeledTextInput } from '@/ui/components/fields/LabeledTextInput';
import type { Check } from '@/ui/forms/checks';

import { allows } from './statuses';
import { nocWasteWater, wastewaterNoc, type Entries } from './wizard';

const start = { ...placeStepState, verifyLocationDialogShow: false };

/** Where the project is. */
export class NocWaterConnectionMapScreen extends PlaceStep<Entries, typeof start> {
  state = start;

  readonly wizard = wastewaterNoc;
  readonly kept = keepPlaceIn(nocWasteWater);

  checks(): Check[] {
    return allows(this.request, 'place') ? super.checks() : [];
  }

  goOn() {
    if (allows(this.request, 'place')) this.setState({ verifyLocationDialogShow: true });
    else this.openNext();
  }

  renderContent() {
    const { request } = this;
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

  renderDialogs() {
    return (
      <PlaceQuestion
        isVisible={this.state.verifyLocationDialogShow}
        place={this.state.place}
        onClose={() => this.setState({ verifyLocationDialogShow: false })}
        onConfirmed={() => this.passes(this.checks()) && this.openNext()}
      />
    );
  }
}
