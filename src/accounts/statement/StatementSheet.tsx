/*
 * Draws one year of a statement: a line with the total paid and a download button, and a table of
 * bills and payments under fixed titles. Both parts take rows that are already filtered and keep
 * no state. Whether a row has a `bill` decides its picture, arrow and colours, and whether it can
 * be tapped.
 */
import { FlatList, Pressable, View } from 'react-native';

import { roundToThirdDecimal } from '@/app/helpers/CommonUtils';
import { textOf } from '@/app/helpers/JsonHelpers';
import type { BillListRow } from '@/app/replies/bills';
import { Strings } from '@/app/texts/Strings';
import { Picture } from '@/ui/art/Picture';
import { GlyphButton } from '@/ui/components/buttons/GlyphButton';
import { Glyph } from '@/ui/components/icons/Glyph';
import { Text } from '@/ui/components/Text';
import { colorMainBlue, colorTextBoxGrey, tableHeaderBlueColor } from '@/ui/theme/Colors';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { createStyles, rem } from '@/ui/theme/stylesheet';

import { totalPaid, type StatementSheetRow } from './statement';

/**
 * Stands for an amount that is not known, as opposed to zero.
 */
const UNKNOWN = '--';
const PICTURE_COLOR = '#889657';

/**
 * `as const` keeps the picture and glyph names as literal types, so a misspelt name can be caught
 * where it is used.
 */
const looks = {
  bill: { picture: 'ic_bill_statement', arrow: 'arrow-up', arrowColor: '#fe3434', color: '#ee9725' },
  payment: { picture: 'ic_payment_statement', arrow: 'arrow-down', arrowColor: 'green', color: 'green' },
} as const;

/**
 * `rows` is optional so that "not known yet" can be told from "nothing paid".
 */
type TotalProps = {
  /** Of one year. Missing while its payments are not known. */
  rows?: StatementSheetRow[];
  onDownload: () => void;
};

/**
 * Without rows the total reads "--". With rows but no total from `totalPaid` it reads "0.00", and
 * otherwise it is that total.
 */
export const TotalLine = ({ rows, onDownload }: TotalProps) => (
  <View style={styles.totalLine}>
    <Text style={[CommonStyles.semiBoldText, styles.shrinks]}>
      {`${Strings.totalPaid} : ${rows ? (totalPaid(rows) ?? '0.00') : UNKNOWN} (${Strings.omr})`}
    </Text>
    <View style={styles.ring}>
      <GlyphButton glyph="download" label={Strings.download_statement} onPress={onDownload} />
    </View>
  </View>
);

type Props = { rows: StatementSheetRow[]; onBill: (bill: BillListRow) => void };

/** Bills and payments under their titles, each with what was owed after it. */
export function StatementSheet({ rows, onBill }: Props) {
  const title = [CommonStyles.tableHeadingBoldText, styles.centred];
  // The titles stand outside the `FlatList`, so they stay in place while the rows scroll. Titles
  // and rows share the `row` and `side` styles, which keeps the columns in line; a width changed
  // in one place only would shift them apart.
  return (
    <>
      <View style={[styles.row, styles.header]}>
        <Text style={[title, styles.side]}>{Strings.date}</Text>
        <Text style={[title, CommonStyles.container]}>{Strings.amountOMR}</Text>
        <Text style={[title, styles.side]}>{Strings.monthOutstandingOMR}</Text>
      </View>
      <FlatList
        role="list"
        data={rows}
        initialNumToRender={14}
        renderItem={({ item }) => <SheetRow {...item} onBill={onBill} />}
      />
    </>
  );
}

/**
 * Takes the fields of a row as separate props, with `bill` present for bills and absent for
 * payments.
 */
function SheetRow({ date, amount, amountType, outstanding, bill, onBill }: StatementSheetRow & Pick<Props, 'onBill'>) {
  const { picture, arrow, arrowColor, color } = looks[bill ? 'bill' : 'payment'];
  const text = [CommonStyles.normalText, styles.text];
  // Built once, because a bill wraps it in a `Pressable` and a payment in a plain `View`. The `||`
  // also turns an empty text into "--", while a zero written out as text is not empty and stays.
  const what = (
    <>
      <Picture name={picture} width={rem(24)} height={rem(24)} color={PICTURE_COLOR} />
      <View style={styles.words}>
        <Text style={text}>{`${textOf(roundToThirdDecimal(amount)) || UNKNOWN} (${Strings.omr})`}</Text>
        <Text style={[CommonStyles.semiBoldText, styles.text]}>{amountType}</Text>
      </View>
    </>
  );
  // A payment has nothing to open, so it gets no button role and no press effect. For
  // `outstanding`, `??` replaces just null and undefined, so a zero is still shown.
  return (
    <View role="listitem" style={[styles.row, styles.divided]}>
      <View style={[styles.cell, styles.side]}>
        <Glyph name="radio-button-unchecked" size={rem(14)} color={colorMainBlue} />
        <Text style={[text, styles.fromLeft, styles.date]}>{date}</Text>
      </View>
      {bill ? (
        <Pressable
          role="button"
          onPress={() => onBill(bill)}
          style={({ pressed }) => [styles.cell, styles.middle, pressed && styles.pressed]}
        >
          {what}
        </Pressable>
      ) : (
        <View style={[styles.cell, styles.middle]}>{what}</View>
      )}
      <View style={[styles.cell, styles.side]}>
        <Glyph name={arrow} size={rem(14)} color={arrowColor} />
        <Text style={[CommonStyles.semiBoldText, styles.text, styles.fromLeft, { color }]}>
          {outstanding ?? UNKNOWN}
        </Text>
      </View>
    </View>
  );
}

/**
 * The outer columns take 27% each, and `middle` fills the remaining 46% of the row. `fromLeft`
 * keeps dates and amounts reading from left to right, even when the app's language runs the other
 * way.
 */
const styles = createStyles(() => ({
  totalLine: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: rem(8),
    paddingHorizontal: rem(12),
    paddingVertical: rem(8),
  },
  shrinks: { flexShrink: 1 },
  ring: { borderWidth: 1, borderColor: colorMainBlue, borderRadius: 23 },
  row: { flexDirection: 'row', alignItems: 'center', minHeight: rem(48), padding: rem(4) },
  header: { backgroundColor: tableHeaderBlueColor },
  divided: { borderBottomWidth: 1, borderColor: colorTextBoxGrey },
  centred: { textAlign: 'center' },
  cell: { flexDirection: 'row', alignItems: 'center', gap: rem(5) },
  side: { width: '27%', justifyContent: 'center' },
  middle: { flex: 1, minHeight: 44, paddingStart: '3%' },
  words: { flexShrink: 1, alignItems: 'flex-start' },
  text: { fontSize: rem(12) },
  date: { minWidth: rem(50) },
  fromLeft: { writingDirection: 'ltr' },
  pressed: { opacity: 0.6 },
}));
