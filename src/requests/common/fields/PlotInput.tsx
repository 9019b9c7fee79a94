import { Strings, type TextKey } from '@/app/texts/Strings';
import type { FormFieldProps } from '@/ui/components/fields/formField';
import { LabeledTextInput } from '@/ui/components/fields/LabeledTextInput';

import { mandatoryWhenTyped, siteFields, type PlotField, type Site } from './site';

const labels: Record<PlotField, TextKey> = {
  plotNumber: 'plot_number',
  plotArea: 'plot_area',
  krookiNumber: 'krooky_number',
  xCoordinate: 'krooky_xcordinate',
  yCoordinate: 'krooky_ycordinate',
};

type Props = Pick<FormFieldProps, 'placeholder' | 'editable' | 'isMandatory' | 'maxLength' | 'keyboardType'> & {
  name: PlotField;
  value: Site;
  onChange: (site: Site) => void;
};

/** One value of a site plan. It can be typed when the plan could not be read. */
export function PlotInput({ name, value, onChange, editable = value.krookiEditable, ...input }: Props) {
  return (
    <LabeledTextInput
      field={siteFields[name]}
      placeholder={Strings[labels[name]]}
      maxLength={60}
      {...input}
      editable={editable}
      isMandatory={input.isMandatory || (editable && value.krookiEditable && mandatoryWhenTyped.includes(name))}
      value={value[name]}
      onTextChange={(text) => onChange({ ...value, [name]: text })}
    />
  );
}
