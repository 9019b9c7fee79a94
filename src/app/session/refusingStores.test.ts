import type { Caller } from '@/app/navigation/MyNavigation';

type Act = 'read' | 'write';

/** What lies in the device's two stores, and what they refuse just now. */
const mockStores = { open: new Map<string, string>(), secure: new Map<string, string>() };
let mockRefused: `${Act} ${keyof typeof mockStores}`[] = [];
let mockNeverAnswers = false;

const mockStore = (name: keyof typeof mockStores) => {
  const check = async (act: Act) => {
    if (mockNeverAnswers) await new Promise(() => {});
    if (mockRefused.includes(`${act} ${name}`)) throw new Error('Try later');
  };
  return {
    get: async (key: string) => (await check('read'), mockStores[name].get(key) ?? null),
    set: async (key: string, value: string) => (await check('write'), void mockStores[name].set(key, value)),
  };
};
jest.mock('@react-native-async-storage/async-storage', () => {
  const { get: getItem, set: setItem } = mockStore('open');
  return { __esModule: true, default: { getItem, setItem } };
});
jest.mock('@/platform/secrets', () => ({ secrets: mockStore('secure') }));
jest.mock('@/platform/restart', () => ({ restartApp() {} }));

let app: typeof import('./UserManager') &
  typeof import('./restartInLanguage') &
  typeof import('./BiometricAuth') &
  typeof import('./AttachmentsTemps');

/** Of the app's memory nothing is left. */
async function start(...refused: typeof mockRefused) {
  mockRefused = refused;
  jest.resetModules();
  app = {
    ...(await import('./UserManager')),
    ...(await import('./restartInLanguage')),
    ...(await import('./BiometricAuth')),
    ...(await import('./AttachmentsTemps')),
  };
}

const caller: Caller = { navigation: { navigate() {}, dispatch() {}, getState: () => ({ key: '', routes: [] }) } };
const signIn = (UserID: number, rememberMe = false) =>
  app.UserManager.saveUserDetails(
    { UserID, Token: `token ${UserID}` },
    { userLoginId: `user ${UserID}`, password: `password ${UserID}`, rememberMe },
  );
const logOut = () => app.UserManager.logOutUser(caller);
const user = () => app.UserManager.getInstance().getUserModel();
const changeLanguage = () => app.restartInLanguage('ar');

beforeEach(() => {
  mockStores.open.clear();
  mockStores.secure.clear();
  for (const kind of ['log', 'error'] as const) jest.spyOn(console, kind).mockImplementation();
  return start();
});
afterEach(() => {
  mockNeverAnswers = false;
  jest.useRealTimers();
  jest.restoreAllMocks();
});

const refusals = (
  [
    ['write secure'],
    ['write open'],
    ['read secure', 'write secure'],
    ['write open', 'write secure'],
    ['read open', 'write open', 'read secure', 'write secure'],
  ] satisfies (typeof mockRefused)[]
).map((refused) => ({ refused }));

test.each(refusals)('a log-out ends the session in spite of: $refused', async ({ refused }) => {
  await signIn(7);
  mockRefused = refused;
  await logOut();
  expect(await user()).toMatchObject({ userId: 0, userLoginId: '', userPassword: '', userAccessToken: '' });

  mockRefused = [];
  await user();
  expect([...mockStores.open.values(), ...mockStores.secure.values()].join()).not.toMatch(/(token|password|user) 7/);
});

test.each(refusals)('a sign-in holds in spite of: $refused', async ({ refused }) => {
  await signIn(7);
  await logOut();
  mockRefused = refused;
  await signIn(8);
  expect(await user()).toMatchObject({ userId: 8, userPassword: 'password 8', userAccessToken: 'token 8' });
});

test.each(refusals)(
  'nobody gets the secrets of another, when the app is closed after: $refused',
  async ({ refused }) => {
    await signIn(7, true);
    mockRefused = refused;
    await signIn(8);
    await start();
    const { userId = 0, userPassword = '', userAccessToken = '' } = (await user()) ?? {};
    expect([`password ${userId}`, '']).toContain(userPassword);
    expect([`token ${userId}`, '']).toContain(userAccessToken);
  },
);

