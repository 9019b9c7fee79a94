import { isSet, isUnset } from '@/app/helpers/JsonHelpers';
import { MyNavigation, type Caller } from '@/app/navigation/MyNavigation';
import type { UserOtherData } from '@/app/replies/users';
import { isIndividual } from '@/app/tables/customerTypes';
import { setLanguage } from '@/app/texts/Strings';
import { lineStart, setLayoutDirection } from '@/platform/direction';
import { emptyOwnFolder } from '@/platform/files';
import { endOtherSessions, isOpenElsewhere } from '@/platform/otherTabs';

import { AttachmentsTemps } from './AttachmentsTemps';
import { BiometricAuth } from './BiometricAuth';
import { deviceStore } from './deviceStore';
import { Session } from './Session';
import { emptyUser, readUser, writeUser, type UserModel } from './storedUser';

export { emptyUser, type UserModel };

export const LANG_CODE_EN = 'en';
export const LANG_CODE_AR = 'ar';
export const COUNTRY_CODE = '968';
export const IS_LANUGAGE_RESET = 'IsLanguageReset';

/** The address of a customer's photo, which the server sends as Base64. */
export const photoAddress = (base64: string) => `data:image/jpg;base64,${base64}`;

const APP_LANGUAGE = 'AppLanguage';
const REGISTRATION_COMPLETE = 'RegistrationComplete';
const TOKEN_CHECK = 'TokenCheck';

