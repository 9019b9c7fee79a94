import { Strings } from '../../app/Strings';
import { AppButton } from '../../ui/components/buttons/AppButton';
import { EmptyStateMessage } from '../../ui/components/content/EmptyStateMessage';
import type { GroupAccounts } from './groupAccounts';

type Props = { accounts: GroupAccounts<unknown>; onRetry: () => void };

/** Stands where a list has no rows. */
export function NoAccounts({ accounts, onRetry }: Props) {
  if (accounts === 'loading') return null;
  if (accounts !== 'failed') return <EmptyStateMessage msg={Strings.err_msg_no_accounts_found} />;
  return (
    <>
      <EmptyStateMessage msg={Strings.accounts_not_loaded} />
      <AppButton isOutlineButton btnText={Strings.try_again} btnClickEvent={onRetry} marginTop={0} />
    </>
  );
}
