import { useState } from 'react';

import { SuggestionField, type SuggestionFieldProps } from '@/ui/components/fields/SuggestionField';

type Props<Row> = Pick<
  SuggestionFieldProps<Row>,
  'label' | 'onSelect' | 'headingOf' | 'isChosen' | 'beside' | 'needs' | 'emptyMsg'
> & {
  rows?: Row[];
  chosen?: Row;
  /** In which a typed text is looked for, beside the label. */
  otherTexts?: (row: Row) => unknown[];
};

/** Shows the row in force. Typing only narrows the list, and is forgotten when the list closes. */
export function ChoiceSearch<Row extends { label: string }>(props: Props<Row>) {
  const { rows = [], chosen, otherTexts, emptyMsg, ...field } = props;
  const [typed, setTyped] = useState<string>();
  const wanted = typed?.trim().toLowerCase() ?? '';
  const isMatch = (row: Row) =>
    [row.label, ...(otherTexts?.(row) ?? [])].some((text) => String(text).toLowerCase().includes(wanted));
  return (
    <SuggestionField
      {...field}
      selectTextOnFocus
      value={typed ?? chosen?.label ?? ''}
      matches={wanted ? rows.filter(isMatch) : rows}
      emptyMsg={props.rows && !rows.length ? emptyMsg : undefined}
      labelOf={({ label }) => label}
      onTextChange={setTyped}
      onClose={() => setTyped(undefined)}
    />
  );
}
