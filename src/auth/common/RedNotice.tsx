import type { ReactNode } from 'react';
import { View } from 'react-native';

import { Text } from '@/ui/components/Text';
import { colorErrorRed, colorRedTransparent3 } from '@/ui/theme/Colors';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { createStyles, rem } from '@/ui/theme/stylesheet';

/** Tells that something about the customer is out of order, and with what follows the text, what to do. */
export const RedNotice = ({ text, children }: { text: string; children?: ReactNode }) => (
  <View style={styles.box}>
    <Text style={[CommonStyles.semiBoldText, styles.text]}>{text.trim()}</Text>
    {children}
  </View>
);

const styles = createStyles(() => ({
  box: { gap: rem(10), padding: rem(12), borderRadius: rem(5), backgroundColor: colorRedTransparent3 },
  text: { color: colorErrorRed, lineHeight: rem(19) },
}));
