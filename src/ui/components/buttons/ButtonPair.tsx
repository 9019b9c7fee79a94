import { View } from 'react-native';

import { colorMainBlue, colorTextGreyDark } from '@/ui/theme/Colors';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { FontSizes } from '@/ui/theme/FontSizes';
import { createStyles, rem } from '@/ui/theme/stylesheet';

import { AppButton } from './AppButton';

type Action = { text: string; onPress: () => void; isDisabled?: boolean; color?: string };

type Props = {
  /** In an outline. */
  back: Action;
  /** Filled. */
  on: Action;
  /** As at the foot of a sheet or a page, where the buttons share the width. In a dialog they are small. */
  isWide?: boolean;
};

/** The way back and the way on, side by side. */
export function ButtonPair({ back, on, isWide }: Props) {
  const button = ({ text, onPress, isDisabled, color = colorMainBlue }: Action, isOutlined: boolean) => (
    <AppButton
      btnText={text}
      btnClickEvent={onPress}
      isClickDisabled={isDisabled}
      isOutlineButton={isOutlined}
      backgroundColor={isDisabled ? colorTextGreyDark : color}
      customStyle={[isOutlined ? CommonStyles.btnMainDialogOutline : CommonStyles.btnMainDialog, isWide && styles.half]}
      customFontStyle={!isWide && FontSizes.fontSize11}
    />
  );
  return (
    <View style={isWide ? styles.wideRow : styles.row}>
      {button(back, !back.isDisabled)}
      {button(on, false)}
    </View>
  );
}

const styles = createStyles(() => ({
  row: { flexDirection: 'row', justifyContent: 'center', gap: rem(5) },
  wideRow: {
    flexDirection: 'row',
    gap: rem(10),
    paddingTop: rem(5),
    paddingHorizontal: rem(16),
    paddingBottom: rem(20),
  },
  half: { flex: 1, height: rem(40), borderRadius: rem(20) },
}));
