import type { Locator, Page } from '@playwright/test';

import { button, field, press } from './page';
import { expect, type Texts } from './test';

export const AL_KHUWAIR = { latitude: 23.5946, longitude: 58.4303 };

/** For `test.use`: a device that tells where it is. */
export const deviceAt = (geolocation: typeof AL_KHUWAIR) => ({ geolocation, permissions: ['geolocation'] });

/** The small map, once it has an address. */
export const placed = (page: Page, texts: Texts) => button(page, new RegExp(`${texts.search_location.trim()}: `));

/** Finds a place by its English name on the full map. */
export async function choosePlace(page: Page, texts: Texts, name: string) {
  const search = texts.search_location.trim();
  await press(page, new RegExp(search));
  await expect(button(page, texts.confirm)).toBeEnabled();
  await field(page, search).fill(name);
  await press(page, new RegExp(name));
  await expect(field(page, search)).toHaveValue(new RegExp(`^${name} - `));
  await confirmPlace(page, texts, button(page, new RegExp(`${search}: .*${name}`)));
}

/** Hands the place of the full map back to the small one. */
export async function confirmPlace(page: Page, texts: Texts, chosen: Locator) {
  const confirm = button(page, texts.confirm);
  // It takes no press while the map is on its way there.
  await expect(async () => {
    if (await confirm.isVisible()) await confirm.click({ timeout: 3000 });
    await expect(chosen).toBeVisible({ timeout: 3000 });
  }).toPass();
}
