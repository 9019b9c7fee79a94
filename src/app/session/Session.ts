import { newQueue } from '@/app/helpers/newQueue';

/** 0 is a guest. Unknown until the stored user has been read. */
let userId: number | undefined;

/**
 * The time from one change of the user to the next. The tabs of a browser share the stored user, but not the
 * session: a tab knows only the user whom it found at its start or has stored itself.
 */
export const Session = {
  /** Counts the changes. */
  number: 0,

  /** The stored user has signed in at another tab, and is not this one's to use or to sign out. */
  isTakenOver: false,

  /** The root drops the screens. */
  onEndedElsewhere: () => {},

  /** Reads and writes of the stored user take turns, so that none sees half of another. */
  inTurn: newQueue(),

  belongTo(id: number) {
    if (userId !== undefined && userId !== id) Session.number++;
    userId = id;
    Session.isTakenOver = false;
  },

  /** Whether the stored user is this session's. When another tab has removed or replaced its own, it ends. */
  accepts(storedId: number) {
    userId ??= storedId;
    if (userId && userId !== storedId) {
      Session.belongTo(0);
      Session.onEndedElsewhere();
    }
    Session.isTakenOver = userId !== storedId;
    return !Session.isTakenOver;
  },
};
