import type { Page, Route } from '@playwright/test';

import { PASSWORD } from '../../sandbox/seed/users';
import { enterAsGuest, field, isAt, openTab, press } from '../support/page';
import { expect, test, type Texts } from '../support/test';

async function openDrawer(page: Page, texts: Texts) {
  await openTab(page, texts.home);
  await press(page, texts.menu);
}

async function signInAsCompany(page: Page, texts: Texts) {
  await field(page, texts.gsm_email_id).fill('company@example.com');
  await field(page, texts.password).fill(PASSWORD);
  await press(page, texts.login);
  await isAt(page, 'DashboardDrawerScreen');
}

test('a dashboard that was closed by a log-out asks for nothing more', async ({ page, sandbox, signIn, texts }) => {
  const firstCall = new Promise<Route>((hold) => page.route('**/GetMyTasks', hold));
  await signIn();
  const held = await firstCall;
  await openDrawer(page, texts);
  await press(page, texts.log_out);
  await isAt(page, 'LoginScreen');
  await Promise.all([page.waitForResponse('**/GetMyTasks'), held.continue()]);

  await field(page, texts.gsm_email_id).fill('99123456');
  await field(page, texts.password).fill('Wrong123');
  await press(page, texts.login);
  await expect(page.getByRole('dialog')).toContainText(texts.err_msg_login_error);
  const sent = (await sandbox.journal()).flatMap(({ operation }) => operation);
  expect(sent.slice(sent.indexOf('GET_PENDING_TASK'))).toEqual(['GET_PENDING_TASK', 'LOGIN']);
});

test(
  "a tab ends its session when another one takes over, and never acts in that one's name",
  { tag: '@browser' },
  async ({ page, context, signIn, texts }) => {
    await signIn();
    await isAt(page, 'DashboardDrawerScreen');

    const other = await context.newPage();
    await other.goto('/');
    await isAt(page, 'LoginScreen');
    await signInAsCompany(other, texts);

    await press(page, texts.continue_as_guest_user);
    await isAt(page, 'DashboardDrawerScreen');
    await openDrawer(page, texts);
    await expect(page.getByRole('button', { name: texts.login, exact: true })).toBeVisible();
    await press(page, texts.login);
    await isAt(page, 'LoginScreen');

    await openDrawer(other, texts);
    await expect(other.getByRole('button', { name: texts.log_out, exact: true })).toBeVisible();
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
    await Promise.all([page.waitForEvent('load'), page.getByRole('button', { name: texts.change_language }).click()]);
    await isAt(page, 'LoginScreen');
  },
);
