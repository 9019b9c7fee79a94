import type { Page } from '@playwright/test';

import { act, isTold, openMyAccounts } from '../support/groups';
import { button, checkbox, closeDialog, field, isAt, openTab, press, radio, value } from '../support/page';
import {
  cardSheet,
  MASTERCARD,
  openAccount,
  openAsGuest,
  payOnPage,
  payWithCard,
  question,
  VISA,
} from '../support/payment';
import type { Sandbox } from '../support/sandbox';
import { openScreen } from '../support/screens';
import { COMPANY, expect, inEachLanguage, nameIn, test, type Texts } from '../support/test';

const [POSTPAID, PREPAID, IN_DEBT] = ['H0451207', 'H0451399', 'H0530099'];

const owed = async (page: Page, texts: Texts) =>
  /\d+\.\d{3}/.exec(await value(page, texts.pay_outstanding_amount).innerText())![0];
const sent = async (sandbox: Sandbox) => Object.fromEntries(await sandbox.received('PAY_BILL_LOGGED_IN_USER'));

inEachLanguage(() => {
  test('a bill is paid in part with a new card, and the rest with that card', async ({
    page,
    sandbox,
    signIn,
    texts,
  }) => {
    await signIn(COMPANY);
    await isAt(page, 'DashboardDrawerScreen');
    await openAccount(page, texts, 'C0020145');
    await expect(page.getByRole('img', { name: texts.consumed })).toHaveCount(12);
    const whole = await owed(page, texts);
    await radio(page, texts.amount_to_pay).click();
    for (const [amount, fault] of [
      ['', texts.err_msg_valid_amount_to_pay],
      ['1,5', texts.err_msg_valid_amount_to_pay],
      ['12,500', texts.err_msg_valid_amount_to_pay],
      ['0.999', texts.err_msg_minimum_1_omr],
      ['9999', texts.err_msg_amount_pay_greater],
    ]) {
      await field(page, texts.amount_to_pay).fill(amount);
      await press(page, texts.make_payment);
      await expect(page.getByText(fault)).toBeVisible();
    }
    await field(page, texts.amount_to_pay).fill('12.3456');
    await press(page, texts.make_payment);
    await expect(field(page, texts.amount_to_pay)).toHaveValue('12.340');
    await expect(cardSheet(page, texts).getByRole('switch')).toBeDisabled();
    await checkbox(page, texts.save_card_future_transaction).click();
    const payNow = cardSheet(page, texts).getByRole('button', { name: texts.pay_now });
    // The second tap comes before the sheet has gone.
    for (let tap = 0; tap < 2; tap++) await payNow.dispatchEvent('click');
    await payOnPage(page, texts);
    await expect(value(page, texts.amount)).toContainText('12.340 OMR');
    await expect(value(page, texts.payment_for)).toContainText(nameIn(texts, 'Bill', 'فاتورة'));
    expect(await sandbox.journal('PAY_BILL_LOGGED_IN_USER')).toHaveLength(1);
    expect(await sent(sandbox)).toMatchObject({ totalPayAmt: '12.340', SaveCard: 'true', UserType: 'COR' });

    await press(page, texts.ok);
    const rest = (Number(whole) - 12.34).toFixed(3);
    await expect(page.getByText(rest).first()).toBeVisible();
    await openAccount(page, texts, 'C0020145');
    expect(await owed(page, texts)).toBe(rest);
    await payWithCard(page, texts, '400005XXXXXX5556');
    await payOnPage(page, texts);
    expect(await sent(sandbox)).toMatchObject({
      totalPayAmt: rest,
      SaveCard: 'false',
      PaymentToken: expect.stringMatching(/./),
    });
    expect(await sandbox.journal('CHECK_TRANSACTION_STATUS')).toEqual([]);
    expect(await sandbox.journal('GET_TRANSACTION_STATUS')).toHaveLength(2);
  });
});

