import { StyleSheet, useWindowDimensions } from 'react-native';

import { Drawing } from '@/ui/art/Drawing';
import { startPictures } from '@/ui/art/startPictures';

/** Fills the window behind the start-up views. */
export function SplashBackground() {
  const { width, height } = useWindowDimensions();
  return <Drawing svg={startPictures.sefo_bg_splash} width={width} height={height} style={StyleSheet.absoluteFill} />;
}
