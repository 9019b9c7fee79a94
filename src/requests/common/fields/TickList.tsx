import { View } from 'react-native';

import type { ListRow } from '@/app/replies/lists';
import { rowName } from '@/requests/common/listRows';
import { CheckBoxWithLabel } from '@/ui/components/fields/CheckBoxWithLabel';
import { FieldGroup } from '@/ui/components/fields/FieldGroup';
import { FieldLabel } from '@/ui/components/fields/FieldLabel';
import type { Field } from '@/ui/forms/checks';
import { createStyles, rem } from '@/ui/theme/stylesheet';

/** The codes of what a saved request has ticked, which comes as a list of `{ Id }`. */
export const savedTicks = (list: unknown): string[] => (Array.isArray(list) ? list.map(({ Id }) => String(Id)) : []);

/** In the order of the list. */
export const tickedRows = (rows: ListRow[], codes: string[]) => rows.filter(({ Code }) => codes.includes(String(Code)));

type Props = {
  field: Field;
  label: string;
  rows: ListRow[];
  /** The codes of the ticked rows. */
  value: string[];
  onChange: (codes: string[]) => void;
  locked?: boolean;
};

/** Rows of a drop-down list, of which one or more are to be ticked. */
export const TickList = ({ field, label, rows, value, onChange, locked }: Props) => (
  <FieldGroup field={field} value={value.join()} role="group" aria-label={label}>
    <FieldLabel text={label} isMandatory />
    <View style={styles.rows}>
      {rows.map((row) => {
        const code = String(row.Code);
        const isOn = value.includes(code);
        return (
          <CheckBoxWithLabel
            key={code}
            labelText={rowName(row)}
            isOn={isOn}
            RadioDisabled={locked}
            additionalStyle={styles.row}
            onCheckChange={() => onChange(isOn ? value.filter((other) => other !== code) : [...value, code])}
          />
        );
      })}
    </View>
  </FieldGroup>
);

const styles = createStyles(() => ({
  rows: { flexDirection: 'row', flexWrap: 'wrap', columnGap: rem(20) },
  row: { maxWidth: '100%' },
}));
