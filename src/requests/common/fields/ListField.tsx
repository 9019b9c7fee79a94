import type { ComponentProps } from 'react';

import { findRow, nameField, rowName } from '@/requests/common/listRows';
import type { Row } from '@/requests/common/wizard';
import { SelectField } from '@/ui/components/fields/SelectField';

type Props = Omit<ComponentProps<typeof SelectField>, 'items' | 'keyString' | 'onSelect'> & {
  rows?: Row[];
  /** Of the chosen row. */
  code: unknown;
  onChange: (code: string, row: Row) => void;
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
