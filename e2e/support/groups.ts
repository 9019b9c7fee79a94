import type { Page } from '@playwright/test';

import { isAt, openTab, press, value } from './page';
import { expect, type Texts } from './test';

/** From the dashboard, by the drawer. */
export async function openMyAccounts(page: Page, texts: Texts) {
  await openTab(page, texts.home);
  await press(page, texts.menu);
  await press(page, texts.my_accounts);
  await isAt(page, 'MyAccountsScreen');
}

/** An account in the list in front, by its number. */
export const entry = value;

const inSecondPanel = ['self_meter_read', 'bill_history', 'view_bill'];

/** Uncovers the panel that holds an action, and takes it. */
export async function act(page: Page, texts: Texts, number: string, action: keyof Texts) {
  const button = (name: string) => entry(page, number).getByRole('button', { name, exact: true });
  const arrow = button(inSecondPanel.includes(action) ? texts.bill_actions : texts.account_actions);
  if ((await arrow.getAttribute('aria-expanded')) !== 'true') await arrow.click();
  await button(texts[action]).click();
}

export const isTold = (page: Page, text: string) => expect(page.getByRole('alert').getByText(text)).toBeVisible();
