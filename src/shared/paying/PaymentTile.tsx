/*
 * Draws one payment as a row of three blocks: the date on one side, account and payment number in
 * the middle, and the amount on the other side. The values come straight from the row, except for
 * the date, which is reformatted and split so that its day can stand out.
 */
import { View } from 'react-native';

import { convertDateFromSpecificFormat, DD_MMM_YYYY, SERVER_DATE_FORMAT } from '@/app/helpers/DateFormatter';
import type { PaymentRow } from '@/app/replies/dashboard';
import { Strings } from '@/app/texts/Strings';
import { Text } from '@/ui/components/Text';
import { colorMainApp, colorTextBoxGrey, colorTextGreyDark, colorTextHeavy, redThemeColor } from '@/ui/theme/Colors';
import { createStyles, rem } from '@/ui/theme/stylesheet';

/** A payment that was made: when, on which account and how much. */
export function PaymentTile({ PaymentDate, AccountNum, PaymentID, PaymentAmount }: PaymentRow) {
  // '05-Jan-2026' gives '05' for the large line and 'Jan-2026' for the small one. A text without a
  // dash lands whole in day and leaves year undefined, so the small line isn't drawn.
  const [day, month, year] = convertDateFromSpecificFormat(PaymentDate, SERVER_DATE_FORMAT, DD_MMM_YYYY).split('-');
  return (
    <View style={styles.row}>
      <View style={styles.block}>
        <Text style={styles.label}>{Strings.payment_date}</Text>
        <Text style={styles.day}>{day}</Text>
        {year && <Text style={styles.value}>{`${month}-${year}`}</Text>}
      </View>
      <View style={[styles.block, styles.middle]}>
        <Value label={Strings.account_no} value={AccountNum} />
        <Value label={Strings.payment_id} value={PaymentID} />
      </View>
      <View style={styles.block}>
        <Text style={styles.label}>{Strings.amount}</Text>
        <Text style={styles.amount}>{PaymentAmount}</Text>
      </View>
    </View>
  );
}

/**
 * The middle block uses this twice. Each label stays with its value when the pairs wrap.
 */
const Value = ({ label, value }: { label: string; value: string }) => (
  <View style={styles.pair}>
    <Text style={styles.label}>{label}</Text>
    <Text style={styles.value}>{value}</Text>
  </View>
);

/**
 * The side blocks keep a minimum width and the middle one takes what is left, wrapping its two
 * pairs when they don't fit side by side. Its borders are set by start and end, so they follow the
 * reading direction.
 */
const styles = createStyles(({ fontBold, fontRegular }) => ({
  row: {
    flexDirection: 'row',
    paddingVertical: rem(8),
    borderWidth: 1,
    borderColor: colorTextBoxGrey,
    borderRadius: rem(8),
  },
  block: { minWidth: rem(66), alignItems: 'center', justifyContent: 'center', paddingHorizontal: rem(6), gap: rem(2) },
  middle: {
    flex: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignContent: 'center',
    justifyContent: 'space-evenly',
    gap: rem(6),
    borderStartWidth: 1,
    borderEndWidth: 1,
    borderColor: colorTextBoxGrey,
  },
  pair: { alignItems: 'center', gap: rem(2) },
  label: { fontSize: rem(9), color: colorTextGreyDark, fontFamily: fontRegular, textAlign: 'center' },
  value: { fontSize: rem(10), color: colorTextHeavy, fontFamily: fontBold, textAlign: 'center' },
  day: { fontSize: rem(14), color: colorMainApp, fontFamily: fontBold },
  amount: { fontSize: rem(14), color: redThemeColor, fontFamily: fontBold },
}));
