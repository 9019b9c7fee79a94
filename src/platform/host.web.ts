// The sandbox serves the browser build, so its address is the page's own.
export const defaultHost = typeof location === 'undefined' ? '' : location.origin;
