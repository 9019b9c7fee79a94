import { View } from 'react-native';

import { CloseButton } from '@/ui/components/buttons/CloseButton';
import { Text } from '@/ui/components/Text';
import { colorMainApp, colorMainWhite } from '@/ui/theme/Colors';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { createStyles, rem } from '@/ui/theme/stylesheet';

/** The coloured strip on top of a sheet, with its title and its cross. */
export const SheetHeader = ({ title, onClose }: { title: string; onClose: () => void }) => (
  <View style={styles.header}>
    <Text role="heading" style={[CommonStyles.semiBoldText, styles.title]}>
      {title}
    </Text>
    <CloseButton color={colorMainWhite} onPress={onClose} />
  </View>
);

const styles = createStyles(() => ({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: Math.max(44, rem(40)),
    // As wide as the cross, so that the title stands in the middle.
    paddingStart: 44,
    backgroundColor: colorMainApp,
  },
  title: { flex: 1, fontSize: rem(14), color: colorMainWhite, textAlign: 'center' },
}));
