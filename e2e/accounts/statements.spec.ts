/*
 * Drives the statement, the statistics and the payment history of an account against a sandbox
 * backend whose clock is set to 25 June 2026. Each test starts from the signed-in dashboard,
 * reaches a screen by tapping or by a direct jump, and compares what is drawn with what the
 * sandbox received. A fault replaces, delays or drops the reply to the operation it names, so it
 * has to be laid before the step that sends the call. One account goes by an old and a new number
 * here, and the calls differ in which of them they carry.
 */
import type { Page } from '@playwright/test';
import dayjs from 'dayjs';
import { readFile } from 'node:fs/promises';
import { PDFDocument } from 'pdf-lib';

import type { GroupAccountRow } from '@/app/replies/groups';

import { act, openMyAccounts } from '../support/groups';
import { button, checkbox, closeDialog, field, isAt, openTab, press, select, value } from '../support/page';
import { payOnPage, payWithCard, VISA } from '../support/payment';
import { openScreen } from '../support/screens';
import { expect, inBrowser, inEachLanguage, test, type Texts } from '../support/test';

const [OLD, NEW] = ['H0451207', '1000451207'];
const SUMMARY = 'GET_ACCOUNT_BILL_INFO_V1_LOGGED_IN_USER';

const selectedGroupObj = {
  GroupID: 10010,
  GroupName: 'Home',
  AccountName: 'Our house',
  NewAccountNo: NEW,
  OldAccountNo: OLD,
  CurrentDay: '20-06-2026',
  MonthCharges: 0,
  MonthOutstanding: 0,
};
/**
 * The cast lets a row with nothing but its two numbers pass for a whole one.
 */
const selectedAccounts = { OldAccountNumber: OLD, NewAccountNumber: NEW } as GroupAccountRow;

const openStatement = (page: Page) => openScreen(page, 'StateMentScreen', { selectedGroupObj });
/**
 * Takes the last list in the document, so lists drawn before it don't count. The locator is looked
 * up anew at each use, and so follows a redrawn list.
 */
const rows = (page: Page) => page.getByRole('list').last().getByRole('listitem');

/** Only a browser's pages can be counted: the phones' printer is a stand-in. */
async function download(page: Page, texts: Texts) {
  // The wait is set up before the press and awaited after it. Awaited here it would block the
  // press that causes the download, and set up later it could miss the event.
  const coming = page.waitForEvent('download');
  await press(page, texts.download_statement);
  const file = await coming;
  // Parsing the file also fails the test if what was saved is not a PDF at all.
  const pages = (await PDFDocument.load(await readFile(await file.path()))).getPageCount();
  return { name: file.suggestedFilename(), pages };
}

// The clock is set before the sign-in, so that the app's first requests already fall on the day
// that the expected dates below are built on.
test.beforeEach(async ({ page, sandbox, signIn }) => {
  await sandbox.setClock('2026-06-25T10:00:00');
  await signIn();
  await isAt(page, 'DashboardDrawerScreen');
});

inEachLanguage(() => {
  test('after a payment the balance, the statement and the history agree', async ({ page, sandbox, texts }) => {
    await openMyAccounts(page, texts);
    await act(page, texts, NEW, 'pay_now');
    const owed = value(page, texts.pay_outstanding_amount);
    // The amount is read from the page and not written down, so the later lines check that the
    // screens agree with each other. It needs three decimals, and without a match the
    // destructuring of null throws here.
    const [amount] = /\d+\.\d{3}/.exec(await owed.innerText())!;
    await payWithCard(page, texts, VISA);
    await payOnPage(page, texts);
    await press(page, texts.ok);
    await isAt(page, 'DashboardDrawerScreen');

    await openTab(page, texts.home);
    await press(page, texts.menu);
    await press(page, texts.transaction_history);
    // The cells' texts run together without spaces: old number, a document number that begins with
    // P, the amount, the day. The anchors at both ends keep a longer text from passing.
    await expect(rows(page).first()).toHaveText(new RegExp(`^${OLD}P\\w+${amount}25-06-2026$`));
    expect(await sandbox.received('GET_TRANSACTION_HISTORY')).toEqual([['accountNumber', '']]);

    await press(page, texts.back);
    await openMyAccounts(page, texts);
    await act(page, texts, NEW, 'statement_s');
    // The newest entry comes first. The row of the payment ends in 0.000, and that of the bill in
    // the full amount, so the last figure is what was owed after each entry.
    await expect(rows(page).nth(0)).toHaveText(`25 - Jun${amount} (${texts.omr})Payment0.000`);
    await expect(rows(page).nth(1)).toHaveText(`09 - Jun${amount} (${texts.omr})May Bill${amount}`);
    // The summary is asked for by the old number, while the statement call below takes the new
    // one. Mixing them up would fail one of the two expectations.
    expect(await sandbox.received(SUMMARY)).toEqual([
      ['AccountNumber', OLD],
      ['Mn', '12'],
    ]);
    expect((await sandbox.journal('GET_STATEMENT_API'))[0].parts).toEqual([{ name: 'actNum', value: NEW }]);
    // Outside a browser the spread of `false` adds no key, and toMatchObject then leaves the count
    // of pages unchecked.
    expect(await download(page, texts)).toMatchObject({ name: `${NEW}(${OLD}).pdf`, ...(inBrowser && { pages: 2 }) });

    await openTab(page, '2025');
    await press(page, /November Bill/);
    await isAt(page, 'BillInfoScreen');
  });
});

