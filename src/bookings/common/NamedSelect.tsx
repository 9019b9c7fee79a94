import type { Named } from '@/app/replies/bookings';
import { SelectField, type SelectFieldProps } from '@/ui/components/fields/SelectField';

import { nameKey, nameOf } from './records';

type Props<Name extends string, Row extends object> = Omit<SelectFieldProps<Row>, 'items' | 'keyString' | 'value'> & {
  /** What the rows' fields in the two languages begin with. */
  name: Name;
  rows: Row[];
  chosen?: Row;
};

/** The choice of one row from a list of the server, which every booking needs. */
export const NamedSelect = <Name extends string, Row extends Named<Name>>({
  name,
  rows,
  chosen,
  ...select
}: Props<Name, Row>) => (
  <SelectField isMandatory items={rows} keyString={nameKey(name)} value={nameOf(chosen, name)} {...select} />
);
