import type { Page } from '@playwright/test';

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
  const confirm = button(page, texts.confirm);
  await expect(confirm).toBeEnabled();
  await field(page, search).fill(name);
  await press(page, new RegExp(name));
  await expect(field(page, search)).toHaveValue(new RegExp(`^${name} - `));
  // The button takes no press while the map is on its way there.
  await expect(async () => {
    if (await confirm.isVisible()) await confirm.click({ timeout: 3000 });
    await expect(placed(page, texts)).toHaveAccessibleName(new RegExp(name), { timeout: 3000 });
  }).toPass();
}
