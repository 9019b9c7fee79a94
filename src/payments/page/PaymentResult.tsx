import type { ReactNode } from 'react';
import { View } from 'react-native';

import formatDate, { DISPLAY_DATE_FORMAT } from '@/app/helpers/DateFormatter';
import { textOf } from '@/app/helpers/JsonHelpers';
import type { PaymentDetails } from '@/app/replies/payments';
import { byLanguage } from '@/app/texts/byLanguage';
import { Strings } from '@/app/texts/Strings';
import { shownAmount } from '@/shared/paying/AmountBox';
import type { GlyphName } from '@/ui/art/glyphs';
import { Glyph } from '@/ui/components/icons/Glyph';
import { Text } from '@/ui/components/Text';
import { colorErrorRed, colorMainBlue, colorTextGrey, successGreenColor } from '@/ui/theme/Colors';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { createStyles, rem } from '@/ui/theme/stylesheet';

const outcomeTexts = {
  paid: 'payment_success_exclamation',
  failed: 'payment_failed_exclamation',
  cancelled: 'payment_cancelled_exclamation',
} as const;

type Props = {
  trackingId: string;
  outcome: keyof typeof outcomeTexts;
  details: PaymentDetails;
  /** It is told later, and of a guest perhaps to the next one. */
  isEarlier?: boolean;
  /** Of a request that was paid as it was sent, and has not been told its number. */
  requestNumber?: string;
  children: ReactNode;
};

export function PaymentResult({ trackingId, outcome, details, isEarlier, requestNumber, children }: Props) {
  const isPaid = outcome === 'paid';
  const color = isPaid ? successGreenColor : colorErrorRed;
  return (
    <Column glyph={isPaid ? 'check' : 'close'} color={color}>
      <Text role="heading" style={[CommonStyles.boldText, styles.heading, { color }]}>
        {Strings[outcomeTexts[outcome]].trim().toUpperCase()}
      </Text>
      {isEarlier && <Line text={Strings.payment_earlier} />}
      {isPaid && !isEarlier && <Line text={Strings.payment_completed_successfully} />}
      {!!requestNumber && (
        <View style={styles.box}>
          <Line text={Strings.request_complete_msg} />
          <Line text={Strings.your_request_number_is} />
          <Text selectable style={[CommonStyles.boldText, styles.centred]}>
            {requestNumber}
          </Text>
        </View>
      )}
      <View style={styles.box}>
        <Row label={Strings.tracking_id} value={trackingId} />
        <Row label={Strings.transaction_id} value={textOf(details.TransactionID)} />
        <Row label={Strings.payment_for} value={textOf(byLanguage(details.PaymentFor, details.PaymentForAR))} />
        <Row label={Strings.date} value={formatDate(details.PaymentDate, DISPLAY_DATE_FORMAT)} />
      </View>
      <View style={styles.amount}>
        <Row
          label={Strings.amount}
          value={`${shownAmount(details.TotalAmount)} ${textOf(details.Currency)}`}
          isAmount
        />
      </View>
      {children}
    </Column>
  );
}

/** In place of the result, while the server has not told it. */
export const UnknownResult = ({ trackingId, children }: { trackingId: string; children: ReactNode }) => (
  <Column glyph="help-outline" color={colorMainBlue}>
    <Line text={Strings.payment_outcome_unknown} />
    <View style={styles.box}>
      <Row label={Strings.tracking_id} value={trackingId} />
    </View>
    {children}
  </Column>
);

const Column = ({ glyph, color, children }: { glyph: GlyphName; color: string; children: ReactNode }) => (
  <View style={styles.column}>
    <Glyph name={glyph} size={rem(56)} color={color} style={styles.mark} />
    {children}
  </View>
);

const Line = ({ text }: { text: string }) => (
  <Text style={[CommonStyles.normalText, styles.text, styles.centred]}>{text}</Text>
);

const Row = ({ label, value, isAmount }: { label: string; value: string; isAmount?: boolean }) => (
  <View role="group" aria-label={label} style={styles.row}>
    <View style={styles.half}>
      <Text style={CommonStyles.semiBoldText}>{label}</Text>
    </View>
    <View style={styles.half}>
      <Text selectable style={[CommonStyles.normalText, isAmount ? styles.paid : styles.text]}>
        {value}
      </Text>
    </View>
  </View>
);

const styles = createStyles(({ fontRegular, fontBold }) => ({
  column: { alignSelf: 'center', width: rem(290), maxWidth: '92%', paddingTop: rem(32), gap: rem(12) },
  mark: { alignSelf: 'center' },
  heading: { fontSize: rem(20), textAlign: 'center' },
  text: { fontFamily: fontRegular },
  centred: { textAlign: 'center' },
  box: {
    padding: rem(12),
    gap: rem(8),
    borderWidth: rem(1.3),
    borderStyle: 'dotted',
    borderColor: colorTextGrey,
    borderRadius: rem(4),
  },
  amount: { paddingHorizontal: rem(13), marginBottom: rem(16) },
  row: { flexDirection: 'row', alignItems: 'center', gap: rem(8) },
  half: { flex: 1, alignItems: 'flex-start' },
  paid: { fontSize: rem(15), fontFamily: fontBold, color: colorMainBlue },
}));
