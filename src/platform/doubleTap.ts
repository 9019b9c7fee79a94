// The second half of a double tap never acts on what the first half opened: a tap that follows another so soon and so
// near that nobody can have looked in between counts only if it finds the same control. See `DoubleTapGuard`.

/** From the end of one tap to the beginning of the next. */
export const DOUBLE_TAP_TIME = 400;

/** How far, in points, the second half strays from the first. */
export const DOUBLE_TAP_REACH = { finger: 32, mouse: 5 };
