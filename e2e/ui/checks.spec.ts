/*
 * Checks that a refused form shows its message, moves the focus to the field at fault and marks
 * that field alone until it is edited. expectFault and expectNoFault hold these rules and are used
 * in pairs around each correction. The forms are the login, the registration, a sheet and a
 * wizard, and the last test covers a tap during which a dialog opens.
 */
import { expect, type Locator, type Page } from '@playwright/test';

import { button, checkbox, field, isAt, press, radio } from '../support/page';
import { openScreen } from '../support/screens';
import { inBrowser, inEachLanguage, test } from '../support/test';
import { ACCOUNT, attach, chooseAccount, goOn } from '../support/wizard';

/**
 * The alert, the focus and the mark have to agree on one field. The count of 1 makes sure that an
 * earlier mark was taken away, and the ratio just under 1 allows for rounding at the edges.
 */
async function expectFault(page: Page, input: Locator, message: string) {
  await expect(page.getByRole('alert')).toContainText(message);
  await expect(input).toBeFocused();
  if (inBrowser) await expect(input).toBeInViewport({ ratio: 0.99 });
  await expect(input).toHaveAttribute('aria-invalid', 'true');
  await expect(page.locator('[aria-invalid=true]')).toHaveCount(1);
}

async function expectNoFault(page: Page) {
  // Sooner than the alert goes by itself.
  await expect(page.getByRole('alert')).toBeHidden({ timeout: 3000 });
  await expect(page.locator('[aria-invalid=true]')).toHaveCount(0);
}

inEachLanguage(() => {
  test('an error leads to its field, which stays marked until it is edited', async ({ page, texts }) => {
    // On so small a screen a long form does not fit, so a field at fault has to be scrolled into
    // view.
    await page.setViewportSize({ width: 320, height: 480 });
    await page.goto('/');
    await press(page, texts.login);
    await expectFault(page, field(page, texts.gsm_email_id), texts.err_msg_enter_gsm_email);
    // Typed into whatever has the focus, which proves that the user can correct the field without
    // tapping it.
    await page.keyboard.type('9');
    await expectNoFault(page);

    await press(page, texts.register);
    await isAt(page, 'RegistrationScreen');
    await radio(page, texts.corporate).click();
    // Faults come one at a time: every press reports the first one left, so the fields below have
    // to be completed in the order of the checks.
    const faultAt = async (input: Locator, message: string) => {
      await press(page, texts.register);
      await expectFault(page, input, message);
    };

    await faultAt(field(page, texts.organisation_name), texts.err_msg_organisation_name);
    // Editing another field must leave the mark where it is.
    await field(page, texts.cr_number).fill('1234');
    await expect(field(page, texts.organisation_name)).toHaveAttribute('aria-invalid', 'true');
    await field(page, texts.organisation_name).fill('Palm Trading');
    await expectNoFault(page);

    const date = page.getByLabel(texts.cr_expiry_date);
    await faultAt(date, texts.err_msg_cr_expiry_date);
    await date.fill('2090-01-01');
    await expectNoFault(page);

    await field(page, texts.email_id).fill('palm@example.com');
    await field(page, texts.gsm_number).fill('123');
    await faultAt(field(page, texts.gsm_number), texts.err_msg_gsm_number_invalid);
    // The country code and the spaces are dropped, which leaves the eight digits 91234567.
    await field(page, texts.gsm_number).fill('+968 9123 4567');
    await expect(field(page, texts.gsm_number)).toHaveValue('91234567');

    await field(page, texts.password).fill('Abc12345');
    await field(page, texts.confirm_password).fill('Abc12345');
    const terms = checkbox(page, texts.i_accept_terms_use);
    await faultAt(terms, texts.err_select_tnc);
    // The space bar goes to the focused element, so it ticks the box only if the fault led there.
    await (inBrowser ? page.keyboard.press('Space') : terms.click());
    await expectNoFault(page);
  });
});

test('a form in a sheet leads to its fields too', async ({ page, texts, signIn }) => {
  await signIn('99765432');
  await field(page, texts.national_id).fill('12345678');
  await press(page, texts.continue);
  // Here the number is complete but belongs to someone already, and that answer has to lead to the
  // field as well.
  await expectFault(page, field(page, texts.national_id), texts.err_rop_nationaId_already_associated);
  await page.keyboard.type('1');
  await expectNoFault(page);
});

test('a wizard leads to its account search and to the first document that is missing', async ({
  page,
  texts,
  signIn,
}) => {
  await signIn();
  await isAt(page, 'DashboardDrawerScreen');
  await openScreen(page, 'PermanentWaterDisconnectionMainDetailsScreen');
  await press(page, texts.continue);
  await expect(field(page, texts.select_account_number)).toHaveAttribute('aria-invalid', 'true');
  await chooseAccount(page, texts, ACCOUNT);
  await expectNoFault(page);
  await field(page, texts.alternate_contact_number).fill('91234567');
  await goOn(page, texts, texts.premise_details);
  await goOn(page, texts, texts.meter_details);
  await field(page, texts.current_meter_reading).fill('1541');
  await goOn(page, texts, texts.attachments);

  await press(page, texts.submit);
  // The mark is on the row of the document, while the focus goes to the button inside it.
  // expectFault expects both on one element and does not fit here.
  await expect(page.locator('[aria-invalid=true]')).toContainText(texts.photo_of_meter_with_serial_no);
  await expect(page.locator('[aria-invalid=true]').getByRole('button')).toBeFocused();
  await attach(page, texts, texts.photo_of_meter_with_serial_no, 'meter.jpg');
  await expectNoFault(page);
});

test(
  'a dialog that opens during a tap leaves the tap to its button',
  { tag: '@browser' },
  async ({ page, texts, sandbox }) => {
    // The answer takes at least 500 ms and the tap below lasts 300, so the login is still waiting
    // when the mouse is released.
    await sandbox.fault({ operation: 'LOGIN', delayMs: 500 });
    await page.goto('/');
    await field(page, texts.gsm_email_id).fill('99123456');
    await field(page, texts.password).fill('wrong');
    const login = button(page, texts.login);
    // As a field would that asks the server when it loses the focus.
    const handle = await login.elementHandle();
    // Pressing the mouse on the checkbox takes the focus from the password, and that clicks the
    // login in the middle of the tap. The listener runs once, so later changes of focus send
    // nothing.
    await field(page, texts.password).evaluate(
      (input, sends) => input.addEventListener('blur', () => (sends as HTMLElement).click(), { once: true }),
      handle,
    );
    // An open dialog may hide the rest of the page from queries by role, and the checkbox must
    // still be found then.
    const remember = page.getByRole('checkbox', { name: texts.remember_me, includeHidden: true });
    await remember.click({ delay: 300 });
    await expect(page.getByText(texts.err_msg_login_error)).toBeVisible();
    await expect(remember).toBeChecked();
  },
);
