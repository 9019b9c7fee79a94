import { View } from 'react-native';

import { Strings } from '../../../app/Strings';
import { CommonStyles } from '../../theme/CommonStyles';
import { AppButton } from '../buttons/AppButton';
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
