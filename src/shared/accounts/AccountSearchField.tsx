import { useMemo } from 'react';

import { accountLabel, findAccounts } from '@/app/helpers/accountNumbers';
import type { AccountRow } from '@/app/replies/accounts';
import { Strings } from '@/app/texts/Strings';
import { SuggestionField, type SuggestionFieldProps } from '@/ui/components/fields/SuggestionField';

type Props<Row> = Omit<SuggestionFieldProps<Row>, 'matches' | 'labelOf' | 'label'> & {
  accounts: Row[];
  label?: string;
};

/** The field in which one of the customer's accounts is found, with the matches under it. */
export function AccountSearchField<Row extends AccountRow>({ accounts, label, ...field }: Props<Row>) {
  const matches = useMemo(() => findAccounts(accounts, field.value), [accounts, field.value]);
  return (
    <SuggestionField
      {...field}
      emptyMsg={field.needs?.hasCome && !accounts.length ? Strings.err_msg_no_accounts_found_smr : undefined}
      label={label ?? Strings.select_account_number}
      matches={matches}
      labelOf={accountLabel}
    />
  );
}
