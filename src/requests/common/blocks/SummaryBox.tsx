import { View } from 'react-native';

import { Strings, type TextKey } from '@/app/texts/Strings';
import { Text } from '@/ui/components/Text';
import { colorLightBlueForTaskBackground, colorTextBoxGrey } from '@/ui/theme/Colors';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { createStyles, rem } from '@/ui/theme/stylesheet';

/** Values under their labels, which stand side by side. */
export type Line = [label: TextKey, value: unknown][];

type Props = {
  lines: Line[];
  /** Among the fields of a step it needs no margin. */
  isInset?: boolean;
};

/** What a request that was sent back is about. */
export const SummaryBox = ({ lines, isInset }: Props) => (
  <View style={[styles.box, isInset && styles.inset]}>
    {lines.map((line, i) => (
      <View key={i} style={[styles.line, i > 0 && styles.divided]}>
        {line.map(([label, value]) => (
          <View key={label} style={styles.value}>
            <Text style={CommonStyles.normalText}>{Strings[label]}</Text>
            <Text style={CommonStyles.semiBoldText}>{String(value ?? '')}</Text>
          </View>
        ))}
      </View>
    ))}
  </View>
);

const styles = createStyles(() => ({
  box: {
    margin: rem(15),
    paddingHorizontal: rem(12),
    borderRadius: rem(5),
    backgroundColor: colorLightBlueForTaskBackground,
  },
  inset: { margin: 0 },
  line: { flexDirection: 'row', gap: rem(12), paddingVertical: rem(10) },
  divided: { borderTopWidth: 1, borderColor: colorTextBoxGrey },
  value: { flex: 1, gap: rem(2) },
}));
