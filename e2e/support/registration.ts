import type { Page } from '@playwright/test';

import { field, press, radio } from './page';
import { expect, type Texts } from './test';

export async function openRegistration(page: Page, texts: Texts) {
  await page.goto('/');
  await press(page, texts.register);
  await expect(radio(page, texts.individual)).toBeVisible();
}

export async function enterCard(page: Page, texts: Texts, nationalId: string, expiryDate = '2035-12-31') {
  await field(page, texts.national_id).fill(nationalId);
  await page.getByLabel(texts.expiry_date).fill(expiryDate);
  await press(page, texts.continue);
}

export async function enterPasswords(page: Page, texts: Texts, password: string, again = password) {
  await field(page, texts.password).fill(password);
  await field(page, texts.confirm_password).fill(again);
}
