import type { ReactNode } from 'react';
import { View } from 'react-native';

import { Strings, type TextKey } from '@/app/texts/Strings';
import { directedText } from '@/platform/text';
import { Text } from '@/ui/components/Text';
import {
  colorGreyLight,
  colorLightestGrey,
  colorMainBlue,
  colorMainWhite,
  colorTextBoxGrey,
  colorTextGreyDark,
  redThemeColor,
  tableHeaderBlueColor,
} from '@/ui/theme/Colors';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { FONTS_EN } from '@/ui/theme/Fonts';
import { createStyles, rem } from '@/ui/theme/stylesheet';

import { withUnit, type ChargeRow, type ShownBill } from './shownBill';

type Values = readonly ReactNode[];

/** One bill from top to bottom. */
export const BillBlocks = ({ bill }: { bill: ShownBill }) => (
  <View style={styles.page}>
    <View style={styles.header}>
      <Text role="heading" aria-level={2} style={[CommonStyles.boldText, styles.month]}>
        {bill.month}
      </Text>
      <View style={styles.total}>
        <Text style={[CommonStyles.semiBoldText, styles.red, styles.centred]}>{Strings.total_payable}</Text>
        <Text style={[CommonStyles.boldText, styles.red, styles.totalAmount]}>
          <Figure>{withUnit(bill.total, 'OMR')}</Figure>
        </Text>
      </View>
    </View>

    <Block heading="account_details_glu">
      <Columns
        titles={['bill_number']}
        values={[
          <Text key="number" style={styles.latin}>
            {bill.account[0]}
          </Text>,
        ]}
      />
      <Columns titles={['old_account_no', 'new_account_no']} values={bill.account.slice(1)} />
      <Columns titles={['name']} values={bill.account.slice(3)} />
      <Columns titles={['address']} values={bill.account.slice(4)} />
    </Block>

    <Block heading="meter_reading_and_consumption">
      <Columns titles={['meter_number']} values={[bill.meterNumber]} />
      <Band title="previous_reading" />
      <Columns titles={['date', 'reading']} values={bill.previousReading} />
      <Band title="current_reading" />
      <Columns titles={['date', 'reading']} values={bill.currentReading} />
      <Columns titles={['units_consumed', 'reading_type']} values={bill.consumed} />
    </Block>

    <Block heading="current_charges">
      <Charges bill={bill} />
    </Block>

    <Block heading="ageing">
      <Amounts
        titles={['zero_to_thirty_days', 'thirty_one_to_sixty_days', 'sixty_one_to_ninety_days', 'over_ninety_days']}
        values={bill.aging}
      />
    </Block>

    <Block heading="statement">
      <Amounts titles={['previous_balance', 'current_charges', 'payment_received']} values={bill.statement} />
      <Amounts titles={['total_payable']} values={bill.statement.slice(3)} isHighlighted />
    </Block>
  </View>
);

/** Keeps a minus sign and a unit in their places in Arabic. */
const Figure = ({ children }: { children: ReactNode }) => <Text {...directedText('ltr')}>{children}</Text>;

const Block = ({ heading, children }: { heading: TextKey; children: ReactNode }) => (
  <View style={styles.block}>
    <Text role="heading" aria-level={2} style={[CommonStyles.semiBoldText, styles.heading]}>
      {Strings[heading]}
    </Text>
    {children}
  </View>
);

const Band = ({ title }: { title: TextKey }) => (
  <Text style={[CommonStyles.semiBoldText, styles.band]}>{Strings[title]}</Text>
);

/** Side by side, each title above its value. */
const Columns = ({ titles, values }: { titles: TextKey[]; values: Values }) => (
  <View style={styles.line}>
    {titles.map((title, i) => (
      <View key={title} style={CommonStyles.container}>
        <Text style={[CommonStyles.normalText, styles.title]}>{Strings[title]}</Text>
        <Text style={CommonStyles.semiBoldText}>{values[i]}</Text>
      </View>
    ))}
  </View>
);

