import AsyncStorage from '@react-native-async-storage/async-storage';

import { MyNavigation, type Caller } from '@/app/navigation/MyNavigation';
import type { UserOtherData } from '@/app/replies/users';
import { isIndividual } from '@/app/tables/customerTypes';
import { setLanguage } from '@/app/texts/Strings';
import { lineStart, setLayoutDirection } from '@/platform/direction';
import { emptyOwnFolder } from '@/platform/files';
import { logError } from '@/platform/log';
import { secrets } from '@/platform/secrets';

import { AttachmentsTemps } from './AttachmentsTemps';
import { BiometricAuth } from './BiometricAuth';
import { Session } from './Session';

export const LANG_CODE_EN = 'en';
export const LANG_CODE_AR = 'ar';
export const COUNTRY_CODE = '968';
export const IS_LANUGAGE_RESET = 'IsLanguageReset';

/** The address of a customer's photo, which the server sends as Base64. */
export const photoAddress = (base64: string) => `data:image/jpg;base64,${base64}`;

const USER_INFO = 'UserInfo';
const APP_LANGUAGE = 'AppLanguage';
const REGISTRATION_COMPLETE = 'RegistrationComplete';
const TOKEN_CHECK = 'TokenCheck';
const CREDENTIALS = 'UserCredentials';

/** `userOtherData` is the reply of the sign-in. */
export type UserModel = {
  userId: number;
  userLoginId: string;
  userPassword: string;
  userRememberMe: boolean;
  userAccessToken: string;
  userLogOut: boolean;
  userOtherData: UserOtherData;
};

export type SignInState = { userLoginId: string; password: string; rememberMe: boolean };

export const emptyUser: UserModel = {
  userId: 0,
  userLoginId: '',
  userPassword: '',
  userRememberMe: false,
  userAccessToken: '',
  userLogOut: true,
  userOtherData: {},
};

const isBlank = (value: unknown) => value == null || value === 'null' || String(value).trim() === '';

const getEmptyIfNull = <T>(value: T) => (isBlank(value) ? '' : value);
const isMissing = (value: unknown) => getEmptyIfNull(value) === '';
const isShorterThan = (length: number) => (value: unknown) => value == null || String(value).trim().length < length;

/** The one keeper of what the phone remembers about its user. */
export class UserManager {
  static SELECTED_APP_LANG = '';
  static textAlignment: 'left' | 'right' = 'left';
  static flexAlignment: 'flex-start' | 'flex-end' = 'flex-start';
  static textAlignTextLabel = lineStart;

  private static instance?: UserManager;

  static getInstance() {
    return (UserManager.instance ??= new UserManager());
  }

  setUserModel(user: UserModel): Promise<void> {
    return Session.inTurn(async () => {
      await writeUser(user);
      Session.belongTo(user.userId);
    });
  }

  getUserModel(): Promise<UserModel | null> {
    return Session.inTurn(async () => {
      const user = await readUser();
      return Session.accepts(user?.userId ?? 0) ? user : null;
    });
  }

  static async saveUserDetails(data: UserOtherData, form: SignInState): Promise<void> {
    const { UserID: userId = emptyUser.userId } = data;
    await BiometricAuth.keepForOwner(userId);
    await UserManager.getInstance().setUserModel({
      userId,
      userLoginId: form.userLoginId,
      userPassword: form.password,
      userRememberMe: form.rememberMe,
      userAccessToken: data.Token ?? '',
      userLogOut: false,
      userOtherData: data,
    });
  }

  /** After an accepted change of the user's data. What the reply left out stays as it was. */
  static async saveChangedDetails(changes: UserOtherData, userLoginId?: string): Promise<void> {
    const user = await UserManager.getInstance().getUserModel();
    // A late reply leaves a user who has signed out signed out.
    if (!user?.userId) return;
    const known = Object.entries(changes).filter(([, value]) => value !== undefined);
    await UserManager.saveUserDetails(
      { ...user.userOtherData, ...Object.fromEntries(known) },
      { userLoginId: userLoginId ?? user.userLoginId, password: user.userPassword, rememberMe: user.userRememberMe },
    );
  }

  /** After a change or a reset, so that the sign-in never offers a password that no longer holds. */
  static async replacePassword(userPassword: string): Promise<void> {
    const user = await UserManager.getInstance().getUserModel();
    if (user) await UserManager.getInstance().setUserModel({ ...user, userPassword });
  }

  static async saveUserDetailsAndMoveAhead(data: UserOtherData, form: SignInState, caller: Caller, replace = true) {
    await UserManager.saveUserDetails(data, form);
    const mustVerifyMobile =
      data.IsEmailVerified == 1 && isIndividual(data) && data.IsMigratedUser == 1 && data.IsMobileVerified == 0;
    if (mustVerifyMobile && replace) MyNavigation.goToForgotPassword(caller, true, data.MobileNumber);
    else if (replace) MyNavigation.goToDashboardParentTab(caller);
    else MyNavigation.clearStackAndGoToDashboard(caller);
  }

  static async logOutUser(caller: Caller, goToLogin = true): Promise<void> {
    const user = (await UserManager.getInstance().getUserModel()) ?? emptyUser;
    const keepsLogin = user.userRememberMe || (await BiometricAuth.isFingerprintAuthEnabled());
    if (!Session.isTakenOver) {
      await UserManager.getInstance().setUserModel({
        ...emptyUser,
        userLoginId: keepsLogin ? user.userLoginId : '',
        userPassword: keepsLogin ? user.userPassword : '',
        userRememberMe: user.userRememberMe === true,
      });
    }
    AttachmentsTemps.isERPRegisteredUser = false;
    AttachmentsTemps.resetAllData();
    emptyOwnFolder();
    if (goToLogin) MyNavigation.clearStackAndGoToLogin(caller);
  }

