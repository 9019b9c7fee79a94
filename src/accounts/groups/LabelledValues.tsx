/*
 * Lays out pairs of label and value in rows whose colons line up, because each label takes the
 * same 40% of the width and the value fills the rest.
 */
import { View } from 'react-native';

import { Text } from '@/ui/components/Text';
import { colorMainBlue } from '@/ui/theme/Colors';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { createStyles, rem } from '@/ui/theme/stylesheet';

/**
 * The label also serves as the React key of its row, so labels within one list must differ.
 */
export type LabelledValue = [label: string, value: string];

/** What a question is about, as lines of "label : value". */
export const LabelledValues = ({ rows }: { rows: LabelledValue[] }) => (
  <View style={styles.rows}>
    {rows.map(([label, value]) => (
      <View key={label} style={styles.row}>
        <Text style={[CommonStyles.normalText, styles.label]}>{label}</Text>
        <Text style={CommonStyles.normalText}>:</Text>
        <Text style={[CommonStyles.semiBoldText, styles.value]}>{value}</Text>
      </View>
    ))}
  </View>
);

const styles = createStyles(() => ({
  rows: { gap: rem(8) },
  row: { flexDirection: 'row', gap: rem(8) },
  label: { width: '40%' },
  value: { flex: 1, minWidth: 0, color: colorMainBlue },
}));
