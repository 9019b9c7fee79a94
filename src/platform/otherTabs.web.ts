/** Calls back when another tab has changed the storage that all of them share. */
export const onStoredByOtherTab = (listener: () => void) => addEventListener('storage', listener);
