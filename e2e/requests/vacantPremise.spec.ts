/*
 * Takes a vacancy request through its wizard, from first submission to the customer's correction,
 * and compares the full list of parts sent each time. The request number from the first half
 * reopens the request in the second, and the task that comes back supplies parts of the expected
 * update. The clock is moved between steps so that each expected date reveals the day it was taken
 * from. A separate test swaps the dropdown lists to show that a preset choice missing from them
 * stops the customer.
 */
import { district, holder, processData, received, serviceParts, taskParts } from '../support/forms';
import { field, press, radio, selectBox, value } from '../support/page';
import { expect, test } from '../support/test';
import { ACCOUNT, attach, chooseAccount, confirm, goOn, reopen, startService } from '../support/wizard';

/**
 * Both submissions expect these values: the second goes out on 9 March without the reading being
 * typed again, yet must keep the day and figure of 5 March.
 */
const reading = { CurrentReadingDate: '05-03-2026', CurrentReading: '1541', MoveOutDate: '05-03-2026' };

test.beforeEach(async ({ sandbox, signIn }) => {
  await sandbox.setClock('2026-03-05T09:00:00');
  await signIn();
});

test('a temporary disconnection comes back, and goes out again as a vacant premise with its days', async ({
  page,
  texts,
  sandbox,
}) => {
  // A locator is looked up anew at each use, so this one can be declared before its screen exists
  // and used again after the request is reopened.
  const length = selectBox(page, texts.length_of_vacancy_months);
  await startService(page, texts, 'Vacant Premise');
  await expect(page.getByRole('radio')).toHaveText(['Vacant Premise', 'Temporary Disconnection']);
  await chooseAccount(page, texts, ACCOUNT);
  // The length of vacancy is hidden for the other type, so this choice has to come before the list
  // is opened.
  await radio(page, 'Temporary Disconnection').click();
  await length.click();
  await press(page, '6 Months');
  await goOn(page, texts, texts.premise_details);
  await expect(value(page, texts.previous_meter_date)).toContainText(/2\d\/[01]\d\/\d{4}$/);
  // 1520 is below the previous reading and must bring up the message, whereas 1541 is accepted.
  await field(page, texts.current_meter_reading).fill('1520');
  await press(page, texts.continue);
  await expect(page.getByText(texts.current_meter_reading_should_not_be_less_than_previous)).toBeVisible();
  await field(page, texts.current_meter_reading).fill('1541');
  // The reading is of the day on which it was asked for.
  await page.clock.setSystemTime('2026-03-06T00:05:00');
  await goOn(page, texts, texts.attachments);
  await attach(page, texts, texts.photo_of_meter_with_serial_no, 'meter.jpg');
  await attach(page, texts, texts.cr_number_national_id, 'card.jpg');
  await field(page, texts.remarks).fill('Abroad');
  await press(page, texts.submit);
  const requestNumber = await confirm(page, texts, texts.request_complete_msg);

  // The comparison covers the order of the parts as well as their content. Past midnight the
  // service date is the 6th while the reading stays on the 5th, and '6 Months' goes out as the
  // number 6.
  expect(await received(sandbox, 'NC_SINGLE_SUBMISSION')).toEqual([
    ...serviceParts('KUVACPREMISE', { on: '06-03-2026' }),
    processData({
      UserId: 1001,
      PlotNumber: '214',
      PlotArea: '600',
      MeterNumber: 'M20715544',
      Remarks: 'Abroad',
      AccountNumber: '1000451207',
      LegacyID: 'H0451207',
      AlternateContactNumber: '',
      ...holder,
      CRNumber: '',
      NationalID: '12345678',
      ...district,
      Area: 'Al Khuwair',
      AreaCode: '1104',
      WayNumber: '4512',
      TypeOfService: '310',
      ...reading,
      personId: '700100',
      Servicepoint: '930001',
      SubmittedBy: '1001',
      Xcordinate: '23.5881',
      Ycordinate: '58.4075',
      LengthOfVacency: 6,
      SourceType: '381',
      ServiceCode: 'KUVACPREMISE',
    }),
    ['ProcessType', 'New'],
    ['PhotoMeternumb', 'FileName_1'],
    ['NationalIDCR', 'FileName_2'],
  ]);

  await page.clock.setSystemTime('2026-03-09T09:00:00');
  const task = await reopen(page, texts, sandbox, { requestNumber });
  await expect(length).toContainText('6 Months');
  // Changing the type must also drop the length: '310' with 6 becomes '309' with an empty
  // Lengthofvacency.
  await radio(page, 'Vacant Premise').click();
  await expect(length).toBeHidden();
  await goOn(page, texts, texts.premise_details);
  await goOn(page, texts, texts.attachments);
  await attach(page, texts, texts.previous_water_bill, 'bill.pdf');
  await press(page, texts.submit);
  await confirm(page, texts, texts.request_re_submited_complete_msg);

  // The two files already handed in go out as the text 'null', and only the new bill carries a
  // file, numbered on from them as FileName_3.
  expect(await received(sandbox, 'UPDATE_PANEL_DATA')).toEqual([
    ...serviceParts('KUVACPREMISE', { on: '09-03-2026' }),
    processData({
      SecondContact: '',
      Remarks: 'Abroad',
      TypeOfService: '309',
      ...reading,
      AccountNumber: '1000451207',
      LegacyID: 'H0451207',
      AccountId: '1000451207',
      Lengthofvacency: '',
      PersonId: '700100',
      PremiseId: '810001',
      Servicepoint: '930001',
      CreatedDateTime: expect.stringMatching(/^2026-03-05T09:/),
      ReviewStatus: 'Return to Customer',
      ...holder,
      NationalID: '12345678',
      CRNumber: '',
      Governorate: 'Muscat',
      Villayath: 'Bawshar',
      PlotNumber: '214',
      MeterNumber: 'M20715544',
      WayNumber: '4512',
      AreaCode: '1104',
      Initiatorcomments: '',
      PlotArea: '600',
      area: 'Al Khuwair',
    }),
    ...taskParts(task),
    ['DeleteFiles', ''],
    ['PhotoMeternumb', 'null'],
    ['NationalIDCR', 'null'],
    ['PreviousBill', 'FileName_3'],
  ]);
});

test('nobody goes on with a preset service type that the lists lack', async ({ page, texts, sandbox }) => {
  // The only row is 310, so the preset type has no match. One row also means one radio button,
  // which the unchecked assertion below needs because it accepts a single element.
  const rows = [{ Code: '310', DisplayName: 'Temporary Disconnection' }];
  const lists = { 'Service Type SimpleSelection': rows, 'Length Of Vacency': rows };
  await sandbox.fault({ operation: 'NC_DROPDOWN', data: lists });
  await startService(page, texts, 'Vacant Premise');
  await chooseAccount(page, texts, ACCOUNT);
  await press(page, texts.continue);
  await expect(page.getByRole('radio')).not.toBeChecked();
  await expect(page.getByText(texts.err_msg_select_service_type)).toBeVisible();
});
