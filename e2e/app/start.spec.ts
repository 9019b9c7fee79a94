import type { Page, Route } from '@playwright/test';

import { encipher } from '../../sandbox/cipher';
import type { Fault } from '../../sandbox/faults';
import { button, isAt, press, radio } from '../support/page';
import { expect, FAILED_CALL, inBrowser, inEachLanguage, test, textsIn, type Texts } from '../support/test';

// The script of a bare app, as `npm run bench` gives it.
const BARE_APP_KB = 928;

test.describe('a first start', () => {
  test.use({ language: null });

  for (const [language, name] of [
    ['en', 'English'],
    ['ar', 'العربية'],
  ] as const) {
    test(`asks for the language, and goes on in ${name}`, async ({ page }) => {
      await page.goto('/');
      await radio(page, name).click();
      await press(page, textsIn[language].continue);
      await expect(button(page, textsIn[language].login)).toBeVisible();
      if (inBrowser) await expect(page.locator('html')).toHaveAttribute('dir', language === 'ar' ? 'rtl' : 'ltr');
      await page.reload();
      await expect(button(page, textsIn[language].login)).toBeVisible();
    });
  }
});

inEachLanguage((language) => {
  test('the sign-in leaves the app enciphered and in its order', async ({ signIn, page, sandbox, texts }) => {
    await signIn('99123456', ' Abc12345 ');
    await expect(page.getByRole('dialog')).toContainText(texts.err_msg_login_error);
    expect(await sandbox.received('LOGIN')).toEqual([
      ['loginName', '96899123456'],
      ['password', ' Abc12345 '],
      ['language', language],
    ]);
    const [{ parts }] = await sandbox.journal('LOGIN');
    expect(parts[0]).toHaveProperty('value', encipher('96899123456'));
  });

  test('the first screen loads little, and has one typeface', { tag: '@browser' }, async ({ page, texts }) => {
    await page.goto('/');
    await expect(button(page, texts.login)).toBeVisible();
    const scripts = await page.evaluate(() =>
      (performance.getEntriesByType('resource') as PerformanceResourceTiming[])
        .filter(({ name }) => name.endsWith('.js'))
        .map(({ decodedBodySize, encodedBodySize }) => ({ decodedBodySize, encodedBodySize })),
    );
    const kilobytes = (size: keyof (typeof scripts)[0]) =>
      scripts.reduce((sum, script) => sum + script[size], 0) / 1024;
    expect(kilobytes('decodedBodySize')).toBeLessThan(1.25 * BARE_APP_KB);
    expect(kilobytes('encodedBodySize')).toBeLessThan(0.4 * BARE_APP_KB);

    await press(page, texts.login);
    const families = await page
      .locator('[dir=auto], input')
      .evaluateAll((all) => all.map((one) => getComputedStyle(one).fontFamily));
    expect(families.filter((family) => family.includes('system'))).toEqual([]);
  });

  test('without a network it says so, and goes on once there is one', async ({ page, context, texts, provokes }) => {
    provokes(FAILED_CALL);
    await page.goto('/');
    await context.setOffline(true);
    const dialog = page.getByRole('dialog');
    await expect(dialog).toContainText(texts.err_msg_connectionError);
    await dialog.getByRole('button', { name: texts.ok }).click();
    await expect(dialog).toBeHidden();
    await expect(dialog).toBeVisible();
    await context.setOffline(false);
    await dialog.getByRole('button', { name: texts.ok }).click();
    await expect(button(page, texts.login)).toBeVisible();
  });
});

test.describe('before its script has come', { tag: '@browser' }, () => {
  const script = '**/index-*.js';

  for (const [what, meet] of [
    ['got lost', (route: Route) => route.abort()],
    ['stays away', () => {}],
  ] as const) {
    test(`the page shows the app's name, and loads it again where that ${what}`, async ({ page, texts, provokes }) => {
      provokes(FAILED_CALL);
      await page.clock.install();
      await page.route(script, meet, { times: 1 });
      await page.goto('/', { waitUntil: 'commit' });
      await expect(page.locator('#img_sefo_splash_logo')).toBeVisible();
      if (what === 'stays away') await page.clock.runFor(30_000);
      await press(page, new RegExp(texts.reload_app));
      await expect(button(page, texts.login)).toBeVisible();
    });
  }
});

