import AsyncStorage from '@react-native-async-storage/async-storage';

export const FINGERPRINT_OPTIONS = { TOUCH_ID: 'TouchID', FACE_ID: 'FaceID' } as const;

const ENABLED_KEY = 'IsFingerprintAuthEnabled';

export const BiometricAuth = {
  async isFingerprintAuthEnabled(): Promise<boolean> {
    const stored = await AsyncStorage.getItem(ENABLED_KEY);
    return stored === FINGERPRINT_OPTIONS.TOUCH_ID || stored === FINGERPRINT_OPTIONS.FACE_ID;
  },
};
