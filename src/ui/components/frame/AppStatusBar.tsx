import { forwardRef, type ReactNode } from 'react';
import { StatusBar, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { InnerScreen, ScreenContext } from 'react-native-screens';

import { colorMainBlue } from '@/ui/theme/Colors';

/** Fills the strip behind the system's status bar, which no platform colours by itself any more. */
export function AppStatusBar() {
  const { top } = useSafeAreaInsets();
  return (
    <View style={{ height: top, backgroundColor: colorMainBlue }}>
      <StatusBar barStyle="light-content" />
    </View>
  );
}

const LightScreen: typeof InnerScreen = forwardRef((props, ref) => (
  <InnerScreen {...props} ref={ref} statusBarStyle="light" />
));
LightScreen.displayName = 'LightScreen';

/** Stands around all navigators: iOS asks the screen in front for the style, and never gets to what `StatusBar` says. */
export const LightStatusBar = ({ children }: { children: ReactNode }) => (
  <ScreenContext value={LightScreen}>{children}</ScreenContext>
);
