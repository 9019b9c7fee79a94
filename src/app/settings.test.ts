import type { ExpoConfig } from 'expo/config';

import table from '../../config/settings.json';

const release = {
  ...Object.fromEntries(Object.values(table).map(({ env, sandbox }) => [env, sandbox || 'https://example.com'])),
  ETARV_MAP_TILES: 'https://example.com/{z}/{x}/{y}.png',
  ETARV_RELEASE: '1',
};

function configWith(env: Record<string, string | undefined>): ExpoConfig {
  jest.resetModules();
  jest.replaceProperty(process, 'env', { NODE_ENV: 'test', ...env });
  return jest.requireActual('../../app.config').default;
}

afterEach(() => jest.restoreAllMocks());

test('a release carries the numbers of its build', () => {
  expect(configWith({ ...release, ETARV_ANDROID_VERSION_CODE: '42', ETARV_IOS_BUILD_NUMBER: '4.2' })).toMatchObject({
    android: { versionCode: 42 },
    ios: { buildNumber: '4.2' },
  });
});

test.each([
  ['ETARV_RELEASE', 'true'],
  ['ETARV_RELEASE', ''],
  ['EXPO_PUBLIC_TEST_BUILD', '1'],
  ['ETARV_API_BASE', 'http://example.com'],
  ['ETARV_ANDROID_VERSION_CODE', '1.2'],
  ['ETARV_IOS_BUILD_NUMBER', undefined],
])('a release stops at %s=%p and names it', (name, value) => {
  expect(() => configWith({ ...release, [name]: value })).toThrow(name);
});

const gradle = 'export:embed --platform android --dev false --reset-cache --entry-file index.ts';

test.each([
  [gradle, true],
  ['export:embed --entry-file index.ts --platform ios --dev false --reset-cache', true],
  ['run:android --variant release', true],
  ['run:ios --device --configuration Release', true],
  [gradle.replace('false', 'true'), false],
  ['run:android', false],
  ['export --platform all', false],
  ['prebuild', false],
])('without settings, expo %s stops: %s', (command, stops) => {
  jest.replaceProperty(process, 'argv', ['node', 'expo', ...command.split(' ')]);
  const config = () => configWith({});
  if (stops) expect(config).toThrow('ETARV_API_BASE');
  else expect(config).not.toThrow();
});
