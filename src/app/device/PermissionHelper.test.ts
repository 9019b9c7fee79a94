import { PermissionsAndroid, Platform } from 'react-native';

import { PermissionHelper } from './PermissionHelper';

const [yes, no, never] = ['granted', 'denied', 'never_ask_again'];

type Request = (onGranted: () => void, onDenied: (message: string) => void) => Promise<void>;

const requests: Record<string, Request> = {
  location: PermissionHelper.requestLocationPermissions,
  camera: PermissionHelper.requestImagePermissions,
  downloads: (...ends) => PermissionHelper.requestSavingPermissions('downloads', ...ends),
  photos: (...ends) => PermissionHelper.requestSavingPermissions('photos', ...ends),
};

const ask = async (request: string, version: number, answers: string[]) => {
  Object.defineProperties(Platform, { OS: { value: 'android' }, Version: { value: version, configurable: true } });
  const names: string[] = [];
  jest.spyOn(PermissionsAndroid, 'requestMultiple').mockImplementation(async (asked) => {
    names.push(...asked.map((name) => name.replace('android.permission.', '')));
    return Object.fromEntries(asked.map((name, i) => [name, answers[i]])) as never;
  });
  const outcome: string[] = [];
  await requests[request](
    () => outcome.push('granted'),
    (message) => outcome.push(message),
  );
  return { outcome, names };
};

test.each([
  ['exact', [yes, yes], ['granted']],
  ['approximate', [no, yes], ['granted']],
  ['refused once', [no, no], []],
  ['refused for good', [never, never], [expect.stringContaining('Please grant location access')]],
])('location: %s', async (_name, answers, outcome) => {
  expect((await ask('location', 34, answers)).outcome).toEqual(outcome);
});

const storage = ['READ_EXTERNAL_STORAGE', 'WRITE_EXTERNAL_STORAGE'];
const cameraRefusal = 'Camera/Gallery Permission denied, please give permissions through settings';
const storageRefusal = expect.stringContaining('Please grant Storage permission');

test.each([
  ['camera', 28, [yes, yes, yes], 'granted', ['CAMERA', ...storage]],
  ['camera', 28, [yes, never, never], cameraRefusal, ['CAMERA', ...storage]],
  ['camera', 34, [no], undefined, ['CAMERA']],
  ['camera', 29, [yes], 'granted', ['CAMERA']],
  ['camera', 34, [never], cameraRefusal, ['CAMERA']],
  ['downloads', 28, [no, no], undefined, storage],
  ['downloads', 28, [never, never], storageRefusal, storage],
  ['downloads', 29, [], 'granted', []],
  ['photos', 29, [yes, yes], 'granted', storage],
  ['photos', 30, [], 'granted', []],
])('%s on API level %i answered with %j', async (request, version, answers, outcome, names) => {
  expect(await ask(request, version, answers)).toEqual({ outcome: outcome ? [outcome] : [], names });
});
