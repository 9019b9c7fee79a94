import type { ReactNode } from 'react';
import { View } from 'react-native';

import { getMonthAndYearEnglishArabic } from '@/app/helpers/CommonUtils';
import { textOf } from '@/app/helpers/JsonHelpers';
import { Strings } from '@/app/texts/Strings';
import type { GlyphName } from '@/ui/art/glyphs';
import { GlyphButton } from '@/ui/components/buttons/GlyphButton';
import { Text } from '@/ui/components/Text';
import { colorTextBlack, colorTextBoxGrey, colorTextGreyDark, tableHeaderBlueColor } from '@/ui/theme/Colors';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { createStyles, rem } from '@/ui/theme/stylesheet';

import { hasBill, type BillHistoryRow, type BillListEntry } from './bill';
import { getReadingTypeColor } from './readingTypes';

export type BillAction = { glyph: GlyphName; label: string; onPress: (bill: BillHistoryRow) => void };

type Props = {
  entries: BillListEntry[];
  actionsTitle: string;
  actions: BillAction[];
  /** Boxes to tick: one before the titles, and one before each bill. */
  ticks?: { ofAll: ReactNode; of: (bill: BillHistoryRow) => ReactNode };
};

export const shownMonthOf = ({ BillMonthYear }: BillListEntry) => getMonthAndYearEnglishArabic(BillMonthYear);

/** Bills month by month, each with its charges, the way its meter was read and what can be done with it. */
export function BillTable({ entries, actionsTitle, actions, ticks }: Props) {
  const title = [CommonStyles.tableHeadingBoldText, styles.centred];
  const text = [CommonStyles.normalText, styles.text, styles.centred];
  const actionsCell = [styles.actions, { width: rem(Math.max(48, 32 * actions.length)) }];

  const renderBill = (bill: BillHistoryRow) => (
    <>
      <Text style={[text, styles.charge]}>{textOf(bill.MonthCharges).trim()}</Text>
      <View style={styles.readType}>
        <View style={[styles.chip, { backgroundColor: getReadingTypeColor(bill.readingType ?? '') }]}>
          <Text style={[text, styles.chipText]}>{bill.readingTypeDisplay}</Text>
        </View>
      </View>
      <View style={actionsCell}>
        {actions.map(({ glyph, label, onPress }) => (
          <GlyphButton
            key={glyph}
            glyph={glyph}
            label={`${label} ${shownMonthOf(bill)}`}
            onPress={() => onPress(bill)}
          />
        ))}
      </View>
    </>
  );

  return (
    <View>
      <View style={[styles.row, styles.header]}>
        {ticks?.ofAll}
        <Text style={[title, styles.month]}>{Strings.bill_month}</Text>
        <Text style={[title, styles.charge]}>{Strings.month_charge_omr}</Text>
        <Text style={[title, styles.readType]}>{Strings.read_type}</Text>
        <View style={actionsCell}>
          <Text style={title}>{actionsTitle}</Text>
        </View>
      </View>
      <View role="list">
        {entries.map((entry, i) => (
          <View key={i} role="listitem" style={[styles.row, styles.divided]}>
            {hasBill(entry) && ticks?.of(entry)}
            <Text style={[text, styles.month]}>{shownMonthOf(entry)}</Text>
            {hasBill(entry) ? (
              renderBill(entry)
            ) : (
              <Text style={[text, styles.note]}>{Strings.no_bill_generated_msg}</Text>
            )}
          </View>
        ))}
      </View>
    </View>
  );
}

const styles = createStyles(() => ({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: rem(52), padding: rem(4) },
  header: { backgroundColor: tableHeaderBlueColor },
  divided: { borderBottomWidth: 1, borderColor: colorTextBoxGrey },
  text: { fontSize: rem(12) },
  centred: { textAlign: 'center' },
  month: { width: '27%', minWidth: rem(102) },
  charge: { flex: 2 },
  readType: { flex: 3, alignItems: 'center' },
  actions: { flexDirection: 'row', justifyContent: 'center' },
  note: { flex: 1, paddingHorizontal: rem(6), fontSize: rem(11), color: colorTextGreyDark },
  chip: {
    width: '92%',
    maxWidth: rem(110),
    minHeight: rem(24),
    justifyContent: 'center',
    padding: rem(3),
    borderRadius: rem(12),
  },
  chipText: { fontSize: rem(10), color: colorTextBlack },
}));
