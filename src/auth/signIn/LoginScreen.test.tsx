import AsyncStorage from '@react-native-async-storage/async-storage';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Platform } from 'react-native';

import type { Outcome } from '@/app/server/callServer';
import type { Form } from '@/app/server/Form';
import { BiometricAuth } from '@/app/session/BiometricAuth';
import { UserManager } from '@/app/session/UserManager';
import { Strings } from '@/app/texts/Strings';

import { LoginScreen } from './LoginScreen';

let mockIsRecognised = true;
jest.mock('@/platform/biometrics', () => ({
  biometrics: {
    getSensorType: async () => 'Touch ID',
    recognise: async () => mockIsRecognised,
    release: async () => {},
  },
}));

const mockSent: unknown[] = [];
let mockUser: object;
jest.mock('@/app/server/callServer', () => ({
  callServer: async (operation: string, form: Form): Promise<Outcome> => {
    mockSent.push([operation, ...form.parts.map(({ name, as, value }) => `${name} ${as} ${value}`)]);
    return { kind: 'ok', reply: { StatusCode: 605, Data: mockUser } };
  },
}));

const owner = { UserID: 7, PersonType: 'COR', IsMobileVerified: 1, IsEmailVerified: 1 };
const signedInBefore = (UserID: number, userLoginId: string, rememberMe = false) =>
  UserManager.saveUserDetails({ ...owner, UserID }, { userLoginId, password: 'Abc12345', rememberMe });

const moves: string[] = [];
const navigation = {
  navigate: (name: string) => void moves.push(name),
  dispatch: ({ payload }: { payload: { name?: string; routes: { name: string }[] } }) =>
    void moves.push(payload.name ?? payload.routes[0].name),
  getState: () => ({ key: 'root', routes: [{ key: 'login' }] }),
  addListener: () => () => {},
};

const settled = () => act(() => new Promise((resolve) => setTimeout(resolve, 20)));

async function open(typed = '') {
  render(<LoginScreen navigation={navigation as never} route={{ key: 'login', name: 'LoginScreen' }} />);
  if (typed) fireEvent.changeText(screen.getByLabelText(Strings.gsm_email_id), typed);
  await settled();
}

async function press(name: string) {
  fireEvent.press(screen.getByRole('button', { name }));
  await settled();
}

beforeEach(async () => {
  mockSent.length = moves.length = 0;
  mockIsRecognised = true;
  mockUser = owner;
  await AsyncStorage.clear();
  await UserManager.saveAppLanguageLocal('en');
  await signedInBefore(7, '99123456');
});
afterEach(() => jest.restoreAllMocks());

test('the finger signs in its owner, without a password', async () => {
  await BiometricAuth.setFingerprintAuthEnabled(7);
  await open();
  await press(Strings.fingerprint);
  expect(mockSent).toEqual([
    [
      'LOGIN_TOUCH_ID_FACE_ID',
      'loginName cipherUri 96899123456',
      'FaceID cipherUri false',
      'TouchID cipherUri true',
      'language text en',
    ],
  ]);
  expect(moves).toEqual(['DashboardDrawerScreen']);
  expect(await UserManager.getInstance().getUserModel()).toMatchObject({ userId: 7, userLoginId: '96899123456' });
});

test('what stands in the password field meanwhile is not kept as the password', async () => {
  await BiometricAuth.setFingerprintAuthEnabled(7);
  await open();
  fireEvent.changeText(screen.getByLabelText(Strings.password), 'Abc');
  await press(Strings.fingerprint);
  expect(await UserManager.getInstance().getUserModel()).toMatchObject({ userId: 7, userPassword: 'Abc12345' });
});

test('nor is the password of somebody who was turned back', async () => {
  await BiometricAuth.setFingerprintAuthEnabled(7);
  await open();
  mockUser = { ...owner, UserID: 8, IsMobileVerified: 0 };
  fireEvent.changeText(screen.getByLabelText(Strings.gsm_email_id), '95555555');
  fireEvent.changeText(screen.getByLabelText(Strings.password), 'Other123');
  await press(Strings.login);
  expect(screen.getByText(/GSM number is not verified/)).toBeTruthy();
  mockUser = owner;
  await press(Strings.fingerprint);
  expect(await UserManager.getInstance().getUserModel()).toMatchObject({ userId: 7, userPassword: 'Abc12345' });
});

test('it signs in nobody who came after its owner', async () => {
  await BiometricAuth.setFingerprintAuthEnabled(7);
  await signedInBefore(8, 'other@example.com');
  await open();
  expect(screen.queryByLabelText(Strings.fingerprint)).toBeNull();
  expect(await BiometricAuth.getFingerprintAuthEnabledInfo()).toBe('no');
});

test.each([
  ['', '99123456', 'Abc12345'],
  ['95555555', '95555555', ''],
])('a remembered login comes late: typed %p, shown %p', async (typed, loginId, password) => {
  await signedInBefore(7, '99123456', true);
  await open(typed);
  expect(screen.getByLabelText(Strings.gsm_email_id)).toHaveProp('value', loginId);
  expect(screen.getByLabelText(Strings.password)).toHaveProp('value', password);
});

test('an unknown finger sends nothing', async () => {
  mockIsRecognised = false;
  await BiometricAuth.setFingerprintAuthEnabled(7);
  await open();
  await press(Strings.fingerprint);
  expect(screen.getByText(Strings.err_msg_fingerprint_auth)).toBeTruthy();
  expect(mockSent).toEqual([]);
});

test('a number that is no longer verified does not get in by the finger', async () => {
  mockUser = { ...owner, IsMobileVerified: 0, IsResetPassword: 1 };
  await BiometricAuth.setFingerprintAuthEnabled(7);
  await open();
  await press(Strings.fingerprint);
  expect(screen.getByText(/GSM number is not verified/)).toBeTruthy();
  expect([moves, await UserManager.hasUserLoggedIn()]).toEqual([[], false]);
});

test.each([
  ['ios', 1],
  ['android', 0],
] as const)('a face signs in on %s: %s', async (system, buttons) => {
  jest.replaceProperty(Platform, 'OS', system);
  await BiometricAuth.setFingerprintAuthEnabled(7, 'FaceID');
  await open();
  expect(screen.queryAllByLabelText(Strings.face_id)).toHaveLength(buttons);
});