/** A line for each title, with its amount at the end. */
const Amounts = ({ titles, values, isHighlighted }: { titles: TextKey[]; values: Values; isHighlighted?: boolean }) =>
  titles.map((title, i) => (
    <View key={title} style={[styles.line, styles.amountLine, isHighlighted && styles.highlighted]}>
      <Text style={[CommonStyles.normalText, CommonStyles.container, isHighlighted && styles.red]}>
        {Strings[title]}
      </Text>
      <Text style={[CommonStyles.semiBoldText, isHighlighted && styles.red]}>
        <Figure>{values[i]}</Figure>
      </Text>
    </View>
  ));

const columnShares = [9, 22, 24, 24, 21];

function Charges({ bill }: { bill: ShownBill }) {
  const { serial_no, description, consumption, rate_bz_gallon, amount, date_due, current_charges_colon } = Strings;
  const group = (title: TextKey, rows: ChargeRow[]) =>
    rows.length > 0 && (
      <>
        <Band title={title} />
        {rows.map((row, i) => (
          <ChargeLine key={i} cells={row} />
        ))}
      </>
    );
  return (
    <>
      <ChargeLine cells={[serial_no, description, consumption, rate_bz_gallon, amount]} kind="titles" />
      {group('consumption_service_charges', bill.charges)}
      {group('fees', bill.fees)}
      <ChargeLine
        cells={['', date_due, bill.dueDate, current_charges_colon, withUnit(bill.monthCharges)]}
        kind="closing"
      />
    </>
  );
}

const ChargeLine = ({ cells, kind }: { cells: ChargeRow; kind?: 'titles' | 'closing' }) => (
  <View style={[styles.chargeLine, kind === 'titles' && styles.titles, kind === 'closing' && styles.highlighted]}>
    {cells.map((cell, i) => (
      <Text
        key={i}
        style={[
          kind === 'titles' ? CommonStyles.tableHeadingBoldText : CommonStyles.normalText,
          styles.cell,
          kind === 'titles' && styles.titleCell,
          kind === 'closing' && styles.red,
          { flex: columnShares[i] },
        ]}
      >
        {cell}
      </Text>
    ))}
  </View>
);

const styles = createStyles(() => {
  const padded = { paddingHorizontal: rem(12), paddingVertical: rem(8) };
  const divided = { borderTopWidth: 1, borderColor: colorTextBoxGrey };
  return {
    page: { padding: rem(10), gap: rem(12) },
    header: { flexDirection: 'row', alignItems: 'center' },
    month: { width: '50%', paddingHorizontal: rem(6), fontSize: rem(17), color: colorMainBlue, textAlign: 'center' },
    total: { width: '50%', alignItems: 'center', ...padded, borderRadius: rem(6), backgroundColor: colorGreyLight },
    totalAmount: { minHeight: rem(26), fontSize: rem(17) },
    block: { overflow: 'hidden', borderWidth: 1, borderColor: colorTextBoxGrey, borderRadius: rem(6) },
    heading: { ...padded, color: colorMainWhite, backgroundColor: colorMainBlue },
    band: { ...padded, ...divided, fontSize: rem(12), color: colorMainBlue, backgroundColor: colorLightestGrey },
    line: { flexDirection: 'row', gap: rem(10), ...padded, ...divided },
    amountLine: { alignItems: 'center' },
    title: { fontSize: rem(11), color: colorTextGreyDark },
    latin: { fontFamily: FONTS_EN.FONT_SEMI_BOLD },
    chargeLine: { flexDirection: 'row', alignItems: 'center', paddingVertical: rem(8), ...divided },
    titles: { backgroundColor: tableHeaderBlueColor },
    cell: { paddingHorizontal: rem(2), fontSize: rem(10.5), textAlign: 'center' },
    titleCell: { fontSize: rem(9.5) },
    highlighted: { backgroundColor: colorGreyLight },
    red: { color: redThemeColor },
    centred: { textAlign: 'center' },
  };
});
