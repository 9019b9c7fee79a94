/*
 * Checks who counts as signed in when sessions end, change hands or meet in several tabs, and that
 * no session outlives its end. Pages of one browser context share their localStorage, so a second
 * page acts as another tab of the same browser. The tests drive the app through the helpers below
 * and read the outcome from the login screen, from the drawer or from the sandbox's journal. The
 * phone tests set a hook on the secure store that makes it refuse or never answer.
 */
import type { Page, Route } from '@playwright/test';

import { PASSWORD } from '../../sandbox/seed/users';
import { button, checkbox, closeDialog, enterAsGuest, field, isAt, openTab, press } from '../support/page';
import { COMPANY, expect, test, type Texts } from '../support/test';

/**
 * The drawer offers a log-out to a customer and a login to a guest, which is how the tests tell
 * whom a tab takes its user for.
 */
async function openDrawer(page: Page, texts: Texts) {
  await openTab(page, texts.home);
  await press(page, texts.menu);
}

/**
 * Doesn't wait for the outcome, so it serves for refused sign-ins too. The caller waits for the
 * screen or the dialog it expects.
 */
async function logIn(page: Page, texts: Texts, loginId: string, password = PASSWORD) {
  await field(page, texts.gsm_email_id).fill(loginId);
  await field(page, texts.password).fill(password);
  await press(page, texts.login);
}

async function signInAsCompany(page: Page, texts: Texts) {
  await logIn(page, texts, COMPANY);
  await isAt(page, 'DashboardDrawerScreen');
}

test('a dashboard that was closed by a log-out asks for nothing more', async ({ page, sandbox, signIn, texts }) => {
  // Resolves with the first such request and doesn't let it go on, so the dashboard is still
  // waiting for it when the customer logs out.
  const firstCall = new Promise<Route>((hold) => page.route('**/GetMyTasks', hold));
  await signIn();
  const held = await firstCall;
  await openDrawer(page, texts);
  await press(page, texts.log_out);
  await isAt(page, 'LoginScreen');
  // The wait for the response starts together with the release, so a quick answer isn't missed.
  await Promise.all([page.waitForResponse('**/GetMyTasks'), held.continue()]);

  // The refused login marks the end of the span to examine: anything the closed dashboard still
  // sent would stand before it in the journal.
  await logIn(page, texts, '99123456', 'Wrong123');
  await expect(page.getByRole('dialog')).toContainText(texts.err_msg_login_error);
  const sent = (await sandbox.journal()).flatMap(({ operation }) => operation);
  // From the held call on, nothing but the login may follow. If that call were missing, indexOf
  // would give -1, the slice would be the last entry alone, and the comparison would fail.
  expect(sent.slice(sent.indexOf('GET_PENDING_TASK'))).toEqual(['GET_PENDING_TASK', 'LOGIN']);
});

test(
  "a tab ends its session when another one takes over, says so, and never acts in that one's name",
  { tag: '@browser' },
  async ({ page, context, signIn, texts }) => {
    await signIn();
    await isAt(page, 'DashboardDrawerScreen');

    const other = await context.newPage();
    await other.goto('/');
    await signInAsCompany(other, texts);
    // Nothing was done in this tab: the sign-in in the other one has ended its session.
    await isAt(page, 'LoginScreen');
    await expect(page.getByRole('dialog')).toContainText(texts.err_msg_token_expired);
    await closeDialog(page, texts);

    await press(page, texts.continue_as_guest_user);
    await isAt(page, 'DashboardDrawerScreen');
    await openDrawer(page, texts);
    // The tab goes on as a guest and must not pick up the company that is signed in next to it.
    await expect(button(page, texts.login)).toBeVisible();
    await press(page, texts.login);
    await isAt(page, 'LoginScreen');

    // Neither the guest's visit nor the way back to the login may have signed the other tab out.
    await openDrawer(other, texts);
    await expect(button(other, texts.log_out)).toBeVisible();
  },
);

