/*
 * Exercises the sign-in form and the user record that it keeps in localStorage, where a userId of
 * 0 goes with nobody being signed in. Tables cover the spellings of a login id, the refusals and
 * the accounts that have a step to finish first; single tests follow the identity check, the
 * keyboard, double taps and the remembered password. The signIn fixture submits the form itself,
 * while enterIndividual only fills it in, so a test can choose how to submit. Journal counts show
 * how many requests a gesture caused, and so have to be read after the page has settled.
 */
import type { Page, Route } from '@playwright/test';

import { enterOtp } from '../support/otp';
import { button, checkbox, field, isAt, press } from '../support/page';
import { expect, inEachLanguage, test, type Texts } from '../support/test';

/** The user record as the browser keeps it. */
const storedUser = (page: Page) => page.evaluate(() => JSON.parse(localStorage.getItem('UserInfo') ?? '{}'));

/**
 * Each entry holds what is typed, the id kept in the browser, the loginName sent and the
 * customer's number. 99123456 is kept as it is but sent as 96899123456; with its country code the
 * number loses the plus sign and the blanks. The address is kept without blanks and sent in small
 * letters.
 */
const customers = {
  'a mobile number': ['99123456', '99123456', '96899123456', 1001],
  'a mobile number in Arabic digits': ['٩٩١٢٣٤٥٦', '99123456', '96899123456', 1001],
  'a mobile number with its country code': ['+968 9912 3456', '96899123456', '96899123456', 1001],
  'an e-mail address, whatever its capitals and blanks': [
    ' Company@Example.com ',
    'Company@Example.com',
    'company@example.com',
    1002,
  ],
} as const;

for (const [name, [typed, userLoginId, loginName, userId]] of Object.entries(customers)) {
  test(`signs in by ${name}`, async ({ signIn, page, sandbox }) => {
    await signIn(typed);
    await isAt(page, 'DashboardDrawerScreen');
    // Only the first field of the request is compared, so loginName has to stay in front.
    expect((await sandbox.received('LOGIN'))[0]).toEqual(['loginName', loginName]);
    expect(await storedUser(page)).toMatchObject({ userId, userLoginId, userLogOut: false });
  });
}

inEachLanguage((language) => {
  // The first sentence of each pair is for a number, the second for an address; the table below
  // picks them by index.
  const unverified = {
    en: [
      'Your GSM number is not verified. Please login with email',
      'Your email is not verified, a link has been sent to your email',
    ],
    ar: [
      'لم يتم التحقق من رقم هات النقال ، يرجى تسجيل الدخول بالبريد الإلكتروني',
      'لمن يتم التحقق من بريدك الإلكتروني ، تم إرسال الرابط إلى بريديك الإلكتروني',
    ],
  }[language];
  // The texts are functions because the texts fixture exists only while a test runs, whereas this
  // table is built when the tests are declared. The sentence for a blocked customer is the same in
  // both languages.
  const refused = {
    'a wrong password': ['99123456', 'abc12345', (texts: Texts) => texts.err_msg_login_error],
    'a blocked customer': ['99900100', 'Abc12345', () => 'Your account is blocked. Please contact the call centre.'],
    'a number that is not verified': ['99500600', 'Abc12345', () => unverified[0]],
    'an address that is not verified': ['laila@example.com', 'Abc12345', () => unverified[1]],
  } as const;

  for (const [name, [loginId, password, text]] of Object.entries(refused)) {
    test(`turns ${name} back, and leaves the entries`, async ({ signIn, page, texts }) => {
      await signIn(loginId, password);
      await expect(page.getByRole('dialog')).toContainText(text(texts));
      await press(page, texts.ok);
      await expect(field(page, texts.gsm_email_id)).toHaveValue(loginId);
      await expect(field(page, texts.password)).toHaveValue(password);
      expect(await storedUser(page)).toMatchObject({ userId: 0, userOtherData: {} });
    });
  }

  test('the identity register confirms a customer before they come in', async ({ signIn, page, sandbox, texts }) => {
    await signIn('99765432');
    await expect(page.getByRole('dialog')).toContainText(texts.RopValidationHeading);

    await field(page, texts.national_id).fill('12345678');
    await press(page, texts.continue);
    await expect(page.getByRole('dialog')).toContainText(texts.err_rop_nationaId_already_associated);
    // A card of another customer has to be turned back without a GET_ROP_GSM_NUMBER request. The
    // dialog has been awaited before, so the empty journal means something.
    expect(await sandbox.journal('GET_ROP_GSM_NUMBER')).toEqual([]);

    // The blank at the end must be gone by the time VALIDATE_ROP is sent.
    await field(page, texts.national_id).fill('87654321 ');
    await press(page, texts.continue);
    const { to, code } = await enterOtp(page, sandbox, texts);
    expect(to).toBe('96899765432');
    await expect(page.getByRole('dialog')).toContainText('مريم سعيد خلفان البلوشي');
    // No expiry date is typed in this test. The same day goes out as 31/12/2035 here and as
    // 2035-12-31 in UPDATE_PROFILE, so the two formats must not be mixed up.
    expect(await sandbox.received('VALIDATE_ROP')).toEqual([
      ['NationalId', '87654321'],
      ['ExpiryDate', '31/12/2035'],
    ]);

    await press(page, texts.confirm);
    await expect(page.getByRole('dialog')).toContainText(texts.profile_validated_sucess);
    const form = await sandbox.received('UPDATE_PROFILE');
    // The joined names pin down order and number of fields; the object compared afterwards can
    // show neither. Each part but the last ends in a blank, which keeps the names at the seams
    // apart.
    expect(form.map(([name]) => name).join(' ')).toBe(
      'OTP UserID language CRNumber EmailORMobile Name CustomerType PrefLang NationalID ExpiryDate IsSMSNTF IsEmailNTF EmailID ' +
        'MobileNumber IsEmailChanged IsMobileChanged IsEmailVerified IsMobileVerified IsAlertinSMS IsAlertinEMAIL IsAlertinWhatsapp ' +
        'FullNameEn FullNameAr FirstNameEn FirstNameAr SecondNameEn SecondNameAr ThirdNameEn ThirdNameAr FamilyNameEn FamilyNameAr ' +
        'ROPRegisteredGSM IsValidateWithROPGsm',
    );
    // Form values are text, hence '1003' and 'true'; the record in the browser holds the number
    // 1003.
    expect(Object.fromEntries(form)).toMatchObject({
      OTP: code,
      UserID: '1003',
      NationalID: '87654321',
      EmailORMobile: '96899765432',
      ExpiryDate: '2035-12-31',
      FirstNameAr: 'مريم',
      IsValidateWithROPGsm: 'true',
    });
    await press(page, texts.ok);
    await isAt(page, 'DashboardDrawerScreen');
    expect(await storedUser(page)).toMatchObject({ userId: 1003, userOtherData: { ROPValidation: 1 } });
  });
});

