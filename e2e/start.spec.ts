import { expect, inEachLanguage, test } from './support/test';

test.describe('a first start', () => {
  test.use({ language: null });

  test('asks for the language', async ({ page }) => {
    await page.goto('/');
    await expect(page.getByText('SelectLanguageScreen')).toBeVisible();
  });
});

inEachLanguage((language) => {
  test('a later start opens the sign-in', async ({ page }) => {
    await page.goto('/');
    await expect(page.getByText('LoginScreen')).toBeVisible();
    await expect(page.locator('html')).toHaveAttribute('dir', language === 'ar' ? 'rtl' : 'ltr');
  });

  test('without a network it says so, and goes on once there is one', async ({ page, context, texts }) => {
    await page.goto('/');
    await context.setOffline(true);
    const dialog = page.getByRole('dialog');
    await expect(dialog).toContainText(texts.err_msg_connectionError);
    await dialog.getByRole('button', { name: texts.ok }).click();
    await expect(dialog).toBeHidden();
    await expect(dialog).toBeVisible();
    await context.setOffline(false);
    await dialog.getByRole('button', { name: texts.ok }).click();
    await expect(page.getByText('LoginScreen')).toBeVisible();
  });
});
