import { AppVersionInfo } from './AppVersionInfo';

jest.mock('expo-application', () => ({ nativeApplicationVersion: '2.9.1' }));

test.each([
  ['2.9', false],
  ['2.9.2', false],
  ['2.10', true],
  ['2.10.0 beta', true],
  ['2.1', false],
  ['1.10', false],
  ['3', true],
  ['soon', false],
  [undefined, false],
])('with 2.9.1 installed, %j in the store is newer: %s', (version, isNewer) => {
  AppVersionInfo.serverAppVersion = version as string;
  expect(AppVersionInfo.isUpdateAvailable()).toBe(isNewer);
});
