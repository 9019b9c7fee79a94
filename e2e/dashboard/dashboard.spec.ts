/*
 * Checks the dashboard of a signed-in customer: that its figures agree, that the choice of
 * accounts reaches the requests, and that a failure in one part leaves the rest usable. The
 * expected total is added up from the bars on the page, so the tests depend on few fixed amounts.
 * Faults are mostly set before signing in, because signing in opens the dashboard and sends its
 * requests at once. Where a tab is opened again, the tests count requests or change a reply first,
 * so that an old answer cannot pass for a new one.
 */
import type { Page } from '@playwright/test';

import { button, checkbox, closeDialog, field, isAt, openTab, press, radio } from '../support/page';
import { currentScreen, openScreen } from '../support/screens';
import { expect, inEachLanguage, test, textsIn, type Texts } from '../support/test';

/**
 * Matches a text that is nothing but a number and the currency, such as 12.500 followed by
 * texts.omr. The anchors keep out longer sentences that merely contain an amount.
 */
const dueAmount = (page: Page, texts: Texts) => page.getByText(new RegExp(`^[\\d.]+ ${texts.omr}$`));
const row = (oldNumber: string, newNumber: string) => `${oldNumber} (${newNumber})`;

/** What a screen reader hears of one group's bar, added up. */
async function sumOfBar(page: Page, group: string) {
  // The label reads like "Home: 1.500, 2.250", which gives 3.75 once the name is cut off and the
  // parts are added. A part that is not a number turns the sum into NaN, so the comparison fails
  // instead of passing by chance.
  const label = await page.getByRole('img', { name: `${group}: ` }).getAttribute('aria-label');
  return label!
    .replace(`${group}: `, '')
    .split(', ')
    .reduce((sum, amount) => sum + Number(amount), 0);
}

inEachLanguage((language) => {
  test('shows figures that agree, for all accounts and for some', async ({ page, sandbox, signIn, texts }) => {
    await signIn();
    await expect(dueAmount(page, texts)).toBeVisible();
    const [home, parents, farm] = [
      await sumOfBar(page, 'Home'),
      await sumOfBar(page, 'Parents'),
      await sumOfBar(page, 'Farm'),
    ];
    // Adding decimals can leave a tiny remainder, as 0.1 + 0.2 does, so the sum is rounded to the
    // three decimals shown on the page.
    await expect(dueAmount(page, texts)).toHaveText(`${(home + parents + farm).toFixed(3)} ${texts.omr}`);
    await expect(page.getByText('H0460018').first()).toBeVisible();

    await field(page, texts.select_account_number).click();
    // Ticking the group ticks its accounts, and the next click takes one of them out again. One
    // account is left, so the field must say 1 and the requests below must name only 1000460018.
    await checkbox(page, 'Parents').click();
    await checkbox(page, row('H0460777', '1000460777')).click();
    await press(page, texts.submit);
    await expect(field(page, texts.select_account_number)).toHaveValue(`1 ${texts.selected}`);
    await expect(dueAmount(page, texts)).toHaveText(`${(await sumOfBar(page, 'Parents')).toFixed(3)} ${texts.omr}`);
    await expect(page.getByRole('img', { name: 'Home: ' })).toHaveCount(0);
    // The choice must reach all four requests. Three call the part accountNum and the last
    // AccountNumber, so the name is listed with each operation.
    for (const [operation, name] of [
      ['GET_TOTAL_OUTSTANDING', 'accountNum'],
      ['GET_DASHBOARD_GET_OUTSTANDING_BY_GROUP', 'accountNum'],
      ['GET_DASHBOARD_PAYMENT_HISTORY', 'accountNum'],
      ['GET_DSAHBOARD_MONTHLY_UNIT_CONSUMES', 'AccountNumber'],
    ] as const) {
      expect(await sandbox.received(operation)).toEqual([[name, '1000460018']]);
    }

    await press(page, texts.pay_now);
    await isAt(page, 'PayAllGroupsScreen');
    const { params } = await currentScreen(page);
    expect(params.selectedGroupObj).toMatchObject({ GroupID: '10011', GroupName: 'Parents', isChecked: true });
    expect(await sandbox.received('UPDATE_PROFILE_LANGUAGE')).toMatchObject([
      ['PrefLang', language],
      ['UserID', '1001'],
      ['CustomerType', 'IND'],
      ['Name', 'Salim Hamed Nasser Al Habsi'],
    ]);
  });

  test('a tab that cannot be drawn is tried again, and leaves the others free', async ({
    page,
    provokes,
    sandbox,
    signIn,
    texts,
  }) => {
    provokes(/React (child|error)/, /could not be drawn/);
    // React cannot draw an object as text, so this reply breaks the tab while drawing and not
    // while loading. It comes twice: for the first drawing and for the first retry. The second
    // retry gets a good reply.
    await sandbox.fault({ operation: 'GET_DASHBOARD_PAYMENT_HISTORY', data: [{ AccountNum: {} }], times: 2 });
    await signIn();
    await expect(page.getByRole('dialog')).toContainText(texts.err_msg_some_error_occurred);
    await closeDialog(page, texts);
    await press(page, texts.try_again);
    await expect(page.getByRole('dialog')).toContainText(texts.err_msg_some_error_occurred);
    await closeDialog(page, texts);
    await openTab(page, texts.home);
    await expect(button(page, texts.more)).toBeVisible();
    // The broken tab keeps its message after a visit to another tab, and offers the retry there.
    await openTab(page, texts.dashboard);
    await expect(page.getByText(texts.details_not_loaded)).toBeVisible();
    await press(page, texts.try_again);
    await expect(dueAmount(page, texts)).toBeVisible();
  });

  test('changes the language from the settings', async ({ page, signIn, texts }) => {
    const other = language === 'en' ? texts.lang_ar : texts.lang_en;
    await signIn();
    await openTab(page, texts.settings);
    await radio(page, other).click();
    // Declining must leave the old language selected. The test then chooses again and agrees.
    await press(page, texts.no);
    await expect(radio(page, other)).not.toBeChecked();
    await radio(page, other).click();
    await press(page, texts.yes);
    // The texts of this test stay in the starting language, so the new name of the tab is taken
    // from the other set. Four tabs show that the customer is still signed in.
    await expect(page.getByRole('tab', { name: textsIn[language === 'en' ? 'ar' : 'en'].settings })).toBeVisible();
    await expect(page.getByRole('tab')).toHaveCount(4);
  });
});

