import type { Caller } from '@/app/navigation/MyNavigation';

/** The key of a page that is shown over the gallery, which has no stack of routes. */
export const PAGE = 'page';

/** What such a page takes for the stack: leaving it calls `leave`, and so does opening another unless `open` is given. */
export const pageNavigation = (
  leave: () => void,
  open: Caller['navigation']['navigate'] = leave,
): Caller['navigation'] => ({
  navigate: open,
  dispatch: leave,
  getState: () => ({ key: 'gallery', routes: [{ key: 'gallery' }, { key: PAGE }] }),
});
