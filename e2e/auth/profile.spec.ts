import type { Page } from '@playwright/test';

import { enterOtp } from '../support/otp';
import { closeDialog, field, isAt, press } from '../support/page';
import type { Sandbox } from '../support/sandbox';
import { openScreen } from '../support/screens';
import { COMPANY, expect, inEachLanguage, test, textsIn, type Texts } from '../support/test';

async function openProfile(page: Page, sandbox: Sandbox) {
  // Nobody gets there before the dashboard has brought the record into the app's language.
  await expect.poll(() => sandbox.journal('UPDATE_PROFILE_LANGUAGE')).toHaveLength(1);
  await openScreen(page, 'EditProfileScreen');
}

async function change(page: Page, texts: Texts, entries: Record<string, string>) {
  for (const [label, text] of Object.entries(entries)) await field(page, label).fill(text);
  await press(page, texts.submit);
}

inEachLanguage((language) => {
  test('a person proves a new mobile number, which then signs in', async ({ page, sandbox, signIn, texts }) => {
    await signIn();
    await openProfile(page, sandbox);
    await expect(field(page, texts.gsm_number)).toHaveValue('99123456');
    await press(page, texts.submit);
    await expect(page.getByRole('alert')).toContainText(texts.profile_already_updated);

    await change(page, texts, { [texts.gsm_number]: '99222333' });
    await expect(page.getByRole('dialog')).toContainText(texts.err_msg_registrationError);
    await closeDialog(page, texts);
    await change(page, texts, { [texts.gsm_number]: '79000001', [texts.email_id]: 'salim@example.com' });
    const { to, code } = await enterOtp(page, sandbox, texts);
    expect(to).toBe('96879000001');
    await expect(page.getByRole('dialog')).toContainText(texts.profile_successfully_updated);

    expect(await sandbox.received('CHECK_EMAIL_PHONE_EXISTS_ENCRYPTION')).toEqual([
      ['Email', 'salim@example.com'],
      ['PhoneNumber', '96879000001'],
    ]);
    const sent = await sandbox.received('UPDATE_PROFILE');
    expect(sent[0]).toEqual(['OTP', code]);
    expect(sent.at(-1)).toEqual(['IsValidateWithROPGsm', 'false']);
    expect(Object.fromEntries(sent)).toMatchObject({
      PrefLang: language.toUpperCase(),
      ExpiryDate: '2035-12-31',
      FullNameEn: 'Salim Hamed Nasser Al Habsi',
      EmailID: 'salim@example.com',
      MobileNumber: '96879000001',
      IsEmailChanged: 'true',
      IsMobileChanged: 'true',
      IsEmailVerified: 'false',
    });
    await press(page, texts.ok);
    await isAt(page, 'DashboardDrawerScreen');

    await signIn('79000001');
    await isAt(page, 'DashboardDrawerScreen');
  });

  test('a new e-mail address of a person needs no code', async ({ page, sandbox, signIn, texts }) => {
    await sandbox.fault({ operation: 'UPDATE_PROFILE_LANGUAGE', statusCode: 606 });
    await signIn('individual@example.com');
    await openProfile(page, sandbox);
    await sandbox.fault({ operation: 'UPDATE_PROFILE', data: null });
    await change(page, texts, { [texts.email_id]: 'salim@example.com' });
    await expect(page.getByRole('dialog')).toContainText(texts.err_msg_some_error_occurred);
    await closeDialog(page, texts);
    await sandbox.fault({ operation: 'UPDATE_PROFILE', data: { IsEmailVerified: null } });
    await press(page, texts.submit);
    await expect(page.getByRole('alert')).toContainText(texts.profile_successfully_updated);
    // The language stays, although the server knows another one and would not learn this one.
    await expect(page.getByRole('tab', { name: texts.dashboard })).toBeVisible();
    expect(await sandbox.messages()).toEqual([]);
    expect((await sandbox.received('UPDATE_PROFILE')).slice(-2)).toEqual([
      ['OTP', ''],
      ['IsValidateWithROPGsm', 'false'],
    ]);

    await openScreen(page, 'EditProfileScreen');
    await expect(field(page, texts.email_id)).toHaveValue('salim@example.com');
    await expect(page.getByText(texts.not_validated)).toBeVisible();
    // Codes go to the login id, which the former address can't be any more.
    expect(await page.evaluate(() => JSON.parse(localStorage.UserInfo).userLoginId)).toBe('99123456');
  });

  test('a customer from the former system confirms the mobile number after signing in', async ({
    page,
    sandbox,
    signIn,
    texts,
  }) => {
    await signIn('badr@example.com');
    await expect(field(page, texts.gsm_number)).toHaveValue('99500600');
    await field(page, texts.gsm_number).fill('99123456');
    await press(page, texts.yes);
    await expect(page.getByRole('dialog')).toContainText(texts.err_msg_mobile_verification_duplicate);
    await closeDialog(page, texts);

    await field(page, texts.gsm_number).fill('99500600');
    await press(page, texts.yes);
    await enterOtp(page, sandbox, texts);
    await expect(page.getByRole('dialog')).toContainText(texts.profile_successfully_updated);
    expect(Object.fromEntries(await sandbox.received('UPDATE_PROFILE'))).toMatchObject({
      IsMobileChanged: 'false',
      IsMobileVerified: 'false',
    });
    await press(page, texts.ok);
    // The app keeps its language, which the server learns only here.
    await expect(page.getByRole('tab', { name: texts.dashboard })).toBeVisible();

    await signIn('99500600');
    await isAt(page, 'DashboardDrawerScreen');
  });

  const other = language === 'en' ? 'ar' : 'en';
  const isInOtherLanguage = async (page: Page) => {
    await expect(page.getByRole('tab', { name: textsIn[other].dashboard })).toBeVisible();
    await isAt(page, 'DashboardDrawerScreen');
  };

  test('a reply in another language leads to the dashboard in that one', async ({ page, sandbox, signIn, texts }) => {
    await signIn();
    await openProfile(page, sandbox);
    await change(page, texts, { [texts.gsm_number]: '79000001' });
    const reply = { Output: 1, PreffredLang: other.toUpperCase() };
    await sandbox.fault({ operation: 'UPDATE_PROFILE', data: reply });
    await enterOtp(page, sandbox, texts);
    await press(page, texts.ok);
    await isInOtherLanguage(page);
    // What signs in follows the new number, although the reply has left it out.
    expect(await page.evaluate(() => JSON.parse(localStorage.UserInfo).userLoginId)).toBe('79000001');
  });

  test('so does a record in another language', async ({ page, sandbox, signIn, texts }) => {
    await signIn();
    await openProfile(page, sandbox);
    await page.evaluate((PreffredLang) => {
      const user = JSON.parse(localStorage.UserInfo);
      const userOtherData = { ...user.userOtherData, PreffredLang };
      localStorage.setItem('UserInfo', JSON.stringify({ ...user, userOtherData }));
    }, other.toUpperCase());
    await change(page, texts, { [texts.email_id]: 'salim@example.com' });
    await isInOtherLanguage(page);
  });
});

