import { View } from 'react-native';

import { Strings } from '@/app/texts/Strings';
import { AmountBox, BigAmount, NO_AMOUNT } from '@/shared/paying/AmountBox';
import { Text } from '@/ui/components/Text';
import { colorMainWhite } from '@/ui/theme/Colors';
import { createStyles, rem } from '@/ui/theme/stylesheet';

import { split, type Debt } from './plan';

/** What is owed, and the share of it that is paid before the instalments begin. */
export function SettlementCard({ debt }: { debt: Debt }) {
  const { outstanding = NO_AMOUNT, percentage = NO_AMOUNT } = debt;
  return (
    <AmountBox>
      <View style={styles.owed}>
        <Text style={styles.text}>
          {Strings.outstanding_amount} <Text style={styles.figure}>{`\u200e${outstanding}`}</Text> {Strings.omr}
        </Text>
        <Text style={styles.text}>
          {Strings.please_pay} {percentage} {Strings.percent_of_amt_initialy}
        </Text>
      </View>
      <View style={styles.rule}>
        <View style={styles.dots} />
      </View>
      <BigAmount title={Strings.initial_settlement_amt} amount={split(debt)?.settlement ?? NO_AMOUNT} />
    </AmountBox>
  );
}

const styles = createStyles(({ fontRegular, fontBold }) => ({
  owed: { paddingVertical: rem(14), gap: rem(4) },
  text: { fontSize: rem(13), fontFamily: fontRegular, color: colorMainWhite, textAlign: 'center' },
  figure: { fontFamily: fontBold },
  // Phones draw dots only where a border goes all the way round, so all but its top is cut off.
  rule: { height: 1, overflow: 'hidden' },
  dots: { height: 4, borderWidth: 1, borderStyle: 'dotted', borderColor: colorMainWhite },
}));
