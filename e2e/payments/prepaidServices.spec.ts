import { button, closeDialog, enterAsGuest, field, isAt, openTab, press, value } from '../support/page';
import { payOnPage, payWithCard, VISA } from '../support/payment';
import { currentScreen, openScreen } from '../support/screens';
import { expect, inEachLanguage, test } from '../support/test';
import { OTHER_ACCOUNT } from '../support/wizard';

inEachLanguage((language) => {
  test('a customer reads a manual and tops up, which the history then shows', async ({ page, signIn, texts }) => {
    await signIn();
    await isAt(page, 'DashboardDrawerScreen');
    await openScreen(page, 'PrepaidServices');
    await expect(button(page, /Faulty Prepaid Meter|عطل عداد مسبق الدفع/)).toBeVisible();

    const manual = page.context().waitForEvent('request', (request) => request.url().includes('/manuals/'));
    await page.getByRole('link', { name: texts.recharge_meter }).click();
    expect((await manual).url()).toContain(`/${language === 'ar' ? 'Arabic' : 'English'}/TopUpMobile`);

    await field(page, texts.consumer_number).fill('1399');
    await press(page, OTHER_ACCOUNT);
    await press(page, texts.submit);
    await isAt(page, 'AccountBillInfoScreen');
    expect((await currentScreen(page)).params).toMatchObject({ isOwnAccount: true, serviceType: 'PREPAID' });
    await openTab(page, texts.top_up);
    await field(page, texts.payment_amount).fill('10');
    await page.keyboard.press('Enter');
    await expect(value(page, texts.net_topup)).toContainText('9.520');
    await payWithCard(page, texts, VISA);
    await payOnPage(page, texts);
    await openScreen(page, 'TransactionHistoryScreen');
    await expect(page.getByRole('listitem').first()).toHaveText(/^H0451399P\w+10\.000/);
  });
});

test('a guest gets on only with the number of a prepaid account', async ({ page, sandbox, texts }) => {
  await enterAsGuest(page, texts);
  await openScreen(page, 'PrepaidServices');
  await press(page, texts.submit);
  await expect(page.getByText(texts.err_msg_enter_account_no_consumerno)).toBeVisible();

  await field(page, texts.consumer_number).fill('H0451207');
  await press(page, texts.submit);
  await expect(page.getByText(texts.err_msg_invalid_prepaid_account)).toBeVisible();
  expect(await sandbox.journal('GET_ACCOUNT_BILL_INFO_V1')).toEqual([]);

  await sandbox.fault({ operation: 'GET_ACCOUNT_BILL_INFO_V1', drop: true });
  await field(page, texts.consumer_number).fill(' H0451399 ');
  await press(page, texts.submit);
  await closeDialog(page, texts);
  await press(page, texts.submit);
  await isAt(page, 'AccountBillInfoScreen');
  expect((await currentScreen(page)).params).toMatchObject({ isOwnAccount: false });
  expect(await sandbox.received('GET_OUTSTANDING_FOR_PREPAID_GUEST')).toEqual([['actNum', 'H0451399']]);
});
