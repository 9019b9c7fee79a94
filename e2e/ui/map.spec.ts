import type { Page } from '@playwright/test';

import { button, field, openGallery, press } from '../support/page';
import { confirmPlace } from '../support/places';
import { expect, inEachLanguage, test, type Texts } from '../support/test';

const placeNames = { en: 'Muttrah Souq', ar: 'سوق مطرح' };
const myLocation = { en: 'My location', ar: 'موقعي' };

const searchField = (page: Page, texts: Texts) => field(page, texts.search_location.trim());

async function openPicker(page: Page, texts: Texts) {
  await openGallery(page, 'Map');
  await page.getByRole('button', { name: texts.search_location.trim() }).first().click();
  await expect(searchField(page, texts)).toHaveValue(/Muttrah/);
  await expect(button(page, texts.confirm)).toBeEnabled();
}

/** The small map's button names the address that was handed back. */
const chosen = (page: Page, address: string | RegExp) => page.getByRole('button', { name: address }).first();

inEachLanguage((language) => {
  test('a dragged map hands back the address under its pin', { tag: '@browser' }, async ({ page, texts }) => {
    await openPicker(page, texts);
    const first = await searchField(page, texts).inputValue();
    const box = (await page.getByRole('region', { name: texts.map_location }).boundingBox())!;
    const [x, y] = [box.x + box.width / 2, box.y + box.height / 2];
    await page.mouse.move(x, y);
    await page.mouse.down();
    await page.mouse.move(x - 150, y + 150, { steps: 8 });
    await page.mouse.up();
    await expect(button(page, texts.confirm)).toBeDisabled();
    await expect(searchField(page, texts)).not.toHaveValue(first);
    const address = await searchField(page, texts).inputValue();
    await press(page, texts.confirm);
    await expect(chosen(page, address)).toBeVisible();
  });

  test('a place found by its name is handed back', async ({ page, texts }) => {
    await openPicker(page, texts);
    await searchField(page, texts).fill(placeNames[language]);
    await press(page, new RegExp(placeNames[language]));
    await expect(searchField(page, texts)).toHaveValue(new RegExp(`^${placeNames[language]} - `));
    await confirmPlace(page, texts, chosen(page, new RegExp(placeNames[language])));
  });

  test('without the permission to locate the device it shows the way to the settings', async ({ page, texts }) => {
    await openPicker(page, texts);
    await press(page, myLocation[language]);
    await expect(page.getByRole('dialog')).toContainText(texts.err_msg_location_permission);
  });
});

test('a map that is left while it zooms leaves no error behind', { tag: '@browser' }, async ({ page, texts }) => {
  await openPicker(page, texts);
  const map = page.getByRole('region', { name: texts.map_location });
  await map.dblclick({ position: { x: 100, y: 500 } });
  await press(page, texts.cancel);
  await expect(button(page, texts.confirm)).toBeHidden();
  // By then the zoom would have ended.
  await page.waitForTimeout(300);
});

test('the map goes to the device', async ({ page, context, texts }) => {
  await context.grantPermissions(['geolocation']);
  await context.setGeolocation({ latitude: 23.5946, longitude: 58.4303 });
  await openPicker(page, texts);
  await press(page, myLocation.en);
  await expect(searchField(page, texts)).toHaveValue(/Al Khuwair/);
});
