import { ActivityIndicator, View } from 'react-native';

import { Strings } from '@/app/texts/Strings';
import { AppButton } from '@/ui/components/buttons/AppButton';
import { Text } from '@/ui/components/Text';
import {
  colorMainApp,
  colorMainWhite,
  colorRedTransparent,
  colorRedTransparent2,
  colorRedTransparent3,
  colorTextBoxGrey,
  darkBlackColor,
  redThemeColor,
} from '@/ui/theme/Colors';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { createStyles, rem } from '@/ui/theme/stylesheet';

type Props = { amount: string | number; onPay: () => void };

/** What the chosen accounts owe together. */
export const DueCard = ({ amount, onPay }: Props) => (
  <View>
    <View style={styles.card}>
      <Text style={styles.label}>{Strings.due_amt}</Text>
      <View style={styles.line}>
        <Text style={styles.amount}>
          {amount} <Text style={styles.label}>{Strings.omr}</Text>
        </Text>
        <View style={styles.end}>
          <AppButton
            btnText={Strings.pay_now}
            btnClickEvent={onPay}
            backgroundColor={darkBlackColor}
            customStyle={[CommonStyles.btnMainDialog, styles.button]}
            marginTop={0}
          />
        </View>
      </View>
    </View>
    {[colorRedTransparent, colorRedTransparent2, colorRedTransparent3].map((backgroundColor, i) => (
      <View key={backgroundColor} style={[styles.strip, { backgroundColor, marginHorizontal: rem(10 * (i + 1)) }]} />
    ))}
  </View>
);

/** Keeps the card's room until the amount is there. */
export const DueCardWaits = () => (
  <View style={styles.waits}>
    <ActivityIndicator aria-label={Strings.please_wait} color={colorMainApp} />
  </View>
);

const styles = createStyles(({ fontBold, fontRegular }) => ({
  card: { padding: rem(14), borderRadius: rem(10), backgroundColor: redThemeColor },
  waits: {
    height: rem(88),
    marginBottom: rem(15),
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: colorTextBoxGrey,
    borderRadius: rem(10),
    backgroundColor: colorMainWhite,
  },
  label: { fontSize: rem(13), color: colorMainWhite, fontFamily: fontRegular },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: rem(8) },
  end: { marginStart: 'auto' },
  amount: { fontSize: rem(20), color: colorMainWhite, fontFamily: fontBold },
  button: { height: rem(40), borderRadius: rem(20) },
  strip: { height: rem(5), borderBottomStartRadius: rem(5), borderBottomEndRadius: rem(5) },
}));
