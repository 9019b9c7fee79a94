/** On a phone nobody else writes to the app's storage. */
export const onStoredByOtherTab = (_listener: () => void) => {};
