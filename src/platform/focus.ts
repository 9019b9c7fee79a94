// Phones give the focus of their screen readers back by themselves.
export const rememberFocus = () => {};
export const dropFocus = () => {};
export const returnFocus = () => {};
