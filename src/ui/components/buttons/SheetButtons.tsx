/*
 * Sets an outlined cancel button and a filled confirm button in one row, and passes their presses
 * to the caller.
 */
import { View } from 'react-native';

import { CommonStyles } from '@/ui/theme/CommonStyles';
import { createStyles, rem } from '@/ui/theme/stylesheet';

import { AppButton } from './AppButton';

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

/**
 * `flex: 1` gives both buttons an equal share of the width. `AppButton` drops its usual face once
 * `customStyle` is given, which is why the cancel button lists the outline face again before this
 * one.
 */
const styles = createStyles(() => ({
  buttons: { flexDirection: 'row', gap: rem(10), paddingHorizontal: rem(16), paddingBottom: rem(24) },
  button: { flex: 1, height: rem(40), borderRadius: rem(20) },
}));
