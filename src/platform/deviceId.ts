import * as Application from 'expo-application';
import { Platform } from 'react-native';

/** The same for as long as the app is installed. */
export const getDeviceId = async (): Promise<string> =>
  (Platform.OS === 'android' ? Application.getAndroidId() : await Application.getIosIdForVendorAsync()) ?? '';
