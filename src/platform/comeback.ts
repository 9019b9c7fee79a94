import NetInfo from '@react-native-community/netinfo';
import { AppState } from 'react-native';

/** Calls back when the app returns to the front, or the connection does. Hands back what ends that. */
export function onComeback(listener: () => void) {
  let wasConnected: boolean | null = true;
  const appState = AppState.addEventListener('change', (state) => state === 'active' && listener());
  const stopNetwork = NetInfo.addEventListener(({ isConnected }) => {
    if (isConnected && !wasConnected) listener();
    wasConnected = isConnected;
  });
  return () => {
    appState.remove();
    stopNetwork();
  };
}
