import { View } from 'react-native';

import { RippleButton } from '@/ui/components/buttons/RippleButton';
import { colorMainBlue, colorMainWhite, colorTextGreyDark } from '@/ui/theme/Colors';
import { createStyles, rem } from '@/ui/theme/stylesheet';

type Action = { text: string; onPress: () => void; isDisabled?: boolean };

/** A button that shares its row. */
export function RowButton({ text, onPress, isDisabled, isOutlined }: Action & { isOutlined?: boolean }) {
  const hasOutline = isOutlined && !isDisabled;
  return (
    <RippleButton
      btnText={text}
      btnClickEvent={onPress}
      isClickDisabled={isDisabled}
      backgroundColor={isDisabled ? colorTextGreyDark : hasOutline ? colorMainWhite : colorMainBlue}
      customStyle={[styles.button, hasOutline && styles.outline]}
      textStyles={hasOutline && styles.outlinedText}
      marginTop={0}
    />
  );
}

/** The way back in an outline, and the way on filled. */
export const ButtonPair = ({ back, on }: { back: Action; on: Action }) => (
  <View style={styles.row}>
    <RowButton {...back} isOutlined />
    <RowButton {...on} />
  </View>
);

const styles = createStyles(() => ({
  row: { flexDirection: 'row', gap: rem(12), padding: rem(15) },
  button: { flex: 1, width: 'auto', alignSelf: 'stretch' },
  outline: { borderWidth: rem(1), borderColor: colorMainBlue },
  outlinedText: { color: colorMainBlue },
}));
