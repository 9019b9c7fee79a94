import type { ReactNode } from 'react';
import { View } from 'react-native';

import { Text } from '@/ui/components/Text';
import { colorTextBoxGrey } from '@/ui/theme/Colors';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { createStyles, rem } from '@/ui/theme/stylesheet';

type Props = {
  /** A text, or the box that ticks the test. */
  name: ReactNode;
  price: string;
  /** For the titles over a list, and the sum below it. */
  isBold?: boolean;
};

/** One line of a price list. */
export function PriceRow({ name, price, isBold }: Props) {
  const text = isBold ? CommonStyles.semiBoldText : CommonStyles.normalText;
  return (
    <View style={styles.row}>
      <View style={CommonStyles.container}>{typeof name === 'string' ? <Text style={text}>{name}</Text> : name}</View>
      <Text style={text}>{price}</Text>
    </View>
  );
}

const styles = createStyles(() => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: rem(12),
    minHeight: rem(36),
    borderBottomWidth: 1,
    borderColor: colorTextBoxGrey,
  },
}));
