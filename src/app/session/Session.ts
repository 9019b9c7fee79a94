import { newQueue } from '@/app/helpers/newQueue';
import { showSignedIn } from '@/platform/otherTabs';

import { emptyUser, type UserModel } from './storedUser';

/**
 * The time from one change of the user to the next. The tabs of a browser share the stored user, but not the
 * session: a tab knows only the user whom it found at its start or has stored itself.
 */
export const Session = {
  /** Counts the changes. */
  number: 0,

  /** Who uses the app. For a guest it is the empty record, and so it is until the stored user has been read. */
  user: emptyUser,
  hasBeenRead: false,

  /** Missing for a guest. */
  get signedInUser() {
    return Session.user.userId ? Session.user : undefined;
  },

  /** The root drops the screens. */
  onEndedElsewhere: () => {},

  /**
   * Whose session another tab has ended, until the sign-in tells him and offers his login id, if he wanted it remembered.
   * It has no password: he may have had that forgotten since, at the other tab.
   */
  endedUser: undefined as UserModel | undefined,

  /** What reads and changes the stored user takes turns, so that none sees half of another. */
  inTurn: newQueue(),

  belongTo(user: UserModel) {
    if (Session.hasBeenRead && Session.user.userId !== user.userId) Session.number++;
    Session.user = user;
    Session.hasBeenRead = true;
    showSignedIn(!!user.userId);
  },

  /** Takes over what is stored of its own user, and ends when another tab has removed or replaced him. */
  follow(stored: UserModel) {
    if (!Session.hasBeenRead) Session.belongTo(stored);
    const { userId } = Session.user;
    if (userId && userId !== stored.userId) {
      Session.endedUser = { ...Session.user, userPassword: '' };
      Session.belongTo(emptyUser);
      Session.onEndedElsewhere();
    }
    if (Session.user.userId === stored.userId) Session.user = stored;
  },
};
