/*
 * Provides the coloured band and the figures that stand side by side in it. AmountBand lays its
 * children out in a row, and each BandAmount takes an equal share of the width through flex, so
 * the band needs no count of them.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';

import { Strings } from '@/app/texts/Strings';
import { Text } from '@/ui/components/Text';
import { colorMainApp, colorMainWhite } from '@/ui/theme/Colors';
import { createStyles, rem } from '@/ui/theme/stylesheet';

/** The dark top of a sheet that leads to a payment. */
export const AmountBand = ({ children }: { children: ReactNode }) => <View style={styles.band}>{children}</View>;

type Props = { title: string; amount: string; /** Below the amount. */ note?: string };

/**
 * The title also names the group for screen readers, which ties the amount to it. The
 * left-to-right mark before the amount and the note keeps their characters in order within Arabic
 * text. An empty note takes no line.
 */
export const BandAmount = ({ title, amount, note }: Props) => (
  <View role="group" aria-label={title} style={styles.figure}>
    <Text style={styles.text}>{title}</Text>
    <View style={styles.line}>
      <Text style={styles.amount}>{`\u200e${amount}`}</Text>
      <Text style={styles.text}>{Strings.omr}</Text>
    </View>
    {!!note && <Text style={styles.text}>{`\u200e${note}`}</Text>}
  </View>
);

const styles = createStyles(({ fontRegular, fontSemiBold }) => ({
  band: { flexDirection: 'row', gap: rem(8), padding: rem(12), backgroundColor: colorMainApp },
  figure: { flex: 1, alignItems: 'center', gap: rem(2) },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', justifyContent: 'center', columnGap: rem(5) },
  text: { fontSize: rem(12), fontFamily: fontRegular, color: colorMainWhite, textAlign: 'center' },
  amount: { fontSize: rem(20), fontFamily: fontSemiBold, color: colorMainWhite },
}));
