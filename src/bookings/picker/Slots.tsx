import { View } from 'react-native';

import { isSet } from '@/app/helpers/JsonHelpers';
import type { BranchTimeSlot, WetlandTimeSlot } from '@/app/replies/bookings';
import { Strings } from '@/app/texts/Strings';
import { TimeSpan } from '@/bookings/common/BookingFacts';
import { hoursOf } from '@/bookings/common/records';
import { Text } from '@/ui/components/Text';
import { colorLightestGreen, colorLightestGrey, successGreenColor } from '@/ui/theme/Colors';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { createStyles, rem } from '@/ui/theme/stylesheet';

import { Choice } from './Choice';

type Props<Slot> = { slots: Slot[]; selected?: Slot; onSelect: (slot: Slot) => void };

const choiceOf = <Slot extends BranchTimeSlot>(slot: Slot, { selected, onSelect }: Props<Slot>) => ({
  isSelected: slot === selected,
  isActive: isSet(slot.IsActive),
  onPress: () => onSelect(slot),
});

/** The starting times of a branch, in three columns. */
export const SlotGrid = (props: Props<BranchTimeSlot>) => (
  <View role="radiogroup" aria-label={Strings.booking_time} style={styles.grid}>
    {props.slots.map((slot) => (
      <View key={slot.TimeSlotStart} style={styles.cell}>
        <Choice {...choiceOf(slot, props)} label={slot.TimeSlotStart} style={styles.slot}>
          {(color) => <TimeSpan start={slot.TimeSlotStart} color={color} />}
        </Choice>
      </View>
    ))}
  </View>
);

/** The hours of the wetland, each with the number of visitors that it still takes. */
export const SlotRows = (props: Props<WetlandTimeSlot>) => (
  <View role="radiogroup" aria-label={Strings.booking_time} style={styles.rows}>
    {props.slots.map((slot) => (
      <View key={slot.TimeSlotStart} style={styles.row}>
        <Choice
          {...choiceOf(slot, props)}
          label={hoursOf(slot.TimeSlotStart, slot.EndTime, ` ${Strings.to} `)}
          style={[styles.slot, styles.hours]}
        >
          {(color) => <TimeSpan start={slot.TimeSlotStart} end={slot.EndTime} color={color} />}
        </Choice>
        <View style={styles.balance}>
          <Text style={[CommonStyles.normalText, styles.balanceLabel]}>{Strings.avail_visitors}</Text>
          <Text style={[CommonStyles.semiBoldText, styles.badge]}>{slot.AppointmentBalance}</Text>
        </View>
      </View>
    ))}
  </View>
);

const styles = createStyles(() => ({
  slot: { borderStyle: 'dashed' },
  grid: { flexDirection: 'row', flexWrap: 'wrap', margin: -rem(4) },
  cell: { width: '33.3%', padding: rem(4) },
  rows: { gap: rem(8) },
  row: { flexDirection: 'row', gap: rem(8) },
  hours: { flexGrow: 1, flexBasis: '55%', flexShrink: 1 },
  balance: {
    flexBasis: '41%',
    flexShrink: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: rem(6),
    paddingHorizontal: rem(8),
    borderRadius: rem(8),
    backgroundColor: colorLightestGrey,
  },
  balanceLabel: { flex: 1, fontSize: rem(11) },
  badge: {
    minWidth: rem(30),
    paddingVertical: rem(2),
    overflow: 'hidden',
    textAlign: 'center',
    borderWidth: 1,
    borderColor: successGreenColor,
    borderRadius: rem(12),
    backgroundColor: colorLightestGreen,
  },
}));
