/*
 * Covers how the app opens: with no language chosen, in each language, offline, and with faulty
 * replies to its request for common data. The offline and fault tests end at the sign-in screen,
 * which shows that the start recovers. Faults and page scripts are set before `goto`, since the
 * start sends its request at once.
 */
import type { Fault } from '../sandbox/faults';
import { expect, inEachLanguage, test } from './support/test';

test.describe('a first start', () => {
  // With null no language is preset, so the app has to ask.
  test.use({ language: null });

  test('asks for the language', async ({ page }) => {
    await page.goto('/');
    await expect(page.getByText('SelectLanguageScreen')).toBeVisible();
  });
});

inEachLanguage((language) => {
  test('a later start opens the sign-in', async ({ page }) => {
    await page.goto('/');
    await expect(page.getByText('LoginScreen')).toBeVisible();
    await expect(page.locator('html')).toHaveAttribute('dir', language === 'ar' ? 'rtl' : 'ltr');
  });

  test('without a network it says so, and goes on once there is one', async ({ page, context, texts }) => {
    await page.goto('/');
    // The network is cut after the page itself has loaded, because offline it couldn't be opened
    // at all.
    await context.setOffline(true);
    const dialog = page.getByRole('dialog');
    await expect(dialog).toContainText(texts.err_msg_connectionError);
    await dialog.getByRole('button', { name: texts.ok }).click();
    // Waiting for the dialog to go first makes sure that the next line sees a new one, raised by
    // another failed attempt.
    await expect(dialog).toBeHidden();
    await expect(dialog).toBeVisible();
    await context.setOffline(false);
    await dialog.getByRole('button', { name: texts.ok }).click();
    await expect(page.getByText('LoginScreen')).toBeVisible();
  });
});

/**
 * The keys become part of the test titles, and the operation is added in the loop. The last delay,
 * ten minutes, outlasts the request's time limit.
 */
const badReplies: Record<string, Omit<Fault, 'operation'>> = {
  'an HTML page': { body: '<html><body>Service unavailable</body></html>' },
  'a server error': { httpStatus: 500, data: 'Out of order' },
  'a dropped connection': { drop: true },
  'a row of another shape': { data: ['closed'] },
  'no reply at all': { delayMs: 600_000 },
};

for (const [name, fault] of Object.entries(badReplies)) {
  test(`it opens in spite of ${name} where the common data should be`, async ({ page, sandbox }) => {
    await sandbox.fault({ operation: 'GET_COMMON_DATA', ...fault });
    await page.addInitScript(speedUpTimeLimits);
    await page.goto('/');
    await expect(page.getByText('LoginScreen')).toBeVisible();
    // One entry shows that the app opens without asking a second time.
    expect(await sandbox.journal('GET_COMMON_DATA')).toHaveLength(1);
  });
}

/** A request gives up after 2 s where it would after a minute. */
function speedUpTimeLimits() {
  // Runs inside the page, so it can't use variables from this module. It keeps the built-in
  // property and divides what is set: 60,000 ms becomes 2,000.
  const timeout = Object.getOwnPropertyDescriptor(XMLHttpRequest.prototype, 'timeout')!;
  Object.defineProperty(XMLHttpRequest.prototype, 'timeout', {
    ...timeout,
    set(limit: number) {
      timeout.set!.call(this, limit / 30);
    },
  });
}
