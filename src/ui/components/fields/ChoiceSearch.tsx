import { useState } from 'react';

import { searchFor } from '@/app/helpers/search';

import { SuggestionField, type SuggestionFieldProps } from './SuggestionField';

export type ChoiceSearchProps<Row> = Omit<
  SuggestionFieldProps<Row>,
  'value' | 'matches' | 'onTextChange' | 'onClose' | 'selectTextOnFocus'
> & {
  rows?: Row[];
  chosen?: Row;
  /** In which a typed text is looked for, beside the label. */
  otherTexts?: (row: Row) => unknown[];
  /** Told what is typed in place of the row in force, and nothing once that row is shown again. */
  onSearch?: (typed?: string) => void;
  /** Who can do without a row takes it back by emptying the field. */
  onClear?: () => void;
};

/** Shows the row in force. Typing only narrows the list, and is forgotten when the list closes. */
export function ChoiceSearch<Row>(props: ChoiceSearchProps<Row>) {
  const { rows = [], chosen, otherTexts, onSearch, onClear, emptyMsg, ...field } = props;
  const [typed, setTyped] = useState<string>();
  const shown = chosen ? field.labelOf(chosen) : '';

  const find = (text: string) => {
    const has = searchFor(text);
    return rows.filter((row) => has(field.labelOf(row), ...(otherTexts?.(row) ?? [])));
  };

  const search = (text?: string) => {
    setTyped(text);
    onSearch?.(text);
  };

  return (
    <SuggestionField
      {...field}
      selectTextOnFocus
      value={typed ?? shown}
      matches={typed ? find(typed) : rows}
      emptyMsg={!rows.length && field.needs?.hasCome ? emptyMsg : undefined}
      onTextChange={(text) => {
        // A row that came while the field had the focus isn't selected, and what is typed stands behind it.
        const isBehind = typed === undefined && !!shown && text.startsWith(shown) && !find(text).length;
        search(isBehind ? text.slice(shown.length) : text);
        if (!text) onClear?.();
      }}
      onClose={() => search()}
    />
  );
}
