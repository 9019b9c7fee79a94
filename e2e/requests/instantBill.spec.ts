/*
 * Requests an instant bill while the sandbox makes one step after another fail, and checks that
 * the customer can go on from the same screen with the entries kept. Faults are set just before
 * the action that should meet them, so the order of the lines decides which request fails. The
 * first test ends with a full comparison of the submission and a second attempt that is refused.
 * The second test covers an account that has only its old number.
 */
import { processData, received, serviceParts } from '../support/forms';
import { closeDialog, field, isAt, press, select, value } from '../support/page';
import { openScreen } from '../support/screens';
import { expect, test } from '../support/test';
import { addPhoto, confirm, LEGACY, NO_METER, startService } from '../support/wizard';

test('goes out after a failure with all that was entered, and only once in a month', async ({
  page,
  texts,
  sandbox,
  signIn,
}) => {
  // Choosing an account and submitting it belong together, because the refusals checked below come
  // after the submit and not after the selection.
  const choose = async (account: string) => {
    await select(page, texts.select_account_number, account);
    await press(page, texts.submit);
  };
  // A refusal has to leave the customer on the account screen once its dialog is closed, so that
  // the next choose can start from there without opening the service again.
  const isSentBack = async (message: string) => {
    await expect(page.getByRole('dialog')).toContainText(message);
    await closeDialog(page, texts);
    await isAt(page, 'RequestForInstantBillsScreen');
  };
  // The clock is set before the sign-in so that the whole journey runs on one known day. It gives
  // the ReadingDate 12-03-2025 and keeps the second request at the end in the same month as the
  // first.
  await sandbox.setClock('2025-03-12T10:00');
  await signIn();
  // The dashboard asks for the accounts too.
  await expect.poll(() => sandbox.journal('GET_ACCOUNTS_SMR')).not.toEqual([]);
  // With times: 1 just one request for the accounts fails. The poll above has already seen the
  // dashboard's own request, so the fault is left for the one that the service makes.
  await sandbox.fault({ operation: 'GET_ACCOUNTS_SMR', times: 1, httpStatus: 502, body: '<html></html>' });
  await startService(page, texts, 'Instant Bill Request');
  await isSentBack(texts.err_msg_some_error_occurred);
  // One tap asks for the accounts again and offers them.
  await choose(NO_METER);
  // The last journal entry is the repeated request. Its first part must stand for 1001 in plain
  // form while the value that was sent ends in two equal signs.
  const [userId] = (await sandbox.journal('GET_ACCOUNTS_SMR')).at(-1)!.parts;
  expect(userId).toMatchObject({ name: 'UserID', plain: '1001', value: expect.stringMatching(/==$/) });

  await isSentBack(texts.err_msg_account_data_null);
  // A record that is late costs no entry.
  await page.context().setOffline(true);
  // The account is chosen while offline, so the details screen has to open and take a reading
  // before the customer record is there.
  await choose(LEGACY);
  await field(page, texts.current_water_meter_reading).fill('88');
  await page.context().setOffline(false);
  await sandbox.fault({ operation: 'GET_CUSTOMER_INFO_SERVICE', drop: true });
  await press(page, texts.submit);
  await closeDialog(page, texts);
  // The first submit runs into the dropped reply and ends in a dialog. This one gets the record,
  // which fills in the previous reading date and lets the typed 88 be checked.
  await press(page, texts.submit);
  await expect(value(page, texts.previous_reading_date)).toContainText('25/02/2025');
  // 88 is also the LastMeterReading in the submission below, so an equal reading brings up this
  // message as well. 97 passes, and only then is the missing photo reported.
  await expect(page.getByText(texts.current_meter_reading_should_not_be_less_than_previous)).toBeVisible();
  await field(page, texts.current_water_meter_reading).fill('97');
  await press(page, texts.submit);
  await expect(page.getByText(texts.err_msg_upload_image)).toBeVisible();
  await addPhoto(page, texts, 'meter.jpg');
  await sandbox.fault({ operation: 'NC_SINGLE_SUBMISSION', times: 1, statusCode: 606, data: 'Billing is busy.' });
  await press(page, texts.submit);
  await expect(page.getByRole('dialog')).toContainText('Billing is busy.');
  await closeDialog(page, texts);
  // Nothing is entered again after the failure, so the reading 97 and the photo in the parts below
  // come from the state that the screen kept.
  await press(page, texts.submit);
  await confirm(page, texts, 'was received');

  // The date shown as 25/02/2025 goes out with hyphens. The phone number has 968 in front as a
  // part of its own, but not as gsmnumber inside the process data.
  expect(await received(sandbox, 'NC_SINGLE_SUBMISSION')).toEqual([
    ['PreferedLanguage', 'EN'],
    ...serviceParts('IBillRequest'),
    ['PhoneNumber', '96899123456'],
    ['EmailId', 'individual@example.com'],
    processData({
      MeterNumber: 'M10440021',
      AccountNumber: '1000099120',
      AlternateContactNumber: '',
      SourceType: '381',
      CustomerName: 'Salim Hamed Nasser Al Habsi',
      gsmnumber: '99123456',
      EmailID: 'individual@example.com',
      CurrentMeterReading: '97',
      ReadingDate: '12-03-2025',
      LastMeterReading: '88',
      LastMeterReadingDate: '25-02-2025',
      BuildingPermitNumber: '',
      CustomerNameArabic: 'سالم حمد ناصر الحبسي',
      GroupID: '',
      FileName: '',
      FileType: '',
      Source: '',
      UserId: 1001,
    }),
    ['PhotoMeternumb', 'FileName_1'],
  ]);

  await startService(page, texts, 'Instant Bill Request');
  // The request confirmed above is what makes this choice fail: the account and the month are the
  // same, and the refusal comes before the details screen opens.
  await choose(LEGACY);
  await isSentBack(texts.bill_already_generate);
});

test('an account without a new number is one too, also when the customer has no other', async ({
  page,
  texts,
  sandbox,
  signIn,
}) => {
  await signIn();
  await isAt(page, 'DashboardDrawerScreen');
  // The replaced reply holds a single account whose new number is null. Its old number must then
  // serve as the label in the list and as the choice that leads to the details screen.
  await sandbox.fault({ operation: 'GET_ACCOUNTS_SMR', data: [{ OldAccountNo: LEGACY, NewAccountNo: null }] });
  await openScreen(page, 'RequestForInstantBillsScreen');
  await select(page, texts.select_account_number, LEGACY);
  await press(page, texts.submit);
  await isAt(page, 'RequestForInstantBillDetailsScreen');
});
