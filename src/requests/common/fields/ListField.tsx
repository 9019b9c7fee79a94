import type { ListRow } from '@/app/replies/lists';
import { findRow, nameField, rowName } from '@/requests/common/listRows';
import { SelectField, type SelectFieldProps } from '@/ui/components/fields/SelectField';

type Props = Omit<SelectFieldProps<ListRow>, 'items' | 'keyString' | 'onSelect'> & {
  rows?: ListRow[];
  /** Of the chosen row. */
  code: unknown;
  onChange: (code: string, row: ListRow) => void;
};

/** The choice from one of a service's drop-down lists. */
export const ListField = ({ rows = [], code, onChange, ...select }: Props) => (
  <SelectField
    items={rows}
    keyString={nameField()}
    value={rowName(findRow(rows, code))}
    onSelect={(row) => onChange(String(row.Code), row)}
    {...select}
  />
);