export type SignInState = { userLoginId: string; password: string; rememberMe: boolean };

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

  /** Whether this new tab has found a customer signed in at another one, and left him so. */
  private static leavesOtherTab = false;

  static getInstance() {
    return (UserManager.instance ??= new UserManager());
  }

  setUserModel(user: UserModel): Promise<void> {
    return Session.inTurn(() => keepUser(user));
  }

  getUserModel(): Promise<UserModel | null> {
    return Session.inTurn(async () => (await currentUser()) ?? null);
  }

  /** Learns who is stored. When another tab has removed or replaced this session's user, it ends. */
  static async syncSession() {
    await Session.inTurn(currentUser);
  }

  static async saveUserDetails(data: UserOtherData, form: SignInState): Promise<void> {
    await BiometricAuth.keepForOwner(data.UserID ?? emptyUser.userId);
    if (UserManager.leavesOtherTab) endOtherSessions();
    UserManager.leavesOtherTab = false;
    await UserManager.getInstance().setUserModel(signedInUser(data, form));
  }

  /** After an accepted change of the user's data. What the reply left out stays as it was. */
  static saveChangedDetails(changes: UserOtherData, userLoginId?: string): Promise<void> {
    const known = Object.entries(changes).filter(([, value]) => value !== undefined);
    return changeUser((user) => {
      // A late reply leaves a user who has signed out signed out.
      if (!user.userId) return undefined;
      const { userPassword: password, userRememberMe: rememberMe } = user;
      const data = { ...user.userOtherData, ...Object.fromEntries(known) };
      return signedInUser(data, { userLoginId: userLoginId ?? user.userLoginId, password, rememberMe });
    });
  }

  /** After a change, so that the sign-in never offers a password that no longer holds. */
  static replacePassword(userPassword: string): Promise<void> {
    return changeUser((user) => ({ ...user, userPassword }));
  }

  /** After a reset, which may be somebody else's on the same phone. */
  static forgetPasswordOf(loginId: string): Promise<void> {
    const nameOf = (id: string) => UserManager.getMobileNumberWithoutCountryCode(id).trim().toLowerCase();
    return changeUser((user) =>
      nameOf(user.userLoginId) === nameOf(loginId) ? { ...user, userPassword: '' } : undefined,
    );
  }

  static async saveUserDetailsAndMoveAhead(data: UserOtherData, form: SignInState, caller: Caller, replace = true) {
    await UserManager.saveUserDetails(data, form);
    const mustVerifyMobile =
      isSet(data.IsEmailVerified) && isIndividual(data) && isSet(data.IsMigratedUser) && isUnset(data.IsMobileVerified);
    if (mustVerifyMobile && replace) MyNavigation.goToForgotPassword(caller, true, data.MobileNumber);
    else if (replace) MyNavigation.goToDashboardParentTab(caller);
    else MyNavigation.clearStackAndGoToDashboard(caller);
  }

  /** The sign-in lets nobody past before the log-out is complete, so it opens at once. */
  static async logOutUser(caller: Caller, goToLogin = true): Promise<void> {
    if (goToLogin) MyNavigation.clearStackAndGoToLogin(caller);
    const isFingerOn = await BiometricAuth.isFingerprintAuthEnabled();
    await Session.inTurn(async () => {
      const user = await currentUser();
      if (user === undefined) Session.belongTo(emptyUser);
      else await keepUser(signedOutUser(user ?? emptyUser, isFingerOn));
    });
    AttachmentsTemps.isERPRegisteredUser = false;
    AttachmentsTemps.resetAllData();
    emptyOwnFolder();
  }

  /**
   * Signs out whom the sign-in finds, and hands him back. Somebody who is signed in at another tab stays so until anybody
   * goes on from here, and a new tab is nobody's till then.
   */
  static async openSignIn(caller: Caller): Promise<UserModel> {
    const other = !Session.hasBeenRead && isOpenElsewhere() && (await Session.inTurn(readUser));
    if (other && other.userId) {
      Session.belongTo(emptyUser);
      UserManager.leavesOtherTab = true;
      return other;
    }
    const stored = await UserManager.getInstance().getUserModel();
    const user = Session.endedUser ?? stored ?? emptyUser;
    Session.endedUser = undefined;
    await UserManager.logOutUser(caller, false);
    return user;
  }

  /** Before another page opens from the sign-in. */
  static async leaveSignIn(caller: Caller) {
    if (!UserManager.leavesOtherTab) return;
    UserManager.leavesOtherTab = false;
    // As if the tab opened only now.
    Session.hasBeenRead = false;
    await UserManager.logOutUser(caller, false);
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
    await deviceStore.set(APP_LANGUAGE, language);
    await deviceStore.set(REGISTRATION_COMPLETE, registrationComplete);
    await UserManager.setRTL(language);
  }

  static async getAppLanguageLocal(): Promise<string> {
    const language = (await deviceStore.get(APP_LANGUAGE)) || LANG_CODE_EN;
    UserManager.SELECTED_APP_LANG = language;
    await UserManager.setRTL(language);
    return language;
  }

  /** Also while that can't be told: nobody chooses twice. */
  static async isLocalAppLanguageSelected(): Promise<boolean> {
    const stored = await deviceStore.get(APP_LANGUAGE);
    return stored === undefined || (!!stored && stored !== 'null');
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
    return deviceStore.set(IS_LANUGAGE_RESET, flag);
  }

  static async getLanguageReset(): Promise<string | 0> {
    return (await deviceStore.get(IS_LANUGAGE_RESET)) ?? 0;
  }

  static getRegistrationCompleteFlag() {
    return deviceStore.get(REGISTRATION_COMPLETE);
  }

  static unsetRegistrationCompleteFlag() {
    return deviceStore.set(REGISTRATION_COMPLETE, '');
  }

  static async isTokenCheckDone(): Promise<boolean> {
    return !['', 'null', '0'].includes((await deviceStore.get(TOKEN_CHECK)) ?? '');
  }

  static setTokenCheckDone(value: unknown) {
    return deviceStore.set(TOKEN_CHECK, String(value).trim());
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

function signedInUser(data: UserOtherData, form: SignInState): UserModel {
  return {
    userId: data.UserID ?? emptyUser.userId,
    userLoginId: form.userLoginId,
    userPassword: form.password,
    userRememberMe: form.rememberMe,
    userAccessToken: data.Token ?? '',
    userLogOut: false,
    userOtherData: data,
  };
}

/** What the sign-in finds of the last user. */
const signedOutUser = ({ userLoginId, userPassword, userRememberMe }: UserModel, isFingerOn: boolean): UserModel => ({
  ...emptyUser,
  ...((userRememberMe || isFingerOn) && { userLoginId, userPassword }),
  userRememberMe: userRememberMe === true,
});

/** Null when nobody is stored, undefined when it is somebody unknown or of another tab, whom nobody here may overwrite. */
async function currentUser(): Promise<UserModel | null | undefined> {
  const stored = await readUser();
  if (stored === undefined) return undefined;
  const user = stored ?? emptyUser;
  Session.follow(user);
  return Session.user === user ? stored : undefined;
}

/** The session changes first, whatever the store makes of it. */
async function keepUser(user: UserModel) {
  Session.belongTo(user);
  await writeUser(user);
}

/** Reads and writes in one turn, so that no log-out in between is undone. */
const changeUser = (change: (user: UserModel) => UserModel | undefined) =>
  Session.inTurn(async () => {
    const user = await currentUser();
    const changed = user && change(user);
    if (changed) await keepUser(changed);
  });
