/*
 * Follows the keyboard's focus in a browser: through a wait message that comes and goes over a
 * field, and into and out of the menu.
 */
import { button, enterAsGuest, field, openTab } from '../support/page';
import { openScreen } from '../support/screens';
import { expect, test } from '../support/test';

test('who types while the server is at work stays in the field', { tag: '@browser' }, async ({ page, texts }) => {
  await enterAsGuest(page, texts);
  let letThrough = () => {};
  // Every call to the API waits for this promise, so the wait message stays up until the test
  // calls `letThrough`.
  const held = new Promise<void>((resolve) => (letThrough = resolve));
  await page.route('**/api/**', (route) => held.then(() => route.continue()));
  await openScreen(page, 'FeedbackScreen');
  const waiting = page.getByText(texts.please_wait);
  await expect(waiting).toBeVisible();

  // Enter on Back must do nothing during the wait, as the field of the same screen is used right
  // after it.
  await button(page, texts.back).press('Enter');
  await field(page, texts.feedback).focus();
  await page.keyboard.type('No water');
  letThrough();
  await expect(waiting).toBeHidden();
  // Typed without focusing again: if the vanishing message took the focus, these words would be
  // missing.
  await page.keyboard.type(' since noon');
  await expect(field(page, texts.feedback)).toHaveValue('No water since noon');
});

test(
  'the keyboard reaches the menu first, and no covered tab',
  { tag: '@browser' },
  async ({ page, signIn, texts }) => {
    await signIn();
    await expect(button(page, texts.pay_now)).toBeVisible();
    await openTab(page, texts.home);
    await expect(button(page, texts.pay_now)).toBeHidden();

    await button(page, texts.menu).press('Enter');
    // Focus moves into the menu as it opens, and Escape hands it back to the button that opened
    // it.
    await expect(page.getByRole('button', { name: '99123456' })).toBeFocused();
    await page.keyboard.press('Escape');
    await expect(button(page, texts.menu)).toBeFocused();
  },
);
