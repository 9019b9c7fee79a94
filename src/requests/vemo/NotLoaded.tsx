import { View } from 'react-native';

import { Strings } from '../../app/Strings';
import { AppButton } from '../../ui/components/buttons/AppButton';
import { Note } from '../../ui/components/content/Note';
import { colorErrorRed } from '../../ui/theme/Colors';
import { CommonStyles } from '../../ui/theme/CommonStyles';

/** Stands in place of what the ERP has not sent, so that nobody takes it for having nothing. */
export const NotLoaded = ({ isLoading, onRetry }: { isLoading: boolean; onRetry: () => void }) =>
  !isLoading && (
    <>
      <Note text={Strings.vemo_not_loaded} color={colorErrorRed} />
      <View style={CommonStyles.buttonRow}>
        <AppButton isOutlineButton btnText={Strings.try_again} btnClickEvent={() => onRetry()} />
      </View>
    </>
  );
