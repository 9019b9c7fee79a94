import { Pressable, useWindowDimensions, View } from 'react-native';

import { mirroring } from '@/ui/art/mirroring';
import { Picture, type PictureName } from '@/ui/art/Picture';
import { rippling } from '@/ui/components/buttons/rippling';
import { Text } from '@/ui/components/Text';
import { colorLightestGrey, colorRippleBlueLight, colorTextHeavy, darkGreenColor } from '@/ui/theme/Colors';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { createStyles, rem } from '@/ui/theme/stylesheet';

export type ServiceTile = {
  title: string;
  picture?: PictureName;
  /** A service that is switched off is dimmed. One of which that isn't known yet is too, but can be tapped. */
  isOn?: boolean;
  onPress: () => void;
};

type Props = {
  tiles: readonly ServiceTile[];
  /** In which the grid stands. */
  column?: 'column' | 'wideColumn';
  fewestColumns?: number;
};

/** Holds the fewest columns. A wider window has more of the same width. */
const PHONE_WIDTH = 360;
/** Still has room for them, at the usual text size. Larger letters need wider columns. */
const NARROW_PHONE = 320;

/** The services of the utility as tiles: a picture above its title. */
export function ServiceGrid({ tiles, column = 'wideColumn', fewestColumns = 4 }: Props) {
  const window = useWindowDimensions();
  const room = Math.min(window.width, Number(CommonStyles[column].maxWidth));
  const usual = Math.max(fewestColumns, Math.floor(room / rem(PHONE_WIDTH / fewestColumns)));
  const most = Math.floor((fewestColumns * room) / (rem(NARROW_PHONE) * window.fontScale));
  const columns = Math.max(1, Math.min(usual, most));
  const width = `${100 / columns}%` as const;
  return (
    <View style={styles.grid}>
      {tiles.map(({ title, picture, isOn, onPress }, position) => (
        <Pressable
          key={position}
          role="button"
          aria-label={title}
          aria-disabled={isOn === false}
          disabled={isOn === false}
          onPress={onPress}
          {...rippling({ color: colorRippleBlueLight }, [styles.tile, { width }, !isOn && styles.off], styles.pressed)}
        >
          <View style={styles.plate}>
            {picture && (
              <Picture
                name={picture}
                width={rem(36)}
                height={rem(36)}
                color={darkGreenColor}
                style={mirroring(picture)}
              />
            )}
          </View>
          <Text numberOfLines={2} style={styles.title}>
            {title}
          </Text>
        </Pressable>
      ))}
    </View>
  );
}

const styles = createStyles(({ fontBold }) => ({
  grid: { flexDirection: 'row', flexWrap: 'wrap', paddingHorizontal: rem(8) },
  tile: {
    minHeight: rem(95),
    alignItems: 'center',
    paddingVertical: rem(10),
    paddingHorizontal: rem(3),
    borderRadius: rem(12),
  },
  off: { opacity: 0.3 },
  pressed: { backgroundColor: colorLightestGrey },
  plate: {
    width: rem(56),
    height: rem(56),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: rem(16),
    backgroundColor: colorLightestGrey,
  },
  title: {
    marginTop: rem(7),
    fontSize: rem(10),
    lineHeight: rem(14),
    textAlign: 'center',
    color: colorTextHeavy,
    fontFamily: fontBold,
  },
}));
