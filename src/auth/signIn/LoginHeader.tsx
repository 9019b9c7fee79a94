import { useWindowDimensions, View } from 'react-native';

import { Drawing } from '@/ui/art/Drawing';
import { startPictures } from '@/ui/art/startPictures';
import { AppLogo } from '@/ui/components/icons/AppLogo';
import { createStyles, rem } from '@/ui/theme/stylesheet';

/** The logo on a wave as wide as the window. */
export function LoginHeader() {
  const { width } = useWindowDimensions();
  return (
    <View style={styles.header}>
      <Drawing svg={startPictures.login_top_curved} width={width} height={rem(180)} style={styles.wave} />
      <AppLogo width={rem(130)} height={rem(110)} />
    </View>
  );
}

const styles = createStyles(() => ({
  header: { height: rem(180), paddingTop: rem(20) },
  wave: { position: 'absolute', top: 0, start: 0 },
}));
