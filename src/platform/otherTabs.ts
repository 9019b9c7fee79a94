/** On a phone nobody else writes to the app's storage. */
export const onStoredByOtherTab = (_listener: () => void) => {};

/** Does the work while no other tab does any under that name. */
export const amongTabs = <Result>(_name: string, work: () => Promise<Result>) => work();

/** Nor is anybody signed in elsewhere. */
export const showSignedIn = (_isCustomer: boolean) => {};
export const isOpenElsewhere = () => false;
export const endOtherSessions = () => {};
export const onEndedByOtherTab = (_listener: () => void) => {};
