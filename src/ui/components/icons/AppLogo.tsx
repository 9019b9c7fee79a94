import { View } from 'react-native';

import { Drawing } from '@/ui/art/Drawing';
import { startPictures } from '@/ui/art/startPictures';
import { createStyles } from '@/ui/theme/stylesheet';

type Props = {
  /** 1 is the white logo of the merged companies, anything else the application's own. */
  logoType?: number;
  width?: number;
  height?: number;
};

export function AppLogo({ logoType, width = 229, height = 122 }: Props) {
  const svg = logoType === 1 ? startPictures.img_splash_merger_white_logo : startPictures.img_sefo_splash_logo;
  return (
    <View style={styles.centre}>
      <Drawing svg={svg} width={width} height={height} label="eTarv" />
    </View>
  );
}

const styles = createStyles(() => ({ centre: { alignItems: 'center' } }));