test('a guest tops up only what has been calculated', async ({ page, sandbox, texts }) => {
  await openAsGuest(page, texts, IN_DEBT);
  await expect(page.getByText(/^Fa\*+i$/)).toBeVisible();
  await openTab(page, texts.top_up);
  await expect(value(page, texts.topup_loan_balance)).toContainText('-12.000 m3');
  const enter = async (amount: string) => {
    await field(page, texts.payment_amount).fill(amount);
    await field(page, texts.payment_amount).blur();
  };
  await enter('1,5');
  await expect(page.getByText(texts.err_msg_valid_amount_to_pay)).toBeVisible();
  await enter('11');
  await expect(page.getByText(texts.topup_balance_negative)).toBeVisible();
  await enter('20');
  await expect(value(page, texts.net_topup)).toContainText('11.600');
  await enter('201');
  await expect(page.getByRole('dialog').filter({ hasText: '200 OMR and minimum is 2 OMR' })).toBeVisible();
  await closeDialog(page, texts);

  // The earlier figures of the same amount are gone, and no others come.
  await sandbox.fault({ operation: 'CALCULATE_TOPUP', drop: true, times: 2 });
  await enter('20');
  await expect.poll(() => sandbox.journal('CALCULATE_TOPUP')).toHaveLength(3);
  await expect(page.getByRole('dialog')).toBeHidden();
  await press(page, texts.make_payment);
  await expect(page.getByText(texts.err_msg_some_error_occurred)).toBeVisible();
  await closeDialog(page, texts);
  await press(page, texts.make_payment);
  await expect(value(page, texts.net_topup)).toContainText('11.600');
  expect(await sandbox.journal('PAY_BILL')).toEqual([]);
  expect(await sandbox.received('CALCULATE_TOPUP')).toEqual([
    ['AccountId', IN_DEBT],
    ['payAmt', '20'],
    ['PostpaidInstallmentAmount', '5'],
  ]);

  await press(page, texts.make_payment);
  await payOnPage(page, texts);
  expect(await sandbox.received('CHECK_TRANSACTION_STATUS')).toEqual([['AccountId', IN_DEBT]]);
  await press(page, texts.ok);
  await isAt(page, 'DashboardDrawerScreen');
  await openAccount(page, texts, IN_DEBT);
  await openTab(page, texts.top_up);
  await expect(value(page, texts.your_current_balance)).toContainText('3.680');
  await expect(value(page, texts.total_current_outstanding_amount)).toContainText('0.000');

  // The server may still name the charges that the top-up has paid.
  await sandbox.fault({ operation: 'GET_OUTSTANDING_FOR_PREPAID_GUEST', data: { totalBalance: '2.820' } });
  await press(page, texts.back);
  await press(page, texts.submit);
  await field(page, texts.gsm_number).fill('91234567');
  await press(page, texts.make_payment);
  await expect(question(page, texts)).toBeVisible();
});

test('a guest sees the figures of each top-up before paying it, though the credit fails to come', async ({
  page,
  sandbox,
  texts,
}) => {
  await sandbox.fault({ operation: 'GET_TOPUP', drop: true, times: 9 });
  await openAsGuest(page, texts, IN_DEBT);
  await openTab(page, texts.top_up);
  await sandbox.fault({ operation: 'CALCULATE_TOPUP', data: { NetTopUpCurrency: '11.600', NetTopUpCredit: '17.576' } });
  for (const [amount, net] of [
    ['20', '11.600'],
    ['30', '21.120'],
  ]) {
    await field(page, texts.payment_amount).fill(amount);
    await press(page, texts.make_payment);
    await expect(value(page, texts.net_topup)).toContainText(net);
    await expect(page.getByText(/undefined/)).toHaveCount(0);
  }
  await press(page, texts.make_payment);
  await payOnPage(page, texts);
});

test('a debt that nobody knows is not paid, but no top-up waits for it', async ({ page, sandbox, texts }) => {
  await sandbox.fault({ operation: 'GET_OUTSTANDING_FOR_PREPAID_GUEST', data: {} });
  await openAsGuest(page, texts, PREPAID);
  await press(page, texts.make_payment);
  await isTold(page, texts.err_msg_outstanding_not_available);
  await openTab(page, texts.top_up);
  await field(page, texts.payment_amount).fill('10');
  await press(page, texts.make_payment);
  await expect(value(page, texts.net_topup)).toContainText('9.520');
  await press(page, texts.make_payment);
  await payOnPage(page, texts);
  const line = { oldAcntNum: PREPAID, newAcntNum: '', PayAmount: '10.000', serviceType: 'PREPAID' };
  expect((await sandbox.received('PAY_BILL')).slice(0, 2)).toEqual([
    ['totalPayAmt', '10.000'],
    ['ActData', JSON.stringify([line])],
  ]);
});

