/*
 * Plays a customer's and a guest's way through past bills in Playwright and compares both the
 * screen and the requests that reach the sandbox. The expected figures come from the same seeded
 * store as the sandbox's billing code, worked out once when the module loads and handed to the
 * history screen as its parameter. The clock is therefore set to the same moment before each test.
 * Faults are queued ahead of the step that should meet them, and the journal is read after it.
 */
import type { Page } from '@playwright/test';
import { readFile } from 'node:fs/promises';

import { latin } from '@/app/texts/latin';

import { billsOf } from '../../sandbox/billing/bills';
import { accountsNumbered } from '../../sandbox/billing/ledger';
import { encipher } from '../../sandbox/cipher';
import { seedStore } from '../../sandbox/store';
import { button, closeDialog, field, isAt, press } from '../support/page';
import { openScreen } from '../support/screens';
import { expect, inEachLanguage, nameIn, test } from '../support/test';

const NOW = '2026-04-12T10:00';
const NUMBER = '1000460018';
const bills = billsOf(accountsNumbered(seedStore(), NUMBER)[0], new Date(NOW)).slice(0, 12);
const [latest] = bills;
/**
 * The bills come newest first and are handed over oldest first, so the order the tests see on the
 * page is the screen's own work.
 */
const accountInfo = { BillList: bills.map((bill) => ({ Bill: JSON.stringify(bill) })).reverse() };

/**
 * encipher returns percent-encoded text, while the journal and the screen's parameters hold it
 * decoded.
 */
const inBase64 = (text: string) => decodeURIComponent(encipher(text));
const rows = (page: Page) => page.getByRole('listitem');

test.beforeEach(({ sandbox }) => sandbox.setClock(NOW));

inEachLanguage((language) => {
  test('a bill of the history is read, e-mailed and downloaded', async ({ page, sandbox, signIn, texts }) => {
    const march = `${nameIn(texts, 'March', 'مارس')} - 2026`;
    await signIn();
    await isAt(page, 'DashboardDrawerScreen');
    await openScreen(page, 'BillHistoryScreen', { accountInfo });
    // February has no bill. With the months known its gap gets a row between March and January,
    // and that row counts among the twelve.
    await expect(rows(page).nth(1)).toContainText(texts.no_bill_generated_msg);
    await expect(rows(page)).toHaveCount(12);
    await expect(rows(page).first()).toContainText(`${march}${latest.MonthCharges}`);

    await press(page, `${texts.view_bill} ${march}`);
    // Year, month and bill number stand in neighbouring elements, so their texts run together:
    // 2026, 3, then the number.
    await expect(page.getByText(`20263${latest.BillId}`)).toBeVisible();
    await expect(page.getByText(language === 'ar' ? '2026-04-30' : '30-04-2026')).toBeVisible();
    await press(page, texts.back);

    await press(page, `${texts.email_bill} ${march}`);
    await expect(page.getByRole('dialog')).toContainText('individual@example.com');
    // A double click must send one e-mail. toMatchObject compares the length of an array too, so a
    // second message would fail the check below.
    await button(page, texts.confirm).dblclick();
    await expect(page.getByText(`${texts.ebill_sent_success_msg} ${latin('individual@example.com')}`)).toBeVisible();
    await closeDialog(page, texts);
    expect(await sandbox.messages()).toMatchObject([{ to: 'individual@example.com' }]);
    // Here value is the field as it was sent and plain its readable form. The due date and month
    // go out readable, day first and in English, even when the page is Arabic.
    expect((await sandbox.journal('EMAIL_BILL'))[0].parts).toMatchObject([
      { name: 'Accountnumber', value: inBase64(NUMBER) },
      { name: 'UserName', plain: 'Salim Hamed Nasser Al Habsi' },
      { name: 'EmailId', plain: 'individual@example.com' },
      { name: 'CurrentMonthCharge', plain: latest.MonthCharges },
      { name: 'TatalAmount', plain: latest.TotalPayable },
      { name: 'DueDate', value: '30-04-2026' },
      { name: 'Monthyear', value: 'March 2026' },
      { name: 'billID', plain: latest.BID },
    ]);

    // The wait starts before the press, because a download that begins earlier would be missed.
    const downloading = page.waitForEvent('download');
    await press(page, `${texts.download_bill} ${march}`);
    const download = await downloading;
    expect(download.suggestedFilename()).toBe(`${NUMBER}-March 2026.pdf`);
    // Reading as latin1 turns each byte into one character, so binary content survives, and [^]
    // also matches the line breaks that a dot would stop at.
    expect(await readFile(await download.path(), 'latin1')).toMatch(new RegExp(`^%PDF[^]*${latest.TotalPayable} OMR`));
    await isAt(page, 'DashboardDrawerScreen');
    // The index is 0 although this bill was the last one handed in: it follows the order on the
    // screen.
    expect((await sandbox.journal('DOWNLOAD_BILL_PDF_LOGGED_IN_USER'))[0].parts).toMatchObject([
      { name: 'AccNum', plain: NUMBER },
      { name: 'billID', plain: latest.BID },
      { name: 'index', plain: '0' },
      { name: 'billMonth', plain: 'March 2026' },
    ]);
  });
});

