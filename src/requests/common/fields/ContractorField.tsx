import type { ComponentProps } from 'react';

import { textOf } from '@/app/helpers/JsonHelpers';
import { Strings, type TextKey } from '@/app/texts/Strings';
import type { Row } from '@/requests/common/wizard';
import { Section } from '@/ui/components/content/Section';
import { SelectField } from '@/ui/components/fields/SelectField';
import { Text } from '@/ui/components/Text';
import { fieldsOf, type Check } from '@/ui/forms/checks';
import { CommonStyles } from '@/ui/theme/CommonStyles';

const field = fieldsOf<{ contractor: Row }>().contractor;

export const contractorCheck = (contractor?: Row): Check => [!contractor, Strings.err_msg_select_contractor, field];

type Line = [label: TextKey, inRow: string];

const usualLines: Line[] = [
  ['contractor_name', 'ContractorName'],
  ['phone_number', 'ContractorMobile'],
  ['email_id', 'ContractorEmail'],
];

type Props = Pick<ComponentProps<typeof SelectField>, 'keyString' | 'title' | 'mayOpen'> & {
  rows?: Row[];
  value?: Row;
  onChange: (contractor: Row) => void;
  /** What is told of the chosen one. */
  lines?: Line[];
};

/** The choice of a contractor, and how to reach them. */
export function ContractorField(props: Props) {
  const { rows = [], value, onChange, keyString = 'ContractorName', lines = usualLines, ...select } = props;
  return (
    <>
      <SelectField
        {...select}
        field={field}
        label={Strings.select_contractor}
        isMandatory
        items={rows}
        keyString={keyString}
        value={textOf(value?.[keyString])}
        onSelect={onChange}
      />
      {value &&
        lines.map(([label, inRow]) => (
          <Text key={label} selectable style={CommonStyles.normalText}>
            {Strings[label]}: <Text style={CommonStyles.semiBoldText}>{textOf(value[inRow])}</Text>
          </Text>
        ))}
    </>
  );
}

/** For a request that came back for its contractor: what is to be done, and the choice. */
export const ContractorSection = (props: Props) => (
  <Section title={Strings.contractor_instruction}>
    <Text style={CommonStyles.normalText}>{Strings.contractor_instruction_details}</Text>
    <ContractorField {...props} />
  </Section>
);
