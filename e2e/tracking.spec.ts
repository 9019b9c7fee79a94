import { field, isAt, press } from './support/page';
import { openScreen } from './support/screens';
import { expect, inEachLanguage, test } from './support/test';

const BUSY_CUSTOMER = '99445566';

inEachLanguage((language) => {
  test('finds a request among many', async ({ page, signIn, texts }) => {
    await signIn(BUSY_CUSTOMER);
    await openScreen(page, 'MyRequestScreen', { sendPropsdownload: true });
    await expect(page.getByText('SR-100113')).toBeVisible();
    await expect(page.getByText(/^SR-/)).toHaveCount(10);
    await press(page, texts.view_more);
    await expect(page.getByRole('button', { name: texts.view_more })).toHaveCount(0);
    await page.getByText('SR-100104').scrollIntoViewIfNeeded();
    await expect(page.getByText('SR-100101')).toBeVisible();

    await page.getByRole('button', { name: language === 'ar' ? 'بحث' : 'Search' }).last().click();
    await page.getByRole('combobox', { name: texts.services }).click();
    await press(page, language === 'ar' ? 'فاتورة فورية' : 'Instant Bill');
    await expect(page.getByText(/^SR-/)).toHaveCount(2);
    await field(page, texts.reference_number).fill('100106');
    await expect(page.getByText(/^SR-/)).toHaveText(['SR-100106']);
    await press(page, texts.clear_filter);
    await expect(page.getByText('SR-100113')).toBeVisible();
  });

  test('shows hidden tasks again and opens one in its wizard', async ({ page, sandbox, signIn, texts }) => {
    await signIn(BUSY_CUSTOMER);
    await openScreen(page, 'MyTaskScreen');
    await expect(page.getByText('SR-100111')).toBeVisible();
    expect(await sandbox.received('GET_PENDING_TASK')).toEqual([
      ['Status', 'Pending'],
      ['langCode', language === 'ar' ? 'AR' : 'EN'],
      ['UserID', '1009'],
    ]);
    await press(page, `${texts.edit} SR-100112`);
    await isAt(page, 'ConnectionMainDetailsScreen');
  });
});

test('downloads an instant bill', async ({ page, sandbox, signIn }) => {
  await signIn(BUSY_CUSTOMER);
  await openScreen(page, 'MyRequestScreen', { sendPropsdownload: true });
  await press(page, 'Document SR-100109');
  await isAt(page, 'PdfDownloadViewScreen');
  expect(await sandbox.received('GET_INSTANT_BILL_VIEW_DATE')).toEqual([
    ['AccNum', ''],
    ['billID', '100109'],
    ['index', '0'],
    ['billMonth', '0'],
    ['xmlData', ''],
  ]);
});
