/* global jest */
jest.mock('@react-native-async-storage/async-storage', () =>
  require('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);
jest.mock('@react-native-community/netinfo', () => require('@react-native-community/netinfo/jest/netinfo-mock'));
jest.mock('react-native-safe-area-context', () => require('react-native-safe-area-context/jest/mock').default);

// app.config.ts writes the settings into a build. Unit tests run with the sandbox's.
const table = Object.entries(require('./config/settings.json'));
require('expo-constants').default.expoConfig.extra = {
  settings: Object.fromEntries(table.map(([name, { sandbox }]) => [name, sandbox])),
};

jest.mock('./src/platform/secrets', () => {
  const kept = new Map();
  return {
    secrets: { get: async (key) => kept.get(key) ?? null, set: async (key, value) => void kept.set(key, value) },
  };
});

// The windows' queue would keep a test waiting for those of the test before it.
jest.mock('./src/platform/DialogWindow', () => ({
  ...jest.requireActual('./src/platform/DialogWindow'),
  DialogWindow: ({ isWanted, children }) => isWanted && children(true, () => {}),
}));
