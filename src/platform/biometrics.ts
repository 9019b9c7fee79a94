import * as LocalAuthentication from 'expo-local-authentication';
import { Platform } from 'react-native';

export type SensorType = 'Biometrics' | 'Touch ID' | 'Face ID';

/** The device's own sensor for fingers and faces. */
export const biometrics = {
  /** Nothing when there is no sensor, or when it knows nobody yet. */
  async getSensorType(): Promise<SensorType | undefined> {
    if (!(await LocalAuthentication.isEnrolledAsync())) return undefined;
    if (Platform.OS === 'android') return 'Biometrics';
    const types = await LocalAuthentication.supportedAuthenticationTypesAsync();
    return types.includes(LocalAuthentication.AuthenticationType.FACIAL_RECOGNITION) ? 'Face ID' : 'Touch ID';
  },

  /** Whether the owner of the device was recognised. Its passcode does not count. */
  async recognise(promptMessage: string, cancelLabel: string): Promise<boolean> {
    const options = { promptMessage, cancelLabel, disableDeviceFallback: true, fallbackLabel: '' };
    return (await LocalAuthentication.authenticateAsync(options)).success;
  },

  async release(): Promise<void> {
    if (Platform.OS === 'android') await LocalAuthentication.cancelAuthenticate();
  },
};
