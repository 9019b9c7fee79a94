import { expect, type Page } from '@playwright/test';

import type { RouteName } from '@/app/tables/routes';

import { currentScreen } from './screens';
import type { Texts } from './test';

// The last one is that of the screen, or the dialog, in front.
export const press = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).last().click();
export const radio = (page: Page, name: string | RegExp) => page.getByRole('radio', { name, exact: true }).last();
export const field = (page: Page, label: string) => page.getByRole('textbox', { name: label, exact: true }).last();
/** A field that only shows its value. */
export const value = (page: Page, label: string) => page.getByRole('group', { name: label, exact: true }).last();

/** Picks a row of the list behind a select box. */
export async function select(page: Page, label: string, row: string | RegExp) {
  await page.getByRole('combobox', { name: label, exact: true }).last().click();
  await press(page, row);
  // The list keeps the focus to itself until it has gone.
  await expect(page.getByRole('dialog').getByRole('button', { name: row, exact: true })).toBeHidden();
}

export const openTab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true }).click();

export const isAt = (page: Page, screen: RouteName) =>
  expect.poll(async () => (await currentScreen(page)).name).toBe(screen);

/** Presses OK and waits until the dialog has gone, which keeps the focus to itself till then. */
export async function closeDialog(page: Page, texts: Texts) {
  await press(page, texts.ok);
  await expect(page.getByRole('dialog')).toBeHidden();
}

/** The components of one kind, each by itself. */
export async function openGallery(page: Page, section: string) {
  await page.goto('/?gallery');
  await press(page, section);
}

export const enterAsGuest = async (page: Page, texts: Texts) => {
  await page.goto('/');
  await press(page, texts.continue_as_guest_user);
  await expect(page.getByRole('tab', { name: texts.home })).toBeVisible();
};