for (const [operation, fault] of [
  ['GET_INSTALMENT_OUTSTANDING_AMT', { drop: true }],
  ['GET_INSTALMENT_OUTSTANDING_AMT', { data: { isSuccess: false, totalOutstandingAmt: 0 } }],
  ['GET_INSTALMENT_OUTSTANDING_AMT', { data: { isSuccess: 0, totalOutstandingAmt: 0 } }],
] as const) {
  test(`no top-up is sold until ${operation} has come: ${JSON.stringify(fault)}`, async ({ page, sandbox, texts }) => {
    await sandbox.fault({ operation, ...fault, times: 2 });
    await openAsGuest(page, texts, IN_DEBT);
    await openTab(page, texts.top_up);
    await field(page, texts.payment_amount).fill('11');
    await press(page, texts.make_payment);
    await expect(page.getByText(texts.err_msg_some_error_occurred)).toBeVisible();
    await closeDialog(page, texts);
    await press(page, texts.make_payment);
    await isTold(page, texts.topup_balance_negative);
    expect(await sandbox.journal('CALCULATE_TOPUP')).toEqual([]);

    await field(page, texts.payment_amount).fill('20');
    await press(page, texts.make_payment);
    await expect(value(page, texts.net_topup)).toContainText('11.600');
    expect(await sandbox.received('CALCULATE_TOPUP')).toContainEqual(['PostpaidInstallmentAmount', '5']);
  });
}

test("an amount that names no account is paid for the look-up's", async ({ page, sandbox, texts }) => {
  const lines = async () => JSON.parse(Object.fromEntries(await sandbox.received('PAY_BILL')).ActData);
  await sandbox.fault({ operation: 'GET_ACCOUNT_OUTSTANDING_AMOUNT', data: { totalBalance: 15.12 }, times: 2 });
  await openAsGuest(page, texts, '1000451207');
  await press(page, texts.make_payment);
  await payOnPage(page, texts, 'Failure');
  expect(await lines()).toMatchObject([{ oldAcntNum: POSTPAID, newAcntNum: '1000451207' }]);

  await sandbox.fault({ operation: 'GET_ACCOUNT_BILL_INFO_V1', data: { BillList: [] } });
  await openAsGuest(page, texts, POSTPAID);
  await press(page, texts.make_payment);
  await isTold(page, texts.err_msg_outstanding_not_available);
  expect(await sandbox.journal('PAY_BILL')).toHaveLength(1);
});

test('a double tap registers one payment', async ({ page, sandbox, texts }) => {
  await openAsGuest(page, texts, POSTPAID);
  await button(page, texts.make_payment).dblclick();
  await payOnPage(page, texts);
  expect(await sandbox.journal('PAY_BILL')).toHaveLength(1);
});

test('a payment that is refused, or whose page does not come, leaves the entries and takes nothing', async ({
  page,
  sandbox,
  texts,
}) => {
  await openAsGuest(page, texts, POSTPAID);
  await sandbox.fault({ operation: 'CHECK_TRANSACTION_STATUS', data: { Result: { TransactionStatus: 1 } } });
  await press(page, texts.make_payment);
  await expect(page.getByText(texts.payment_in_progress)).toBeVisible();
  await sandbox.fault({ operation: 'CHECK_TRANSACTION_STATUS', data: { Result: { TransactionStatus: 4 } } });
  for (const [fault, message] of [
    [{ statusCode: 1014, data: ' Closed today. ' }, 'Closed today.'],
    [{ data: [] }, texts.err_msg_some_error_occurred],
    [{ loseReply: true }, texts.err_msg_some_error_occurred],
  ] as const) {
    await sandbox.fault({ operation: 'PAY_BILL', ...fault });
    await press(page, texts.make_payment);
    await expect(page.getByRole('dialog').filter({ hasText: message })).toBeVisible();
    await closeDialog(page, texts);
  }

  await sandbox.fault({ operation: 'PAY_BILL_WEB_VIEW', httpStatus: 502, body: '<h1>Bad gateway</h1>' });
  await press(page, texts.make_payment);
  await press(page, texts.payment_page_leave);
  await press(page, texts.payment_check_later);
  await expect(field(page, texts.gsm_number)).toHaveValue('91234567');
  await press(page, texts.make_payment);
  await press(page, texts.payment_again);
  await payOnPage(page, texts, 'Cancelled');
});