test.each(['read open', 'read secure'] as const)(
  'at a start that meets %s, the last user is unknown, not gone',
  async (refused) => {
    await signIn(7, true);
    await start(refused);
    expect(await user()).toBeNull();
    await logOut();
    mockRefused = [];
    // Whoever went on as a guest stays one.
    expect(await user()).toBeNull();
    await start();
    expect(await user()).toMatchObject({ userLoginId: 'user 7', userPassword: 'password 7' });
  },
);

test("a change of the profile keeps the password that can't be read just then", async () => {
  await signIn(7);
  mockRefused = ['read secure'];
  await app.UserManager.saveChangedDetails({ UserName: 'Ali' });
  await start();
  expect(await user()).toMatchObject({ userPassword: 'password 7', userAccessToken: 'token 7' });
});

test('a store that never answers holds nobody up', async () => {
  await signIn(7);
  jest.useFakeTimers();
  mockNeverAnswers = true;
  const signedOut = logOut().then(user);
  await jest.advanceTimersByTimeAsync(11_000);
  expect(await signedOut).toMatchObject({ userId: 0, userAccessToken: '' });
});

test('a log-out stands against a change of the profile that crosses it', async () => {
  await signIn(7);
  await Promise.all([app.UserManager.saveChangedDetails({ UserName: 'Ali' }), logOut()]);
  await Promise.all([logOut(), app.UserManager.saveChangedDetails({ UserName: 'Ali' })]);
  expect(await user()).toMatchObject({ userId: 0 });
});

test("the finger of a former user signs nobody else in, when its owner can't be read", async () => {
  await signIn(7);
  await app.BiometricAuth.setFingerprintAuthEnabled(7);
  await start('read open');
  await signIn(8);
  mockRefused = [];
  expect(await app.BiometricAuth.isFingerprintAuthEnabled()).toBe(false);
});

describe('a restart for another language', () => {
  const MINUTE = 60_000;

  test.each<[string, then: () => unknown, leads: boolean]>([
    ['leads back to the dashboard', () => start(), true],
    [
      'serves no start after it',
      () =>
        start()
          .then(() => app.isRestartToDashboard())
          .then(() => start()),
      false,
    ],
    [
      "leads no guest to the dashboard of somebody whom an earlier start couldn't sign out",
      () =>
        start('read open', 'write open', 'read secure', 'write secure')
          .then(logOut)
          .then(() => (mockRefused = []))
          .then(changeLanguage)
          .then(() => start()),
      false,
    ],
    [
      'that was broken off serves no later start',
      () => start().then(() => jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 2 * MINUTE)),
      false,
    ],
  ])('%s', async (_, then, leads) => {
    await signIn(7);
    await changeLanguage();
    await then();
    expect(await app.isRestartToDashboard()).toBe(leads);
    expect(await app.UserManager.getAppLanguageLocal()).toBe('ar');
  });

  test.each(['IsLanguageReset', 'RegistrationComplete'])('is known by %s alone, once', async (flag) => {
    await app.restartInLanguage('ar', 'sign-in');
    await start();
    expect(await app.isRestartToDashboard()).toBe(false);
    await signIn(7);
    mockStores.open.set(flag, '1');
    await start();
    expect(await app.isRestartToDashboard()).toBe(true);
    // The dashboard is a customer's, not a guest's.
    expect(app.AttachmentsTemps.isLoggedInUser).toBe(true);
    await start();
    expect(await app.isRestartToDashboard()).toBe(false);
  });
});

test("a language that can't be read is English, and nobody chooses it again", async () => {
  await app.UserManager.saveAppLanguageLocal('ar');
  await start('read open');
  expect([await app.UserManager.getAppLanguageLocal(), await app.UserManager.isLocalAppLanguageSelected()]).toEqual([
    'en',
    true,
  ]);
  await start();
  expect(await app.UserManager.getAppLanguageLocal()).toBe('ar');
});
