/*
 * Shows days as a row of cards that scrolls sideways, with an optional calendar button that stays
 * beside it. The caller owns the selection and gets each tapped card through onSelect. The
 * component itself measures the visible width and the width of all cards, and remembers the last
 * tap. From these an effect works out whether a selected day has to be scrolled into view.
 */
import { useEffect, useRef, useState } from 'react';
import { Pressable, ScrollView, View, type ScrollViewInstance } from 'react-native';

import { isSet } from '@/app/helpers/JsonHelpers';
import type { AppointmentDateCard } from '@/app/replies/bookings';
import { UserManager } from '@/app/session/UserManager';
import { Strings } from '@/app/texts/Strings';
import { localDate, wholeDay, weekdayOf, written } from '@/bookings/common/dates';
import { sidewaysOffset } from '@/platform/direction';
import { Glyph } from '@/ui/components/icons/Glyph';
import { Text } from '@/ui/components/Text';
import { redshade } from '@/ui/theme/Colors';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { FontSizes } from '@/ui/theme/FontSizes';
import { createStyles, rem } from '@/ui/theme/stylesheet';

import { Choice, choiceStyles } from './Choice';

type Props = {
  cards: AppointmentDateCard[];
  /**
   * Has to be the very object held in cards, because it is found by identity. An equal copy would
   * mark no card.
   */
  selected?: AppointmentDateCard;
  isDisabled?: boolean;
  onSelect: (card: AppointmentDateCard) => void;
  /** Adds the card that opens the calendar. It stays in sight while the days scroll. */
  onCalendar?: () => void;
};

export function DateCards({ cards, selected, isDisabled, onSelect, onCalendar }: Props) {
  const scroller = useRef<ScrollViewInstance>(null);
  // A ref, because a change to it needs no new render.
  const tapped = useRef<AppointmentDateCard>(undefined);
  const [window, setWindow] = useState(0);
  const [width, setWidth] = useState(0);

  // The day of a booking that is being moved comes into sight. One that was tapped stays under the finger.
  useEffect(() => {
    // Nothing moves without a selection, after a tap, or while all cards fit. Both widths start at
    // 0, so the first run ends here, and the effect runs again as the measurements arrive.
    if (!selected || selected === tapped.current || width <= window) return;
    // Takes all cards to be equally wide. With 10 cards over 700 units and a window of 300, the
    // card at index 6 has its middle at 700 * 6.5 / 10 = 455, so the row scrolls to 455 - 150 =
    // 305. The last card would ask for 515 and is held at 700 - 300 = 400, and the first would ask
    // for -115 and is held at 0.
    const middle = (width * (cards.indexOf(selected) + 0.5)) / cards.length;
    const farthest = width - window;
    const fromStart = Math.max(0, Math.min(middle - window / 2, farthest));
    // The offset so far counts from the start of the row, whichever side that is, so the
    // language's direction is taken into account here.
    scroller.current?.scrollTo({ x: sidewaysOffset(fromStart, farthest, UserManager.isLangRTL()), animated: false });
  }, [cards, selected, width, window]);

  // Has to stay below the hooks, which must run in the same order on every render. Without days
  // the calendar button is left out as well.
  if (cards.length === 0) return null;
  return (
    <View style={styles.row}>
      <ScrollView
        ref={scroller}
        horizontal
        tabIndex={0}
        role="radiogroup"
        aria-label={Strings.date}
        onLayout={({ nativeEvent }) => setWindow(nativeEvent.layout.width)}
        onContentSizeChange={setWidth}
        style={styles.days}
        contentContainerStyle={styles.row}
      >
        {cards.map((card) => (
          <Choice
            key={card.Dates}
            label={wholeDay(card.Dates)}
            isSelected={card === selected}
            isActive={!isDisabled && isSet(card.IsActive)}
            onPress={() => {
              // Noted before onSelect, so that the effect already knows about the tap when the new
              // selection arrives.
              tapped.current = card;
              onSelect(card);
            }}
            style={styles.card}
          >
            {(color) => (
              <>
                <Text style={[FontSizes.fontSize12, { color }]}>{weekdayOf(card.Dates)}</Text>
                <Text style={[CommonStyles.boldText, FontSizes.fontSize18, { color }]}>
                  {written(card.Dates, 'DD')}
                </Text>
                <Text style={[FontSizes.fontSize12, { color }]}>{localDate(card.Dates, 'MMM')}</Text>
              </>
            )}
          </Choice>
        ))}
      </ScrollView>
      {onCalendar && (
        <Pressable
          role="button"
          aria-label={Strings.select_date}
          onPress={onCalendar}
          style={({ pressed }) => [choiceStyles.box, styles.card, pressed && choiceStyles.faded]}
        >
          <Glyph name="calendar-month-outline" size={rem(28)} color={redshade} />
        </Pressable>
      )}
    </View>
  );
}

/**
 * The scroller takes no more width than its cards need and shrinks when space is short, which
 * leaves room for the calendar button.
 */
const styles = createStyles(() => ({
  row: { flexDirection: 'row', gap: rem(8) },
  days: { flexGrow: 0, flexShrink: 1 },
  card: { minWidth: rem(60) },
}));
