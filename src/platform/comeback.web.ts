/** Calls back when the tab returns to the front, or the connection does. Hands back what ends that. */
export function onComeback(listener: () => void) {
  const ending = new AbortController();
  const { signal } = ending;
  const onVisible = () => document.visibilityState === 'visible' && listener();
  document.addEventListener('visibilitychange', onVisible, { signal });
  addEventListener('online', listener, { signal });
  return () => ending.abort();
}
