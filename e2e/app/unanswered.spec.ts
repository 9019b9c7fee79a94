import { enterOtp } from '../support/otp';
import { checkbox, closeDialog, field, isAt, press, selectBox } from '../support/page';
import { enterCard, openRegistration } from '../support/registration';
import { openScreen } from '../support/screens';
import { expect, test } from '../support/test';

test('feedback whose answer got lost goes out again only when the customer wants it', async ({
  page,
  sandbox,
  signIn,
  texts,
}) => {
  await signIn();
  await isAt(page, 'DashboardDrawerScreen');
  await openScreen(page, 'FeedbackScreen');
  await selectBox(page, texts.feedback_type).click();
  await press(page, 'Suggestion');
  await field(page, texts.feedback).fill('More fountains');
  await sandbox.fault({ operation: 'SUBMIT_FEEDBACK', loseReply: true });
  await press(page, texts.submit);
  await expect(page.getByRole('dialog')).toContainText(texts.unanswered_message);
  await closeDialog(page, texts);

  await press(page, texts.submit);
  await press(page, texts.cancel);
  await expect(page.getByRole('dialog')).toBeHidden();
  expect(await sandbox.journal('SUBMIT_FEEDBACK')).toHaveLength(1);

  await press(page, texts.submit);
  await press(page, texts.unanswered_send_again);
  await expect(page.getByText(texts.feedback_successfully_submitted)).toBeVisible();
  const [first, ...again] = await sandbox.journal('SUBMIT_FEEDBACK');
  expect(again.map(({ parts }) => parts)).toEqual([first.parts]);
});

test('a new mobile number whose answer got lost is the one that signs in', async ({ page, sandbox, signIn, texts }) => {
  await signIn();
  await isAt(page, 'DashboardDrawerScreen');
  await openScreen(page, 'EditProfileScreen');
  await field(page, texts.gsm_number).fill('79000001');
  await press(page, texts.submit);
  await sandbox.fault({ operation: 'UPDATE_PROFILE', loseReply: true });
  await enterOtp(page, sandbox, texts);
  await expect(page.getByRole('dialog')).toContainText(texts.unanswered_profile);

  await signIn('99123456');
  await expect(page.getByRole('dialog')).toContainText(texts.err_msg_login_error);
  await signIn('79000001');
  await isAt(page, 'DashboardDrawerScreen');
});

test('a registration whose answer got lost points to the sign-in, which works', async ({
  page,
  sandbox,
  signIn,
  texts,
}) => {
  await openRegistration(page, texts);
  await enterCard(page, texts, '11223344');
  await enterOtp(page, sandbox, texts);
  await field(page, texts.confirm_password).fill('Secret77');
  await field(page, texts.password).fill('Secret77');
  await checkbox(page, texts.i_accept_terms_use).click();
  await sandbox.fault({ operation: 'REGISTRATION_ENCRYPTION', loseReply: true });
  await press(page, texts.register);
  await expect(page.getByRole('dialog')).toContainText(texts.unanswered_registration);
  await closeDialog(page, texts);
  await expect(field(page, texts.password)).toHaveValue('Secret77');

  await signIn('99887766', 'Secret77');
  await isAt(page, 'DashboardDrawerScreen');
});
