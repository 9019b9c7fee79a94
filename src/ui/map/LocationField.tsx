import { Pressable, StyleSheet, View } from 'react-native';

import type { LatLng, Region } from '@/app/device/mapLocation';
import { Strings } from '@/app/texts/Strings';
import { fieldStyles } from '@/ui/components/fields/fieldStyles';
import { useField } from '@/ui/components/fields/useField';
import { Glyph } from '@/ui/components/icons/Glyph';
import { Text } from '@/ui/components/Text';
import type { Field } from '@/ui/forms/checks';
import {
  colorLightestGrey,
  colorMainBlue,
  colorMainBlueTransparent,
  colorMainWhite,
  colorTextBoxGrey,
  colorTextGreyDark,
  colorTextHeavy,
} from '@/ui/theme/Colors';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { createStyles, rem } from '@/ui/theme/stylesheet';

import { AppMap } from './AppMap';
import { CentrePin } from './CentrePin';

type Props = {
  field?: Field;
  region: Region;
  curLatLng: LatLng;
  curAddress: string;
  /** In place of the address over the map. */
  searchText?: string;
  /** Opens the map picker. */
  onPress: () => void;
  disabled?: boolean;
};

/** The chosen place on a small map, with its address on top. */
export function LocationField({
  field,
  region,
  curLatLng,
  curAddress,
  searchText = curAddress,
  onPress,
  disabled,
}: Props) {
  const hint = Strings.search_location.trim();
  const { isInvalid, target } = useField(field, `${curLatLng.latitude} ${curLatLng.longitude} ${curAddress}`);
  return (
    <View style={[styles.frame, disabled && styles.locked, isInvalid && fieldStyles.invalid]}>
      <View style={styles.bar}>
        <Text numberOfLines={1} style={[CommonStyles.normalText, styles.text, !searchText && styles.hint]}>
          {searchText || (disabled ? '' : hint)}
        </Text>
        <Glyph
          name={disabled ? 'lock-outline' : 'search'}
          size={21}
          color={disabled ? colorTextGreyDark : colorTextHeavy}
        />
      </View>
      <View style={[CommonStyles.container, disabled && styles.faded]}>
        <AppMap isFixed region={region} />
        <CentrePin />
      </View>
      <Pressable
        {...target}
        role="button"
        aria-label={curAddress ? `${hint}: ${curAddress}` : hint}
        disabled={disabled}
        onPress={onPress}
        style={({ pressed }) => [StyleSheet.absoluteFill, pressed && styles.pressed]}
      />
    </View>
  );
}

const styles = createStyles(({ fontRegular }) => ({
  frame: {
    height: rem(150),
    borderWidth: rem(1),
    borderColor: colorMainBlue,
    borderRadius: rem(5),
    overflow: 'hidden',
    backgroundColor: colorMainWhite,
  },
  locked: { borderColor: colorTextBoxGrey, backgroundColor: colorLightestGrey },
  faded: { opacity: 0.6 },
  bar: { flexDirection: 'row', alignItems: 'center', minHeight: rem(38), paddingHorizontal: rem(10) },
  text: { flex: 1, marginEnd: rem(8), fontFamily: fontRegular },
  hint: { color: colorTextGreyDark },
  pressed: { backgroundColor: colorMainBlueTransparent },
}));