test('ten years are drawn one at a time, and written as a whole', async ({ page, sandbox, texts }) => {
  // Runs from January 2016 (i = 0) to December 2025 (i = 119), twelve months for each of ten
  // years.
  const months = Array.from({ length: 120 }, (_, i) => dayjs('2016-01-01').add(i, 'month'));
  // Each bill is a JSON string inside its row, not a nested object. It names the month before its
  // issue: the one issued on 2016-01-01 is for December 2015.
  const BillList = months.map((issued) => ({
    Bill: JSON.stringify({
      BillMonth: issued.subtract(1, 'month').format('MMMM YYYY'),
      BillDate: issued.format('YYYY-MM-DD'),
      MonthCharges: 9,
      TotalPayable: 9,
    }),
  }));
  // Payments arrive as negative credits in text, one on the 15th of each month, such as
  // 15/01/2016.
  const paid = months.map((month) => ({ DocumentNumber: 'P', DocumentDate: month.format('15/MM/YYYY'), Credit: '-9' }));
  await sandbox.fault({ operation: SUMMARY, statusCode: 605, data: { BillList } });
  await sandbox.fault({ operation: 'GET_STATEMENT_API', statusCode: 605, data: paid });
  await openStatement(page);
  await openTab(page, '2016');
  // Twelve payments of 9 make 108.000 for the year, not the 1080 of all ten years.
  await expect(page.getByText(`${texts.totalPaid} : 108.000 (OMR)`)).toBeVisible();
  // One year has 12 bills and 12 payments, so 24 rows at most. All the years at once would make
  // 240.
  expect(await rows(page).count()).toBeLessThanOrEqual(24);
  // The download is made while the tab of 2016 is open, yet it must hold the other years too.
  const { pages } = await download(page, texts);
  if (inBrowser) expect(pages).toBeGreaterThan(8);
});

test('payments that did not arrive are not taken for none', async ({ page, sandbox, texts }) => {
  // Two replies are dropped: one as the screen opens, one at the first press on download. The
  // second press gets through.
  await sandbox.fault({ operation: 'GET_STATEMENT_API', drop: true, times: 2 });
  await openStatement(page);
  await expect(rows(page).first()).toContainText('May Bill');
  // The bills are drawn all the same, but the sum paid shows as unknown and not as zero.
  await expect(page.getByText(`${texts.totalPaid} : -- (OMR)`)).toBeVisible();
  await press(page, texts.download_statement);
  await expect(page.getByText(texts.err_msg_some_error_occurred)).toBeVisible();
  await closeDialog(page, texts);
  // This press fetches the payments again. They go into the file and, as the last line checks,
  // also into the list on the screen.
  const { pages } = await download(page, texts);
  if (inBrowser) expect(pages).toBe(2);
  await expect(rows(page).nth(1)).toContainText('Payment');
});

test('bills that did not arrive are not drawn as none, and can be asked for again', async ({
  page,
  sandbox,
  texts,
}) => {
  const screens = [
    [() => openStatement(page), texts.totalPaid],
    [() => openScreen(page, 'StatisticsScreen', { selectedAccounts }), texts.account_stat],
  ] as const;
  for (const [open, heading] of screens) {
    // The reply is not JSON. The fault is used up by the opening of the screen, so trying again
    // gets the sandbox's own answer.
    await sandbox.fault({ operation: SUMMARY, body: '<html>Bad gateway</html>' });
    await open();
    await expect(page.getByText(texts.bills_not_loaded)).toBeVisible();
    // The heading stays away while the bills are missing, so the failure can't be read as an empty
    // account.
    await expect(page.getByText(heading)).toBeHidden();
    await press(page, texts.try_again);
    await expect(page.getByText(heading)).toBeVisible();
    await expect(page.getByText(texts.bills_not_loaded)).toBeHidden();
  }
});

