/*
 * Checks what one step back does in each state of the app: within a wizard, over an open menu or
 * list, during a request, at the bank and on the dashboard. The tests call page.goBack() and then
 * look at which screen stands and what its fields hold. Having left the app shows as the address
 * about:blank, where the page was before the app was loaded. Where a step back must do nothing,
 * some tests make it twice, so that a guard that holds for one press alone would fail.
 */
import { enterOtp } from '../support/otp';
import { button, field, isAt, press, select, selectBox } from '../support/page';
import { bankButton, openAccount, payOnPage, payWithCard, resultHeading } from '../support/payment';
import { enterCard, openRegistration } from '../support/registration';
import { openScreen } from '../support/screens';
import { expect, test } from '../support/test';
import { ACCOUNT, chooseAccount, goOn, startService } from '../support/wizard';

// An iPhone has no such key.
test.describe("Android's back key and the browser's Back", { tag: '@back' }, () => {
  test('goes back step by step, keeps the entries, and leaves the app last', async ({ page, signIn, texts }) => {
    await signIn();
    await startService(page, texts, 'Reconnection');
    await chooseAccount(page, texts, ACCOUNT);
    await field(page, texts.alternate_contact_number).fill('91234567');
    await goOn(page, texts, texts.premise_details);
    await page.goBack();
    await expect(field(page, texts.alternate_contact_number)).toHaveValue('91234567');

    // The screens come back in the reverse of the order in which they were opened, one for each
    // step.
    for (const screen of ['ServiceInformationScreen', 'MoreServicesScreen', 'DashboardDrawerScreen'] as const) {
      await page.goBack();
      await isAt(page, screen);
    }
    await press(page, texts.menu);
    // A pattern is used, so the button is found even if its name holds more than this text.
    const inMenu = button(page, new RegExp(texts.change_language));
    await expect(inMenu).toBeVisible();
    await page.goBack();
    await expect(inMenu).toBeHidden();
    // The step back was spent on closing the menu, so the app is still loaded.
    expect(page.url()).not.toBe('about:blank');

    // toPass runs the whole block again until it succeeds, so within the second more than one step
    // back may be made.
    await expect(async () => {
      await page.goBack();
      expect(page.url()).toBe('about:blank');
    }).toPass({ timeout: 1000 });
  });

  test('closes a list, and not the screen under it', async ({ page, signIn, texts }) => {
    await signIn();
    await isAt(page, 'DashboardDrawerScreen');
    await openScreen(page, 'FeedbackScreen');
    await selectBox(page, texts.feedback_type).click();
    // The list has to be open before the step back, or the step would be taken by the screen
    // itself.
    await expect(page.getByRole('dialog')).toBeVisible();
    await page.goBack();
    await expect(page.getByRole('dialog')).toBeHidden();
    await isAt(page, 'FeedbackScreen');
  });

  test('closes a list under its field', { tag: '@browser' }, async ({ page, signIn, texts }) => {
    await signIn();
    await isAt(page, 'DashboardDrawerScreen');
    await startService(page, texts, 'Reconnection');
    // This list opens under the field and not as a dialog, so it is recognised by the account's
    // button in it.
    await field(page, texts.select_account_number).click();
    await expect(button(page, ACCOUNT)).toBeVisible();
    await page.goBack();
    await expect(button(page, ACCOUNT)).toBeHidden();
    await isAt(page, 'RequestForReconnectionScreen');
  });

  test('waits for the answer to what was sent', async ({ page, sandbox, signIn, texts }) => {
    await signIn();
    await isAt(page, 'DashboardDrawerScreen');
    await openScreen(page, 'FeedbackScreen');
    await select(page, texts.feedback_type, 'Suggestion');
    await field(page, texts.feedback).fill('More fountains');
    // The reply is held until the returned function is called, which keeps the request under way
    // for as long as the test needs.
    const answer = await sandbox.holdReply('SUBMIT_FEEDBACK');
    await press(page, texts.submit);
    await expect(page.getByText(texts.please_wait)).toBeVisible();
    // Both steps come while the app waits, and neither may leave the form.
    await page.goBack();
    await page.goBack();
    await isAt(page, 'FeedbackScreen');
    // The answer still has to reach the form that sent it, and be shown there.
    await answer();
    await expect(page.getByText(texts.feedback_successfully_submitted)).toBeVisible();
  });

  test("doesn't lead back into what has been sent", async ({ page, signIn, texts }) => {
    await signIn();
    await isAt(page, 'DashboardDrawerScreen');
    await openScreen(page, 'ThankYouScreen');
    await expect(button(page, texts.ok)).toBeVisible();
    // Going back does nothing here. The button is the way out, and it leads to the dashboard and
    // not to the screen before.
    await page.goBack();
    await isAt(page, 'ThankYouScreen');
    await press(page, texts.ok);
    await isAt(page, 'DashboardDrawerScreen');

    // The page has given the key back.
    await openScreen(page, 'AboutUsScreen');
    await expect(page.getByRole('heading', { name: texts.about_us })).toBeVisible();
    await page.goBack();
    await isAt(page, 'DashboardDrawerScreen');
  });

  test('goes from the second half of the registration to the first', async ({ page, sandbox, texts }) => {
    await openRegistration(page, texts);
    await enterCard(page, texts, '11223344');
    await enterOtp(page, sandbox, texts);
    await expect(field(page, texts.confirm_password)).toBeVisible();
    // The first step back returns to the card's half with its number kept, and just the second one
    // leaves the registration.
    await page.goBack();
    await expect(field(page, texts.confirm_password)).toBeHidden();
    await expect(field(page, texts.national_id)).toHaveValue('11223344');
    await page.goBack();
    await isAt(page, 'LoginScreen');
  });

  test('neither leaves the bank nor pays again', async ({ page, signIn, sandbox, texts }) => {
    await signIn();
    await isAt(page, 'DashboardDrawerScreen');
    await openAccount(page, texts, 'H0451207');
    await payWithCard(page, texts);
    // Makes sure that the bank's page is up, so the next two steps back are made there and not in
    // the app.
    await expect(bankButton(page, 'Success')).toBeVisible();
    await page.goBack();
    await page.goBack();
    // The payment can still be completed, which shows that the bank's page survived both steps.
    await payOnPage(page, texts);
    // Once paid, two more steps must neither bring the bank's page back nor hide the result.
    await page.goBack();
    await page.goBack();
    await expect(resultHeading(page, texts, 'Success')).toBeVisible();
    // After four steps back there is still a single payment request.
    expect(await sandbox.journal('PAY_BILL_LOGGED_IN_USER')).toHaveLength(1);

    await press(page, texts.ok);
    await isAt(page, 'DashboardDrawerScreen');
    await page.goBack();
    // The address is polled, as leaving the app may take a moment after the step back.
    await expect.poll(() => page.url()).toBe('about:blank');
  });
});
