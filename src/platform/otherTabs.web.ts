/** Calls back when another tab has changed the storage that all of them share. */
export const onStoredByOtherTab = (listener: () => void) => addEventListener('storage', listener);

/** Does the work while no other tab does any under that name. A page without a secure address has no locks. */
export const amongTabs = <Result>(name: string, work: () => Promise<Result>): Promise<Result> =>
  navigator.locks ? navigator.locks.request(name, work) : work();

const SESSION = 'SessionOfTabs';
let isSignedIn = false;

/** Where the browser refuses its storage, no two tabs share a customer. */
function tryTo<Result>(work: () => Result) {
  try {
    return work();
  } catch {
    return undefined;
  }
}

// A lock would tell it too, but Firefox keeps no page with a lock for the way back to it.
const note = (news: 'open' | 'left' | 'ended') => tryTo(() => localStorage.setItem(SESSION, news));
const noteOwn = (news: 'open' | 'left') => isSignedIn && note(news);
addEventListener('pagehide', () => noteOwn('left'));
addEventListener('pageshow', () => noteOwn('open'));

// One that was left says nothing of the others.
const onNews = (listener: (news: string | null) => void) =>
  addEventListener('storage', ({ key, newValue }) => key === SESSION && listener(newValue));
onNews((news) => news === 'left' && noteOwn('open'));

/** Lets new tabs know of a customer who is signed in at this one. */
export function showSignedIn(isCustomer: boolean) {
  isSignedIn = isCustomer;
  noteOwn('open');
}

/** Whether the tab of the customer who signed in last is still open. */
export const isOpenElsewhere = () => tryTo(() => localStorage.getItem(SESSION)) === 'open';

/** Ends the sessions at the other tabs, whoever signs in at this one. */
export const endOtherSessions = () => note('ended');
export const onEndedByOtherTab = (listener: () => void) => onNews((news) => news === 'ended' && listener());
