/*
 * Draws one booking as a bordered card, with the facts on top and a footer that depends on whether
 * the booking is still ahead. An upcoming row gets buttons to cancel and reschedule, a past one a
 * glyph and its status in words. The history object supplies the rules (layout, texts, what is
 * disabled) and the row supplies the data, so the card keeps no state of its own and passes taps
 * to the callbacks. A past wetland booking can also carry a badge beside its number, either a
 * button that asks for feedback or the rating already given.
 */
import type { ReactNode } from 'react';
import { Pressable, View } from 'react-native';

import type { AppointmentHistoryRow } from '@/app/replies/bookings';
import { Strings } from '@/app/texts/Strings';
import { FactRow, Place, Rule, VisitFacts, When } from '@/bookings/common/BookingFacts';
import { branch, wetland } from '@/bookings/common/kinds';
import { awaitsFeedback, nameOf, ratingOf } from '@/bookings/common/records';
import { Picture } from '@/ui/art/Picture';
import { ButtonPair } from '@/ui/components/buttons/ButtonPair';
import { Glyph } from '@/ui/components/icons/Glyph';
import { Text } from '@/ui/components/Text';
import {
  colorMainWhite,
  colorRippleRed,
  colorTextBoxGrey,
  colorTextGreyDark,
  redshade,
  successGreenColor,
} from '@/ui/theme/Colors';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { FontSizes } from '@/ui/theme/FontSizes';
import { createStyles, rem } from '@/ui/theme/stylesheet';

import { canCancel, statusClassOf, type History } from './histories';

type Props = {
  history: History;
  row: AppointmentHistoryRow;
  isUpcoming: boolean;
  onCancel: () => void;
  onReschedule: () => void;
  onFeedback: () => void;
};

/**
 * Keyed by the results of statusClassOf, so a new class there needs an entry here. The const
 * assertion keeps each pair a tuple of literals, which lets BookingCard destructure it into a
 * glyph name and a colour with exact types.
 */
const statusLooks = {
  positive: ['check-circle', successGreenColor],
  negative: ['cancel', redshade],
  neutral: ['cancel', colorTextGreyDark],
} as const;

/** One booking: with what can be done about it while it lies ahead, and with its status afterwards. */
export function BookingCard({ history, row, isUpcoming, onCancel, onReschedule, onFeedback }: Props) {
  // Looked up for every row, though only the status footer uses it. A row whose StatusEn is 'No
  // Show' counts as 'negative' and gets the cancel glyph in redshade; a status in neither list
  // gets the same glyph in grey.
  const [glyph, color] = statusLooks[statusClassOf(history, row)];
  return (
    <View role="group" aria-label={String(row.AppointmentUniqueID)} style={styles.card}>
      <View style={styles.facts}>
        {history.kind === branch ? (
          <AppointmentFacts row={row} />
        ) : (
          <WetlandFacts row={row} name={isUpcoming ? undefined : Strings.al_tormel_wet_land}>
            {!isUpcoming && <Feedback row={row} onPress={onFeedback} />}
          </WetlandFacts>
        )}
        <Rule />
      </View>
      {isUpcoming ? (
        <ButtonPair
          isWide
          back={{ text: Strings[history.cancelText], onPress: onCancel, isDisabled: !canCancel(history, row) }}
          on={{ text: Strings.reschedule, onPress: onReschedule, isDisabled: history.isFixed(row) }}
        />
      ) : (
        <View style={styles.status}>
          <Glyph name={glyph} size={rem(18)} color={color} />
          <Text style={[CommonStyles.semiBoldText, { color }]}>{nameOf(row, 'Status')}</Text>
        </View>
      )}
    </View>
  );
}

type RowProps = { row: AppointmentHistoryRow };

const AppointmentFacts = ({ row }: RowProps) => (
  <>
    <FactRow
      facts={[
        [Strings.type_Visit, nameOf(row, 'VisitType')],
        [Strings.appointent_id, row.AppointmentUniqueID],
      ]}
    />
    <Rule />
    <Place label={Strings.branch_name} place={row} />
    <When kind={branch} of={row} />
  </>
);

/**
 * The children share the top line with the booking number. They may be false, which React draws as
 * nothing, and that is how an upcoming card leaves the feedback out.
 */
const WetlandFacts = ({ row, name, children }: RowProps & { name?: string; children: ReactNode }) => (
  <>
    <View style={styles.top}>
      <View style={CommonStyles.container}>
        <FactRow facts={[[Strings.booking_id, row.AppointmentUniqueID]]} />
      </View>
      {children}
    </View>
    <Rule />
    <Place place={row} name={name} />
    <When kind={wetland} of={row} />
    <VisitFacts row={row} />
  </>
);

/** Offers the survey, or shows the rating that it gave. */
function Feedback({ row, onPress }: RowProps & { onPress: () => void }) {
  // The offer is tested first, so a rating is looked up only for a row that no longer waits for
  // feedback.
  if (awaitsFeedback(row)) {
    return (
      <Pressable
        role="button"
        onPress={onPress}
        style={({ pressed }) => [styles.badge, styles.offer, pressed && styles.pressed]}
      >
        <Glyph name="star" size={rem(16)} color={colorMainWhite} />
        <Text style={[CommonStyles.btnText, FontSizes.fontSize12]}>{Strings.give_feedback}</Text>
      </Pressable>
    );
  }
  // Without a rating the empty array leaves both names undefined, and the badge is left out. One
  // name alone is not enough either, since the badge needs its picture and its text.
  const [text, picture] = ratingOf(row) ?? [];
  if (!text || !picture) return null;
  return (
    <View style={styles.badge}>
      <Picture name={picture} width={rem(22)} height={rem(22)} />
      <Text style={[CommonStyles.normalText, FontSizes.fontSize12]}>{Strings[text]}</Text>
    </View>
  );
}

/**
 * The offer style comes after badge in the style array, so its zero border width replaces the 1
 * that a shown rating keeps.
 */
const styles = createStyles(() => ({
  card: { borderWidth: 1, borderColor: colorTextBoxGrey, borderRadius: rem(10), backgroundColor: colorMainWhite },
  facts: { paddingHorizontal: rem(15) },
  top: { flexDirection: 'row', alignItems: 'flex-end', gap: rem(8) },
  status: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: rem(6),
    paddingHorizontal: rem(15),
    paddingVertical: rem(12),
  },
  badge: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: rem(6),
    minHeight: 44,
    marginTop: rem(10),
    paddingHorizontal: rem(12),
    borderWidth: 1,
    borderColor: colorTextBoxGrey,
    borderRadius: rem(22),
  },
  offer: { borderWidth: 0, backgroundColor: colorRippleRed },
  pressed: { opacity: 0.7 },
}));
