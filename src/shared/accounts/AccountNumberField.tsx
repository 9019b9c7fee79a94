import { useMemo, useState } from 'react';

import { accountLabel, findAccounts } from '@/app/helpers/accountNumbers';
import type { AccountRow } from '@/app/replies/accounts';
import { SuggestionField, type SuggestionFieldProps } from '@/ui/components/fields/SuggestionField';

type Props = Omit<SuggestionFieldProps<AccountRow>, 'matches' | 'labelOf' | 'onSelect'> & {
  accounts: AccountRow[];
  /** How many are suggested at most, before anything is typed and after that. */
  most?: [untyped: number, typed: number];
};

/** Takes the number of any account, and goes by its text. The customer's own accounts are suggested. */
export function AccountNumberField({ accounts, most = [Infinity, Infinity], ...field }: Props) {
  const { value, onTextChange } = field;
  const [picked, setPicked] = useState<string>();
  const isPicked = value === picked;
  const typed = isPicked ? '' : value;
  const [untypedMost, typedMost] = most;
  const matches = useMemo(
    () => findAccounts(accounts, typed).slice(0, typed ? typedMost : untypedMost),
    [accounts, typed, typedMost, untypedMost],
  );
  return (
    <SuggestionField
      {...field}
      selectTextOnFocus={isPicked}
      matches={matches}
      labelOf={accountLabel}
      onSelect={(row) => {
        setPicked(accountLabel(row));
        onTextChange(accountLabel(row));
      }}
    />
  );
}