test.describe('a screen whose code has still to come', { tag: '@browser' }, () => {
  const code = '**/RegistrationScreen-*.js';
  const NO_CODE = /^No code for: RegistrationScreen/;
  const opened = (page: Page, texts: Texts) => page.getByRole('heading', { name: texts.register });

  test.beforeEach(async ({ page, texts }) => {
    await page.goto('/');
    await expect(button(page, texts.login)).toBeVisible();
  });

  test('shows a spinner and a way back', async ({ page, texts }) => {
    await page.route(code, () => {});
    await press(page, texts.register);
    await expect(page.getByRole('progressbar', { name: texts.please_wait })).toBeVisible();
    await press(page, texts.back);
    await isAt(page, 'LoginScreen');
  });

  test('asks for a network again and again, and opens once there is one', async ({
    page,
    context,
    texts,
    provokes,
  }) => {
    provokes(FAILED_CALL, NO_CODE);
    await context.setOffline(true);
    await press(page, texts.register);
    await press(page, texts.try_again);
    await expect(page.getByRole('alert')).toHaveText(texts.err_msg_connectionError);
    await context.setOffline(false);
    await expect(opened(page, texts)).toBeVisible();
  });

  for (const [what, reply] of [
    ['nothing', { status: 404 }],
    ['its front page', { contentType: 'text/html', body: '<html></html>' }],
  ] as const) {
    test(`offers to load the app anew when the site has ${what} in its place`, async ({ page, texts, provokes }) => {
      provokes(FAILED_CALL, NO_CODE, /^Uncaught SyntaxError/);
      await page.route(code, (route) => route.fulfill(reply));
      await press(page, texts.register);
      await expect(page.getByRole('alert')).toHaveText(texts.reload_app_msg);
      await page.unroute(code);
      await Promise.all([page.waitForEvent('load'), press(page, texts.reload_app)]);
      await press(page, texts.register);
      await expect(opened(page, texts)).toBeVisible();
    });
  }
});

test(
  'a sign-in whose next step has moved with a new version loads the app anew',
  { tag: '@browser' },
  async ({ page, signIn, texts, provokes }) => {
    provokes(FAILED_CALL, /^No code for: IdentityCheck/);
    const code = '**/IdentityCheck-*.js';
    await page.route(code, (route) => route.fulfill({ status: 404 }));
    await signIn('99765432');
    await expect(page.getByRole('dialog')).toContainText(texts.reload_app_msg);
    await page.unroute(code);
    await Promise.all([page.waitForEvent('load'), press(page, texts.ok)]);
    await signIn('99765432');
    await expect(page.getByRole('dialog')).toContainText(texts.verification_details);
  },
);

const badReplies: Record<string, Omit<Fault, 'operation'>> = {
  'an HTML page': { body: '<html><body>Service unavailable</body></html>' },
  'a server error': { httpStatus: 500, data: 'Out of order' },
  'a dropped connection': { drop: true },
  'a row of another shape': { data: ['closed'] },
  'a row without a version': { data: [{}] },
  'no reply at all': { delayMs: 600_000 },
};

for (const [name, fault] of Object.entries(badReplies)) {
  test(`it opens in spite of ${name} where the common data should be`, async ({ page, sandbox, texts }) => {
    await sandbox.fault({ operation: 'GET_COMMON_DATA', ...fault });
    if (inBrowser) await page.addInitScript(speedUpTimeLimits);
    await page.goto('/');
    await expect(button(page, texts.login)).toBeVisible({ timeout: 70_000 });
    expect(await sandbox.journal('GET_COMMON_DATA')).toHaveLength(1);
  });
}

for (const [version, dialogs] of [
  ['1.0.3', 0],
  ['1.1.0', 1],
] as const) {
  test(
    `with 1.0.0 installed, a mandatory ${version} ${dialogs ? 'lies over' : 'does not cover'} the sign-in`,
    { tag: '@phone' },
    async ({ page, sandbox, texts }) => {
      const update = { AndroidVersion: version, IOSVersion: version, isUpdateAndroid: 'Yes', isUpdateIOS: 'Yes' };
      await sandbox.fault({ operation: 'GET_COMMON_DATA', data: [update] });
      await page.goto('/');
      await expect(page.getByText(texts.forgot_your_password)).toBeVisible();
      await expect(page.getByRole('dialog', { name: texts.title_app_update })).toHaveCount(dialogs);
      await expect(button(page, texts.later)).toBeHidden();
    },
  );
}

test(
  'a browser that keeps nothing for the page still lets guests in',
  { tag: '@browser' },
  async ({ page, texts, provokes }) => {
    provokes(/SecurityError/);
    await page.addInitScript(() => {
      Object.defineProperty(window, 'localStorage', {
        get() {
          throw new DOMException('Denied', 'SecurityError');
        },
      });
    });
    await page.goto('/');
    await press(page, texts.continue_as_guest_user);
    await expect(page.getByRole('tab', { name: texts.home })).toBeVisible();
  },
);

/** A request gives up after 2 s where it would after a minute. */
function speedUpTimeLimits() {
  const timeout = Object.getOwnPropertyDescriptor(XMLHttpRequest.prototype, 'timeout')!;
  Object.defineProperty(XMLHttpRequest.prototype, 'timeout', {
    ...timeout,
    set(limit: number) {
      timeout.set!.call(this, limit / 30);
    },
  });
}
