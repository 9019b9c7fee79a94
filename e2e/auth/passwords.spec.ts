import type { Page } from '@playwright/test';

import { enterOtp } from '../support/otp';
import { checkbox, closeDialog, field, isAt, press } from '../support/page';
import { openScreen } from '../support/screens';
import { COMPANY, expect, inBrowser, inEachLanguage, test, type Texts } from '../support/test';

async function askForOtp(page: Page, texts: Texts, contact: string) {
  await page.goto('/');
  await page.getByText(texts.forgot_your_password).click();
  await field(page, texts.gsm_email_id).fill(contact);
  await press(page, texts.submit);
}

async function choosePassword(page: Page, texts: Texts, password: string, confirmation = password) {
  await field(page, texts.password).fill(password);
  await field(page, texts.confirm_password).fill(confirmation);
  await press(page, texts.submit);
}

inEachLanguage((language) => {
  test('a forgotten password is replaced, and only the new one signs in', async ({ page, sandbox, signIn, texts }) => {
    await askForOtp(page, texts, '99000000');
    const unknown = {
      en: "GSM Number 99000000 doesn't exist. Please enter your registered GSM Number to continue.",
      ar: 'رقم هاتف النقال غير موجود. يرجى إدخال رقم هاتف النقال المسجل للاستمرار',
    }[language];
    await expect(page.getByRole('dialog')).toContainText(unknown);
    await closeDialog(page, texts);

    await field(page, texts.gsm_email_id).fill(' ٩٩١٢٣٤٥٦ ');
    // Nobody waits for a code that the server has not sent.
    await sandbox.fault({ operation: 'GENERATE_OTP_ENCRYPTION', data: 0 });
    await press(page, texts.submit);
    await expect(page.getByRole('dialog')).toContainText(texts.err_msg_some_error_occurred);
    await closeDialog(page, texts);
    await press(page, texts.submit);
    const { to, code } = await enterOtp(page, sandbox, texts);
    expect(to).toBe('96899123456');
    await choosePassword(page, texts, 'Newpass12', 'Newpass13');
    await expect(page.getByRole('alert').filter({ hasText: texts.err_msg_passwords_different })).toBeVisible();
    await choosePassword(page, texts, 'Newpass12');
    await expect(page.getByText(texts.password_reset_success_msg)).toBeVisible();
    expect(await sandbox.received('RESET_PASSWORD_ENCRYPTION')).toEqual([
      ['EmailORMobile', '96899123456'],
      ['Password', 'Newpass12'],
      ['OTP', code],
      ['PhoneNumber', '96899123456'],
      ['Email', ''],
      ['language', language],
    ]);
    await press(page, texts.ok);
    await isAt(page, 'LoginScreen');

    await signIn('99123456');
    await expect(page.getByRole('dialog')).toContainText(texts.err_msg_login_error);
    await signIn('99123456', 'Newpass12');
    await isAt(page, 'DashboardDrawerScreen');
  });

  test('a password that the server wants changed is changed before anything else', async ({
    page,
    sandbox,
    signIn,
    texts,
  }) => {
    await signIn('99300400');
    await field(page, texts.old_password).fill('Abc12345 ');
    await choosePassword(page, texts, 'Newpass12');
    await expect(page.getByRole('alert').filter({ hasText: texts.err_msg_incorrect_cur_password })).toBeVisible();
    await field(page, texts.old_password).fill('Abc12345');
    await press(page, texts.submit);
    await enterOtp(page, sandbox, texts);
    await expect(page.getByText(texts.password_changed_success_msg)).toBeVisible();
    expect(await sandbox.received('CHANGE_PASSWORD_ENCRYPTION')).toEqual([
      ['CurrentPassword', 'Abc12345'],
      ['NewPassword', 'Newpass12'],
      ['UserID', '1005'],
      ['IsResetPassword', '2'],
    ]);
    await press(page, texts.ok);
    await isAt(page, 'DashboardDrawerScreen');

    await signIn('99300400', 'Newpass12');
    await isAt(page, 'DashboardDrawerScreen');
  });
});

