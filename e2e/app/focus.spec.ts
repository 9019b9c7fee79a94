import { button, enterAsGuest, field } from '../support/page';
import { openScreen } from '../support/screens';
import { expect, test } from '../support/test';

test('who types while the server is at work stays in the field', { tag: '@browser' }, async ({ page, texts }) => {
  await enterAsGuest(page, texts);
  let letThrough = () => {};
  const held = new Promise<void>((resolve) => (letThrough = resolve));
  await page.route('**/api/**', (route) => held.then(() => route.continue()));
  await openScreen(page, 'FeedbackScreen');
  const waiting = page.getByText(texts.please_wait);
  await expect(waiting).toBeVisible();

  await button(page, texts.back).press('Enter');
  await field(page, texts.feedback).focus();
  await page.keyboard.type('No water');
  letThrough();
  await expect(waiting).toBeHidden();
  await page.keyboard.type(' since noon');
  await expect(field(page, texts.feedback)).toHaveValue('No water since noon');
});
