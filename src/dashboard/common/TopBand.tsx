/*
 * Lays a greeting, the customer's name and a drawing over a wave as wide as the window, with the
 * children below them in the same column. The component keeps no state of its own, and works the
 * greeting out again in each render.
 */
import type { ReactNode } from 'react';
import { useWindowDimensions, View } from 'react-native';

import { Strings } from '@/app/texts/Strings';
import { Drawing } from '@/ui/art/Drawing';
import { startPictures } from '@/ui/art/startPictures';
import { Text } from '@/ui/components/Text';
import { colorMainWhite, lightGreenDivider } from '@/ui/theme/Colors';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { createStyles, rem } from '@/ui/theme/stylesheet';

/**
 * The default is evaluated at each call, so the hour is the device's local one at that moment.
 */
const greeting = (hour = new Date().getHours()) => {
  // 0 to 11 give the morning, 12 to 17 the afternoon and 18 to 23 the evening.
  if (hour < 12) return Strings.good_morning;
  return hour < 18 ? Strings.good_afternoon : Strings.good_evening;
};

/** Greets the customer on a wave, before what matters most to them. */
export function TopBand({ userName, children }: { userName: string; children: ReactNode }) {
  // The hook renders the band again when the window changes size, so the wave still spans it after
  // a rotation.
  const { width } = useWindowDimensions();
  return (
    <View>
      <Drawing svg={startPictures.login_top_curved} width={width} height={rem(260)} style={styles.wave} />
      <View style={[CommonStyles.wideColumn, styles.content]}>
        <View style={styles.greeting}>
          <View style={styles.words}>
            <Text style={styles.hello}>{greeting()}</Text>
            <Text style={styles.name}>{userName}</Text>
          </View>
          <Drawing svg={startPictures.Fenu_girl} width={rem(80)} height={rem(80)} />
        </View>
        {children}
      </View>
    </View>
  );
}

/**
 * The wave is absolute, so it takes no room and the content alone sets the height of the band.
 */
const styles = createStyles(({ fontRegular, fontSemiBold }) => ({
  content: { paddingHorizontal: rem(16), gap: rem(14) },
  wave: { position: 'absolute', top: 0, start: 0 },
  greeting: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: rem(8),
    borderBottomWidth: 1,
    borderColor: lightGreenDivider,
  },
  words: { flex: 1, gap: rem(3) },
  hello: { fontSize: rem(13), color: colorMainWhite, fontFamily: fontRegular },
  name: { fontSize: rem(16), color: colorMainWhite, fontFamily: fontSemiBold },
}));
