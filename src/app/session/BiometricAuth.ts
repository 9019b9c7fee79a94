import { Strings } from '@/app/texts/Strings';
import { biometrics, type SensorType } from '@/platform/biometrics';
import { logError } from '@/platform/log';

import { deviceStore } from './deviceStore';

export const FINGERPRINT_OPTIONS = { OPTION_TOUCH_ID: 'TouchID', OPTION_FACE_ID: 'FaceID' } as const;

export type FingerprintOption = (typeof FINGERPRINT_OPTIONS)[keyof typeof FINGERPRINT_OPTIONS];

const ENABLED = 'IsFingerprintAuthEnabled';
const OWNER = 'FingerprintAuthOwner';
const DONT_SHOW = 'IsFingerprintDontShowChecked';

/** Signing in with a finger or a face. */
export const BiometricAuth = {
  async isFingerprintAvailable(onAvailable: (sensor: SensorType) => void, onError: (name: string) => void) {
    try {
      const sensor = await biometrics.getSensorType();
      if (sensor) onAvailable(sensor);
      else onError('NotAvailable');
    } catch (error) {
      logError('The sensor could not be asked', error);
      onError((error as Error).name);
    }
  },

  async startFingerprintAuth(onSuccess: () => void, onError: (message: string) => void) {
    const isRecognised = await biometrics
      .recognise(Strings.msg_fingerprint_heading, Strings.cancel)
      .catch((error) => logError('The sensor did not answer', error));
    if (isRecognised) onSuccess();
    else onError(Strings.err_msg_fingerprint_auth);
  },

  async isFingerprintAuthEnabled(): Promise<boolean> {
    const options: string[] = Object.values(FINGERPRINT_OPTIONS);
    return options.includes(await BiometricAuth.getFingerprintAuthEnabledInfo());
  },

  async getFingerprintAuthEnabledInfo(): Promise<string> {
    const stored = await deviceStore.get(ENABLED);
    return !stored || stored === 'null' ? '' : stored;
  },

  /** The finger signs in this user and nobody else. */
  async setFingerprintAuthEnabled(userId: number, option: FingerprintOption = FINGERPRINT_OPTIONS.OPTION_TOUCH_ID) {
    await deviceStore.set(OWNER, String(userId));
    await deviceStore.set(ENABLED, option);
  },

  async setFingerprintAuthDisabled() {
    await deviceStore.set(ENABLED, 'no');
  },

  /** Switches it off when somebody else than its owner has signed in, or may have. */
  async keepForOwner(userId: number) {
    const owner = await deviceStore.get(OWNER);
    if (owner !== null && owner !== String(userId)) await BiometricAuth.setFingerprintAuthDisabled();
  },

  async isFingerprintDontShowChecked(): Promise<boolean> {
    return (await deviceStore.get(DONT_SHOW))?.toLowerCase() === 'yes';
  },

  async setDontShowAgainFingerprint() {
    await deviceStore.set(DONT_SHOW, 'yes');
  },

  releaseScanner() {
    biometrics.release().catch(() => {});
  },
};
