/*
 * Gives a user a new password, either after a one-time code spent on their contact or after the
 * current password is repeated. Both ways end in the same helper.
 */
import { answers, NOT_OK, ok, refuse } from '../answers';
import { findUser } from '../customers';
import { spendCode } from '../oneTimePasswords';
import type { User } from '../seed/users';

function setPassword(user: User, password: string) {
  user.password = password;
  user.profile.IsResetPassword = 0;
}

export const passwords = answers({
  RESET_PASSWORD_ENCRYPTION: (call) => {
    const { plain, store } = call;
    const user = findUser(store, plain.EmailORMobile);
    // The user is looked up first, so an unknown contact spends no code.
    if (!user || !spendCode(call, [plain.EmailORMobile])) return refuse(NOT_OK);
    setPassword(user, plain.Password);
    user.token = undefined;
    return ok(1);
  },

  CHANGE_PASSWORD_ENCRYPTION: ({ plain, user }) => {
    if (plain.CurrentPassword !== user.password) return ok(0);
    setPassword(user, plain.NewPassword);
    return ok(1);
  },
});
