import { View } from 'react-native';

import { textOf } from '@/app/helpers/JsonHelpers';
import { Strings, type TextKey } from '@/app/texts/Strings';
import { Text } from '@/ui/components/Text';
import { colorMainBlue } from '@/ui/theme/Colors';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { createStyles, rem } from '@/ui/theme/stylesheet';

export type Fact = [label: TextKey, value: unknown];

/** Values under their labels, line by line in equal columns. */
export function FactGrid({ facts, columns }: { facts: Fact[]; columns: number }) {
  return (
    <View style={styles.facts}>
      {facts.map(([label, value]) => (
        <View key={label} style={[styles.fact, { width: `${100 / columns}%` }]}>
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
