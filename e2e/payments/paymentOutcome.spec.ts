import type { APIResponse, Page } from '@playwright/test';

import { endpoints } from '@/app/tables/endpoints';

import { openMyAccounts } from '../support/groups';
import { checkbox, closeDialog, isAt, press, value } from '../support/page';
import {
  bankButton,
  hoursLater,
  openAccount,
  openAsGuest,
  payOnPage,
  payWithCard,
  question,
  resultHeading,
} from '../support/payment';
import type { Sandbox } from '../support/sandbox';
import { COMPANY, expect, inEachLanguage, test, type Texts } from '../support/test';

const ACCOUNT = 'H0451207';
const OTHER_ACCOUNT = 'C0020145';
const FIRST = '7000001';

const registered = async (sandbox: Sandbox) =>
  [...(await sandbox.journal('PAY_BILL')), ...(await sandbox.journal('PAY_BILL_LOGGED_IN_USER'))].length;

async function payBill(page: Page, texts: Texts) {
  await isAt(page, 'DashboardDrawerScreen');
  await openAccount(page, texts, ACCOUNT);
  await payWithCard(page, texts);
}

/** Up to the bank's page, on which the app is closed and started again. */
async function restartAtBank(page: Page, texts: Texts, signIn: () => Promise<void>) {
  await signIn();
  await payBill(page, texts);
  await expect(bankButton(page, 'Success')).toBeVisible();
  await signIn();
  await expect(page.getByText(texts.payment_outcome_unknown)).toBeVisible();
  await expect(page.getByRole('heading', { name: texts.payment_status })).toBeVisible();
  await press(page, texts.payment_check_later);
  await isAt(page, 'DashboardDrawerScreen');
}

inEachLanguage(() => {
  test('a payment that has not ended is made again only by one who was told', async ({
    page,
    texts,
    sandbox,
    signIn,
  }) => {
    await restartAtBank(page, texts, signIn);
    await payBill(page, texts);
    await expect(question(page, texts)).toBeVisible();
    await press(page, texts.cancel);
    expect(await registered(sandbox)).toBe(1);

    await payWithCard(page, texts);
    await press(page, texts.payment_again);
    await payOnPage(page, texts);
    await press(page, texts.ok);

    // The first is told no more, until it turns out paid.
    await signIn();
    await openMyAccounts(page, texts);
    await sandbox.endAtBank(FIRST, 'Success');
    await signIn();
    await expect(resultHeading(page, texts, 'Success')).toBeVisible();
    await expect(value(page, texts.tracking_id)).toContainText(FIRST);
    await press(page, texts.ok);
    await signIn();
    await openMyAccounts(page, texts);
  });
});

test('Pay All asks too, and shows the earlier payment once that is paid', async ({ page, texts, sandbox, signIn }) => {
  const payAll = async () => {
    await press(page, texts.pay_now);
    await payWithCard(page, texts);
  };
  await restartAtBank(page, texts, signIn);
  await openMyAccounts(page, texts);
  await press(page, texts.pay_all);
  await checkbox(page, texts.select_all).click();
  await payAll();
  await expect(question(page, texts)).toBeVisible();
  await press(page, texts.cancel);
  await sandbox.endAtBank(FIRST, 'Success');
  await payAll();
  await expect(resultHeading(page, texts, 'Success')).toBeVisible();
  expect(await registered(sandbox)).toBe(1);
});

test('whoever pays the account next on this device is asked, and the result is told to the one who paid', async ({
  page,
  texts,
  sandbox,
  signIn,
}) => {
  await restartAtBank(page, texts, signIn);
  await signIn(COMPANY);
  await payBill(page, texts);
  await expect(question(page, texts)).toBeVisible();
  await press(page, texts.cancel);
  await sandbox.endAtBank(FIRST, 'Success');
  await payWithCard(page, texts);
  await expect(question(page, texts)).toBeVisible();
  await signIn();
  await expect(resultHeading(page, texts, 'Success')).toBeVisible();
});

test('what became of a payment is shown to nobody else who signs in on this device', async ({
  page,
  texts,
  sandbox,
  signIn,
}) => {
  await signIn();
  await payBill(page, texts);
  await expect(bankButton(page, 'Success')).toBeVisible();
  await sandbox.endAtBank(FIRST, 'Success');

  await signIn(COMPANY);
  await openMyAccounts(page, texts);
  await press(page, texts.back);
  await isAt(page, 'DashboardDrawerScreen');
  expect(await sandbox.journal('GET_TRANSACTION_STATUS')).toEqual([]);

  await signIn();
  await expect(resultHeading(page, texts, 'Success')).toBeVisible();
});

for (const PaymentStatus of [null, 'Processing']) {
  test(`a page that ends with the status ${PaymentStatus} shows a cancelled payment, which can still turn out paid`, async ({
    page,
    texts,
    sandbox,
    signIn,
  }) => {
    await signIn();
    await payBill(page, texts);
    // However much the server says of it, the device remembers the payment.
    const data = { PaymentStatus, TotalAmount: 15.12, Currency: 'OMR', PaymentForAR: 'م'.repeat(100_000) };
    await sandbox.fault({ operation: 'GET_TRANSACTION_STATUS', data, times: 3 });
    await bankButton(page, 'Success').click();
    await expect(resultHeading(page, texts, 'Cancelled')).toBeVisible();
    await press(page, texts.ok);
    await payWithCard(page, texts);
    await expect(question(page, texts)).toBeVisible();
    await press(page, texts.cancel);

    await hoursLater(sandbox, 2);
    await signIn();
    await expect.poll(() => sandbox.journal('GET_TRANSACTION_STATUS')).toHaveLength(3);
    await signIn();
    await expect(resultHeading(page, texts, 'Success')).toBeVisible();
  });
}

