/*
 * Draws a row of equally wide tabs and marks the chosen one. The choice belongs to the caller: a
 * tap only reports a value, and the mark moves once that value comes back as the chosen one.
 */
import { Pressable, View } from 'react-native';

import { Text } from '@/ui/components/Text';
import { colorTextBoxGrey, colorTextGreyDark, darkBlackColor } from '@/ui/theme/Colors';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { createStyles, rem } from '@/ui/theme/stylesheet';

type Props<Value> = {
  /**
   * Titles double as React keys, so no two may be equal. Values are compared by identity.
   */
  tabs: [value: Value, title: string][];
  chosen: Value;
  /** Of the bar under the chosen one. A single title has no bar. */
  color: string;
  onPress: (value: Value) => void;
};

/**
 * The comma after the type parameter keeps a TSX parser from reading it as a tag.
 */
export const Tabs = <Value,>({ tabs, chosen, color, onPress }: Props<Value>) => (
  <View role="tablist" style={styles.row}>
    {tabs.map(([value, title]) => (
      <Pressable
        key={title}
        role="tab"
        aria-selected={value === chosen}
        onPress={() => onPress(value)}
        style={[styles.tab, value === chosen && tabs.length > 1 && { borderColor: color }]}
      >
        <Text style={[CommonStyles.semiBoldText, styles.title, value === chosen && styles.chosen]}>{title}</Text>
      </Pressable>
    ))}
  </View>
);

/**
 * Every tab reserves the height of the bar with a transparent border, so colouring it moves
 * nothing.
 */
const styles = createStyles(() => ({
  row: { flexDirection: 'row', borderBottomWidth: 1, borderColor: colorTextBoxGrey },
  tab: {
    flex: 1,
    minHeight: rem(46),
    justifyContent: 'center',
    padding: rem(6),
    borderBottomWidth: rem(3),
    borderColor: 'transparent',
  },
  title: { textAlign: 'center', color: colorTextGreyDark },
  chosen: { color: darkBlackColor },
}));
