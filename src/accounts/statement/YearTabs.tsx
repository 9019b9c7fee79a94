/*
 * Shows the years as a row of tabs that scrolls sideways. The chosen year is held by the parent: a
 * tap only reports it, and the mark moves once `value` has changed.
 */
import { Pressable, ScrollView, View } from 'react-native';

import { Text } from '@/ui/components/Text';
import { colorMainWhite, colorTextBoxGrey, redThemeColor } from '@/ui/theme/Colors';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { createStyles, rem } from '@/ui/theme/stylesheet';

type Props = { years: string[]; value: string; onChange: (year: string) => void };

export const YearTabs = ({ years, value, onChange }: Props) => (
  <View style={styles.bar}>
    <ScrollView horizontal role="tablist">
      {years.map((year) => (
        <Pressable
          key={year}
          role="tab"
          aria-selected={year === value}
          onPress={() => onChange(year)}
          style={[styles.tab, year === value && styles.chosen]}
        >
          <Text style={year === value ? CommonStyles.boldText : CommonStyles.normalText}>{year}</Text>
        </Pressable>
      ))}
    </ScrollView>
  </View>
);

/**
 * Every tab has an underline of the same width, white until chosen, so choosing one changes the
 * colour without moving the text. The bar's height is that of a tab plus its own 1 px border,
 * which keeps its place while there are no years yet.
 */
const styles = createStyles(() => ({
  bar: { minHeight: rem(44) + 1, borderBottomWidth: 1, borderColor: colorTextBoxGrey },
  tab: {
    width: rem(70),
    height: rem(44),
    alignItems: 'center',
    justifyContent: 'center',
    borderBottomWidth: rem(3),
    borderColor: colorMainWhite,
  },
  chosen: { borderColor: redThemeColor },
}));
