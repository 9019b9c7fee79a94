import { useMemo, useState } from 'react';

import { accountLabel, findAccounts } from '@/app/helpers/accountNumbers';
import type { AccountRow } from '@/app/replies/accounts';
import { SuggestionField, type SuggestionFieldProps } from '@/ui/components/fields/SuggestionField';

type Props = Omit<SuggestionFieldProps<AccountRow>, 'matches' | 'labelOf' | 'onSelect'> & {
  accounts: AccountRow[];
  /** How many are suggested for a typed text, and how many without one. */
  most?: number;
  first?: number;
};

/** Takes the number of any account, and goes by its text. The customer's own accounts are suggested. */
export function AccountNumberField({ accounts, most, first, ...field }: Props) {
  const { value, onTextChange } = field;
  const [picked, setPicked] = useState<string>();
  const isPicked = value === picked;
  const typed = isPicked ? '' : value;
  const limit = typed ? most : first;
  const matches = useMemo(() => findAccounts(accounts, typed).slice(0, limit), [accounts, typed, limit]);
  return (
    <SuggestionField
      {...field}
      keyboardType="ascii-capable"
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
