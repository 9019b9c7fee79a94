import AsyncStorage from '@react-native-async-storage/async-storage';

import type { Caller } from '@/app/navigation/MyNavigation';
import { Strings } from '@/app/texts/Strings';

import { AttachmentsTemps } from './AttachmentsTemps';
import { UserManager } from './UserManager';

const mockSecrets = new Map<string, string>();

jest.mock('@/platform/secrets', () => ({
  secrets: {
    get: async (key: string) => mockSecrets.get(key) ?? null,
    set: async (key: string, value: string) => void mockSecrets.set(key, value),
  },
}));

const reply = { UserID: 7, Token: 'the-token', FullName: 'Ali', PersonType: 'IND', MobileNumber: '96899123456' };
const signIn = (rememberMe: boolean, data: object = reply) =>
  UserManager.saveUserDetails(data, { userLoginId: '99123456', password: 'Abc12345', rememberMe });
const stored = () => UserManager.getInstance().getUserModel();

const dispatched: { type: string; payload?: { name?: string; params?: object; routes?: { name: string }[] } }[] = [];
const caller: Caller = {
  navigation: {
    navigate: (name, params) => void dispatched.push({ type: 'NAVIGATE', payload: { name, params } }),
    dispatch: (action) => void dispatched.push(action as never),
    getState: () => ({ key: 'root', routes: [] }),
  },
};

beforeEach(async () => {
  mockSecrets.clear();
  dispatched.length = 0;
  await AsyncStorage.clear();
});

test('the whole record comes back, its secrets only ever lie in the secure store', async () => {
  await signIn(true);
  expect(await stored()).toEqual({
    userId: 7,
    userLoginId: '99123456',
    userPassword: 'Abc12345',
    userRememberMe: true,
    userAccessToken: 'the-token',
    userLogOut: false,
    userOtherData: reply,
  });
  const plain = JSON.stringify(await AsyncStorage.multiGet(await AsyncStorage.getAllKeys()));
  expect(plain).toContain('Ali');
  expect(plain).not.toMatch(/Abc12345|the-token/);
});

test('a change that arrives after the sign-out brings nobody back', async () => {
  await signIn(false);
  await UserManager.logOutUser(caller);
  await UserManager.saveChangedDetails({ UserName: 'Ali' });
  expect(await stored()).toMatchObject({ userId: 0, userLogOut: true, userOtherData: {} });
});

test('a sign-in without a token is kept with an empty one', async () => {
  await signIn(false, { ...reply, Token: null });
  expect((await stored())?.userAccessToken).toBe('');
});

test.each([
  ['nothing', undefined],
  ['a broken text', '{"userId":7'],
  ['no record', 'null'],
])('with %s stored, nobody is signed in', async (_, text) => {
  if (text) await AsyncStorage.setItem('UserInfo', text);
  expect([await stored(), await UserManager.hasUserLoggedIn(), await UserManager.isUserLoggedIn()]).toEqual([
    null,
    false,
    false,
  ]);
  await UserManager.logOutUser(caller);
  expect(await stored()).toMatchObject({ userId: 0, userLogOut: true });
});

test.each([
  { remember: true, biometrics: '', keeps: true },
  { remember: false, biometrics: '', keeps: false },
  { remember: false, biometrics: 'FaceID', keeps: true },
])('after logging out: %p', async ({ remember, biometrics, keeps }) => {
  await AsyncStorage.setItem('IsFingerprintAuthEnabled', biometrics);
  await signIn(remember);
  expect([await UserManager.hasUserLoggedIn(), await UserManager.isUserLoggedIn()]).toEqual([true, remember]);
  AttachmentsTemps.isERPRegisteredUser = true;
  const section = AttachmentsTemps.section(() => ({ remarks: '' }));
  section.remarks = 'private';

  await UserManager.logOutUser(caller);

  expect(await stored()).toEqual({
    userId: 0,
    userLoginId: keeps ? '99123456' : '',
    userPassword: keeps ? 'Abc12345' : '',
    userRememberMe: remember,
    userAccessToken: '',
    userLogOut: true,
    userOtherData: {},
  });
  expect([...mockSecrets.values()].join()).not.toContain('the-token');
  expect([await UserManager.hasUserLoggedIn(), await UserManager.isUserLoggedIn()]).toEqual([false, false]);
  expect([AttachmentsTemps.isERPRegisteredUser, section.remarks]).toEqual([false, '']);
  expect(dispatched).toMatchObject([{ type: 'RESET', payload: { routes: [{ name: 'LoginScreen' }] } }]);
});

const migrated = { ...reply, IsEmailVerified: true, IsMigratedUser: 1, IsMobileVerified: false };

test.each([
  [
    migrated,
    true,
    {
      type: 'NAVIGATE',
      payload: {
        name: 'ForgotPasswordScreen',
        params: { isMobileVerification: true, mobileNumberNotVerified: '96899123456' },
      },
    },
  ],
  [
    { ...migrated, PersonType: 'COR' },
    true,
    { type: 'RESET', payload: { routes: [{ name: 'DashboardDrawerScreen' }] } },
  ],
  [migrated, false, { type: 'RESET', payload: { routes: [{ name: 'DashboardDrawerScreen' }] } }],
])('where a sign-in leads (%#)', async (data, replace, expected) => {
  const form = { userLoginId: '99123456', password: 'Abc12345', rememberMe: false };
  await UserManager.saveUserDetailsAndMoveAhead(data, form, caller, replace);
  expect(dispatched).toMatchObject([expected]);
  expect(await UserManager.hasUserLoggedIn()).toBe(true);
});

test('the language is English until one is chosen, and then outlives a restart', async () => {
  expect(await UserManager.getAppLanguageLocal()).toBe('en');
  expect([await UserManager.isLocalAppLanguageSelected(), UserManager.isLangRTL()]).toEqual([false, false]);
  await UserManager.saveAppLanguageLocal('ar', '1');
  UserManager.SELECTED_APP_LANG = '';
  expect(await UserManager.getAppLanguageLocal()).toBe('ar');
  expect([UserManager.isLangRTL(), UserManager.textAlignment, Strings.ok]).toEqual([true, 'right', 'موافق']);
  expect(await UserManager.getRegistrationCompleteFlag()).toBe('1');
  await UserManager.saveAppLanguageLocal('en');
  expect([UserManager.flexAlignment, Strings.ok]).toEqual(['flex-start', 'OK']);
  expect(await UserManager.getRegistrationCompleteFlag()).toBeFalsy();
});

test('flags of the start', async () => {
  expect([await UserManager.getLanguageReset(), await UserManager.isTokenCheckDone()]).toEqual([0, false]);
  await UserManager.setTokenCheckDone(1);
  expect(await UserManager.isTokenCheckDone()).toBe(true);
  await UserManager.setTokenCheckDone('0');
  expect(await UserManager.isTokenCheckDone()).toBe(false);
});

test.each([
  ['99123456', '99123456'],
  ['96899123456', '99123456'],
  ['0096899123456', '99123456'],
  ['968', '968'],
  ['96812345', '96812345'],
  [null, ''],
])('the number %p without its country code is %p', (number, expected) => {
  expect(UserManager.getMobileNumberWithoutCountryCode(number)).toBe(expected);
});

test('a profile field is editable while it holds no real value', () => {
  expect(['123456', '1234567', null].map(UserManager.isMobileEditable)).toEqual([true, false, true]);
  expect(['a@b.', 'a@b.c'].map(UserManager.isEmailEditable)).toEqual([true, false]);
  expect(['null', ' ', 'Ali'].map(UserManager.isNameEditable)).toEqual([true, true, false]);
});
