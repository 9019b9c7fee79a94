import type { ReactNode } from 'react';
import { View } from 'react-native';

import { textOf } from '@/app/helpers/JsonHelpers';
import type { AppointmentHistoryRow, BranchRow } from '@/app/replies/bookings';
import { Strings } from '@/app/texts/Strings';
import type { GlyphName } from '@/ui/art/glyphs';
import { Fact, Facts } from '@/ui/components/content/Facts';
import { Glyph } from '@/ui/components/icons/Glyph';
import { Text } from '@/ui/components/Text';
import { colorMainApp, colorTextBoxGrey } from '@/ui/theme/Colors';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { createStyles, rem } from '@/ui/theme/stylesheet';

import type { BookingKind } from './kinds';
import { nameOf } from './records';

/** Labels over their values, side by side. */
export const FactRow = ({ facts }: { facts: [label: string, value: unknown][] }) => (
  <Facts>
    {facts.map(([label, value]) => (
      <Fact key={label} label={label}>
        <Text selectable style={CommonStyles.semiBoldText}>
          {textOf(value)}
        </Text>
      </Fact>
    ))}
  </Facts>
);

export const Rule = () => <View style={styles.rule} />;

type PlaceProps = {
  place: Pick<BranchRow, 'BranchNameEn' | 'BranchNameAr' | 'BranchAddress'>;
  name?: string;
  label?: string;
};

export const Place = ({ place, name = nameOf(place, 'BranchName'), label = '' }: PlaceProps) => {
  const lines = (
    <View>
      <Text style={CommonStyles.semiBoldText}>{name}</Text>
      <Text style={CommonStyles.normalText}>{place.BranchAddress}</Text>
    </View>
  );
  return (
    <Facts>{label ? <Fact label={label}>{lines}</Fact> : <View style={CommonStyles.container}>{lines}</View>}</Facts>
  );
};

/** Each piece keeps its own direction. */
export const TimeSpan = ({ start, end, color }: { start: string; end?: string | null; color?: string }) => (
  <View style={styles.span}>
    {(end ? [start, Strings.to, end] : [start]).map((piece, index) => (
      <Text key={index} style={[CommonStyles.semiBoldText, !!color && { color }]}>
        {piece}
      </Text>
    ))}
  </View>
);

const Beside = ({ glyph, children }: { glyph: GlyphName; children: ReactNode }) => (
  <View style={styles.beside}>
    <Glyph name={glyph} size={rem(18)} color={colorMainApp} />
    {children}
  </View>
);

type WhenProps = {
  kind: BookingKind;
  of: Pick<AppointmentHistoryRow, 'AppointmentDate' | 'StartTime' | 'EndTime'>;
  isFramed?: boolean;
};

export const When = ({ kind, of, isFramed }: WhenProps) => (
  <View style={[styles.when, isFramed && styles.frame]}>
    <Beside glyph="calendar-month-outline">
      <Text style={CommonStyles.semiBoldText}>{kind.shownDate(of.AppointmentDate)}</Text>
    </Beside>
    <Beside glyph="clock-time-three-outline">
      <TimeSpan start={of.StartTime} end={kind.showsEndTime ? of.EndTime : undefined} />
    </Beside>
  </View>
);

export const VisitFacts = ({ row }: { row: AppointmentHistoryRow }) => (
  <FactRow
    facts={[
      [Strings.visit_reason, nameOf(row, 'VisitType')],
      [Strings.no_of_visitores, row.NoofVisitors],
    ]}
  />
);

const styles = createStyles(() => ({
  rule: { height: 1, marginTop: rem(12), backgroundColor: colorTextBoxGrey },
  span: { flexDirection: 'row', flexWrap: 'wrap', flexShrink: 1, justifyContent: 'center', columnGap: rem(4) },
  beside: { flexDirection: 'row', alignItems: 'center', flexShrink: 1, gap: rem(6) },
  when: { flexDirection: 'row', flexWrap: 'wrap', columnGap: rem(20), rowGap: rem(8), marginTop: rem(12) },
  frame: { padding: rem(12), borderWidth: 1, borderStyle: 'dashed', borderColor: colorMainApp, borderRadius: rem(5) },
}));