test('a company changes its name directly and proves a new e-mail address', async ({
  page,
  sandbox,
  signIn,
  texts,
}) => {
  await signIn(COMPANY);
  await openProfile(page, sandbox);
  await change(page, texts, { [texts.organisation_name]: 'Green Valley Farms', [texts.cr_number]: '7654321' });
  await isAt(page, 'DashboardDrawerScreen');
  expect(await sandbox.journal('CHECK_EMAIL_PHONE_EXISTS_ENCRYPTION')).toEqual([]);

  await openScreen(page, 'EditProfileScreen');
  await expect(field(page, texts.organisation_name)).toHaveValue('Green Valley Farms');
  await sandbox.fault({ operation: 'UPDATE_PROFILE', data: { CRNumber: null } });
  await change(page, texts, { [texts.cr_number]: '' });
  await isAt(page, 'DashboardDrawerScreen');

  await openScreen(page, 'EditProfileScreen');
  await expect(field(page, texts.cr_number)).toHaveValue('');
  await change(page, texts, { [texts.email_id]: 'office@example.com' });
  const { to } = await enterOtp(page, sandbox, texts);
  expect(to).toBe('office@example.com');
  await expect(page.getByRole('dialog')).toContainText(texts.profile_successfully_updated);
  expect(Object.fromEntries(await sandbox.received('UPDATE_PROFILE'))).toMatchObject({
    Name: 'Green Valley Farms',
    CRNumber: '',
    EmailID: 'office@example.com',
    IsEmailVerified: '1',
  });
});

test('a refused code leaves the profile as it was', async ({ page, sandbox, signIn, texts }) => {
  await signIn();
  await openProfile(page, sandbox);
  await change(page, texts, { [texts.gsm_number]: '79000001' });
  for (const [data, complaint] of [
    [{ Output: 3, Message: 'That was not the code.' }, 'That was not the code.'],
    [null, texts.err_msg_some_error_occurred],
  ] as const) {
    await sandbox.fault({ operation: 'UPDATE_PROFILE', data });
    await enterOtp(page, sandbox, texts);
    await expect(page.getByRole('dialog')).toContainText(complaint);
    await closeDialog(page, texts);
  }
  await enterOtp(page, sandbox, texts);
  await expect(page.getByRole('dialog')).toContainText(texts.profile_successfully_updated);
});
