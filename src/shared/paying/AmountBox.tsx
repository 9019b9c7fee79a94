import type { ReactNode } from 'react';
import { View } from 'react-native';

import { isAmount, roundToThirdDecimal } from '@/app/helpers/CommonUtils';
import { getTodayDate } from '@/app/helpers/DateFormatter';
import type { Numeric } from '@/app/replies/Replies';
import { byLanguage } from '@/app/texts/byLanguage';
import { Strings } from '@/app/texts/Strings';
import { Text } from '@/ui/components/Text';
import { colorMainApp, colorMainWhite } from '@/ui/theme/Colors';
import { createStyles, rem } from '@/ui/theme/stylesheet';

/** Stands for an amount that did not arrive. */
export const NO_AMOUNT = '--';

export const shownAmount = (amount?: Numeric | null) =>
  isAmount(amount) ? String(roundToThirdDecimal(amount)) : NO_AMOUNT;

/** The dark box of what is owed or held. */
export const AmountBox = ({ children }: { children: ReactNode }) => <View style={styles.box}>{children}</View>;

type Props = { title: string; amount: string; /** Below the amount. */ note?: string };

/** An amount in rials as it stands today. */
export function BigAmount({ title, amount, note }: Props) {
  const today = getTodayDate(byLanguage('DD/MM/YYYY', 'YYYY/MM/DD'));
  return (
    <View role="group" aria-label={title} style={styles.figure}>
      <Text style={styles.text}>{title}</Text>
      <View style={styles.line}>
        <Text style={styles.amount}>{amount}</Text>
        <Text style={styles.text}>{Strings.omr}</Text>
      </View>
      {!!note && <Text style={[styles.text, styles.note]}>{note}</Text>}
      <Text style={[styles.text, styles.day]}>{`${Strings.as_on} ${today}`}</Text>
    </View>
  );
}

const styles = createStyles(({ fontRegular, fontBold }) => ({
  box: { paddingHorizontal: rem(12), borderRadius: rem(10), backgroundColor: colorMainApp },
  figure: { alignItems: 'center', paddingVertical: rem(14), gap: rem(2) },
  line: { flexDirection: 'row', alignItems: 'baseline', gap: rem(6) },
  text: { fontSize: rem(13), fontFamily: fontRegular, color: colorMainWhite, textAlign: 'center' },
  amount: { fontSize: rem(28), fontFamily: fontBold, color: colorMainWhite, writingDirection: 'ltr' },
  note: { writingDirection: 'ltr' },
  day: { fontSize: rem(11) },
}));
