import { Strings } from '../app/Strings';
import { AppButton } from '../ui/components/buttons/AppButton';
import { EmptyStateMessage } from '../ui/components/content/EmptyStateMessage';

/** Stands in place of what the server did not send. */
export const NotLoaded = ({ msg, onRetry }: { msg: string; onRetry: () => void }) => (
  <>
    <EmptyStateMessage msg={msg} />
    <AppButton isOutlineButton btnText={Strings.try_again} btnClickEvent={onRetry} marginTop={0} />
  </>
);