test('an expired card is renewed by its new date; a refused code makes no session', async ({
  signIn,
  page,
  sandbox,
  texts,
}) => {
  await signIn('99204060');
  await expect(page.getByRole('dialog')).toContainText(texts.RopRevalidationHeading.trim());
  await press(page, texts.continue);
  // The renewal dialog is open already, so this one is told apart by its name.
  await expect(page.getByRole('dialog', { name: texts.err_msg_expiry_date })).toBeVisible();
  await press(page, texts.ok);
  await page.getByLabel(texts.expiry_date).fill('2035-12-31');
  await press(page, texts.continue);
  // Set before the code is entered, because entering it is what sends UPDATE_PROFILE.
  await sandbox.fault({ operation: 'UPDATE_PROFILE', data: { Output: 4, Message: 'The code has expired.' } });
  await enterOtp(page, sandbox, texts);
  await expect(page.getByRole('dialog')).toContainText('The code has expired.');
  expect(await storedUser(page)).toMatchObject({ userId: 0 });
  await press(page, texts.ok);

  // Neither the login nor the new date is entered again: both must have survived the refused code,
  // and the request checked below still has to carry 2035-12-31.
  await press(page, texts.login);
  await press(page, texts.continue);
  // What the reply leaves out stays as the sign-in told it.
  await sandbox.fault({ operation: 'UPDATE_PROFILE', data: { UserID: null, ROPValidation: 1 } });
  await enterOtp(page, sandbox, texts, 1);
  await expect(page.getByRole('dialog')).toContainText(texts.profile_validated_sucess);
  // The card number is never typed in this test, so it must come from what the app already knows
  // of the customer.
  expect(Object.fromEntries(await sandbox.received('UPDATE_PROFILE'))).toMatchObject({
    NationalID: '20406080',
    ExpiryDate: '2035-12-31',
  });
  await press(page, texts.ok);
  await expect(page.getByRole('tab', { name: texts.dashboard })).toBeVisible();
});

const unfinished = {
  'a password that must be changed': ['99300400', 'SetPasswordScreen'],
  'a number that must be confirmed': ['badr@example.com', 'ForgotPasswordScreen'],
} as const;

for (const [name, [loginId, screen]] of Object.entries(unfinished)) {
  test(`${name} is not got round as a guest`, async ({ signIn, page, texts }) => {
    await signIn(loginId);
    await isAt(page, screen);
    // The record already names the customer although the step is unfinished. Back therefore has to
    // clear it, or the guest would go on with the customer's session.
    expect(await storedUser(page)).toMatchObject({ userLoginId: loginId });
    await press(page, 'Back');
    await expect.poll(() => storedUser(page)).toMatchObject({ userId: 0, userOtherData: {} });
    await press(page, texts.continue_as_guest_user);
    await isAt(page, 'DashboardDrawerScreen');
    expect(await storedUser(page)).toMatchObject({ userId: 0 });
  });
}

