import { View } from 'react-native';

import { AppButton } from './AppButton';
import { CommonStyles } from '../../theme/CommonStyles';
import { createStyles, rem } from '../../theme/stylesheet';

type Props = { cancelText: string; confirmText: string; onCancel: () => void; onConfirm: () => void };

/** The two buttons at the foot of a sheet. */
export const SheetButtons = ({ cancelText, confirmText, onCancel, onConfirm }: Props) => (
  <View style={styles.buttons}>
    <AppButton
      isOutlineButton
      btnText={cancelText}
      btnClickEvent={onCancel}
      customStyle={[CommonStyles.btnMainDialogOutline, styles.button]}
    />
    <AppButton btnText={confirmText} btnClickEvent={onConfirm} customStyle={styles.button} />
  </View>
);

const styles = createStyles(() => ({
  buttons: { flexDirection: 'row', gap: rem(10), paddingHorizontal: rem(16), paddingBottom: rem(24) },
  button: { flex: 1, height: rem(40), borderRadius: rem(20) },
}));
