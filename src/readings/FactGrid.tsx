import { useWindowDimensions, View } from 'react-native';

import { textOf } from '@/app/helpers/JsonHelpers';
import { Strings, type TextKey } from '@/app/texts/Strings';
import { Text } from '@/ui/components/Text';
import { colorMainBlue } from '@/ui/theme/Colors';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { createStyles, rem } from '@/ui/theme/stylesheet';

export type Fact = [label: TextKey, value: unknown];

/** A column's share of the window that a request number needs, at the usual text size. */
const NARROWEST = 104;

/** Values under their labels, line by line in equal columns: fewer when these would break a number. */
export function FactGrid({ facts, columns }: { facts: Fact[]; columns: number }) {
  const window = useWindowDimensions();
  const most = Math.max(1, Math.floor(window.width / (rem(NARROWEST) * window.fontScale)));
  const width = `${100 / Math.min(columns, most)}%` as const;
  return (
    <View style={styles.facts}>
      {facts.map(([label, value]) => (
        <View key={label} style={[styles.fact, { width }]}>
          <Text style={[CommonStyles.normalText, styles.label]}>{Strings[label]}</Text>
          <Text style={[CommonStyles.semiBoldText, styles.value]}>{textOf(value).trim()}</Text>
        </View>
      ))}
    </View>
  );
}

const styles = createStyles(() => ({
  facts: { flexDirection: 'row', flexWrap: 'wrap', rowGap: rem(10) },
  fact: { gap: rem(2), paddingEnd: rem(6) },
  label: { fontSize: rem(11) },
  value: { fontSize: rem(12), color: colorMainBlue },
}));
