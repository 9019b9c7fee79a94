import type { UserOtherData } from '@/app/replies/users';

import { deviceStore, secretStore } from './deviceStore';

const USER_INFO = 'UserInfo';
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

export const emptyUser: UserModel = {
  userId: 0,
  userLoginId: '',
  userPassword: '',
  userRememberMe: false,
  userAccessToken: '',
  userLogOut: true,
  userOtherData: {},
};

const ownerOf = ({ userId, userLoginId }: UserModel) => `${userId} ${userLoginId}`;

/** The password and the token go to the secure store, the rest of the record beside it. */
export async function writeUser(user: UserModel) {
  const { userPassword, userAccessToken, userOtherData, ...open } = user;
  const { Token, ...otherData } = userOtherData;
  const credentials = { owner: ownerOf(user), userPassword, userAccessToken, Token };
  await secretStore.set(CREDENTIALS, JSON.stringify(credentials));
  await deviceStore.set(USER_INFO, JSON.stringify({ ...open, userOtherData: otherData }));
}

/** Null when nobody is stored, undefined while that can't be told. */
export async function readUser(): Promise<UserModel | null | undefined> {
  const [open, secret] = [await deviceStore.get(USER_INFO), await secretStore.get(CREDENTIALS)];
  if (open === undefined || secret === undefined) return undefined;
  const stored = parseRecord(open);
  if (!stored) return null;
  const user: UserModel = { ...emptyUser, ...stored };
  // One of the two stores may have taken its part and the other not: nobody gets the secrets of somebody else.
  const { owner = ownerOf(user), Token, ...credentials } = parseRecord(secret) ?? {};
  if (owner !== ownerOf(user)) return user;
  return { ...user, ...credentials, userOtherData: { ...user.userOtherData, ...(Token !== undefined && { Token }) } };
}

function parseRecord(text: string | null) {
  try {
    const value = text && JSON.parse(text);
    return value && typeof value === 'object' ? value : null;
  } catch {
    return null;
  }
}