test(
  'tabs that end the sessions of each other offer again whom they remember',
  { tag: '@browser' },
  async ({ page, context, texts }) => {
    await page.goto('/');
    await checkbox(page, texts.remember_me).click();
    await logIn(page, texts, '99123456');
    await isAt(page, 'DashboardDrawerScreen');
    const other = await context.newPage();
    await other.goto('/');
    await signInAsCompany(other, texts);

    await closeDialog(page, texts);
    // The login name is offered again, the password never.
    await expect(field(page, texts.gsm_email_id)).toHaveValue('99123456');
    await expect(field(page, texts.password)).toHaveValue('');
    await field(page, texts.password).fill(PASSWORD);
    await press(page, texts.login);
    await isAt(page, 'DashboardDrawerScreen');
    // Now the roles are reversed: the new sign-in in the first tab has ended the company's
    // session.
    await closeDialog(other, texts);
    await expect(field(other, texts.gsm_email_id)).toHaveValue(COMPANY);
    // Nobody ticked the box in this tab. The choice made in the first one holds here as well.
    await expect(checkbox(other, texts.remember_me)).toBeChecked();
  },
);

/**
 * Each key completes the title of a test below, and each function takes that way in a new tab.
 */
const waysOn: Record<string, (page: Page, texts: Texts) => Promise<void>> = {
  'signs in again': (page, texts) => logIn(page, texts, '99123456'),
  'goes on as a guest': (page, texts) => press(page, texts.continue_as_guest_user),
  'has forgotten the password': (page, texts) => page.getByRole('link', { name: texts.forgot_your_password }).click(),
};

for (const [way, goOn] of Object.entries(waysOn)) {
  test(
    `a customer stays signed in beside the sign-ins of new tabs, until somebody ${way} there`,
    { tag: '@browser' },
    async ({ page, context, texts }) => {
      await page.goto('/');
      await checkbox(page, texts.remember_me).click();
      await logIn(page, texts, '99123456');
      await isAt(page, 'DashboardDrawerScreen');
      // Both tabs are created first and then loaded at the same time, so their starts overlap.
      const others = [await context.newPage(), await context.newPage()];
      await Promise.all(others.map((other) => other.goto('/')));
      // While they start, the first tab goes on storing things.
      await page.evaluate(() => localStorage.setItem('anything', 'new'));
      // A refused sign-in in a new tab must not cost the first tab its session, and the drawer
      // shows right after that it didn't.
      for (const other of others) {
        await logIn(other, texts, '99123456', 'Wrong123');
        await closeDialog(other, texts);
      }
      await openDrawer(page, texts);
      await expect(button(page, texts.log_out)).toBeVisible();

      // One of the new tabs is enough to end the session of the first, which then says so and
      // offers the remembered name.
      await goOn(others[0], texts);
      await closeDialog(page, texts);
      await expect(field(page, texts.gsm_email_id)).toHaveValue('99123456');
      await expect(field(page, texts.password)).toHaveValue('');
    },
  );
}

test(
  'a customer at two tabs stays signed in at one when the other is closed, and the app opened anew',
  { tag: '@browser' },
  async ({ page, context, signIn, texts }) => {
    // Loaded before the sign-in, so this tab is at its login screen and has to sign in by itself.
    const second = await context.newPage();
    await second.goto('/');
    await signIn();
    await isAt(page, 'DashboardDrawerScreen');
    await logIn(second, texts, '99123456');
    await isAt(second, 'DashboardDrawerScreen');
    await second.close();
    // The app starts anew after one of the customer's two tabs has gone. It must not take the
    // session for abandoned, since the first tab still uses it.
    const third = await context.newPage();
    await third.goto('/');
    await expect(field(third, texts.password)).toBeVisible();
    await openDrawer(page, texts);
    await expect(button(page, texts.log_out)).toBeVisible();
  },
);

