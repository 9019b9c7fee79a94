/*
 * Draws two tabs, first the top-up and then the outstanding amount, from the pair `[true, false]`.
 * The choice lives with the caller: a tap reports its value through `onChange`, and the tab looks
 * selected once `isTopUpSelected` comes back changed.
 */
import { Pressable, View } from 'react-native';

import { Strings } from '@/app/texts/Strings';
import { Text } from '@/ui/components/Text';
import { colorLightestGrey, colorMainApp } from '@/ui/theme/Colors';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { createStyles, rem } from '@/ui/theme/stylesheet';

/**
 * `onChange` gets true for the top-up and false for the charges, also when that tab is already
 * selected.
 */
type Props = { isTopUpSelected: boolean; onChange: (isTopUpSelected: boolean) => void };

/** A prepaid account is topped up, or its charges are paid. */
export const PrepaidTabs = ({ isTopUpSelected, onChange }: Props) => (
  <View role="tablist" style={styles.tabs}>
    {[true, false].map((isTopUp) => (
      <Pressable
        key={String(isTopUp)}
        role="tab"
        aria-selected={isTopUp === isTopUpSelected}
        onPress={() => onChange(isTopUp)}
        style={[styles.tab, isTopUp === isTopUpSelected && styles.selected]}
      >
        <Text style={[CommonStyles.semiBoldText, styles.text]}>
          {isTopUp ? Strings.top_up : Strings.pay_outstanding_amount}
        </Text>
      </Pressable>
    ))}
  </View>
);

/**
 * Both tabs carry a border of the same width and selecting changes only its colour, so the texts
 * don't move.
 */
const styles = createStyles(() => ({
  tabs: { flexDirection: 'row' },
  tab: {
    flex: 1,
    minHeight: rem(48),
    justifyContent: 'center',
    paddingHorizontal: rem(6),
    borderBottomWidth: rem(5),
    borderColor: colorLightestGrey,
  },
  selected: { borderColor: colorMainApp },
  text: { textAlign: 'center' },
}));