test('an account without bills has neither statement nor statistics', async ({ page, sandbox, texts }) => {
  const openStatistics = () => openScreen(page, 'StatisticsScreen', { selectedAccounts });
  // An empty list is tried on both screens, and null in its place on the statistics, where it must
  // lead to the same message.
  for (const [open, BillList] of [
    [() => openStatement(page), []],
    [openStatistics, []],
    [openStatistics, null],
  ] as const) {
    await sandbox.fault({ operation: SUMMARY, statusCode: 605, data: { BillList } });
    await open();
    await expect(page.getByRole('dialog').getByText(texts.no_data_found)).toBeVisible();
    await closeDialog(page, texts);
    // Closing the dialog also leaves the screen, which puts the next round back at its starting
    // point.
    await isAt(page, 'DashboardDrawerScreen');
  }
});

test('the statistics chart two years from one reply, and keep the last reading', async ({ page, sandbox, texts }) => {
  // Bars are found by their accessible name. May is expected in the first year shown and October
  // in 2025 alone, so the two counts together tell which year is drawn.
  const dues = (month: string) => page.getByRole('img', { name: `${month}: ${texts.dues}` });
  await openScreen(page, 'StatisticsScreen', { selectedAccounts });
  await expect(dues('May')).toHaveCount(1);
  await expect(dues('October')).toHaveCount(0);
  await select(page, texts.year, '2025');
  await expect(dues('October')).toHaveCount(1);
  await expect(dues('May')).toHaveCount(0);
  // The date of the last reading lies in 2026 and must stay while the chart shows 2025.
  await expect(page.getByText('28-05-2026')).toBeVisible();
  // An array given to toMatchObject must match in length, so this also proves that the change of
  // year sent no second request.
  expect(await sandbox.journal(SUMMARY)).toMatchObject([{ authorization: expect.stringMatching(/^Bearer \w/) }]);
});

test('the payments are narrowed by accounts and days, and the latest choice wins', async ({ page, sandbox, texts }) => {
  const operation = 'GET_DASHBOARD_PAYMENT_HISTORY';
  // Joins the parts into one line, such as accountNum=&fromDate=&toDate=, so that a single
  // comparison covers names, values and their order.
  const asked = async () => (await sandbox.received(operation)).map((part) => part.join('=')).join('&');
  const shown = page.getByText(/^H0\d{6}$/).filter({ visible: true });
  const search = field(page, texts.select_account_number);

  await press(page, `${texts.view_all} ${texts.payments}`);
  await expect.poll(asked).toBe('accountNum=&fromDate=&toDate=');
  // The text narrows what is listed, but ticking the group takes its accounts whole: 1000460018 is
  // chosen too, although it doesn't contain 0777.
  await search.fill('0777');
  await checkbox(page, 'Parents').click();
  await press(page, texts.submit);
  await expect(search).toHaveValue(`2 ${texts.selected}`);
  await search.click();
  await expect(page.getByRole('checkbox')).toHaveCount(3);

  // Slows the call that the first date sends by a second, so its answer can come after that of the
  // call with both dates. The late one must not replace the newer rows.
  await sandbox.fault({ operation, delayMs: 1000 });
  await page.getByLabel(texts.from_date).fill('2026-03-01');
  await expect.poll(asked).toContain('fromDate=01-03-2026');
  await page.getByLabel(texts.to_date).fill('2026-03-31');
  await expect.poll(asked).toBe('accountNum=1000460018,1000460777&fromDate=01-03-2026&toDate=31-03-2026');
  // The rows are compared after loading has ended, when a late answer would have done its harm.
  await expect(page.getByRole('progressbar')).toHaveCount(0);
  await expect(shown).toHaveText(['H0460018', 'H0460777']);

  await press(page, texts.reset);
  await expect.poll(asked).toBe('accountNum=&fromDate=&toDate=');
  await expect(search).toHaveValue(texts.all);
  // These are the digits of 1000460018 in Arabic script, with spaces. The search has to find the
  // account all the same.
  await search.fill('١٠٠٠ ٤٦٠ ٠١٨');
  await expect(checkbox(page, /H0460018/)).toBeVisible();
  await page.getByLabel(texts.from_date).fill('2026-03-01');
  // No checkbox was ticked after the reset: the number typed in full is enough to narrow the
  // payments.
  await expect.poll(asked).toBe('accountNum=1000460018&fromDate=01-03-2026&toDate=');
});

test('payments that did not come are asked for again', async ({ page, sandbox, texts }) => {
  // Waits for the dashboard's own payments, so that the dropped reply is the one of the full list.
  await expect(page.getByText(/^P\d+$/).first()).toBeVisible();
  await sandbox.fault({ operation: 'GET_DASHBOARD_PAYMENT_HISTORY', drop: true });
  await press(page, `${texts.view_all} ${texts.payments}`);
  await closeDialog(page, texts);
  // After a failed call the list must not claim that there are no payments.
  await expect(page.getByText(texts.no_data_found)).toHaveCount(0);
  await press(page, texts.try_again);
  await expect(button(page, texts.try_again)).toHaveCount(0);
  await expect(page.getByText('H0451207').last()).toBeVisible();
});