test('keeps the choice of accounts when the customer comes back, without those that are gone', async ({
  page,
  sandbox,
  signIn,
  texts,
}) => {
  await signIn();
  await field(page, texts.select_account_number).click();
  await checkbox(page, 'Home').click();
  await press(page, texts.submit);
  await openTab(page, texts.settings);
  // The count is taken before coming back, and the poll waits for it to grow. Without that, the
  // check could read the request sent before the tab was left.
  const sentBefore = (await sandbox.journal('GET_TOTAL_OUTSTANDING')).length;
  await openTab(page, texts.dashboard);
  await expect.poll(async () => (await sandbox.journal('GET_TOTAL_OUTSTANDING')).length).toBeGreaterThan(sentBefore);
  expect(await sandbox.received('GET_TOTAL_OUTSTANDING')).toEqual([['accountNum', '1000451207,1000451399']]);
  await field(page, texts.select_account_number).click();
  await expect(checkbox(page, 'Home')).toBeChecked();

  // The group now has one account where it had two, and 1000451399 is gone. The kept choice must
  // shrink with it, so the field goes down to 1 instead of counting an account that no longer
  // exists.
  const options = [{ AccountId: '1000451207', label: 'H0451207', value: '1000451207' }];
  const data = [{ label: 'Home', GroupId: '10010', billDate: '05-12-2026', options }];
  await sandbox.fault({ operation: 'GET_ACCOUNTS_BY_GROUP', statusCode: 605, data });
  await openTab(page, texts.settings);
  await openTab(page, texts.dashboard);
  await expect(field(page, texts.select_account_number)).toHaveValue(`1 ${texts.selected}`);
});

test('asks once at each visit, also when it opens anew', async ({ page, sandbox, signIn, texts }) => {
  await signIn();
  await isAt(page, 'DashboardDrawerScreen');
  await openScreen(page, 'AnnouncementsScreen');
  await press(page, texts.home);
  await expect(dueAmount(page, texts)).toBeVisible();
  // Two visits must give exactly two requests, since the length of the array is compared too. A
  // screen that asked twice on opening would make it three or more.
  await expect
    .poll(() => sandbox.journal('GET_ACCOUNTS_SMR'))
    .toMatchObject(Array(2).fill({ parts: [{ value: '1001' }] }));
  expect(await sandbox.journal('UPDATE_PROFILE_LANGUAGE')).toHaveLength(2);
});

