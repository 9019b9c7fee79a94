import type { ListRow } from '@/app/replies/lists';
import type { SavedRequest } from '@/app/replies/savedRequest';
import { Strings } from '@/app/texts/Strings';
import { ListField } from '@/requests/common/fields/ListField';
import { placeChecks } from '@/requests/common/fields/place';
import { PlaceField } from '@/requests/common/fields/PlaceField';
import { PropertyTypeField } from '@/requests/common/fields/PropertyTypeField';
import { keepIn } from '@/requests/common/keepIn';
import { findRow, rowName, type Code } from '@/requests/common/listRows';
import { PlaceStep, placeStepState } from '@/requests/common/steps/PlaceStep';
import { Section } from '@/ui/components/content/Section';
import { LabeledTextInput } from '@/ui/components/fields/LabeledTextInput';
import type { Check } from '@/ui/forms/checks';

import { allows } from './statuses';
import { assetRelocation, relocation, type Entries } from './wizard';

const start = {
  ...placeStepState,
  propertyType: '' as Code,
  buildingType: '' as Code,
  plotNumber: '',
};

/** The property on which the asset stands. */
export class AssetRelocationPropertyDetails extends PlaceStep<Entries, typeof start> {
  state = start;

  readonly wizard = relocation;
  readonly kept = keepIn(assetRelocation, {
    texts: {
      plotNumber: ['plotNumber', 'PlotNumber'],
      houseNumber: ['houseNumber', 'BuildingNumber'],
      wayNumber: ['wayNumber', 'WayNumber'],
    },
    values: ['propertyType', 'buildingType', 'place'],
  });

  _setAlreadySavedValuesForEditMode(saved: SavedRequest) {
    super._setAlreadySavedValuesForEditMode(saved);
    this.setState({ propertyType: saved.PropertyTypeAR ?? '', buildingType: saved.BuildingType ?? '' });
  }

  checks(): Check[] {
    const { state, fields } = this;
    const isOpen = allows(this.request, 'property');
    return [
      ...(['propertyType', 'buildingType', 'plotNumber'] as const).map((name): Check => [
        isOpen && state[name] === '',
        Strings.err_msg_enter_mandatory,
        fields[name],
      ]),
      ...placeChecks(state.place, 'err_msg_enter_mandatory'),
    ];
  }

  entries() {
    const { propertyType, buildingType, plotNumber } = this.state;
    return this.enter({ propertyType, buildingType, plotNumber });
  }

  /** A saved code that the list no longer has stands for itself. */
  private choice(name: 'propertyType' | 'buildingType', rows?: ListRow[]) {
    const code = this.state[name];
    const disabled = !allows(this.request, 'property');
    return { field: this.fields[name], rows, code, disabled, value: rowName(findRow(rows, code)) ?? String(code) };
  }

  renderContent() {
    const { request } = this;
    const number = { maxLength: 6, editable: allows(request, 'property') };
    return (
      <Section>
        <PropertyTypeField
          {...this.choice('propertyType', request.lists['Property Type'])}
          hint={Strings.select_property_type}
          onChange={(_, { Code }) => this.setState({ propertyType: Code })}
        />
        <ListField
          {...this.choice('buildingType', request.lists['Building Type'])}
          label={Strings.building_type}
          hint={Strings.select_building_type}
          isMandatory
          onChange={(_, { Code }) => this.setState({ buildingType: Code })}
        />
        <LabeledTextInput placeholder={Strings.plot_number} isMandatory {...number} {...this.input('plotNumber')} />
        <LabeledTextInput placeholder={Strings.asset_houseNumber_nearest} {...number} {...this.input('houseNumber')} />
        <LabeledTextInput placeholder={Strings.asset_wayNumber} {...number} {...this.input('wayNumber')} />
        <PlaceField
          screen={this}
          label={Strings.google_map_location}
          value={this.state.place}
          onChange={(place) => this.setState({ place })}
          startsAtDevice={!request.task}
        />
      </Section>
    );
  }
}