test('somebody who changes the password signs in again with the new one', async ({ page, sandbox, signIn, texts }) => {
  await signIn();
  await isAt(page, 'DashboardDrawerScreen');
  await openScreen(page, 'SetPasswordScreen', { emailOrPhone: '99123456', isChangePassword: true });
  await field(page, texts.old_password).fill('Abc12345');
  await choosePassword(page, texts, 'Newpass12');
  await sandbox.fault({ operation: 'CHANGE_PASSWORD_ENCRYPTION', data: 0 });
  await enterOtp(page, sandbox, texts);
  await expect(page.getByRole('dialog')).toContainText(texts.err_msg_incorrect_cur_password);
  await closeDialog(page, texts);
  await press(page, texts.submit);
  await enterOtp(page, sandbox, texts, 1);
  await expect(page.getByText(texts.password_changed_success_msg)).toBeVisible();
  expect((await sandbox.received('CHANGE_PASSWORD_ENCRYPTION')).map(([name]) => name)).toEqual([
    'CurrentPassword',
    'NewPassword',
    'UserID',
  ]);
  await press(page, texts.ok);
  await isAt(page, 'LoginScreen');
  await signIn('99123456', 'Newpass12');
  await isAt(page, 'DashboardDrawerScreen');
});

test('a reset forgets the remembered password, but not that of somebody else', async ({ page, sandbox, texts }) => {
  await page.goto('/');
  await field(page, texts.gsm_email_id).fill('99123456');
  await field(page, texts.password).fill('Abc12345');
  await checkbox(page, texts.remember_me).click();
  await press(page, texts.login);
  await isAt(page, 'DashboardDrawerScreen');
  await openScreen(page, 'LoginScreen');
  await expect(field(page, texts.password)).toHaveValue('Abc12345');

  for (const [sends, [contact, remembered]] of [
    [COMPANY, 'Abc12345'],
    ['99123456', ''],
  ].entries()) {
    await askForOtp(page, texts, contact);
    await enterOtp(page, sandbox, texts, sends);
    await choosePassword(page, texts, 'Newpass12');
    await press(page, texts.ok);
    await isAt(page, 'LoginScreen');
    await expect(field(page, texts.gsm_email_id)).toHaveValue('99123456');
    await expect(field(page, texts.password)).toHaveValue(remembered);
  }
});

test('a refused reset leads back to where another code can be asked for', async ({ page, sandbox, texts }) => {
  await askForOtp(page, texts, 'individual@example.com');
  await enterOtp(page, sandbox, texts);
  await sandbox.fault({ operation: 'RESET_PASSWORD_ENCRYPTION', statusCode: 606 });
  await choosePassword(page, texts, 'Newpass12');
  await expect(page.getByRole('dialog')).toContainText(texts.err_msg_reset_pass);
  await press(page, texts.ok);
  await isAt(page, 'ForgotPasswordScreen');
  await expect(field(page, texts.gsm_email_id)).toHaveValue('individual@example.com');
});

test('neither a password nor a code is left where others can read it', async ({ page, sandbox, texts }) => {
  const written: string[] = [];
  page.on('console', (message) => written.push(message.text()));
  await askForOtp(page, texts, '99123456');
  const { code } = await enterOtp(page, sandbox, texts);
  await choosePassword(page, texts, 'Newpass12');
  await expect(page.getByText(texts.password_reset_success_msg)).toBeVisible();
  written.push(await page.evaluate(() => JSON.stringify(localStorage)));
  if (inBrowser)
    written.push(await page.evaluate(() => JSON.stringify([location.href, history.state, sessionStorage])));
  const everything = written.join('\n');
  expect(everything).not.toContain('Newpass12');
  expect(everything).not.toMatch(new RegExp(`\\b${code}\\b`));
});
