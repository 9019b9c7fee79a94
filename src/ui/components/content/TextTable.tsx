import { View, type StyleProp, type TextStyle } from 'react-native';

import { Text } from '@/ui/components/Text';
import { colorTextBoxGrey, tableHeaderBlueColor } from '@/ui/theme/Colors';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { createStyles, rem } from '@/ui/theme/stylesheet';

type Props = { label: string; titles: string[]; rows: (string | number)[][] };

/** Rows of texts under their titles. The first column is a narrow one, for the number of the row. */
export function TextTable({ label, titles, rows }: Props) {
  const renderRow = (cells: Props['rows'][number], role: 'columnheader' | 'cell', text: StyleProp<TextStyle>) =>
    cells.map((cell, i) => (
      <Text key={i} role={role} style={[text, styles.cell, i === 0 && styles.narrow]}>
        {cell}
      </Text>
    ));
  return (
    <View role="table" aria-label={label}>
      <View role="row" style={[styles.row, styles.header]}>
        {renderRow(titles, 'columnheader', CommonStyles.tableHeadingBoldText)}
      </View>
      {rows.map((cells, i) => (
        <View key={i} role="row" style={[styles.row, styles.divided]}>
          {renderRow(cells, 'cell', [CommonStyles.normalText, styles.text])}
        </View>
      ))}
    </View>
  );
}

const styles = createStyles(() => ({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: rem(40), padding: rem(4) },
  header: { borderTopStartRadius: rem(6), borderTopEndRadius: rem(6), backgroundColor: tableHeaderBlueColor },
  divided: { borderBottomWidth: 1, borderColor: colorTextBoxGrey },
  cell: { flex: 2, textAlign: 'center' },
  narrow: { flex: 1 },
  text: { fontSize: rem(12) },
}));
