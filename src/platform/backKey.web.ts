/** Browsers have no such key. */
export const onBackKey = (_answer: () => boolean) => () => {};
