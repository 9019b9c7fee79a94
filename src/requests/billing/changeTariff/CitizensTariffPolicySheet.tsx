import { Strings } from '@/app/texts/Strings';

import { LinkedAccountsDialog } from './LinkedAccountsDialog';

type Props = { isVisible: boolean; onYesClick: () => void; onNoClick: () => void };

const ANY_ACCOUNT = '#XXXXXX';

/** The rule of two accounts, told without naming any. Nothing shows it yet. */
export const CitizensTariffPolicySheet = (props: Props) => (
  <LinkedAccountsDialog
    {...props}
    errMsg={Strings.citizens_tariff_policy}
    heading={Strings.linked_account_ids}
    accountOne={ANY_ACCOUNT}
    accountTwo={ANY_ACCOUNT}
  />
);
