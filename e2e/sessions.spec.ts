/*
 * Checks that the end of a session really ends its work, within one tab and between two. The first
 * test holds back a dashboard reply until after the log-out and then reads the sandbox's journal
 * for requests that shouldn't be there. The second opens another tab in the same browser context
 * and follows both, so each step has to name the right page.
 */
import type { Page } from '@playwright/test';

import { PASSWORD } from '../sandbox/seed/users';
import { field, isAt, openTab, press } from './support/page';
import { expect, test, type Texts } from './support/test';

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
  // The delay keeps this request open while the test logs out.
  await sandbox.fault({ operation: 'GET_PENDING_TASK', delayMs: 4000 });
  await signIn();
  await isAt(page, 'DashboardDrawerScreen');
  await openDrawer(page, texts);
  await press(page, texts.log_out);
  await isAt(page, 'LoginScreen');
  const [tasks] = await sandbox.journal('GET_PENDING_TASK');
  const sent = (await sandbox.journal()).length;
  // No status yet means that the log-out overtook the reply, without which the test would prove
  // nothing.
  expect(tasks.statusCode).toBeUndefined();

  await expect.poll(async () => (await sandbox.journal('GET_PENDING_TASK'))[0].statusCode).toBe(605);
  // Once the late reply is in, a failed sign-in marks the end of the observation: by the time its
  // error shows, LOGIN must be the one request added since the log-out.
  await field(page, texts.gsm_email_id).fill('99123456');
  await field(page, texts.password).fill('Wrong123');
  await press(page, texts.login);
  await expect(page.getByRole('dialog')).toContainText(texts.err_msg_login_error);
  expect((await sandbox.journal()).slice(sent).flatMap(({ operation }) => operation)).toEqual(['LOGIN']);
});

test(
  "a tab ends its session when another one takes over, and never acts in that one's name",
  { tag: '@browser' },
  async ({ page, context, signIn, texts }) => {
    await signIn();
    await isAt(page, 'DashboardDrawerScreen');

    const other = await context.newPage();
    await other.goto('/');
    // This looks at the first tab: merely opening the second one sends it to the sign-in.
    await isAt(page, 'LoginScreen');
    await signInAsCompany(other, texts);

    await press(page, texts.continue_as_guest_user);
    await isAt(page, 'DashboardDrawerScreen');
    await openDrawer(page, texts);
    // The drawer offers a log-in, so the first tab goes on as a guest and hasn't picked up the
    // company's session.
    await expect(page.getByRole('button', { name: texts.login, exact: true })).toBeVisible();
    await press(page, texts.login);
    await isAt(page, 'LoginScreen');

    // What the first tab did as a guest must leave the second one signed in.
    await openDrawer(other, texts);
    await expect(other.getByRole('button', { name: texts.log_out, exact: true })).toBeVisible();
  },
);
