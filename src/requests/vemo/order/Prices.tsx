/*
 * Shows the figures of an order as text, either as rows for the order itself or as a summary box
 * for a newly offered price. Both views take amounts that were worked out elsewhere and just
 * format them, with a shared placeholder for what is not known.
 */
import { View } from 'react-native';

import { isAmount, roundToThirdDecimal, roundTothirdDecimalWithoutRoundOff } from '@/app/helpers/CommonUtils';
import type { Numeric } from '@/app/replies/Replies';
import { Strings, type TextKey } from '@/app/texts/Strings';
import { SummaryBox, type Line } from '@/requests/common/blocks/SummaryBox';
import { Text } from '@/ui/components/Text';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { createStyles, rem } from '@/ui/theme/stylesheet';

import type { Figures } from './figures';

type Props = Figures & { vatPercent?: Numeric };

const UNKNOWN = '--';

/**
 * An empty result of the rounding shows as the placeholder, so a price that has not arrived leaves
 * no blank row.
 */
const rials = (amount: Numeric) => roundToThirdDecimal(amount) || UNKNOWN;
/**
 * The outer Number drops trailing zeros: '5.000' becomes '5', and 5.1239 becomes '5.124'.
 */
const percent = (vat?: Numeric) => (isAmount(vat) ? String(Number(Number(vat).toFixed(3))) : UNKNOWN);

/** What the order comes to. */
export function Prices({ netprice, totalPriceOMR, price, vatPercent, showsBag }: Props & { showsBag: boolean }) {
  // The bag price must stay the first row, because it is left out by position below.
  const rows: [TextKey, string][] = [
    ['price_per_bag', rials(netprice)],
    ['total_price_OMR', rials(totalPriceOMR)],
    ['VAT_Perc', percent(vatPercent)],
    ['total_price_withVAT', roundTothirdDecimalWithoutRoundOff(price) || UNKNOWN],
  ];
  // Without showsBag the slice starts at 1 and skips the price per bag.
  return rows.slice(showsBag ? 0 : 1).map(([label, amount]) => (
    <View key={label} role="group" aria-label={Strings[label]} style={styles.row}>
      <Text style={[CommonStyles.normalText, CommonStyles.container]}>{Strings[label]}</Text>
      <Text style={CommonStyles.semiBoldText}>{amount}</Text>
    </View>
  ));
}

/** What the utility offers in place of the price that was ordered at. */
export function NewPrice({ netprice, totalPriceOMR, price, vatPercent }: Props) {
  const lines: Line[] = [
    [
      ['new_price_omr', rials(netprice)],
      ['total_price_OMR', rials(totalPriceOMR)],
    ],
    [
      ['VAT_Perc', percent(vatPercent)],
      ['total_price_withVAT', rials(price)],
    ],
  ];
  return <SummaryBox lines={lines} />;
}

const styles = createStyles(() => ({ row: { flexDirection: 'row', alignItems: 'center', gap: rem(12) } }));
