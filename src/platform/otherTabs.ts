/** On a phone nobody else writes to the app's storage. */
export const onStoredByOtherTab = (_listener: () => void) => {};

/** Does the work while no other tab does any under that name. */
export const amongTabs = <Result>(_name: string, work: () => Promise<Result>) => work();
