import { registerRootComponent } from 'expo';
import { AppRegistry, LogBox } from 'react-native';

import { AppRoot } from './src/root/AppRoot';

LogBox.ignoreAllLogs();

// The generated native projects start the component that Expo registers; a shell of its own uses the name.
registerRootComponent(AppRoot);
AppRegistry.registerComponent('TarvWaterProject', () => AppRoot);
