import { View, type StyleProp, type ViewStyle } from 'react-native';

import { Text } from '@/ui/components/Text';
import { colorTextNormal } from '@/ui/theme/Colors';
import { createStyles, rem } from '@/ui/theme/stylesheet';

type Props = { entries: { label: string; color: string }[]; style?: StyleProp<ViewStyle> };

/** Says which colour is what. The charts themselves read out their values. */
export const ChartLegend = ({ entries, style }: Props) => (
  <View aria-hidden style={[styles.legend, style]}>
    {entries.map(({ label, color }) => (
      <View key={label} style={styles.entry}>
        <View style={[styles.square, { backgroundColor: color }]} />
        <Text style={styles.label}>{label}</Text>
      </View>
    ))}
  </View>
);

const styles = createStyles(({ fontRegular }) => ({
  legend: { flexDirection: 'row', flexWrap: 'wrap', columnGap: rem(12), rowGap: rem(5) },
  entry: { flexDirection: 'row', alignItems: 'center', gap: rem(6) },
  square: { width: rem(12), height: rem(12), borderRadius: rem(2) },
  label: { fontSize: rem(11), color: colorTextNormal, fontFamily: fontRegular },
}));
