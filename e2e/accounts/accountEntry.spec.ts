import type { Page } from '@playwright/test';

import { MODES } from '@/app/tables/modes';

import { button, closeDialog, field, isAt, openTab, press, selectBox } from '../support/page';
import { currentScreen, openScreen } from '../support/screens';
import { COMPANY, expect, inBrowser, inEachLanguage, nameIn, test, type Texts } from '../support/test';
import { ACCOUNT, NO_METER, OTHER_ACCOUNT } from '../support/wizard';

const toRead = { mode: MODES.MODE_SELECT_ACCOUNT_NO };
const BUSY_ACCOUNT = 'H0460018 (1000460018)';

const box = (page: Page, texts: Texts) => field(page, texts.account_id_account_no);
const suggestions = (page: Page) => page.getByRole('button', { name: /^H\d{7}/ });

async function told(page: Page, texts: Texts, message: string) {
  await expect(page.getByRole('dialog').filter({ hasText: message })).toBeVisible();
  await closeDialog(page, texts);
}

inEachLanguage((language) => {
  test('a guest finds an account by its old number, whatever goes wrong first', async ({ page, sandbox, texts }) => {
    await page.goto('/');
    await expect(field(page, texts.gsm_email_id)).toBeVisible();
    await openScreen(page, 'EnterAccountNoScreen', { mode: MODES.MODE_ENTER_ACCOUNT_NO });
    await press(page, texts.submit);
    await expect(page.getByText(texts.err_msg_enter_account_no)).toBeVisible();
    await expect(box(page, texts)).toBeFocused();

    for (const [number, message] of [
      ['H1', texts.err_msg_account_info],
      ['H0300500', texts.err_msg_old_account_has_multiple_accounts],
    ]) {
      await box(page, texts).fill(number);
      await press(page, texts.submit);
      await told(page, texts, message);
    }

    await box(page, texts).fill(nameIn(texts, ' H0451399 ', ' H٠٤٥١٣٩٩ '));
    await sandbox.fault({ operation: 'GET_SERVICE_TYPE', body: '<html>' });
    await sandbox.fault({ operation: 'GET_OUTSTANDING_FOR_PREPAID_GUEST', drop: true });
    for (let failures = 2; failures > 0; failures--) {
      await press(page, texts.submit);
      await told(page, texts, texts.err_msg_some_error_occurred);
    }

    const sentBefore = (await sandbox.journal()).length;
    await button(page, texts.submit).dblclick();
    await isAt(page, 'AccountBillInfoScreen');
    expect((await currentScreen(page)).params).toMatchObject({
      accountInfo: { LegacyAccount: 'H0451399' },
      accountBillInfoNew: { accountId: '1000451399' },
      isOwnAccount: false,
      serviceType: 'PREPAID',
    });
    expect((await sandbox.journal()).slice(sentBefore, sentBefore + 3)).toMatchObject([
      {
        path: '/api/Account/ViewBillPayment_V1',
        parts: [
          { name: 'AccountNumber', plain: 'H0451399' },
          { name: 'Mn', plain: '12' },
        ],
      },
      { path: '/api/CommonService/GetServiceType', parts: [{ name: 'accountNumber', plain: 'H0451399' }] },
      { path: '/api/PrePaid/GetOutstandingForPrepaid', parts: [{ name: 'actNum', plain: 'H0451399' }] },
    ]);
  });

  test('a meter is read only of an account that the server allows', async ({ page, sandbox, signIn, texts }) => {
    await sandbox.setClock('2026-03-10T10:00');
    await signIn();
    await isAt(page, 'DashboardDrawerScreen');
    await openScreen(page, 'EnterAccountNoScreen', toRead);
    await press(page, OTHER_ACCOUNT);
    await told(page, texts, texts.prepaid_not_valid);
    await press(page, BUSY_ACCOUNT);
    await told(page, texts, texts.meter_reading_err3);
    await press(page, texts.continue);
    await expect(page.getByText(texts.err_msg_select_account_number)).toBeVisible();

    // The refusal of the first pick comes after the second was allowed.
    const refuse = await sandbox.holdReply('CHECK_SERVICE_STATUS');
    await press(page, BUSY_ACCOUNT);
    await box(page, texts).fill('0777');
    await press(page, NO_METER);
    await expect(page.getByRole('progressbar')).toBeHidden();
    await refuse();
    await press(page, texts.continue);
    await isAt(page, 'SelfMeterReadingInfoScreen');
    expect((await currentScreen(page)).params).toMatchObject({
      selectedAccountObj: { NewAccountNo: '1000460777', CurrentDay: '10-03-2026' },
      isEditMode: false,
    });
    expect(await sandbox.received('CHECK_SERVICE_STATUS')).toEqual([
      ['ServiceCode', 'WWSMR'],
      ['AccountNumber', '1000460777'],
      ['LangCode', language.toUpperCase()],
    ]);
  });
});

test('a picked account is given up only for an answer that does not allow it', async ({
  page,
  sandbox,
  signIn,
  texts,
}) => {
  const { err_msg_some_error_occurred: error, meter_reading_err3: refusal } = texts;
  await sandbox.setClock('2026-03-10T10:00');
  await signIn();
  await isAt(page, 'DashboardDrawerScreen');
  for (const [reply, message] of [
    [{ drop: true }, undefined],
    [{ statusCode: 606 }, error],
    [{ data: null }, error],
    [{ data: {} }, refusal],
    [{ data: [] }, refusal],
  ] as const) {
    await openScreen(page, 'EnterAccountNoScreen', toRead);
    for (let pick = 0; pick < 2; pick++) {
      await sandbox.fault({ operation: 'CHECK_SERVICE_STATUS', ...reply });
      await box(page, texts).click();
      await press(page, ACCOUNT);
      if (message) await told(page, texts, message);
      await expect(page.getByRole('progressbar')).toBeHidden();
      await expect(box(page, texts)).toHaveValue(message === refusal ? '' : ACCOUNT);
    }
    await press(page, texts.continue);
    if (message === refusal) await expect(page.getByText(texts.err_msg_select_account_number)).toBeVisible();
    else await isAt(page, 'SelfMeterReadingInfoScreen');
  }
});

