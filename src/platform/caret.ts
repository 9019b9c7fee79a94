/** A phone keeps the caret in its place. */
export const keepCaret = (_event: object) => {};
