import type { Page } from '@playwright/test';

import { openGallery } from '../support/page';
import { expect, inEachLanguage, test, type Texts } from '../support/test';

const placeNames = { en: 'Muttrah Souq', ar: 'سوق مطرح' };
const myLocation = { en: 'My location', ar: 'موقعي' };

const field = (page: Page, texts: Texts) => page.getByRole('textbox', { name: texts.search_location.trim() });
const confirmButton = (page: Page, texts: Texts) => page.getByRole('button', { name: texts.confirm });

async function openPicker(page: Page, texts: Texts) {
  await openGallery(page, 'Map');
  await page.getByRole('button', { name: texts.search_location.trim() }).first().click();
  await expect(field(page, texts)).toHaveValue(/Muttrah/);
  await expect(confirmButton(page, texts)).toBeEnabled();
}

/** The small map's button names the address that was handed back. */
const chosen = (page: Page, address: string | RegExp) => page.getByRole('button', { name: address }).first();

inEachLanguage((language) => {
  test('a dragged map hands back the address under its pin', { tag: '@browser' }, async ({ page, texts }) => {
    await openPicker(page, texts);
    const first = await field(page, texts).inputValue();
    const box = (await page.getByRole('region', { name: texts.map_location }).boundingBox())!;
    const [x, y] = [box.x + box.width / 2, box.y + box.height / 2];
    await page.mouse.move(x, y);
    await page.mouse.down();
    await page.mouse.move(x - 150, y + 150, { steps: 8 });
    await page.mouse.up();
    await expect(confirmButton(page, texts)).toBeDisabled();
    await expect(field(page, texts)).not.toHaveValue(first);
    const address = await field(page, texts).inputValue();
    await confirmButton(page, texts).click();
    await expect(chosen(page, address)).toBeVisible();
  });

  test('a place found by its name is handed back', async ({ page, texts }) => {
    await openPicker(page, texts);
    await field(page, texts).fill(placeNames[language]);
    await page.getByRole('button', { name: placeNames[language] }).click();
    await expect(field(page, texts)).toHaveValue(new RegExp(`^${placeNames[language]} - `));
    await confirmButton(page, texts).click();
    await expect(chosen(page, new RegExp(placeNames[language]))).toBeVisible();
  });

  test('without the permission to locate the device it shows the way to the settings', async ({ page, texts }) => {
    await openPicker(page, texts);
    await page.getByRole('button', { name: myLocation[language] }).click();
    await expect(page.getByRole('dialog')).toContainText(texts.err_msg_location_permission);
  });
});

test('a map that is left while it zooms leaves no error behind', { tag: '@browser' }, async ({ page, texts }) => {
  await openPicker(page, texts);
  const map = page.getByRole('region', { name: texts.map_location });
  await map.dblclick({ position: { x: 100, y: 500 } });
  await page.getByRole('button', { name: texts.cancel }).click();
  await expect(confirmButton(page, texts)).toBeHidden();
  // By then the zoom would have ended.
  await page.waitForTimeout(300);
});

test('the map goes to the device', async ({ page, context, texts }) => {
  await context.grantPermissions(['geolocation']);
  await context.setGeolocation({ latitude: 23.5946, longitude: 58.4303 });
  await openPicker(page, texts);
  await page.getByRole('button', { name: myLocation.en }).click();
  await expect(field(page, texts)).toHaveValue(/Al Khuwair/);
});
