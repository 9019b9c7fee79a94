import { accountLabel } from '@/app/helpers/accountNumbers';
import type { AccountRow } from '@/app/replies/accounts';
import { Strings } from '@/app/texts/Strings';
import { ChoiceSearch, type ChoiceSearchProps } from '@/ui/components/fields/ChoiceSearch';

type Props<Row> = Omit<ChoiceSearchProps<Row>, 'rows' | 'labelOf' | 'label'> & { accounts: Row[]; label?: string };

/** The field in which one of the customer's accounts is chosen. */
export const AccountSearchField = <Row extends AccountRow>({ accounts, ...field }: Props<Row>) => (
  <ChoiceSearch
    label={Strings.select_account_number}
    emptyMsg={Strings.err_msg_no_accounts_found_smr}
    {...field}
    rows={accounts}
    labelOf={accountLabel}
  />
);