test('a guest keeps the bills when the months are unknown, and is offered no e-mail', async ({
  page,
  sandbox,
  texts,
}) => {
  await page.goto('/');
  await expect(field(page, texts.gsm_email_id)).toBeVisible();
  // The answer is no JSON, which leaves the history without its months. It is set once the first
  // page stands and before the history opens.
  await sandbox.fault({ operation: 'GET_COMMON_DATA', body: '<html>' });
  await openScreen(page, 'BillHistoryScreen', { accountInfo });
  const downloading = page.waitForEvent('download');
  // Without months there is no row for the missing February, so January follows March directly.
  await expect(rows(page).nth(1)).toContainText('January - 2026');
  await expect(page.getByRole('button', { name: texts.email_bill })).toHaveCount(0);
  await press(page, `${texts.download_bill} January - 2026`);
  await downloading;
  expect(await sandbox.journal('DOWNLOAD_BILL_PDF')).toMatchObject([{ authorization: 'Bearer' }]);
});

test('an expired session ends at a download, but not at an e-mail', async ({ page, sandbox, signIn, texts }) => {
  await sandbox.fault({ operation: 'EMAIL_BILL', statusCode: 604 });
  // Faults for one operation are used up in the order they are set: the first download meets 605,
  // the second 604. The loop below expects its messages in that same order.
  await sandbox.fault({ operation: 'DOWNLOAD_BILL_PDF_LOGGED_IN_USER', statusCode: 605, data: { File64: 'null' } });
  await sandbox.fault({ operation: 'DOWNLOAD_BILL_PDF_LOGGED_IN_USER', statusCode: 604 });
  await signIn();
  await isAt(page, 'DashboardDrawerScreen');
  await openScreen(page, 'BillHistoryScreen', { accountInfo });
  await press(page, `${texts.email_bill} March - 2026`);
  await press(page, texts.confirm);
  // The same 604 that ends the session at a download is an ordinary error here, and the history
  // stays open for the presses that follow.
  await expect(page.getByText(texts.err_msg_some_error_occurred)).toBeVisible();
  await closeDialog(page, texts);
  for (const message of [texts.err_msg_some_error_occurred, texts.err_msg_token_expired]) {
    await press(page, `${texts.download_bill} March - 2026`);
    await expect(page.getByText(message)).toBeVisible();
    await closeDialog(page, texts);
  }
  await isAt(page, 'LoginScreen');
});

test('asks for a bill that it is not handed', async ({ page, sandbox, signIn, texts }) => {
  const open = (key: string) =>
    openScreen(page, 'BillInfoScreen', {
      isNewApiCall: true,
      apiParams: { BillId: inBase64(key), ccbAccount: inBase64(NUMBER), UserId: 1001 },
    });
  await signIn();
  await isAt(page, 'DashboardDrawerScreen');
  await open('none');
  await expect(page.getByText(texts.err_msg_no_bill_available_this_month)).toBeVisible();
  await closeDialog(page, texts);
  await press(page, texts.back);
  await isAt(page, 'DashboardDrawerScreen');

  await open(latest.BID);
  await expect(page.getByRole('heading', { name: 'March 2026' })).toBeVisible();
  // Entry 0 is the request for the unknown bill, so the one for the latest bill is entry 1. The
  // numeric UserId arrives as text.
  expect((await sandbox.journal('GET_VIEW_BILL_DATA_INFO'))[1].parts).toMatchObject([
    { name: 'BillId', value: inBase64(latest.BID) },
    { name: 'ccbAccount', value: inBase64(NUMBER) },
    { name: 'UserId', value: '1001' },
  ]);
});
