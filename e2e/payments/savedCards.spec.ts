import { beginAtDashboard, closeDialog, isAt, press, radio } from '../support/page';
import { MASTERCARD, VISA } from '../support/payment';
import { openScreen } from '../support/screens';
import { expect, test } from '../support/test';

beginAtDashboard();

test('a card stays until the server has deleted it, and an expired session ends at the sign-in', async ({
  page,
  sandbox,
  texts,
}) => {
  const deleteVisa = async (answer = texts.yes) => {
    await press(page, texts.delete_card.replace('{number}', VISA));
    await press(page, answer);
  };
  await openScreen(page, 'SavedCards');
  await sandbox.fault({ operation: 'Delete_Save_Card', statusCode: 606 });
  await deleteVisa(texts.no);
  await deleteVisa();
  await closeDialog(page, texts);
  await expect(page.getByRole('group', { name: VISA })).toContainText('08/29');

  await sandbox.fault({ operation: 'Payments_Save_Card', statusCode: 604 });
  await deleteVisa();
  await expect(page.getByText(texts.err_msg_token_expired)).toBeVisible();
  await expect(page.getByText(VISA)).toHaveCount(0);
  await closeDialog(page, texts);
  await isAt(page, 'LoginScreen');
  expect(await sandbox.received('Delete_Save_Card')).toEqual([['Token', 'card-1']]);
});

test('a deletion whose answer got lost casts no doubt on that of another card', async ({ page, sandbox, texts }) => {
  const remove = async (card: string) => {
    await press(page, texts.delete_card.replace('{number}', card));
    await press(page, texts.yes);
  };
  await openScreen(page, 'SavedCards');
  await sandbox.fault({ operation: 'Delete_Save_Card', drop: true });
  await remove(VISA);
  await closeDialog(page, texts);
  await remove(MASTERCARD);
  await expect(page.getByText(texts.delete_saveCard)).toBeVisible();
  await remove(VISA);
  await expect(page.getByText(texts.unanswered_question)).toBeVisible();
});

test('the picker offers credit cards, and wants one', async ({ page, texts }) => {
  await openScreen(page, 'SavedCardCompoenet');
  await expect(page.getByText(VISA)).toBeVisible();
  await expect(page.getByText(MASTERCARD)).toHaveCount(0);
  await press(page, texts.submit);
  await expect(page.getByText(texts.error_msg_select_card)).toBeVisible();
  await press(page, texts.ok);
  await radio(page, texts.select).click();
  await press(page, texts.submit);
  await isAt(page, 'DashboardDrawerScreen');
});
