import type { Page } from '@playwright/test';

import type { RouteName } from '@/app/tables/routes';

import { currentScreen } from './screens';
import { expect, test, type Texts } from './test';

/** The last one of its name is that of the screen, or the dialog, in front. */
const inFront = (role: Parameters<Page['getByRole']>[0]) => (page: Page, name: string | RegExp) =>
  page.getByRole(role, { name, exact: true }).last();

export const button = inFront('button');
export const checkbox = inFront('checkbox');
export const radio = inFront('radio');
export const field = inFront('textbox');
/** A field that only shows its value. */
export const value = inFront('group');
/** A field whose rows are in a list behind it. */
export const selectBox = inFront('combobox');

export const press = (page: Page, name: string | RegExp) => button(page, name).click();

/** Picks a row of a list that doesn't offer the `absent` one. */
export async function select(page: Page, label: string, row: string | RegExp, absent?: string) {
  await selectBox(page, label).click();
  if (absent) {
    await expect(button(page, row)).toBeVisible();
    await expect(button(page, absent)).toBeHidden();
  }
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

/** A message drops over the header, whose buttons can't be pressed until it has gone. */
export async function closeMessage(page: Page, texts: Texts, message: string) {
  await expect(page.getByRole('alert')).toContainText(message);
  await press(page, texts.close);
  await expect(page.getByRole('alert')).toBeHidden();
}

/** Every test of the file, or of its `describe`, begins at the individual's dashboard. */
export const beginAtDashboard = () =>
  test.beforeEach(async ({ page, signIn }) => {
    await signIn();
    await isAt(page, 'DashboardDrawerScreen');
  });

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

/** Has each page translated as a browser does it: another text, in an element of its own, takes the place of each. */
export const translate = (page: Page) =>
  page.addInitScript(() => {
    const replaceTexts = () => {
      for (const { childNodes } of document.querySelectorAll('#root :not(font)'))
        for (const text of childNodes) {
          if (text instanceof Text)
            text.replaceWith(Object.assign(document.createElement('font'), { textContent: text.data }));
        }
    };
    new MutationObserver(replaceTexts).observe(document, { subtree: true, childList: true, characterData: true });
  });
