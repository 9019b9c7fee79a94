import type { Page } from '@playwright/test';

import { MODES } from '@/app/tables/modes';

import { enterAsGuest, field, isAt, press } from './page';
import type { Sandbox } from './sandbox';
import { openScreen } from './screens';
import { expect, type Texts } from './test';
import type { Ending } from '../../sandbox/payments/transactions';

/** Of the individual's saved cards. */
export const VISA = '411111XXXXXX1111';
export const MASTERCARD = '555555XXXXXX4444';

const headings = {
  Success: 'payment_success_exclamation',
  Failure: 'payment_failed_exclamation',
  Cancelled: 'payment_cancelled_exclamation',
} as const;

export async function openAccount(page: Page, texts: Texts, number: string) {
  await openScreen(page, 'EnterAccountNoScreen', { mode: MODES.MODE_ENTER_ACCOUNT_NO });
  await expect(page.getByRole('progressbar')).toHaveCount(0);
  await field(page, texts.account_id_account_no).fill(number);
  await press(page, texts.submit);
  await isAt(page, 'AccountBillInfoScreen');
}

export async function openAsGuest(page: Page, texts: Texts, number: string) {
  await enterAsGuest(page, texts);
  await openAccount(page, texts, number);
  await field(page, texts.gsm_number).fill('91234567');
}

export const cardSheet = (page: Page, texts: Texts) => page.getByRole('dialog', { name: texts.pay_now });

/** Make Payment, and Pay Now in the sheet of cards: with the saved card of that number, or with none. */
export async function payWithCard(page: Page, texts: Texts, number?: string) {
  await press(page, texts.make_payment);
  const sheet = cardSheet(page, texts);
  if (number) await sheet.getByRole('group', { name: number }).getByRole('radio').click();
  await sheet.getByRole('button', { name: texts.pay_now }).click();
}

export const bankButton = (page: Page, ending: Ending) =>
  page.frameLocator('iframe').locator(`button[value=${ending}]`);

export const resultHeading = (page: Page, texts: Texts, ending: Ending) =>
  page.getByRole('heading', { name: texts[headings[ending]].trim().toUpperCase(), exact: true }).last();

/** Whether to pay again, in spite of the first payment of this test. */
export const question = (page: Page, texts: Texts) =>
  page.getByRole('dialog').filter({ hasText: texts.payment_again_question.replace('{id}', '7000001') });

/** Pays, fails or cancels on the payment page, and waits for the result, whose OK is left to the test. */
export async function payOnPage(page: Page, texts: Texts, ending: Ending = 'Success') {
  await bankButton(page, ending).click();
  await expect(resultHeading(page, texts, ending)).toBeVisible();
}

/** From the screen of a fee to the dashboard, once the request has been told of the payment. */
export async function payFee(page: Page, texts: Texts) {
  await isAt(page, 'MyNewPaymentScreen');
  await expect(page.getByRole('group', { name: /./ }).filter({ hasText: texts.as_on }).last()).not.toContainText('--');
  await payWithCard(page, texts);
  const report = page.waitForResponse(/UpdatePanelData/);
  await payOnPage(page, texts);
  await report;
  await press(page, texts.ok);
  await isAt(page, 'DashboardDrawerScreen');
}

export const hoursLater = (sandbox: Sandbox, hours: number) =>
  sandbox.setClock(new Date(Date.now() + hours * 3_600_000).toISOString());
