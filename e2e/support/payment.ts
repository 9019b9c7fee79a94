import type { Page } from '@playwright/test';

import type { Ending } from '../../sandbox/payments/transactions';
import { isAt, press } from './page';
import { expect, type Texts } from './test';

/** Of the individual's saved cards. */
export const VISA = '411111XXXXXX1111';
export const MASTERCARD = '555555XXXXXX4444';

const headings = {
  Success: 'payment_success_exclamation',
  Failure: 'payment_failed_exclamation',
  Cancelled: 'payment_cancelled_exclamation',
} as const;

export const cardSheet = (page: Page, texts: Texts) => page.getByRole('dialog', { name: texts.pay_now });

/** Pay Now in the sheet of cards, with the saved card of that number or with none. */
export async function payWithCard(page: Page, texts: Texts, number?: string) {
  const sheet = cardSheet(page, texts);
  if (number) await sheet.getByRole('group', { name: number }).getByRole('radio').click();
  await sheet.getByRole('button', { name: texts.pay_now }).click();
}

export const bankButton = (page: Page, ending: Ending) =>
  page.frameLocator('iframe').locator(`button[value=${ending}]`);

export const resultHeading = (page: Page, texts: Texts, ending: Ending) =>
  page.getByRole('heading', { name: texts[headings[ending]].trim().toUpperCase(), exact: true }).last();

/** Pays, fails or cancels on the payment page, and waits for the result, whose OK is left to the test. */
export async function payOnPage(page: Page, texts: Texts, ending: Ending = 'Success') {
  await bankButton(page, ending).click();
  await expect(resultHeading(page, texts, ending)).toBeVisible();
}

/** From the screen of a fee to the dashboard, once the request has been told of the payment. */
export async function payFee(page: Page, texts: Texts) {
  await isAt(page, 'MyNewPaymentScreen');
  await expect(page.getByRole('group', { name: /./ }).filter({ hasText: texts.as_on }).last()).not.toContainText('--');
  await press(page, texts.make_payment);
  await payWithCard(page, texts);
  const report = page.waitForResponse(/UpdatePanelData/);
  await payOnPage(page, texts);
  await report;
  await press(page, texts.ok);
  await isAt(page, 'DashboardDrawerScreen');
}
