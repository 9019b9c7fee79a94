/*
 * Drives the registration screens in a browser against a sandbox that records the requests and
 * messages passing through it. The person's tests go from card number to one-time code to
 * passwords, the company's fill the form first and confirm the address by a code afterwards. What
 * the page shows is checked first and what the sandbox received after that, so the requests have
 * arrived by the time they are read. The two full registrations run once per language, because the
 * name and PrefLang follow it. A fault has to be set on the sandbox before the step that sends the
 * request it is meant for.
 */
import type { Page } from '@playwright/test';

import { enterOtp } from '../support/otp';
import { checkbox, closeDialog, field, isAt, press, radio } from '../support/page';
import { enterCard, enterPasswords, openRegistration } from '../support/registration';
import { expect, inEachLanguage, nameIn, test } from '../support/test';

/**
 * Other alerts may stand on the page at the same time; the filter picks the one with this text.
 * Two alerts with the same text would fail, as the assertion accepts a single match.
 */
const expectError = (page: Page, text: string) =>
  expect(page.getByRole('alert').filter({ hasText: text })).toBeVisible();

/**
 * The names in the order in which the form sends them. One test compares them as a joined string,
 * the other splits them at single blanks, so the blank that ends the first part is needed: without
 * it Source, FaceID and the rest would still be apart, but TouchID and FullNameEn would run
 * together.
 */
const fields =
  'CustomerTypeCode PhoneNumber Email Name NationalID Password PrefLang CRNumber CommercialActivity ExpiryDate OTP Source FaceID TouchID ' +
  'FullNameEn FullNameAr FirstNameEn FirstNameAr SecondNameEn SecondNameAr ThirdNameEn ThirdNameAr FamilyNameEn FamilyNameAr ROPRegisteredGSM';

inEachLanguage((language) => {
  const PrefLang = language.toUpperCase();

  test('a person registers with what the identity register knows, and signs in', async ({
    page,
    sandbox,
    texts,
    signIn,
  }) => {
    await openRegistration(page, texts);
    await enterCard(page, texts, '11223344');
    const { to, code } = await enterOtp(page, sandbox, texts);
    expect(to).toBe('96899887766');
    // Names and their order are compared here, not the values.
    expect((await sandbox.received('GENERATE_OTP_ENCRYPTION')).map(([name]) => name)).toEqual([
      'PrefLang',
      'type',
      'CustomerTypeCode',
      'EmailORMobile',
      'sessionId',
    ]);

    // The Arabic name is expected in both languages, whereas the Name sent with the form below
    // follows the language of the run.
    await expect(page.getByText('عائشة جمعة سالم الفارسي')).toBeVisible();
    await expect(field(page, texts.email_id)).toHaveValue('aisha@example.com');
    await enterPasswords(page, texts, 'Secret77');
    await press(page, texts.register);
    await expectError(page, texts.err_select_tnc);
    await checkbox(page, texts.i_accept_terms_use).click();
    await press(page, texts.register);
    await expect(page.getByText(texts.registration_complete_msg)).toBeVisible();

    const form = await sandbox.received('REGISTRATION_ENCRYPTION');
    // Object.fromEntries below loses the order and swallows a repeated name, so the full list of
    // names is compared first.
    expect(form.map(([name]) => name).join(' ')).toBe(fields);
    expect(Object.fromEntries(form)).toMatchObject({
      CustomerTypeCode: 'IND',
      PhoneNumber: '96899887766',
      Name: nameIn(texts, 'Aisha Juma Salim Al Farsi', 'عائشة جمعة سالم الفارسي'),
      NationalID: '11223344',
      Password: 'Secret77',
      PrefLang,
      ExpiryDate: '31-12-2035',
      OTP: code,
      FaceID: 'false',
      FamilyNameEn: 'Al Farsi',
      ROPRegisteredGSM: '96899887766',
    });
    await press(page, texts.ok);
    await isAt(page, 'DashboardDrawerScreen');

    // The form carried the number with 968 in front; the sign-in has to work with the eight digits
    // alone.
    await signIn('99887766', 'Secret77');
    await isAt(page, 'DashboardDrawerScreen');
  });

  test('a company registers by its e-mail address; nothing of a person goes along', async ({
    page,
    sandbox,
    texts,
  }) => {
    await openRegistration(page, texts);
    // Entered while the form is still that of a person. The last check of this test expects
    // NationalID to be sent empty, so switching to a company must leave this number out.
    await field(page, texts.national_id).fill('11223344');
    await radio(page, texts.corporate).click();
    await press(page, texts.register);
    await expectError(page, texts.err_msg_organisation_name);

    await field(page, texts.organisation_name).fill('Blue Wave');
    await field(page, texts.cr_number).fill('7654321');
    await page.getByLabel(texts.cr_expiry_date).fill('2031-02-03');
    // The sign-in tests use this address for an existing customer, so the registration is refused
    // and only the address has to be changed afterwards.
    await field(page, texts.email_id).fill('company@example.com');
    await enterPasswords(page, texts, 'Secret77');
    await checkbox(page, texts.i_accept_terms_use).click();
    await press(page, texts.register);
    await expect(page.getByRole('dialog')).toContainText(texts.err_msg_registrationError);
    await press(page, texts.ok);

    // U+200E is an invisible direction mark that can come along when an address is copied. The
    // message, the check for an existing customer and the form must all have the address without
    // it.
    await field(page, texts.email_id).fill('\u200ewave@example.com\u200e');
    await press(page, texts.register);
    const { to, code } = await enterOtp(page, sandbox, texts);
    expect(to).toBe('wave@example.com');
    await expect(page.getByText(texts.registration_complete_msg)).toBeVisible();
    expect(await sandbox.received('CHECK_EMAIL_PHONE_EXISTS_ENCRYPTION')).toEqual([
      ['CustomerTypeCode', 'COR'],
      ['Email', 'wave@example.com'],
      ['PhoneNumber', ''],
    ]);
    const form = await sandbox.received('REGISTRATION_ENCRYPTION');
    const given = {
      CustomerTypeCode: 'COR',
      Email: 'wave@example.com',
      Name: 'Blue Wave',
      Password: 'Secret77',
      PrefLang,
    };
    // The date is typed as 2031-02-03 and sent with the day first, as 03-02-2031.
    const rest = {
      CRNumber: '7654321',
      ExpiryDate: '03-02-2031',
      OTP: code,
      Source: 'Mobile',
      FaceID: 'false',
      TouchID: 'false',
    };
    // A name found in neither object must still be sent, with an empty value: NationalID, for
    // example, becomes ['NationalID', '']. Order and completeness are checked along with the
    // values.
    expect(form).toEqual(fields.split(' ').map((name) => [name, { ...given, ...rest }[name] ?? '']));
  });
});

