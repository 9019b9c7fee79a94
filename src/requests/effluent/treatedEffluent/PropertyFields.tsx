import type { Lists } from '@/app/replies/lists';
import { Strings, type TextKey } from '@/app/texts/Strings';
import { ListField } from '@/requests/common/fields/ListField';
import { PlotInput } from '@/requests/common/fields/PlotInput';
import type { Site } from '@/requests/common/fields/site';
import { findRow } from '@/requests/common/listRows';
import { LabeledTextInput } from '@/ui/components/fields/LabeledTextInput';
import { fieldsOf, isBlank, type Check } from '@/ui/forms/checks';

import { isAboutSite, isContractorSendBack, type TreatedRequest } from './entries';
import { needsSpecify, type Property } from './property';

type Props = { request: TreatedRequest; value: Property; onChange: (change: Partial<Property>) => void };

const fields = fieldsOf<Property>('property');

const isUsageLocked = (request: TreatedRequest) => isAboutSite(request) || isContractorSendBack(request);

export const usageChecks = (request: TreatedRequest, property: Property): Check[] =>
  isUsageLocked(request)
    ? []
    : [
        [
          !findRow(request.lists['Property Type'], property.propertyType),
          Strings.err_msg_enter_type_of_property,
          fields.propertyType,
        ],
        [!findRow(request.lists.Usage, property.usage), Strings.err_msg_usage, fields.usage],
        [needsSpecify(property) && isBlank(property.specify), Strings.err_msg_specify, fields.specify],
      ];

const textInput = ({ value, onChange }: Props, name: Exclude<keyof Property, 'plot'>, label: TextKey) => ({
  field: fields[name],
  placeholder: Strings[label],
  maxLength: 60,
  value: value[name],
  onTextChange: (text: string) => onChange({ [name]: text }),
});

/** The type of the property, and what it uses the effluent for. */
export function UsageFields(props: Props) {
  const { request, value, onChange } = props;
  const locked = isUsageLocked(request);
  const list = (rows: Lists['Usage'] = []) => ({
    rows: rows.map((row) => ({ ...row, DisplayName: row.DisplayNameEn ?? row.DisplayName })),
    title: Strings.service_type,
    isMandatory: true,
    disabled: locked,
  });
  return (
    <>
      <ListField
        {...list(request.lists['Property Type'])}
        field={fields.propertyType}
        label={Strings.property_type}
        hint={Strings.select_property_type}
        code={value.propertyType}
        onChange={(propertyType) => onChange({ propertyType })}
      />
      <ListField
        {...list(request.lists.Usage)}
        field={fields.usage}
        label={Strings.usage}
        code={value.usage}
        onChange={(usage) => onChange({ usage, specify: '' })}
      />
      {needsSpecify(value) && (
        <LabeledTextInput {...textInput(props, 'specify', 'specify')} isMandatory editable={!locked} />
      )}
    </>
  );
}

/** The plot of a new supply is read from its plan. That of a site is typed. */
export function PlotFields(props: Props) {
  const { request, value, onChange } = props;
  const editable = !isContractorSendBack(request);
  const plot = { value: value.plot, onChange: (changed: Site) => onChange({ plot: changed }) };
  const figure = { ...plot, keyboardType: 'numeric' } as const;
  return (
    <>
      {isAboutSite(request) ? (
        <>
          <PlotInput {...figure} name="plotNumber" maxLength={6} editable={editable} />
          <PlotInput {...figure} name="xCoordinate" placeholder={Strings.krooky_x_coordinates} editable={editable} />
          <PlotInput {...figure} name="yCoordinate" placeholder={Strings.krooky_y_coordinates} editable={editable} />
        </>
      ) : (
        <>
          <PlotInput {...figure} name="plotNumber" maxLength={6} />
          <PlotInput {...plot} name="plotArea" maxLength={6} />
          <PlotInput {...plot} name="krookiNumber" maxLength={80} />
          <PlotInput {...figure} name="xCoordinate" />
          <PlotInput {...figure} name="yCoordinate" />
          <LabeledTextInput {...textInput(props, 'landmark', 'LandMark')} />
          <LabeledTextInput {...textInput(props, 'plotSerialNumber', 'plot_serial_number')} />
        </>
      )}
      <LabeledTextInput {...textInput(props, 'houseNumber', 'house_number')} maxLength={6} editable={editable} />
      <LabeledTextInput {...textInput(props, 'wayNumber', 'way_number1')} maxLength={6} editable={editable} />
    </>
  );
}
