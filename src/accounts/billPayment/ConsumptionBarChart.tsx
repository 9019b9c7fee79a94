/*
 * Draws an account's use of water as bars, with the period above them and, for a smart meter, a
 * choice of frequency. It holds no readings itself: a tap on a `Selector` goes out through
 * `onFrequency`, and the bars change when the caller passes new `consumption`. `memo` skips
 * drawing while the props are the same, so the caller should keep one `onFrequency` function
 * rather than make a new one each time.
 */
import { memo } from 'react';
import { Pressable, View } from 'react-native';

import { Strings } from '@/app/texts/Strings';
import { BarChart } from '@/ui/charts/BarChart';
import { ChartLegend } from '@/ui/charts/ChartLegend';
import { Section } from '@/ui/components/content/Section';
import { Text } from '@/ui/components/Text';
import { colorLightestGrey, colorMainBlue, colorMainWhite, colorTextBlack, redThemeColor } from '@/ui/theme/Colors';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { createStyles, rem } from '@/ui/theme/stylesheet';

import type { Consumption, Frequency } from './consumption';

/**
 * Each frequency with the key of its text. The key is looked up while drawing, so the text follows
 * the language in use then, and `as const` lets TypeScript check it against `Strings`.
 */
const frequencies = [
  ['Monthly', 'monthly'],
  ['Daily', 'daily'],
  ['Hourly', 'hourly'],
] as const;

type Props = {
  consumption: Consumption;
  /** Only a smart meter has one. */
  frequency?: Frequency;
  /**
   * Also called when the frequency already chosen is tapped, so the caller may be asked for the
   * same readings again.
   */
  onFrequency: (frequency: Frequency) => void;
};

/**
 * Keeps trailing zeros, so the figures have equal decimals: 4 becomes `4.000`.
 */
const toThreeDecimals = (value: number) => value.toFixed(3);

/** What an account has used. */
export const ConsumptionBarChart = memo(function ConsumptionBarChart({ consumption, frequency, onFrequency }: Props) {
  // Legend and bars share this one series, so their colour and label can't drift apart.
  const series = [{ label: Strings.consumed, color: redThemeColor, values: consumption.values }];
  return (
    <Section title={Strings.consumption_graph}>
      <View style={styles.header}>
        <Text style={[CommonStyles.normalText, styles.range]}>{consumption.range}</Text>
        {frequency && (
          <View style={styles.selectors}>
            {frequencies.map(([one, text]) => (
              <Selector key={one} text={Strings[text]} isOn={one === frequency} onPress={() => onFrequency(one)} />
            ))}
          </View>
        )}
      </View>
      {consumption.values.length > 0 ? (
        <>
          <ChartLegend entries={series} />
          <BarChart categories={consumption.labels} series={series} height={rem(200)} formatValue={toThreeDecimals} />
        </>
      ) : (
        <Text style={[CommonStyles.normalText, styles.none]}>{Strings.no_data_found}</Text>
      )}
    </Section>
  );
});

/**
 * The button is at least `rem(30)` high, and `hitSlop` adds 7 above and 7 below: where `rem(30)`
 * is 30, a finger has 44 to hit.
 */
const Selector = ({ text, isOn, onPress }: { text: string; isOn: boolean; onPress: () => void }) => (
  <Pressable
    role="radio"
    aria-checked={isOn}
    onPress={onPress}
    hitSlop={{ top: 7, bottom: 7 }}
    style={[styles.selector, isOn && styles.chosen]}
  >
    <Text style={[styles.selectorText, { color: isOn ? colorMainWhite : colorTextBlack }]}>{text}</Text>
  </Pressable>
);

/**
 * The range is kept left to right, or a text such as `Apr2026-May2025` could swap its ends in a
 * right-to-left layout.
 */
const styles = createStyles(({ fontRegular }) => {
  const frame = { borderWidth: rem(2), borderColor: colorLightestGrey, borderRadius: rem(5) };
  return {
    header: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      alignItems: 'center',
      justifyContent: 'space-between',
      gap: rem(8),
    },
    range: { ...frame, padding: rem(6), fontSize: rem(11), writingDirection: 'ltr' },
    none: { paddingVertical: rem(40), textAlign: 'center' },
    selectors: { ...frame, flexDirection: 'row' },
    selector: { minHeight: rem(30), justifyContent: 'center', paddingHorizontal: rem(10), borderRadius: rem(3) },
    chosen: { backgroundColor: colorMainBlue },
    selectorText: { fontSize: rem(11), fontFamily: fontRegular },
  };
});