test('a customer picks an account to pay, which owes what the dashboard says', async ({ page, signIn, texts }) => {
  await signIn(COMPANY);
  const due = await page.getByText(/^[\d.]+ OMR$/).innerText();
  await openTab(page, texts.home);
  await press(page, texts.topup_paybills);
  await press(page, 'C0020145 (1000820145)');
  if (inBrowser) {
    // Another number takes the place of the picked account, and never stands behind it.
    await box(page, texts).click();
    await page.keyboard.type('1000820145');
    await expect(box(page, texts)).toHaveValue('1000820145');
  }
  await press(page, texts.submit);
  await isAt(page, 'AccountBillInfoScreen');
  expect((await currentScreen(page)).params).toMatchObject({
    accountBillInfoNew: { totalBalance: due.replace(' OMR', '') },
    isOwnAccount: true,
    serviceType: 'POSTPAID',
  });
});

for (const [screen, label] of [
  ['EnterAccountNoScreen', 'account_id_account_no'],
  ['PrepaidServices', 'consumer_number'],
] as const)
  test(`${screen} knows a customer's own account, though the accounts did not come at first`, async ({
    page,
    sandbox,
    signIn,
    texts,
  }) => {
    await signIn();
    await isAt(page, 'DashboardDrawerScreen');
    await expect.poll(() => sandbox.journal('GET_ACCOUNTS_SMR')).toHaveLength(1);
    await sandbox.fault({ operation: 'GET_ACCOUNTS_SMR', drop: true });
    await openScreen(page, screen, { mode: MODES.MODE_ENTER_ACCOUNT_NO });
    await expect.poll(() => sandbox.journal('GET_ACCOUNTS_SMR')).toHaveLength(2);
    await field(page, texts[label]).fill('H0451399');
    await press(page, texts.submit);
    await isAt(page, 'AccountBillInfoScreen');
    expect((await currentScreen(page)).params).toMatchObject({ isOwnAccount: true });
  });

test('suggests six of a thousand accounts, and begins anew in the other mode', async ({
  page,
  sandbox,
  signIn,
  texts,
}) => {
  await sandbox.setClock('2026-03-26T10:00');
  await signIn('99667788');
  await isAt(page, 'DashboardDrawerScreen');
  await openScreen(page, 'EnterAccountNoScreen', { mode: MODES.MODE_ENTER_ACCOUNT_NO });
  await expect(suggestions(page).first()).toBeVisible();
  expect(await suggestions(page).count()).toBeLessThan(30);
  await box(page, texts).fill('h07105');
  await expect(suggestions(page)).toHaveCount(6);

  await openScreen(page, 'EnterAccountNoScreen', toRead);
  await expect(page.getByText(texts.smr_restriction_submit_msg)).toBeVisible();

  await openScreen(page, 'EnterAccountNoScreen', { mode: MODES.MODE_ENTER_ACCOUNT_NO });
  await expect(box(page, texts)).toHaveValue('');
});

test('a reading that was sent back keeps its account', async ({ page, sandbox, signIn, texts }) => {
  const item = { ProcessId: '7', ServiceCode: 'WWSMR' };
  const data = { ResultData: { AccountNumber: '1000451207' } };
  await sandbox.setClock('2026-03-10T10:00');
  await sandbox.fault({ operation: 'GET_PANNEL_DATE', statusCode: 605, data });
  await signIn();
  await isAt(page, 'DashboardDrawerScreen');
  await openScreen(page, 'EnterAccountNoScreen', { ...toRead, item, isEditMode: true });
  await expect(box(page, texts)).toHaveValue(ACCOUNT);
  await expect(box(page, texts)).not.toBeEditable();
  await press(page, texts.continue);
  await isAt(page, 'SelfMeterReadAddScreen');
  expect((await currentScreen(page)).params).toMatchObject({ isEditMode: true, itemData: data, sendBackItem: item });
  expect(await sandbox.received('GET_PANNEL_DATE')).toEqual([
    ['ServiceCode', 'WWSMR'],
    ['ProcessID', '7'],
  ]);
  expect(await sandbox.journal('CHECK_SERVICE_STATUS')).toEqual([]);
});

test("the graph's entry takes no stranger's account for one's own", async ({ page, sandbox, signIn, texts }) => {
  await sandbox.setClock('2026-03-10T10:00');
  await signIn();
  await isAt(page, 'DashboardDrawerScreen');
  await openScreen(page, 'EnterAccountNoScreenForGraph');
  await expect(suggestions(page)).toHaveCount(5);
  await box(page, texts).fill('1000300501');
  await press(page, texts.submit);
  await isAt(page, 'AccountBillInfoScreen');
  expect((await currentScreen(page)).params.isOwnAccount).toBe(false);
  expect(await sandbox.journal('GET_SERVICE_TYPE')).toEqual([]);

  await press(page, texts.back);
  await openScreen(page, 'EnterAccountNoScreenForGraph', toRead);
  await expect(page.getByRole('progressbar')).toBeHidden();
  await selectBox(page, texts.select_account_number).click();
  await page.getByRole('dialog').getByText(OTHER_ACCOUNT).click();
  await press(page, texts.submit);
  await isAt(page, 'SelfMeterReadingInfoScreen');
});
