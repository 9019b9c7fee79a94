// The debug log holds banners, addresses without their query, and statuses; never a value.
export const log = (...lines: unknown[]) => {
  if (__DEV__) console.log(...lines);
};

export const withoutQuery = (url: string) => url.split('?')[0];

/**
 * An error that the app has caught, with its stack. What else it carries, such as a reply, stays out.
 * The test build logs it too, and a test that did not provoke it fails (`provokes` in `e2e/support/test.ts`).
 */
export function logError(banner: string, error: unknown) {
  if (!__DEV__ && process.env.EXPO_PUBLIC_TEST_BUILD !== '1') return;
  if (!(error instanceof Error)) return console.error(banner);
  const { name, message, stack = '' } = error;
  // A parser quotes what it could not read.
  const summary = error instanceof SyntaxError ? name : `${name}: ${message}`;
  console.error(banner, summary, stack.replace(`${name}: ${message}`, ''));
}
