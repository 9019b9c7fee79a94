import { StatusBar, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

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