test('Back counts when the page comes in the middle of the tap', { tag: '@browser' }, async ({ signIn, page }) => {
  // The clock has to be installed before the page loads, so that the page's scripts get the
  // controlled timers from the start.
  await page.clock.install();
  // The promise's resolve serves as the route handler: it hands over the held request and does not
  // answer it, so the screen's code stays away until continue() is called.
  const asked = new Promise<Route>((resolve) => page.route(/ForgotPasswordScreen/, resolve));
  await signIn('badr@example.com');
  const code = await asked;
  // Puts the pointer over Back, so that the later down and up need no movement of their own.
  await button(page, 'Back').hover();
  // The clock jumps ahead by 30 seconds and stands still, so no timer of the page runs between
  // down and up. The target is taken from the page's own time, since pauseAt cannot go back.
  await page.clock.pauseAt(await page.evaluate(() => Date.now() + 30_000));
  await page.mouse.down();
  await code.continue();
  // This half second passes in real time, in spite of the paused clock, and gives the screen's
  // code time to arrive while the button is held.
  await page.waitForTimeout(500);
  await page.mouse.up();
  await page.clock.resume();
  await expect.poll(() => storedUser(page)).toMatchObject({ userId: 0 });
});

/**
 * Fills the form without sending it. The number stands between the invisible direction marks
 * U+202A and U+202C, and the password is followed by U+200F; the sign-ins that build on this
 * succeed only if the marks are dropped.
 */
async function enterIndividual(page: Page, texts: Texts) {
  await page.goto('/');
  await field(page, texts.gsm_email_id).fill('\u202a99123456\u202c');
  await field(page, texts.password).fill('Abc12345\u200f');
}

test('a second tap signs in once', async ({ page, sandbox, texts }) => {
  await enterIndividual(page, texts);
  await button(page, texts.login).dblclick();
  await isAt(page, 'DashboardDrawerScreen');
  expect(await sandbox.journal('LOGIN')).toHaveLength(1);
});

test.describe('Enter', () => {
  // With a finger there is a keyboard on the screen, which closes.
  test.use({ hasTouch: false });

  test(
    'signs in from either field, once however long it is held',
    { tag: '@browser' },
    async ({ page, sandbox, texts }) => {
      await enterIndividual(page, texts);
      const password = field(page, texts.password);
      await password.fill('');
      // With no password yet, Enter moves on to that field instead of sending the form.
      await field(page, texts.gsm_email_id).press('Enter');
      await expect(password).toBeFocused();

      await page.keyboard.type('wrong');
      await page.keyboard.down('Enter');
      // Held down, it presses the OK, too, which leads back to the field.
      for (const next of [button(page, texts.ok), password]) {
        await expect(next).toBeFocused();
        // A further down without an up arrives as a repeat of the held key. The first closes the
        // dialog through its OK; the second reaches the password field and must not send the form
        // again.
        await page.keyboard.down('Enter');
      }
      await page.keyboard.up('Enter');

      await password.fill('Abc12345');
      await field(page, texts.gsm_email_id).press('Enter');
      await isAt(page, 'DashboardDrawerScreen');
      // One request for 'wrong' and one for the right password; the repeats and the Enter on the
      // empty form add none.
      expect(await sandbox.journal('LOGIN')).toHaveLength(2);
    },
  );
});

test('the key "done" of a phone signs nobody in', { tag: '@phone' }, async ({ page, sandbox, texts }) => {
  await enterIndividual(page, texts);
  await field(page, texts.password).press('Enter');
  // A request that never comes cannot be awaited. Without this pause the journal would be read
  // before a wrongly sent one could show up.
  await page.waitForTimeout(1000);
  expect(await sandbox.journal('LOGIN')).toEqual([]);
});

test('who signs out leaves nothing behind', async ({ signIn, page, texts }) => {
  await signIn();
  await isAt(page, 'DashboardDrawerScreen');
  await page.reload();
  await expect(field(page, texts.gsm_email_id)).toHaveValue('');
  await expect(field(page, texts.password)).toHaveValue('');
  // The whole storage is searched as one string, so a trace is found under whatever key it was
  // kept. The pattern covers the number, the address, the name and the password.
  const stored = await page.evaluate(() => JSON.stringify(localStorage));
  expect(stored).not.toMatch(/99123456|individual@example|Salim|Abc12345/);
});

test('who wants to be remembered is, but nobody sees the password', async ({ page, texts }) => {
  await enterIndividual(page, texts);
  await checkbox(page, texts.remember_me).click();
  await press(page, texts.login);
  await isAt(page, 'DashboardDrawerScreen');
  expect(await page.evaluate(() => JSON.stringify(localStorage))).not.toContain('Abc12345');

  await page.reload();
  await expect(field(page, texts.password)).toHaveValue('Abc12345');
  const eye = page.getByRole('switch', { name: 'Show password' });
  // The password was filled in from memory, so the switch answers with a message and the field
  // keeps its type.
  await eye.click();
  await expect(page.getByText(texts.err_disabled_password)).toBeVisible();
  await expect(field(page, texts.password)).toHaveAttribute('type', 'password');

  // Emptying the field ends the protection of the remembered password: what is typed afterwards
  // may be shown.
  await field(page, texts.password).fill('');
  await field(page, texts.password).fill('new');
  await eye.click();
  await expect(field(page, texts.password)).not.toHaveAttribute('type', 'password');
});
