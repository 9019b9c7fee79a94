/*
 * Shows a calendar in a bottom sheet, one month at a time, and hands out the chosen day when the
 * customer continues. CalendarSheet holds the day and Month holds the month on view, so paging
 * through the months leaves the choice alone. A tap on a day goes up to the sheet and comes back
 * as selectedDay, which marks the cell and enables the Continue button. Cancelling reports no day.
 */
import { useState } from 'react';
import { ScrollView, View } from 'react-native';

import { MONTH_YEAR_FORMAT } from '@/app/helpers/DateFormatter';
import { UserManager } from '@/app/session/UserManager';
import { Strings } from '@/app/texts/Strings';
import { localDate, wholeDay, weekdays, written } from '@/bookings/common/dates';
import { ButtonPair } from '@/ui/components/buttons/ButtonPair';
import { GlyphButton } from '@/ui/components/buttons/GlyphButton';
import { ModalCard } from '@/ui/components/dialogs/ModalCard';
import { Text } from '@/ui/components/Text';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { createStyles, rem } from '@/ui/theme/stylesheet';

import { isOpen, monthOf, weeksOf, type OpenDays } from './calendar';
import { Choice } from './Choice';

type Props = { isVisible: boolean; days: OpenDays; onCancel: () => void; onContinue: (day: string) => void };

/** For a day beyond the cards. It remembers the day that was tapped last. */
export function CalendarSheet({ isVisible, days, onCancel, onContinue }: Props) {
  // Kept here and not in Month, because the Continue button needs it too. It also outlives a
  // closed sheet for as long as this component stays mounted.
  const [selectedDay, selectDay] = useState('');
  return (
    <ModalCard isVisible={isVisible} label={Strings.select_date} placement="bottom" onBackdropPress={onCancel}>
      <ScrollView>
        <Month days={days} selectedDay={selectedDay} onDayPress={selectDay} />
        <ButtonPair
          isWide
          back={{ text: Strings.cancel, onPress: onCancel }}
          on={{ text: Strings.continue, onPress: () => onContinue(selectedDay), isDisabled: !selectedDay }}
        />
      </ScrollView>
    </ModalCard>
  );
}

type MonthProps = { days: OpenDays; selectedDay: string; onDayPress: (day: string) => void };

function Month({ days, selectedDay, onDayPress }: MonthProps) {
  // The initial function runs only when Month mounts. It opens at the month of the chosen day, or
  // at the first month on offer if there is none; later changes to either do not turn the page.
  const [month, setMonth] = useState(() => monthOf(selectedDay || days.minDate));
  const title = localDate(month, MONTH_YEAR_FORMAT);

  // Leaves out the button once the month on view is the bound's own month. If minDate lies in
  // March, March has no way back, but the empty box keeps its 44 units and the title stays
  // centred. Only equality is tested, so the view has to start within the bounds and move by
  // single months. Both directions use the forward glyph: the inner view mirrors it for a step of
  // -1, and the outer one adds the turn that the language needs.
  const arrow = (step: -1 | 1, label: string, bound?: string) => (
    <View style={[styles.arrow, UserManager.getIconRotation()]}>
      {(!bound || month !== monthOf(bound)) && (
        <View style={step < 0 && styles.reversed}>
          <GlyphButton glyph="arrow-forward" label={label} onPress={() => setMonth(monthOf(month, step))} />
        </View>
      )}
    </View>
  );

  // Places in a week that belong to no day still get an empty cell, which keeps the days under
  // their weekdays. The weekday row is hidden from screen readers, as each day carries a label of
  // its own.
  return (
    <View style={styles.month}>
      <View style={styles.row}>
        {arrow(-1, Strings.booking_previous_month, days.minDate)}
        <Text role="heading" aria-live="polite" style={[CommonStyles.boldText, styles.cell, styles.title]}>
          {title}
        </Text>
        {arrow(1, Strings.booking_next_month, days.maxDate)}
      </View>
      <View aria-hidden style={styles.row}>
        {weekdays.map((weekday) => (
          <Text key={weekday} numberOfLines={1} style={[CommonStyles.normalText, styles.cell, styles.weekday]}>
            {Strings[`weekday_${weekday}`]}
          </Text>
        ))}
      </View>
      <View role="radiogroup" aria-label={title} style={styles.weeks}>
        {weeksOf(month).map((week, index) => (
          <View key={index} style={styles.row}>
            {week.map((day, weekday) => (
              <View key={weekday} style={styles.cell}>
                {!!day && (
                  <Choice
                    label={wholeDay(day)}
                    isSelected={day === selectedDay}
                    isActive={isOpen(day, days)}
                    onPress={() => onDayPress(day)}
                    style={styles.day}
                  >
                    {(color) => <Text style={[CommonStyles.semiBoldText, { color }]}>{written(day, 'D')}</Text>}
                  </Choice>
                )}
              </View>
            ))}
          </View>
        ))}
      </View>
    </View>
  );
}

/**
 * The weeks reserve 6 * 44 = 264 units, enough for six rows of the smallest Choice, so the buttons
 * below stay put from month to month. Six rows are needed when 31 days start on the last weekday:
 * 6 empty places and 31 days make 37 cells, more than the 35 of five rows.
 */
const styles = createStyles(() => ({
  month: { gap: rem(6), paddingTop: rem(8), paddingHorizontal: rem(8) },
  row: { flexDirection: 'row', alignItems: 'center' },
  arrow: { width: 44, height: 44 },
  reversed: { transform: [{ scaleX: -1 }] },
  cell: { flex: 1 },
  title: { fontSize: rem(15), textAlign: 'center' },
  weekday: { fontSize: rem(11), textAlign: 'center' },
  weeks: { minHeight: 6 * 44 },
  day: { borderWidth: 0 },
}));
