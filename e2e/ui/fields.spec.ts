/*
 * Tries the input components of the gallery: text, numbers, passwords, account search, lists,
 * choices and HTML from the server. Each test opens one gallery page, acts by typing, touch or
 * keyboard, and compares the value that is kept. Steps that need a real browser depend on
 * inBrowser, and some expectations change with it.
 */
import { checkbox, field, openGallery, radio, selectBox } from '../support/page';
import { expect, inBrowser, inEachLanguage, test } from '../support/test';

inEachLanguage((language) => {
  const isArabic = language === 'ar';

  test('fields read what is typed key by key, pasted, or typed on an Arabic keyboard', async ({ page, texts }) => {
    await openGallery(page, 'Inputs');
    const input = (name: string) => page.getByRole('textbox', { name, exact: true }).first();

    // The space at the end has to stay while typing goes on, or the next word would stick to this
    // one.
    await input(texts.customer_name).pressSequentially('Salim bin ');
    await expect(input(texts.customer_name)).toHaveValue('Salim bin ');
    // Pasted text can bring invisible marks of direction, which must not become part of the name.
    await input(texts.customer_name).fill('\u202bSalim\u202c\u200f');
    await expect(input(texts.customer_name)).toHaveValue('Salim');

    const reading = input(texts.current_meter_reading);
    // A comma before three digits separates thousands, so '1,250' becomes 1250; in '12,5' it is
    // the decimal point. Spaces are dropped.
    for (const [typed, kept] of [
      ['1,250', '1250'],
      ['12,5', '12.5'],
      ['250 m2', '250m2'],
    ]) {
      await reading.fill('');
      await reading.pressSequentially(typed);
      // The value is compared once the field is left, when the number is complete.
      await reading.blur();
      await expect(reading).toHaveValue(kept);
    }

    // In the first number the letter and the dash go, ٢ becomes 2, and the ninth digit is cut off:
    // 99123456. The code +968 is dropped, while a foreign code stays with its plus sign.
    for (const [typed, kept] of [
      ['99a1٢3-4569', '99123456'],
      ['+96892123456', '92123456'],
      ['+91 98765 43210', '+919876543210'],
    ]) {
      await input(texts.gsm_number).fill('');
      await input(texts.gsm_number).pressSequentially(typed);
      await expect(input(texts.gsm_number)).toHaveValue(kept);
    }

    if (!inBrowser) return;
    // A correction in the middle stays there.
    await input(texts.gsm_number).fill('99123456');
    // Four steps left put the caret after 9912, and two deletions leave 99|3456. Typing ٣ ٤ there
    // has to give 99343456, which fails if the caret jumps to the end after the first digit.
    for (const key of ['ArrowLeft', 'ArrowLeft', 'ArrowLeft', 'ArrowLeft', 'Backspace', 'Backspace'])
      await page.keyboard.press(key);
    await page.keyboard.type('٣ ٤');
    await expect(input(texts.gsm_number)).toHaveValue('99343456');
    // The prefix stands to the left of the number in Arabic as well.
    const prefix = await page.getByText('+968').first().boundingBox();
    expect(prefix!.x).toBeLessThan((await input(texts.gsm_number).boundingBox())!.x);
  });

  test('a password shows and hides without losing its text', async ({ page, texts }) => {
    await openGallery(page, 'Inputs');
    const password = field(page, texts.password);
    const eye = page.getByRole('switch');
    await password.fill('Abc12345');
    await expect(password).toHaveAttribute('type', 'password');
    await eye.click();
    await expect(password).toHaveAttribute('type', 'text');
    if (inBrowser) await expect(password).toHaveAttribute('autocomplete', 'off');
    await eye.click();
    await expect(password).toHaveAttribute('type', 'password');
    await expect(password).toHaveValue('Abc12345');
  });

  test('an account is found and chosen by touch or by keyboard', async ({ page, texts }) => {
    await openGallery(page, 'Inputs');
    const account = field(page, texts.select_account_number);
    const matches = page.getByRole('button', { name: /^M\d+ \(\d+\)$/ });

    await account.fill('m10037');
    // The click demands a single match, so it also proves that a small m finds the account and no
    // other.
    await matches.click();
    await expect(account).toHaveValue('M10037 (7000007919)');
    await expect(matches).toHaveCount(0);

    await account.fill('7000015838');
    await expect(matches).toHaveCount(1);
    if (inBrowser) {
      // Tab leads from the field to the match, and Enter chooses it.
      await account.press('Tab');
      await page.keyboard.press('Enter');
      await expect(account).toHaveValue('M10074 (7000015838)');
    }

    // What is typed only narrows the list, and the next tap shows all of it again.
    const chosen = inBrowser ? 'M10074 (7000015838)' : 'M10037 (7000007919)';
    await account.fill('M1');
    await field(page, texts.customer_name).click();
    await expect(matches).toHaveCount(0);
    await expect(account).toHaveValue(chosen);
    await account.click();
    // Six matches or more show that the list is no longer narrowed to the chosen account.
    await expect(matches.nth(5)).toBeVisible();
  });

  test('a row is picked from a thousand with the keyboard alone', { tag: '@browser' }, async ({ page, texts }) => {
    await openGallery(page, 'Choices');
    const box = selectBox(page, texts.way_number);
    const dialog = page.getByRole('dialog', { name: texts.way_number });
    await box.focus();
    await page.keyboard.press('Space');
    await expect(dialog.getByRole('button').first()).toBeVisible();
    // Far fewer buttons than rows: the list draws only a part of them at a time.
    expect(await dialog.getByRole('button').count()).toBeLessThan(100);

    // One Tab has to reach a row that can be chosen, without passing through the rest of the list.
    await page.keyboard.press('Tab');
    await page.keyboard.press('Enter');
    await expect(dialog).toBeHidden();
    await expect(box).toHaveText(isArabic ? 'سكة 1000' : 'Way 1000');
    await expect(box).toBeFocused();
  });

  test('headings in a list can’t be chosen, and a tap beside it changes nothing', async ({ page, texts }) => {
    await openGallery(page, 'Choices');
    const box = selectBox(page, texts.type_of_complaint);
    const dialog = page.getByRole('dialog');
    await box.click();
    await dialog.getByText(isArabic ? 'الإمداد' : 'Supply', { exact: true }).click();
    await expect(dialog).toBeVisible();
    if (inBrowser) {
      await page.mouse.click(10, 10);
      await expect(dialog).toBeHidden();
    }
    // The box still shows its label, so neither the heading nor the tap outside has chosen
    // anything.
    await expect(box).toHaveText(texts.type_of_complaint);
  });

  test('choices answer to touch and to the space bar', async ({ page, texts }) => {
    await openGallery(page, 'Choices');
    const tenant = radio(page, texts.tenant);
    await tenant.click();
    await expect(tenant).toBeChecked();
    const terms = checkbox(page, texts.i_accept_the_terms_of_service);
    // Each way of toggling ticks and then unticks the box, so the next one starts from the same
    // state.
    for (const toggle of [() => terms.click(), ...(inBrowser ? [() => terms.press('Space')] : [])]) {
      await toggle();
      await expect(terms).toBeChecked();
      await toggle();
      await expect(terms).not.toBeChecked();
    }
  });
});

test('HTML from the server shows its text and links, and runs nothing', async ({ page }) => {
  const dialogs: string[] = [];
  // Listens before the page opens, so that a script in the HTML can't show a dialog unnoticed.
  // Dialogs are dismissed because an open one would block the page.
  if (inBrowser)
    page.on('dialog', (dialog) => {
      dialogs.push(dialog.message());
      dialog.dismiss();
    });
  await openGallery(page, 'HTML');
  await expect(page.getByRole('heading', { name: 'Required documents' })).toBeVisible();
  const link = page.getByRole('link', { name: 'the full list' });
  await expect(link).toBeVisible();
  await expect(page.getByRole('cell', { name: '45.000' })).toBeVisible();
  await expect(page.getByText('never')).toHaveCount(0);
  if (!inBrowser) return;
  await expect(link).toHaveAttribute('href', 'https://example.com/documents');
  await expect(link).toHaveAttribute('rel', /noopener/);
  // Compared at the end, when the content has been shown and a script in it would have had its
  // chance to run.
  expect(dialogs).toEqual([]);
});
