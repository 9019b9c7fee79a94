/*
 * Checks the gallery of components for accessibility, focus, timing and text alignment, in each
 * language. Every test starts from the freshly loaded gallery, and seriousFaults gives the
 * findings of axe as short texts, so an empty list means a pass.
 */
import { AxeBuilder } from '@axe-core/playwright';
import type { Page } from '@playwright/test';

import { button, press } from '../support/page';
import { expect, inEachLanguage, test } from '../support/test';

/**
 * Lesser findings are left out. Each affected element gives one line with the rule and the start
 * of its HTML, which keeps a failed comparison readable.
 */
async function seriousFaults(page: Page) {
  const { violations } = await new AxeBuilder({ page }).analyze();
  return violations
    .filter(({ impact }) => impact === 'serious' || impact === 'critical')
    .flatMap(({ id, nodes }) => nodes.map(({ html }) => `${id}: ${html.slice(0, 200)}`));
}

inEachLanguage((language) => {
  test.beforeEach(({ page }) => page.goto('/?gallery'));

  test('every component can be used by people who hear the screen', { tag: '@browser' }, async ({ page }) => {
    test.slow();
    const choices = page.locator('button[aria-pressed]');
    // Reading all the texts does not wait for the page, so the choices have to be there first.
    await expect(choices.filter({ hasText: 'Dialogs' }).first()).toBeVisible();
    // The first two toggle buttons are skipped; the names after them are pressed in turn.
    const [, , ...names] = await choices.allInnerTexts();
    for (const name of names) {
      await press(page, name);
      // A soft check lets the loop go on, so one run reports the faults of all the components.
      expect.soft(await seriousFaults(page), name).toEqual([]);
    }
  });

  test('a dialog takes the focus, holds it and gives it back', { tag: '@browser' }, async ({ page, texts }) => {
    await press(page, 'Dialogs');
    const dialog = page.getByRole('dialog');
    const answer = (name: string) => dialog.getByRole('button', { name, exact: true });

    await button(page, 'Question').press('Enter');
    // The focus begins on 'no', and Tab has to circle between the two answers without leaving the
    // dialog.
    await expect(answer(texts.no)).toBeFocused();
    await page.keyboard.press('Tab');
    await expect(answer(texts.yes)).toBeFocused();
    await page.keyboard.press('Tab');
    await expect(answer(texts.no)).toBeFocused();
    // Neither Escape nor a click beside it may close a question, which needs an answer.
    await page.keyboard.press('Escape');
    await page.mouse.click(5, 5);
    await expect(dialog).toHaveAccessibleName(texts.confirm_change_app_language);
    expect(await seriousFaults(page)).toEqual([]);
    await answer(texts.no).press('Enter');
    await expect(dialog).toHaveCount(0);
    await expect(button(page, 'Question')).toBeFocused();

    await button(page, 'Loading, then error').press('Enter');
    await expect(page.getByRole('status')).toHaveText(texts.please_wait);
    await expect(dialog).toHaveAccessibleName(texts.err_msg_some_error_occurred);
    await answer(texts.ok).press('Enter');
    // The error follows the loading message, and the focus must still return to the button that
    // began it all.
    await expect(button(page, 'Loading, then error')).toBeFocused();
  });

  test('an alert goes away by itself, or at once when it is closed', async ({ page, texts }) => {
    // The clock is replaced before the alert sets its timer. The alert has to stand after 5
    // seconds and be gone after 7.
    await page.clock.install();
    const alert = page.getByRole('alert');
    const raise = () => press(page, texts.error);

    await raise();
    await expect(alert).toContainText(texts.err_msg_select_reason);
    await page.clock.runFor(5_000);
    await expect(alert).toBeVisible();
    await page.clock.runFor(2_000);
    await expect(alert).toHaveCount(0);

    await raise();
    await alert.getByRole('button').click();
    await page.clock.runFor(500);
    await expect(alert).toHaveCount(0);
  });

  test('lines begin where the language begins, whatever their letters are', { tag: '@browser' }, async ({ page }) => {
    const card = page.getByText('1002003004').locator('..');
    const isAtStart = (text: string) =>
      page.getByText(text).evaluate((element, isArabic) => {
        // The range measures the text, the element its box. They have to meet on the right in
        // Arabic and on the left otherwise, within 2 pixels. This runs in the browser, so the
        // language is passed in as an argument.
        const range = document.createRange();
        range.selectNodeContents(element);
        const [line, box] = [range.getBoundingClientRect(), element.getBoundingClientRect()];
        return Math.abs(isArabic ? line.right - box.right : line.left - box.left) < 2;
      }, language === 'ar');
    await expect(card).toBeVisible();
    expect([await isAtStart('1002003004'), await isAtStart('سالم بن أحمد الحارثي')]).toEqual([true, true]);
  });
});