test(
  'a customer whose tab was closed is signed out as the app opens in another',
  { tag: '@browser' },
  async ({ page, context, signIn }) => {
    await signIn();
    await isAt(page, 'DashboardDrawerScreen');
    const other = await context.newPage();
    // The new page is still blank at this point, so for a moment no tab has the app open.
    await page.close();
    await other.goto('/');
    await isAt(other, 'LoginScreen');
    // A `userId` of 0 stands for nobody. The record is polled, as it may be written after the
    // login screen appears.
    await expect.poll(() => other.evaluate(() => JSON.parse(localStorage.UserInfo).userId)).toBe(0);
  },
);

test(
  'a guest who changes the language does not become the customer of another tab',
  { tag: '@browser' },
  async ({ page, context, texts }) => {
    await enterAsGuest(page, texts);
    const other = await context.newPage();
    await other.goto('/');
    await signInAsCompany(other, texts);

    await openDrawer(page, texts);
    // The change of language loads the page anew, and the wait for that starts together with the
    // press. A start that trusted the shared storage would open the company's dashboard here.
    await Promise.all([page.waitForEvent('load'), press(page, new RegExp(texts.change_language))]);
    await isAt(page, 'LoginScreen');
  },
);

test('a change of language that was broken off lets nobody in without a sign-in', async ({
  page,
  sandbox,
  signIn,
  texts,
}) => {
  await signIn();
  await openDrawer(page, texts);
  // Ten minutes is far longer than the test runs, so the change of language can't finish.
  await sandbox.fault({ operation: 'GET_COMMON_DATA', delayMs: 600_000 });
  await press(page, new RegExp(texts.change_language));
  // One such call was made before the change. The second shows that the change is under way, so
  // the reload breaks it off in the middle.
  await expect.poll(async () => (await sandbox.journal('GET_COMMON_DATA')).length).toBe(2);
  await page.reload();
  await isAt(page, 'LoginScreen');
});

test(
  'a secure store that refuses keeps no session alive',
  { tag: '@phone' },
  async ({ page, phone, provokes, sandbox, signIn, texts }) => {
    provokes(/The phone is locked/);
    await signIn();
    await openDrawer(page, texts);
    // Set after the sign-in, so that the log-out is what meets the refusal. From here on the hook
    // throws each time it is called.
    phone.beforeSecret = async () => {
      throw new Error('The phone is locked');
    };
    await press(page, texts.log_out);
    await isAt(page, 'LoginScreen');
    // Remembers how much was sent, so that the requests of the customer's own session are left out
    // of the check.
    const sentBefore = (await sandbox.journal()).length;
    await press(page, texts.continue_as_guest_user);
    await openDrawer(page, texts);
    await press(page, texts.login);
    await isAt(page, 'LoginScreen');
    const sent = (await sandbox.journal()).slice(sentBefore);
    // Two checks in one: something was sent, so the empty list is no accident, and no request
    // carried a token. The pattern needs a character after the space, so a bare "Bearer " passes.
    expect([sent.length > 0, sent.filter(({ authorization }) => /Bearer ./.test(authorization ?? ''))]).toEqual([
      true,
      [],
    ]);
  },
);

test(
  'who is signed in is known at the first tap, however slow the phone',
  { tag: '@phone' },
  async ({ page, phone, signIn, texts }) => {
    await signIn();
    // The first Home fetches the menu, under a dialog.
    await openDrawer(page, texts);
    await press(page, texts.faq);
    // Home is visited once before the store is blocked, so the tap under test doesn't depend on
    // that first fetch.
    await press(page, texts.home);
    // A promise that never settles: whatever waits for the store from now on waits for good.
    phone.beforeSecret = () => new Promise(() => {});
    await openTab(page, texts.home);
    // The tap must lead on without reading the store, so the answer to who is signed in has to be
    // in memory already.
    await press(page, texts.self_meter_read);
    await isAt(page, 'EnterAccountNoScreen');
  },
);