test('after a download the next account has its own amount and its own bills', async ({
  page,
  sandbox,
  signIn,
  texts,
}) => {
  const downloadLatest = async () => {
    await press(page, texts.view_bill_history);
    const download = page.waitForEvent('download');
    await page.getByRole('button', { name: texts.download_bill }).first().click();
    await download;
    return (await sandbox.received('DOWNLOAD_BILL_PDF_LOGGED_IN_USER'))[0];
  };
  await signIn();
  await isAt(page, 'DashboardDrawerScreen');
  await openAccount(page, texts, 'H0460018');
  const first = await owed(page, texts);
  expect(await downloadLatest()).toEqual(['AccNum', '1000460018']);
  await isAt(page, 'DashboardDrawerScreen');

  await openMyAccounts(page, texts);
  await act(page, texts, '1000451207', 'pay_now');
  await isAt(page, 'AccountBillInfoScreen');
  expect(await owed(page, texts)).not.toBe(first);
  expect(await downloadLatest()).toEqual(['AccNum', '1000451207']);
});

test("a smart meter's chart shows the latest choice", async ({ page, sandbox, signIn, texts }) => {
  await sandbox.setClock('2026-04-12T15:20');
  await signIn();
  await isAt(page, 'DashboardDrawerScreen');
  await openAccount(page, texts, POSTPAID);
  const bars = page.getByRole('img', { name: texts.consumed });
  await expect(bars.first()).toHaveAccessibleName(/^Mar-26/);
  await radio(page, texts.hourly).click();
  await expect(bars.last()).toHaveAccessibleName(/^15:00/);
  expect(await sandbox.received('GET_AMR_READING')).toEqual([
    ['AccountNumber', POSTPAID],
    ['FromDate', '2026-04-11 15:00:00'],
    ['ToDate', '2026-04-12 15:00:00'],
    ['Frequency', 'Hourly'],
  ]);

  await sandbox.fault({ operation: 'GET_AMR_READING', data: '{"readings":[]}' });
  await radio(page, texts.daily).click();
  await expect(page.getByText(texts.no_data_found).last()).toBeVisible();
  await expect(radio(page, texts.daily)).toBeChecked();
  await radio(page, texts.monthly).click();
  await expect(bars.first()).toHaveAccessibleName(/^Mar-26/);

  await sandbox.fault({ operation: 'GET_AMR_READING', statusCode: 606 });
  await radio(page, texts.daily).click();
  await expect(page.getByText(texts.consumption_graph)).toBeHidden();
});

test('a deleted card pays nothing, and without the last one only a new card does', async ({
  page,
  sandbox,
  signIn,
  texts,
}) => {
  const deleteCard = async (number: string) => {
    await press(page, texts.delete_card.replace('{number}', number));
    await press(page, texts.yes);
    await expect(page.getByRole('group', { name: number })).toHaveCount(0);
  };
  await signIn();
  await isAt(page, 'DashboardDrawerScreen');
  await sandbox.fault({ operation: 'Payments_Save_Card', statusCode: 606 });
  await openAccount(page, texts, PREPAID);
  await openTab(page, texts.top_up);
  await field(page, texts.payment_amount).fill('10');
  await page.keyboard.press('Enter');
  await expect(value(page, texts.net_topup)).toContainText('9.520');
  await press(page, texts.make_payment);
  await page.getByRole('group', { name: VISA }).getByRole('radio').click();
  await deleteCard(VISA);
  await cardSheet(page, texts).getByRole('button', { name: texts.pay_now }).click();
  await payOnPage(page, texts, 'Failure');
  expect(await sent(sandbox)).toMatchObject({ PaymentToken: '', Istopup: 'true', totalPayAmt: '10.000' });
  await press(page, texts.ok);

  await press(page, texts.make_payment);
  await deleteCard(MASTERCARD);
  await expect(cardSheet(page, texts).getByRole('switch')).toBeChecked();
  await press(page, texts.cancel);
  await openScreen(page, 'SavedCards');
  await expect(page.getByText(texts.no_data_found)).toBeVisible();
});
