import { PermissionsAndroid, Platform } from 'react-native';

import { PermissionHelper } from './PermissionHelper';

const [yes, no, never] = ['granted', 'denied', 'never_ask_again'];

const ask = async (
  request: 'requestLocationPermissions' | 'requestImagePermissions',
  version: number,
  answers: string[],
) => {
  Object.defineProperties(Platform, { OS: { value: 'android' }, Version: { value: version, configurable: true } });
  const asked = jest
    .spyOn(PermissionsAndroid, 'requestMultiple')
    .mockImplementation(async (names) => Object.fromEntries(names.map((name, i) => [name, answers[i]])) as never);
  const outcome: string[] = [];
  await PermissionHelper[request](
    () => outcome.push('granted'),
    (message) => outcome.push(message),
  );
  return { outcome, names: asked.mock.lastCall![0].map((name) => name.replace('android.permission.', '')) };
};

test.each([
  ['exact', [yes, yes], ['granted']],
  ['approximate', [no, yes], ['granted']],
  ['refused once', [no, no], []],
  ['refused for good', [never, never], [expect.stringContaining('Please grant location access')]],
])('location: %s', async (_name, answers, outcome) => {
  expect((await ask('requestLocationPermissions', 34, answers)).outcome).toEqual(outcome);
});

test.each([
  [32, [yes, yes, yes], ['granted'], ['CAMERA', 'READ_EXTERNAL_STORAGE', 'WRITE_EXTERNAL_STORAGE']],
  [34, [yes, yes, never], ['granted'], ['CAMERA', 'READ_MEDIA_IMAGES', 'READ_MEDIA_VIDEO']],
  [34, [yes, no, no], [], ['CAMERA', 'READ_MEDIA_IMAGES', 'READ_MEDIA_VIDEO']],
  [
    34,
    [never, yes, yes],
    ['Camera/Gallery Permission denied, please give permissions through settings'],
    ['CAMERA', 'READ_MEDIA_IMAGES', 'READ_MEDIA_VIDEO'],
  ],
])('pictures on API level %i answered with %j', async (version, answers, outcome, names) => {
  expect(await ask('requestImagePermissions', version, answers)).toEqual({ outcome, names });
});
