import { textOf } from '@/app/helpers/JsonHelpers';
import type { Contractor } from '@/app/replies/lists';
import { Strings, type TextKey } from '@/app/texts/Strings';
import { Section } from '@/ui/components/content/Section';
import { SelectField, type SelectFieldProps } from '@/ui/components/fields/SelectField';
import { Text } from '@/ui/components/Text';
import { fieldsOf, type Check } from '@/ui/forms/checks';
import { CommonStyles } from '@/ui/theme/CommonStyles';

const field = fieldsOf<{ contractor: unknown }>().contractor;

export const contractorCheck = (contractor?: object): Check => [!contractor, Strings.err_msg_select_contractor, field];

type Props<Row extends object> = Pick<SelectFieldProps<Row>, 'title' | 'mayOpen'> & {
  rows?: Row[];
  /** Of the field that names a contractor in the list. */
  keyString: keyof Row & string;
  value?: Row;
  onChange: (contractor: Row) => void;
  /** What is told of the chosen one. */
  lines: [label: TextKey, inRow: keyof Row][];
};

/** The choice of a contractor, and how to reach them. */
export function ContractorField<Row extends object>(props: Props<Row>) {
  const { rows = [], value, onChange, keyString, lines, ...select } = props;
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
export const ContractorSection = (props: Omit<Props<Contractor>, 'lines'>) => (
  <Section title={Strings.contractor_instruction}>
    <Text style={CommonStyles.normalText}>{Strings.contractor_instruction_details}</Text>
    <ContractorField
      {...props}
      lines={[
        ['contractor_name', 'ContractorName'],
        ['phone_number', 'ContractorMobile'],
        ['email_id', 'ContractorEmail'],
      ]}
    />
  </Section>
);
