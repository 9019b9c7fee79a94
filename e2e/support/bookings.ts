import { expect, type Page } from '@playwright/test';

import { field, press, radio } from './page';
import type { Texts } from './test';

/** A Sunday. The seed's bookings lie around it. */
export const TODAY = '2027-03-07T09:00:00';

/** The card of a booking in the history. */
export const card = (page: Page, number: string) => page.getByRole('group', { name: number }).last();

/** From a tile of the home screen to a new booking, or to those found for a number. */
export async function openFromTile(page: Page, texts: Texts, tile: string, number?: string) {
  await press(page, tile);
  // A click can miss while the sheet slides in.
  await expect(() => radio(page, number ? texts.existing_appointment : texts.new_appointment).check()).toPass();
  if (number) await field(page, texts.appoint_id_gsm).fill(number);
  await press(page, texts.submit);
}
