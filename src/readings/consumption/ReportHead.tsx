import { Pressable, useWindowDimensions, View } from 'react-native';

import { Strings } from '@/app/texts/Strings';
import { Glyph } from '@/ui/components/icons/Glyph';
import { Text } from '@/ui/components/Text';
import { colorMainApp, colorMainWhite, redThemeColor } from '@/ui/theme/Colors';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { createStyles, rem } from '@/ui/theme/stylesheet';

export const Disclaimer = () => (
  <View style={[styles.box, styles.disclaimer]}>
    <Glyph name="info-outline" size={rem(20)} color={redThemeColor} />
    <Text style={[CommonStyles.normalText, styles.warning]}>{Strings.comparisons_generatedbills}</Text>
  </View>
);

export function DownloadButton({ onPress }: { onPress: () => void }) {
  // Enough for its longest word, so that the field beside it keeps its room.
  const width = rem(Math.max(58, 48 * useWindowDimensions().fontScale));
  return (
    <Pressable
      role="button"
      onPress={onPress}
      style={({ pressed }) => [styles.box, styles.button, { width }, pressed && styles.pressed]}
    >
      <Glyph name="download" size={rem(16)} color={colorMainApp} />
      <Text style={[CommonStyles.semiBoldText, styles.action]}>{Strings.download_report}</Text>
    </Pressable>
  );
}

const styles = createStyles(() => ({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    borderWidth: 1,
    borderRadius: rem(5),
    backgroundColor: colorMainWhite,
  },
  disclaimer: { gap: rem(8), padding: rem(10), borderStyle: 'dotted', borderColor: redThemeColor },
  warning: { flex: 1, fontSize: rem(12), color: redThemeColor },
  button: {
    flexDirection: 'column',
    minHeight: 44,
    justifyContent: 'center',
    borderColor: colorMainApp,
  },
  action: { fontSize: rem(9), lineHeight: rem(11), textAlign: 'center', color: colorMainApp },
  pressed: { opacity: 0.6 },
}));