test('one failed section leaves the others alone', async ({ page, sandbox, signIn, texts }) => {
  // Three kinds of failure are used together: no reply, a body that is not JSON, and a status of
  // 606. The first two sections show a message with a retry, the pending tasks show zero requests,
  // and no dialog covers the rest.
  await sandbox.fault({ operation: 'GET_DASHBOARD_PAYMENT_HISTORY', drop: true });
  await sandbox.fault({ operation: 'GET_DSAHBOARD_MONTHLY_UNIT_CONSUMES', body: '<html>' });
  await sandbox.fault({ operation: 'GET_PENDING_TASK', statusCode: 606 });
  await signIn();
  await expect(page.getByText(texts.details_not_loaded)).toHaveCount(2);
  await expect(page.getByText(texts.zero_request_found)).toBeVisible();
  await expect(dueAmount(page, texts)).toBeVisible();
  await expect(page.getByRole('dialog')).toHaveCount(0);

  // One retry repairs one section, so the messages go from 2 to 1 to 0. If a retry reloaded
  // everything, the middle count would fail.
  await press(page, texts.try_again);
  await expect(page.getByText(texts.details_not_loaded)).toHaveCount(1);
  await press(page, texts.try_again);
  await expect(page.getByText(texts.details_not_loaded)).toHaveCount(0);
  await expect(page.getByText(texts.no_data_found)).toHaveCount(0);
});

test('a reply without figures is an answer, not a failure', async ({ page, provokes, sandbox, signIn, texts }) => {
  provokes(/^Error while using the reply/);
  // A text, null and an empty object are all replies that arrived, so the sections must say there
  // is nothing to show and not offer a retry.
  await sandbox.fault({ operation: 'GET_DASHBOARD_PAYMENT_HISTORY', data: 'No records' });
  await sandbox.fault({ operation: 'GET_DSAHBOARD_MONTHLY_UNIT_CONSUMES', data: null });
  await sandbox.fault({ operation: 'GET_DASHBOARD_MY_REQUEST', data: {} });
  // The group has no name, so its label starts with the colon. The bar must still be drawn with
  // its amount.
  const owing = [{ Accounts: [{ AccountOutstandingAmount: '12.500' }] }];
  await sandbox.fault({ operation: 'GET_DASHBOARD_GET_OUTSTANDING_BY_GROUP', data: owing });
  await signIn();
  await expect(page.getByRole('img', { name: ': 12.500' })).toBeVisible();
  await expect(page.getByText(texts.no_data_found)).toHaveCount(2);
  await expect(page.getByText(texts.zero_request_found)).toBeVisible();
  await expect(dueAmount(page, texts)).toBeVisible();
});

test('a tall tablet reaches every account', async ({ page, sandbox, signIn, texts }) => {
  const options = Array.from({ length: 40 }, (_, i) => ({ AccountId: `${i}`, label: `H${i}`, value: `${i}` }));
  const data = [{ label: 'Home', GroupId: '10010', billDate: '05-12-2026', options }];
  await sandbox.fault({ operation: 'GET_ACCOUNTS_BY_GROUP', statusCode: 605, data });
  await page.setViewportSize({ width: 1024, height: 2000 });
  await signIn();
  await expect(dueAmount(page, texts)).toBeVisible();
  await field(page, texts.select_account_number).click();
  // The accounts run from H0 to H39, so this ends at the very last one. A list that stopped adding
  // rows once a tall window was filled would never offer the later ones.
  for (const account of ['H12', 'H22', 'H32', 'H39']) await checkbox(page, account).click();
});

test('drops a late reply to an earlier choice', async ({ page, sandbox, signIn, texts }) => {
  let replies = 0;
  // Counts finished requests for the total; true counts as 1 and false as 0. The listener is added
  // before signing in so that the delayed first request is counted too.
  page.on('requestfinished', (request) => (replies += Number(request.url().includes('GetTotalOutstanding'))));
  await sandbox.fault({ operation: 'GET_TOTAL_OUTSTANDING', delayMs: 5000 });
  await signIn();
  await field(page, texts.select_account_number).click();
  await checkbox(page, 'Farm').click();
  await press(page, texts.submit);
  await expect(dueAmount(page, texts)).toBeVisible();
  const chosen = await dueAmount(page, texts).textContent();
  // The total for Farm is on the page while the first reply is still delayed. The test waits for
  // both replies and then a little longer, so that a late one would have time to overwrite the
  // amount before it is compared again.
  await expect.poll(() => replies).toBe(2);
  await page.waitForTimeout(300);
  await expect(dueAmount(page, texts)).toHaveText(chosen!);
  expect(Number.parseFloat(chosen!)).toBe(await sumOfBar(page, 'Farm'));
});

test('an expired session ends at the login', async ({ page, sandbox, signIn, texts }) => {
  await sandbox.fault({ operation: 'GET_ACCOUNTS_BY_GROUP', statusCode: 604 });
  await signIn();
  await expect(page.getByText(texts.err_msg_token_expired)).toBeVisible();
  await closeDialog(page, texts);
  await isAt(page, 'LoginScreen');
});
