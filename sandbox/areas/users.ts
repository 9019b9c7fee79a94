import { randomUUID } from 'node:crypto';

import { answers, ok, refuse } from '../answers';
import type { User } from '../seed/users';

const INVALID_CREDENTIALS = 602;

const signsInAs = (loginName: string) => (user: User) =>
  loginName === user.profile.EmailID || loginName === user.profile.MobileNumber;

export const users = answers({
  LOGIN: ({ plain, store }) => {
    const user = store.users.find(signsInAs(plain.loginName));
    if (user?.password !== plain.password) return refuse(INVALID_CREDENTIALS);
    const Token = randomUUID();
    user.tokens.add(Token);
    return ok({ ...user.profile, Token });
  },

  CHECK_TOKEN_ACTIVE_STATUS: () => ok(),
});