/**
 * Each entry holds the number to type and the key of the message expected. The const assertion
 * keeps the keys literal, so texts[text] is checked by the compiler.
 */
const cards = {
  'a number with a letter': ['1122A3344', 'err_msg_national_id_invalid'],
  'a card of another customer': ['12345678', 'err_rop_nationaId_already_associated'],
  'a card that the register does not know': ['10101010', 'err_rop_validation_register'],
  'a person without a mobile number': ['55667788', 'err_rop_mobile_number_register'],
  'a number that is no mobile one': ['99887766', 'err_rop_start_number_register'],
} as const;

for (const [name, [nationalId, text]] of Object.entries(cards)) {
  test(`no code is sent for ${name}`, async ({ page, sandbox, texts }) => {
    await openRegistration(page, texts);
    await enterCard(page, texts, nationalId);
    await expect(page.getByText(texts[text])).toBeVisible();
    // The list is read once, without retrying, so it has to come after the refusal is on the page;
    // read earlier, it could be empty merely because nothing had happened yet.
    expect(await sandbox.messages()).toEqual([]);
  });
}

test('a refused registration keeps every entry', async ({ page, sandbox, texts }) => {
  await openRegistration(page, texts);
  await enterCard(page, texts, '11223344');
  // The number is known by then.
  await sandbox.fault({ operation: 'VALIDATE_ROP', data: { NationalId: '', GSMNumber: null } });
  await enterOtp(page, sandbox, texts);
  // The two differ by the blank at the end alone, so passwords must be compared without trimming.
  await enterPasswords(page, texts, 'Secret77', 'Secret77 ');
  await checkbox(page, texts.i_accept_terms_use).click();
  await press(page, texts.register);
  await expectError(page, texts.err_msg_passwords_different);
  await field(page, texts.confirm_password).fill('Secret77');

  // A refusing status, a refusing Output and an answer without data each have their own message.
  // Nothing is filled in again between the rounds, so each press relies on the entries having
  // survived the one before.
  for (const [refusal, message] of [
    [{ statusCode: 611 }, texts.err_msg_registrationError],
    [{ data: { Output: 4, Message: null } }, texts.err_msg_incorrect_otp],
    [{ data: null }, texts.unanswered_registration],
  ] as const) {
    await sandbox.fault({ operation: 'REGISTRATION_ENCRYPTION', ...refusal });
    await press(page, texts.register);
    await expect(page.getByRole('dialog')).toContainText(message);
    await closeDialog(page, texts);
  }
  await press(page, texts.previous);
  await expect(field(page, texts.national_id)).toHaveValue('11223344');
  await press(page, texts.continue);
  await enterOtp(page, sandbox, texts, 1);
  // The password must outlast the way back to the card number and a second code.
  await expect(field(page, texts.password)).toHaveValue('Secret77');
  await press(page, texts.register);
  // The last attempt in the loop had no usable answer, so the page asks before it sends the form
  // again.
  await press(page, texts.unanswered_send_again);
  await expect(page.getByText(texts.registration_complete_msg)).toBeVisible();
});

test('home leads back from the terms of use to what was entered', async ({ page, texts }) => {
  await openRegistration(page, texts);
  await radio(page, texts.corporate).click();
  await field(page, texts.organisation_name).fill('Green Valley Farms');
  // The checkbox is found by the same text, so the role is what selects the link.
  await page.getByRole('link', { name: texts.i_accept_terms_use }).click();
  await isAt(page, 'TermsDisclaimerScreen');
  await press(page, texts.home);
  await isAt(page, 'RegistrationScreen');
  await expect(field(page, texts.organisation_name)).toHaveValue('Green Valley Farms');
});
