/*
 * Signs users in by password or by a biometric option, both ending in the same step, which opens a
 * session unless the user carries a refusal.
 */
import type { UserOtherData } from '@/app/replies/users';

import { answers, done, INVALID_CREDENTIALS, ok, refuse } from '../answers';
import { findUser, openSession } from '../customers';
import type { User } from '../seed/users';

/**
 * A refusal is still an ok answer; UserID 0 is what tells it from a session.
 */
const signIn = (user: User) =>
  ok<UserOtherData>(user.refusal ? { UserID: 0, Outmessage: user.refusal } : openSession(user));

export const users = answers({
  LOGIN: ({ plain, store }) => {
    const user = findUser(store, plain.loginName);
    return user?.password === plain.password ? signIn(user) : refuse(INVALID_CREDENTIALS);
  },

  LOGIN_TOUCH_ID_FACE_ID: ({ plain, store }) => {
    const user = findUser(store, plain.loginName);
    // The same option must be both sent as 'true' and switched on in the profile.
    const isRegistered = (['TouchID', 'FaceID'] as const).some(
      (option) => plain[option] === 'true' && user?.profile[option],
    );
    return user && isRegistered
      ? signIn(user)
      : ok({ UserID: 0, Outmessage: 'Biometric sign-in is not switched on for this account.' });
  },

  CHECK_TOKEN_ACTIVE_STATUS: () => done,
});