test('a payment that was cancelled after the app closed is told as that', async ({ page, texts, sandbox, signIn }) => {
  await signIn();
  await payBill(page, texts);
  await expect(bankButton(page, 'Success')).toBeVisible();
  await sandbox.endAtBank(FIRST, 'Cancelled');
  await signIn();
  await expect(resultHeading(page, texts, 'Cancelled')).toBeVisible();
  await press(page, texts.ok);
  await payBill(page, texts);
  await payOnPage(page, texts);
});

test('a bill whose old amount the server still names is not paid again unasked', async ({ page, texts, signIn }) => {
  let old: APIResponse;
  await page.route(`**${endpoints.GET_ACCOUNT_OUTSTANDING_AMOUNT[0]}`, async (route) =>
    route.fulfill({ response: (old ??= await route.fetch()) }),
  );
  await signIn();
  await payBill(page, texts);
  await payOnPage(page, texts);
  await press(page, texts.ok);
  await payBill(page, texts);
  await expect(question(page, texts)).toBeVisible();
});

test('what the bank has not ended within a week was never paid, and holds up no later bill', async ({
  page,
  texts,
  sandbox,
  signIn,
}) => {
  await restartAtBank(page, texts, signIn);
  await hoursLater(sandbox, 7 * 24);
  await signIn();
  await payBill(page, texts);
  // This one is left there, too, and told to nobody.
  await expect(bankButton(page, 'Success')).toBeVisible();
  await hoursLater(sandbox, 14 * 24);
  await signIn();
  await payBill(page, texts);
  await payOnPage(page, texts);
});

test('a month-old payment of which nothing can be learnt keeps nobody from paying', async ({
  page,
  texts,
  sandbox,
  signIn,
}) => {
  await restartAtBank(page, texts, signIn);
  await hoursLater(sandbox, 30 * 24);
  await sandbox.fault({ operation: 'GET_TRANSACTION_STATUS', drop: true, times: 2 });
  await signIn();
  await payBill(page, texts);
  await press(page, texts.payment_again);
  await payOnPage(page, texts);
});

test('a bill that was paid in another tab is not paid again', { tag: '@browser' }, async ({ page, texts, sandbox }) => {
  await openAsGuest(page, texts, ACCOUNT);
  const other = await page.context().newPage();
  await openAsGuest(other, texts, ACCOUNT);
  await press(other, texts.make_payment);
  await payOnPage(other, texts);
  await other.close();
  await press(page, texts.make_payment);
  await expect(resultHeading(page, texts, 'Success')).toBeVisible();
  expect(await registered(sandbox)).toBe(1);
});

test(
  'a bill that another tab pays during a slow tap is not paid again',
  { tag: '@browser' },
  async ({ page, texts, sandbox }) => {
    await openAsGuest(page, texts, ACCOUNT);
    const register = await sandbox.holdReply('PAY_BILL');
    await press(page, texts.make_payment);
    const other = await page.context().newPage();
    await openAsGuest(other, texts, ACCOUNT);
    await press(other, texts.make_payment);
    await payOnPage(other, texts);
    await other.close();
    await register();
    await expect(resultHeading(page, texts, 'Success')).toBeVisible();
  },
);

test(
  'a device that cannot read its earlier payments asks before another',
  { tag: '@browser' },
  async ({ page, texts, provokes }) => {
    await openAsGuest(page, texts, ACCOUNT);
    await press(page, texts.make_payment);
    await expect(bankButton(page, 'Success')).toBeVisible();
    provokes(/out of reach/, /could not be (read|noted)/);
    await page.addInitScript(() => {
      IDBFactory.prototype.open = () => {
        throw new Error('Locked');
      };
    });
    await openAsGuest(page, texts, OTHER_ACCOUNT);
    await press(page, texts.make_payment);
    await expect(page.getByText(texts.payment_unreadable_question)).toBeVisible();
    await press(page, texts.pay_now);
    await payOnPage(page, texts);
  },
);

for (const fault of [{ drop: true }, { data: [] }, { data: {} }]) {
  test(`a payment whose result got lost is not made again: ${JSON.stringify(fault)}`, async ({
    page,
    sandbox,
    texts,
  }) => {
    await openAsGuest(page, texts, ACCOUNT);
    await sandbox.fault({ operation: 'GET_TRANSACTION_STATUS', ...fault, times: 3 });
    await press(page, texts.make_payment);
    await bankButton(page, 'Success').click();
    for (const next of [texts.payment_check_again, texts.payment_check_later]) {
      await closeDialog(page, texts);
      await press(page, next);
    }
    await press(page, texts.make_payment);
    await expect(question(page, texts)).toBeVisible();
    await press(page, texts.cancel);
    await press(page, texts.make_payment);
    await expect(resultHeading(page, texts, 'Success')).toBeVisible();
    expect(await registered(sandbox)).toBe(1);
  });
}
