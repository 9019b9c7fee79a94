/*
 * Fills in and submits the online request form twice: as a signed-in customer with a picture, and
 * as a guest in Arabic without one. The support helpers work the page, and the sandbox tells which
 * parts the server received. Each test waits for the confirmation on screen before it reads the
 * sandbox, because that reading is not repeated.
 */
import { enterAsGuest, field, isAt, press, select, selectBox } from '../support/page';
import { openScreen } from '../support/screens';
import { expect, test } from '../support/test';
import { addPhoto } from '../support/wizard';

test('a customer sends a request with a picture', async ({ page, sandbox, signIn, texts }) => {
  await signIn();
  await isAt(page, 'DashboardDrawerScreen');
  await openScreen(page, 'OnlineRequestScreen');
  await select(page, texts.request_type, 'Water tanker');
  // With no region chosen yet, a tap on this box has to give the message about the region.
  await selectBox(page, texts.wilayath).click();
  await expect(page.getByText(texts.err_msg_select_region)).toBeVisible();
  await select(page, texts.region, 'Muscat');
  await select(page, texts.wilayath, 'Seeb');
  // A new region must drop the wilayath chosen under the old one. Seeb was picked for Muscat, so
  // the submit below has to complain that no wilayath is selected.
  await select(page, texts.region, 'Ad Dakhiliyah');
  await press(page, texts.submit);
  await expect(page.getByText(texts.err_msg_select_wilayath)).toBeVisible();
  await select(page, texts.wilayath, 'Nizwa');
  // The spaces at both ends are deliberate: the request is expected to carry 'For a wedding'
  // without them.
  await field(page, texts.request_details).fill(' For a wedding ');
  await addPhoto(page, texts, 'yard.jpg');
  await press(page, texts.submit);
  await expect(page.getByRole('dialog').getByText(/^SR-\d+$/)).toBeVisible();

  // The pairs are compared as a list, so a changed order or an additional part fails too. The name
  // comes from the form itself, since the test never typed one.
  expect(await sandbox.received('SUBMIT_ONLINE_REQUEST')).toEqual([
    ['Name', await field(page, texts.name).inputValue()],
    ['PhoneNum', '96899123456'],
    ['Email', 'individual@example.com'],
    ['AccountNumber', ''],
    ['RTID', '22'],
    ['RegionCode', 'DKH'],
    ['WilayatCode', '301'],
    ['ReqDetails', 'For a wedding'],
    ['RequstTypeEmail', 'desk2@example.com'],
    ['FlagStatus', '1'],
    ['RequestName', 'Water tanker'],
    ['WillyatEmail', 'branch301@example.com'],
    ['BranchID', 'B301'],
    ['Source', 'Mobile'],
    ['AttachmentName', 'yard.jpg'],
    ['Attachment', `data:${btoa('yard.jpg')}`],
  ]);
  await press(page, texts.ok);
  await isAt(page, 'DashboardDrawerScreen');
});

test.describe(() => {
  test.use({ language: 'ar' });

  test('a guest sends one in Arabic, with nothing attached', async ({ page, sandbox, texts }) => {
    await enterAsGuest(page, texts);
    await openScreen(page, 'OnlineRequestScreen');
    await select(page, texts.request_type, 'صهريج مياه');
    await select(page, texts.region, 'مسقط');
    await select(page, texts.wilayath, 'السيب');
    await field(page, texts.name).fill('سالم');
    await field(page, texts.gsm_number).fill('91234567');
    await field(page, texts.request_details).fill('غداً');
    await press(page, texts.submit);
    await expect(page.getByText(texts.request_submitted_successfully)).toBeVisible();

    // A guest has no token, so the header is expected to hold the scheme alone.
    expect((await sandbox.journal('GET_WILAYATH'))[0].authorization).toBe('Bearer');
    expect(Object.fromEntries(await sandbox.received('SUBMIT_ONLINE_REQUEST'))).toMatchObject({
      Email: '',
      RequestName: 'صهريج مياه',
      AttachmentName: '',
      Attachment: '',
    });
  });
});
