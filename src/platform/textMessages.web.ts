/** Browsers read none. */
export const onTextMessage = (_read: (text: string) => void) => () => {};
