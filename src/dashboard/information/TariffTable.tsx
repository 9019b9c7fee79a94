/*
 * Lays out the water tariff as a table of category, year and rate, built from rows because React
 * Native has no table element. The header and the body go through the same Cells component, so
 * their columns share one set of widths. A category's name stands in its first row alone; the
 * later rows pass an empty text, which still holds the column open.
 */
import { View } from 'react-native';

import { Strings } from '@/app/texts/Strings';
import { Text } from '@/ui/components/Text';
import {
  colorLightestGrey,
  colorMainApp,
  colorMainWhite,
  colorTextBoxGrey,
  colorTextNormal,
  tableHeaderBlueColor,
} from '@/ui/theme/Colors';
import { createStyles, rem } from '@/ui/theme/stylesheet';

/**
 * A function, so that the texts are read from Strings at each render and not once when the module
 * loads. Names serve as React keys, as do the years within a category, so both must stay distinct.
 * Rates are strings to keep their last zero: the number 0.550 would print as 0.55.
 */
const categories = () => [
  {
    name: Strings.residential_oman_citizens_tariff,
    rates: [
      ['2021', '0.550'],
      ['2022-2025', Strings.to_be_raised_gradually],
    ],
  },
  {
    name: Strings.residential_non_citizens_tariff,
    rates: [
      ['2021', '0.660'],
      ['2022', '0.770'],
      ['2023', '0.770'],
      ['2024', '0.770'],
    ],
  },
  {
    name: Strings.non_residentials_tariff_commercial_government,
    rates: [
      ['2021', '0.990'],
      ['2022', '1.100'],
      ['2023', '1.210'],
      ['2024', '1.320'],
    ],
  },
];

/** What a cubic metre of water costs whom, and since when. */
export const TariffTable = () => (
  <View>
    <View style={[styles.row, styles.top]}>
      <Cells texts={[Strings.customer_category, Strings.year, Strings.tariff_rate_omr_m_three]} look={styles.topText} />
    </View>
    {categories().map(({ name, rates }) => (
      <View key={name} style={styles.category}>
        {rates.map(([year, rate], i) => (
          <View key={year} style={[styles.row, i === 0 ? styles.first : styles.next]}>
            <Cells texts={[i === 0 ? name : '', year, rate]} look={styles.text} />
          </View>
        ))}
      </View>
    ))}
    <Text style={styles.note}>{Strings.tourism_agriculture_guideline}</Text>
  </View>
);

/**
 * Takes the texts by position: category, year, rate. The fragment leaves the three cells as direct
 * children of the row, which their flex shares need.
 */
const Cells = ({ texts: [category, year, rate], look }: { texts: string[]; look: object }) => (
  <>
    <Text style={[look, styles.wide]}>{category}</Text>
    <Text style={[look, styles.narrow]}>{year}</Text>
    <Text style={[look, styles.last]}>{rate}</Text>
  </>
);

/**
 * The widths split as 40 to 20 to 42: when 306 units are left after padding and gaps, the columns
 * get 120, 60 and 126, provided the year column's minimum allows it.
 */
const styles = createStyles(({ fontRegular, fontSemiBold }) => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: rem(6), paddingHorizontal: rem(8), paddingVertical: rem(9) },
  top: { borderTopStartRadius: rem(6), borderTopEndRadius: rem(6), backgroundColor: tableHeaderBlueColor },
  topText: { fontSize: rem(11), color: colorMainWhite, fontFamily: fontSemiBold },
  category: { borderBottomWidth: rem(4), borderColor: colorMainApp },
  first: { backgroundColor: colorLightestGrey },
  next: { borderTopWidth: rem(1), borderColor: colorTextBoxGrey },
  text: { fontSize: rem(11), color: colorTextNormal, fontFamily: fontRegular },
  wide: { flex: 40 },
  // Wide enough for a span of years.
  narrow: { flex: 20, minWidth: rem(60), textAlign: 'center' },
  last: { flex: 42, textAlign: 'center' },
  note: {
    paddingTop: rem(10),
    fontSize: rem(11),
    textAlign: 'center',
    color: colorTextNormal,
    fontFamily: fontRegular,
  },
}));