  /** A remembered session. */
  static async isUserLoggedIn(): Promise<boolean> {
    const user = await UserManager.getInstance().getUserModel();
    return !!user && user.userId !== 0 && user.userRememberMe && !user.userLogOut;
  }

  static async hasUserLoggedIn(): Promise<boolean> {
    return !!(await UserManager.getInstance().getUserModel())?.userId;
  }

  static async saveAppLanguageLocal(language: string, registrationComplete = ''): Promise<void> {
    UserManager.SELECTED_APP_LANG = language;
    await AsyncStorage.setItem(APP_LANGUAGE, language);
    await AsyncStorage.setItem(REGISTRATION_COMPLETE, registrationComplete);
    await UserManager.setRTL(language);
  }

  static async getAppLanguageLocal(): Promise<string> {
    const language = (await AsyncStorage.getItem(APP_LANGUAGE)) || LANG_CODE_EN;
    UserManager.SELECTED_APP_LANG = language;
    await UserManager.setRTL(language);
    return language;
  }

  static async isLocalAppLanguageSelected(): Promise<boolean> {
    const stored = await AsyncStorage.getItem(APP_LANGUAGE);
    return !!stored && stored !== 'null';
  }

  static isLangRTL() {
    return UserManager.SELECTED_APP_LANG === LANG_CODE_AR;
  }

  /** As the server takes it. */
  static get languageCode() {
    return UserManager.isLangRTL() ? 'AR' : 'EN';
  }

  static async setRTL(language: string): Promise<void> {
    const isRTL = language === LANG_CODE_AR;
    UserManager.textAlignment = isRTL ? 'right' : 'left';
    UserManager.flexAlignment = isRTL ? 'flex-end' : 'flex-start';
    setLayoutDirection(isRTL);
    await setLanguage(isRTL ? LANG_CODE_AR : LANG_CODE_EN);
  }

  /** Mirrors an icon that points along the line. */
  static getIconRotation() {
    return { transform: [{ rotateY: UserManager.isLangRTL() ? '180deg' : '0deg' }] };
  }

  static setLanguageReset(flag: string) {
    return AsyncStorage.setItem(IS_LANUGAGE_RESET, flag);
  }

  static async getLanguageReset(): Promise<string | 0> {
    return (await AsyncStorage.getItem(IS_LANUGAGE_RESET)) ?? 0;
  }

  static getRegistrationCompleteFlag() {
    return AsyncStorage.getItem(REGISTRATION_COMPLETE);
  }

  static unsetRegistrationCompleteFlag() {
    return AsyncStorage.setItem(REGISTRATION_COMPLETE, '');
  }

  static async isTokenCheckDone(): Promise<boolean> {
    return !['', 'null', '0'].includes((await AsyncStorage.getItem(TOKEN_CHECK)) ?? '');
  }

  static setTokenCheckDone(value: unknown) {
    return AsyncStorage.setItem(TOKEN_CHECK, String(value).trim());
  }

  static getEmptyIfNull = getEmptyIfNull;
  static getMobile = getEmptyIfNull;
  static getEmail = getEmptyIfNull;
  static getNationalId = getEmptyIfNull;
  static getName = getEmptyIfNull;
  static getNameInArabic = getEmptyIfNull;

  static isMobileEditable = isShorterThan(7);
  static isEmailEditable = isShorterThan(5);
  static isNationalIdEditable = isMissing;
  static isNameEditable = isMissing;
  static isArabicNameEditable = isMissing;

  static getMobileNumberWithoutCountryCode(value: unknown): string {
    const text = value == null ? '' : String(value);
    const isLong = (number: string) => number.trim().length > 8;
    const withoutZeros = isLong(text) ? text.replace(/^0+/, '') : text;
    return withoutZeros.startsWith(COUNTRY_CODE) && isLong(withoutZeros)
      ? withoutZeros.slice(COUNTRY_CODE.length)
      : withoutZeros;
  }
}

const readCredentials = () =>
  secrets.get(CREDENTIALS).catch((error) => {
    logError('The secure store could not be read', error);
    return null;
  });

/**
 * The password and the token go to the secure store, the rest of the record beside it.
 * They belong together: when the second write fails, what was stored before stays whole.
 */
async function writeUser({ userPassword, userAccessToken, userOtherData, ...open }: UserModel) {
  const { Token, ...otherData } = userOtherData;
  const before = await readCredentials();
  await secrets.set(CREDENTIALS, JSON.stringify({ userPassword, userAccessToken, Token }));
  try {
    await AsyncStorage.setItem(USER_INFO, JSON.stringify({ ...open, userOtherData: otherData }));
  } catch (error) {
    await secrets.set(CREDENTIALS, before ?? '');
    throw error;
  }
}

async function readUser(): Promise<UserModel | null> {
  const stored = parseRecord(await AsyncStorage.getItem(USER_INFO));
  if (!stored) return null;
  const { Token, ...credentials } = parseRecord(await readCredentials()) ?? {};
  const userOtherData = { ...stored.userOtherData, ...(Token !== undefined && { Token }) };
  return { ...emptyUser, ...stored, ...credentials, userOtherData };
}

function parseRecord(text: string | null) {
  try {
    const value = text && JSON.parse(text);
    return value && typeof value === 'object' ? value : null;
  } catch {
    return null;
  }
}
