import { Pressable, View, type StyleProp, type ViewStyle } from 'react-native';

import { Glyph } from '@/ui/components/icons/Glyph';
import { Text } from '@/ui/components/Text';
import { colorLightestGrey, colorTextGreyDark, colorTextNormal } from '@/ui/theme/Colors';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { FontSizes } from '@/ui/theme/FontSizes';
import { createStyles, rem } from '@/ui/theme/stylesheet';

type Props = {
  selectedMonthYear?: string;
  onPress: () => void;
  /** These two replace the usual styles. */
  boxOuterStyle?: StyleProp<ViewStyle>;
  boxInnerStyle?: StyleProp<ViewStyle>;
  calendarIconSize?: number;
  calendarIconColor?: string;
};

/** Shows the chosen month. A press asks for the list of months. */
export function MonthYearSelectBox(props: Props) {
  const { selectedMonthYear, onPress, calendarIconSize = 14, calendarIconColor = colorTextNormal } = props;
  return (
    <Pressable
      role="button"
      onPress={onPress}
      style={({ pressed }) => [styles.touchable, props.boxOuterStyle ?? styles.outer, pressed && styles.pressed]}
    >
      <View style={props.boxInnerStyle ?? styles.inner}>
        <Text style={[CommonStyles.semiBoldText, FontSizes.fontSize11, styles.month]}>{selectedMonthYear}</Text>
        <Glyph name="calendar-month-outline" size={calendarIconSize} color={calendarIconColor} />
        <Glyph name="keyboard-arrow-down" size={14} color={colorTextGreyDark} style={styles.arrow} />
      </View>
    </Pressable>
  );
}

const styles = createStyles(() => ({
  touchable: { minHeight: 44 },
  outer: { width: '40%', flexDirection: 'row', justifyContent: 'flex-end', alignItems: 'center', paddingEnd: rem(11) },
  inner: {
    flexDirection: 'row',
    justifyContent: 'flex-end',
    alignItems: 'center',
    borderRadius: rem(5),
    backgroundColor: colorLightestGrey,
    paddingHorizontal: rem(4),
    paddingVertical: rem(5),
  },
  month: { flexShrink: 1, marginHorizontal: rem(5) },
  arrow: { marginHorizontal: rem(1) },
  pressed: { opacity: 0.5 },
}));
