import type { biometrics as device } from './biometrics';

export const biometrics: typeof device = {
  getSensorType: async () => undefined,
  recognise: async () => false,
  release: async () => {},
};
