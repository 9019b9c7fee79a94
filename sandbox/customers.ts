import { randomUUID } from 'node:crypto';

import type { User } from './seed/users';
import type { Store } from './store';

/** An e-mail address or a mobile number in the one form in which they are compared. */
export const contactOf = (text: string) =>
  text
    .trim()
    .toLowerCase()
    .replace(/^(00|\+)?968(?=\d{8}$)/, '');

export const findUser = (store: Store, contact: string): User | undefined => {
  const wanted = contactOf(contact);
  return wanted
    ? store.users.find(({ profile }) =>
        [profile.EmailID, profile.MobileNumber].some((one) => contactOf(one) === wanted),
      )
    : undefined;
};

/** A sign-in ends the customer's session elsewhere. The reply is what the app keeps of its user. */
export function openSession(user: User) {
  user.token = randomUUID();
  return sessionOf(user);
}

/** The customer's record as it stands, with the token that is in use. */
export const sessionOf = ({ profile, token }: User) => ({ ...profile, Token: token ?? '' });
