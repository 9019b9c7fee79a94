/*
 * Chooses between nothing, an empty message and a retry message by the state of the accounts.
 */
import { Strings } from '@/app/texts/Strings';
import { EmptyStateMessage } from '@/ui/components/content/EmptyStateMessage';
import { NotLoaded } from '@/ui/components/content/NotLoaded';

import type { GroupAccounts } from './groupAccounts';

type Props = { accounts: GroupAccounts<unknown>; onRetry: () => void };

/** Stands where a list has no rows. */
export function NoAccounts({ accounts, onRetry }: Props) {
  if (accounts === 'loading') return null;
  // What is left here is an array. Its length is not looked at, so the caller must know that it is
  // empty.
  if (accounts !== 'failed') return <EmptyStateMessage msg={Strings.err_msg_no_accounts_found} />;
  return <NotLoaded msg={Strings.accounts_not_loaded} onRetry={onRetry} />;
}
