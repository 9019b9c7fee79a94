import { enterOtp } from '../support/otp';
import { field, isAt, press, selectBox } from '../support/page';
import { enterCard, openRegistration } from '../support/registration';
import { openScreen } from '../support/screens';
import { expect, test } from '../support/test';
import { ACCOUNT, chooseAccount, goOn, startService } from '../support/wizard';

test.describe("Android's back key", { tag: '@android' }, () => {
  test('goes back step by step, keeps the entries, and leaves the app last', async ({ page, phone, signIn, texts }) => {
    await signIn();
    await startService(page, texts, 'Reconnection');
    await chooseAccount(page, texts, ACCOUNT);
    await field(page, texts.alternate_contact_number).fill('91234567');
    await goOn(page, texts, texts.premise_details);
    await phone.pressBackKey();
    await expect(field(page, texts.alternate_contact_number)).toHaveValue('91234567');

    for (const screen of ['ServiceInformationScreen', 'MoreServicesScreen', 'DashboardDrawerScreen'] as const) {
      await phone.pressBackKey();
      await isAt(page, screen);
    }
    await press(page, texts.menu);
    await phone.pressBackKey();
    await expect(page.getByRole('button', { name: texts.change_language })).toBeHidden();
    expect(phone.hasLeftApp).toBe(false);

    await expect(async () => {
      await phone.pressBackKey();
      expect(phone.hasLeftApp).toBe(true);
    }).toPass({ timeout: 1000 });
  });

  test('closes a list, and not the screen under it', async ({ page, phone, signIn, texts }) => {
    await signIn();
    await isAt(page, 'DashboardDrawerScreen');
    await openScreen(page, 'FeedbackScreen');
    await selectBox(page, texts.feedback_type).click();
    await phone.pressBackKey();
    await expect(page.getByRole('dialog')).toBeHidden();
    await isAt(page, 'FeedbackScreen');
  });

  test("doesn't lead back into what has been sent", async ({ page, phone, signIn, texts }) => {
    await signIn();
    await isAt(page, 'DashboardDrawerScreen');
    await openScreen(page, 'ThankYouScreen');
    await phone.pressBackKey();
    await isAt(page, 'ThankYouScreen');
    await press(page, texts.ok);
    await isAt(page, 'DashboardDrawerScreen');

    // The page has given the key back.
    await openScreen(page, 'FAQScreen');
    await phone.pressBackKey();
    await isAt(page, 'DashboardDrawerScreen');
  });

  test('goes from the second half of the registration to the first', async ({ page, phone, sandbox, texts }) => {
    await openRegistration(page, texts);
    await enterCard(page, texts, '11223344');
    await enterOtp(page, sandbox, texts);
    await expect(field(page, texts.confirm_password)).toBeVisible();
    await phone.pressBackKey();
    await expect(field(page, texts.confirm_password)).toBeHidden();
    await expect(field(page, texts.national_id)).toHaveValue('11223344');
    await phone.pressBackKey();
    await isAt(page, 'LoginScreen');
  });
});
