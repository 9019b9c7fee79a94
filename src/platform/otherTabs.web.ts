/** Calls back when another tab has changed the storage that all of them share. */
export const onStoredByOtherTab = (listener: () => void) => addEventListener('storage', listener);

/** Does the work while no other tab does any under that name. A page without a secure address has no locks. */
export const amongTabs = <Result>(name: string, work: () => Promise<Result>): Promise<Result> =>
  navigator.locks ? navigator.locks.request(name, work) : work();
