/*
 * Draws a card with service, reference, date and a coloured status, and below them whatever
 * actions the caller passes as children. It keeps no state, and the requests and tasks screens
 * both use it for their rows.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';

import { Strings } from '@/app/texts/Strings';
import { Text } from '@/ui/components/Text';
import { colorMainWhite, colorTextBoxGrey, colorTextGreyDark, colorTextHeavy } from '@/ui/theme/Colors';
import { createStyles, rem } from '@/ui/theme/stylesheet';

import { getStatusTextColor, getStatusTypeColor } from './requestStatus';

/**
 * The texts are shown as given, so a caller formats the date beforehand.
 */
type Props = {
  service: string;
  reference: string;
  date: string;
  /** The status that chooses the colours, and its words in the language of the app. */
  status: string;
  /**
   * When left out, the status itself is shown, as for tasks.
   */
  statusText?: string;
  /** What can be done with the request. */
  children?: ReactNode;
};

/** One request or task in a list. */
export function RequestCard({ service, reference, date, status, statusText = status, children }: Props) {
  // Both colours are looked up by status and never by statusText, so a translated text can't
  // change them. A child of false, as from a request without a document, draws no action row and
  // no dividing line. Several children form an array, which always counts as present even if one
  // of them is false.
  return (
    <View style={styles.card}>
      <Line label={Strings.service_name}>{service}</Line>
      <Line label={Strings.reference_no}>{reference}</Line>
      <Line label={Strings.request_date}>{date}</Line>
      <View style={styles.line}>
        <Text style={styles.label}>{Strings.status}</Text>
        <View style={[styles.chip, { backgroundColor: getStatusTypeColor(status) }]}>
          <Text style={[styles.chipText, { color: getStatusTextColor(status) }]}>{statusText}</Text>
        </View>
      </View>
      {children && <View style={styles.actions}>{children}</View>}
    </View>
  );
}

/**
 * Takes plain text only; the status has its own markup above because it needs the chip.
 */
const Line = ({ label, children }: { label: string; children: string }) => (
  <View style={styles.line}>
    <Text style={styles.label}>{label}</Text>
    <Text style={styles.value}>{children}</Text>
  </View>
);

/**
 * Labels hold 36% of the width and don't shrink, which lines up the values of all rows. A value
 * takes the rest, and minWidth 0 lets long text wrap inside it.
 */
const styles = createStyles(({ fontRegular, fontSemiBold, fontBold }) => ({
  card: {
    marginHorizontal: rem(15),
    marginTop: rem(12),
    paddingHorizontal: rem(14),
    paddingVertical: rem(4),
    borderRadius: rem(8),
    borderWidth: 1,
    borderColor: colorTextBoxGrey,
    backgroundColor: colorMainWhite,
  },
  line: { flexDirection: 'row', alignItems: 'center', gap: rem(10), paddingVertical: rem(7) },
  label: { width: '36%', flexShrink: 0, fontSize: rem(12), fontFamily: fontRegular, color: colorTextGreyDark },
  value: { flex: 1, minWidth: 0, fontSize: rem(13), fontFamily: fontSemiBold, color: colorTextHeavy },
  chip: { flexShrink: 1, borderRadius: rem(12), paddingHorizontal: rem(10), paddingVertical: rem(4) },
  chipText: { fontSize: rem(11), fontFamily: fontBold },
  actions: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    minHeight: 44,
    borderTopWidth: 1,
    borderTopColor: colorTextBoxGrey,
  },
}));
