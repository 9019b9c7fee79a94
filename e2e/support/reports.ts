import type { Page } from '@playwright/test';

import { press } from './page';
import { expect, type Texts } from './test';

export const AL_KHUWAIR = { latitude: 23.5946, longitude: 58.4303 };

/** For `test.use`: a device that tells where it is. */
export const deviceAt = (geolocation: typeof AL_KHUWAIR) => ({ geolocation, permissions: ['geolocation'] });

/** The small map, once it has an address. */
export const placed = (page: Page, texts: Texts) =>
  page.getByRole('button', { name: `${texts.search_location.trim()}: ` }).last();

/** Finds a place by its English name on the full map. */
export async function choosePlace(page: Page, texts: Texts, name: string) {
  const search = { name: texts.search_location.trim() };
  await page.getByRole('button', search).last().click();
  const confirm = page.getByRole('button', { name: texts.confirm });
  await expect(confirm).toBeEnabled();
  await page.getByRole('textbox', search).fill(name);
  await page.getByRole('button', { name }).last().click();
  await expect(page.getByRole('textbox', search)).toHaveValue(new RegExp(`^${name} - `));
  // The button takes no press while the map is on its way there.
  await expect(async () => {
    if (await confirm.isVisible()) await confirm.click({ timeout: 3000 });
    await expect(placed(page, texts)).toHaveAccessibleName(new RegExp(name), { timeout: 3000 });
  }).toPass();
}

/** Adds one from the gallery to the strip. */
export async function addPhoto(page: Page, texts: Texts, name: string) {
  const choosing = page.waitForEvent('filechooser');
  await press(page, texts.upload);
  await press(page, texts.gallery);
  await (await choosing).setFiles({ name, mimeType: 'image/jpeg', buffer: Buffer.from(name) });
  await expect(page.getByRole('button', { name: `${texts.delete} ${name}` })).toBeVisible();
}
