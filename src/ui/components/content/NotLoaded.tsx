import { View } from 'react-native';

import { Strings } from '@/app/texts/Strings';
import { AppButton } from '@/ui/components/buttons/AppButton';
import { CommonStyles } from '@/ui/theme/CommonStyles';

import { EmptyStateMessage } from './EmptyStateMessage';

/** Stands in place of what the server did not send, so that nobody takes it for having nothing. */
export const NotLoaded = ({ msg = Strings.details_not_loaded, onRetry }: { msg?: string; onRetry: () => void }) => (
  <>
    <EmptyStateMessage msg={msg} />
    <View style={CommonStyles.buttonRow}>
      <AppButton isOutlineButton btnText={Strings.try_again} btnClickEvent={() => onRetry()} marginTop={0} />
    </View>
  </>
);
