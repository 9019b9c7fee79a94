/*
 * Draws a text in a white rounded box. It has no window, flag or button, so whoever renders it
 * decides where and for how long it shows.
 */
import { View } from 'react-native';

import { Text } from '@/ui/components/Text';
import { colorMainWhite } from '@/ui/theme/Colors';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { createStyles, rem } from '@/ui/theme/stylesheet';

export function MessageBox({ text }: { text: string }) {
  return (
    <View style={styles.box}>
      <Text style={[CommonStyles.normalText, styles.text]}>{text}</Text>
    </View>
  );
}

/**
 * The box follows its text between the two widths, and beyond rem(280) the text wraps.
 */
const styles = createStyles(() => ({
  box: {
    alignSelf: 'center',
    minWidth: rem(100),
    maxWidth: rem(280),
    padding: rem(15),
    borderRadius: rem(5),
    backgroundColor: colorMainWhite,
  },
  text: { fontSize: rem(15), textAlign: 'center' },
}));
