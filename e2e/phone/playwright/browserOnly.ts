export class BrowserOnly extends Error {
  /** Waiting doesn't help. */
  isFinal = true;

  constructor(what: string) {
    super(`Only a browser has ${what}. Do without it, or give the test { tag: '@browser' }.`);
  }
}

/** Whatever else is called on it fails, and says why. */
export const orBrowserOnly = <Target extends object>(name: string, target: Target) =>
  new Proxy(target, {
    get(_, key) {
      if (key in target || typeof key === 'symbol' || key === 'then') return Reflect.get(target, key);
      return () => {
        throw new BrowserOnly(`${name}.${key}()`);
      };
    },
  });
