import type { Page } from '@playwright/test';

import { isAt, press } from './page';
import { deviceAt } from './reports';
import { test, textsIn, type Texts } from './test';
import { confirm } from './wizard';

/** In the capital. */
export const DEVICE = { latitude: 23.6, longitude: 58.4 };

/** Every test of the file begins at the individual's dashboard, on a device that tells where it is. */
export function beginSignedIn() {
  test.use(deviceAt(DEVICE));
  test.beforeEach(async ({ page, signIn }) => {
    await signIn();
    await isAt(page, 'DashboardDrawerScreen');
  });
}

export const named = (texts: Texts, en: string, ar: string) => (texts === textsIn.ar ? ar : en);

export const list = (page: Page, label: string) => page.getByRole('combobox', { name: label, exact: true }).last();

export const tick = (page: Page, name: string) => page.getByRole('checkbox', { name, exact: true }).last();

/** Until the small map has an address. */
export const isLocated = (page: Page) =>
  page
    .getByRole('button', { name: /Muscat|مسقط/ })
    .last()
    .waitFor();

/** Submit, its question and the success dialog. */
export async function send(page: Page, texts: Texts, message: string) {
  await press(page, texts.submit);
  await press(page, texts.yes);
  return confirm(page, texts, message);
}
