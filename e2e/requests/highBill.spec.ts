/*
 * Covers the high bill complaint in its present form and the leak reports that answer one of the
 * earlier process. The first tests submit through the wizard and compare the bills, the place and
 * the documents sent; the later ones reopen one fixed request in different statuses, each of which
 * asks for another report. The device is placed in Al Khuwair for the whole file, and one test
 * moves it abroad. The helpers at the top read back the latest submission and fill the date
 * fields.
 */
import type { Page } from '@playwright/test';

import { ANY_DAY, holder, processData, received, serviceParts, taskParts } from '../support/forms';
import { button, checkbox, closeDialog, field, isAt, press, radio, select, selectBox, value } from '../support/page';
import { AL_KHUWAIR, choosePlace, deviceAt, placed } from '../support/places';
import type { Sandbox } from '../support/sandbox';
import { expect, inEachLanguage, test } from '../support/test';
import { ACCOUNT, attach, chooseAccount, confirm, goOn, reopen, startService, submitWithYes } from '../support/wizard';

test.use(deviceAt(AL_KHUWAIR));

const ABROAD = { latitude: 25.2048, longitude: 55.2708 };

/**
 * The field takes the day as year, month, day, while the bodies expect it turned round: 2024-03-05
 * goes out as 05-03-2024.
 */
const pickDay = (page: Page, label: string, day: string) => page.getByLabel(label, { exact: true }).last().fill(day);
const sent = async (sandbox: Sandbox) =>
  JSON.parse(Object.fromEntries(await sandbox.received('NC_SINGLE_SUBMISSION')).ProcessData);

inEachLanguage((language) => {
  test('goes out with its bills, and out again with those that have since left the table', async ({
    page,
    texts,
    sandbox,
    signIn,
  }) => {
    const [water, highBill] = language === 'en' ? ['Water', 'High Bill'] : ['المياه', 'ارتفاع الفاتورة'];
    await signIn();
    await startService(page, texts, 'High Bill Complaint');
    await chooseAccount(page, texts, ACCOUNT);
    await field(page, texts.po_box_number).fill('12');
    await field(page, texts.postal_code).fill('PC133');
    await field(page, texts.contact_number).fill('71234567');
    await field(page, texts.contact_name).fill('Aisha');
    await field(page, texts.contact_email_address).fill('aisha@example.com');
    // Bills that did not come are asked for again by Continue.
    await sandbox.fault({ operation: 'GET_ACCOUNT_BILL_INFO_V1_LOGGED_IN_USER', drop: true });
    await press(page, texts.continue);
    await closeDialog(page, texts);
    await select(page, texts.service_type, water);
    await select(page, texts.complaint_type, highBill);
    await field(page, texts.remarks).fill('Twice the usual');
    // Fetches the bills that failed to load, and then still refuses because none of them is
    // ticked. The boxes exist from here on.
    await press(page, texts.continue);
    await expect(page.getByText(texts.err_msg_select_bill)).toBeVisible();
    await checkbox(page, texts.select_all).click();
    await goOn(page, texts, texts.property_details);
    await field(page, texts.asset_houseNumber_nearest).fill('41');
    await field(page, texts.asset_wayNumber).fill('3007');
    // Waits for the device's position to be on the map, since its co-ordinates are expected in the
    // body.
    await expect(placed(page, texts)).toBeVisible();
    await goOn(page, texts, texts.attachments);
    await attach(page, texts, texts.photo_of_the_meter_with_serial_number_and_reading, 'meter.jpg');
    const requestNumber = await submitWithYes(page, texts, texts.your_request_number_is);

    const point = { Xcordinate: AL_KHUWAIR.latitude, Ycordinate: AL_KHUWAIR.longitude };
    const rest = {
      ContactEmailAddress: 'aisha@example.com',
      ContactPersonName: 'Aisha',
      POBoxNumber: '12',
      PostalCode: 'PC133',
      Highbillservicetype: 1357,
      HighbillcomplianttypeforWater: 1363,
      Location: expect.stringMatching(/./),
      Buildingnumber: '41',
      Waynumber: '3007',
      HighBillProcess: '1372',
    };
    // Spread first in both bodies, so that the edit can override Remarks with a later key.
    const about = { UserId: 1001, MeterNumber: 'M20715544', Remarks: 'Twice the usual' };
    expect(await received(sandbox, 'NC_SINGLE_SUBMISSION')).toEqual([
      ['ProcessType', 'New'],
      ...serviceParts('CMBILLDC', { on: ANY_DAY }),
      processData({
        ...about,
        AccountNumber: '1000451207',
        LegacyID: 'H0451207',
        AlternateContactNumber: '96871234567',
        ...holder,
        CRNumber: '',
        NationalID: '12345678',
        SubAreaID: 'Al Khuwair',
        TariffType: 'Residential',
        BillId: expect.stringMatching(/^\w+,\w+,\w+$/),
        ...point,
        AreaCode: '1104',
        personId: '700100',
        premiseId: '810001',
        MeterType: 'Mechanical',
        ...rest,
      }),
      ['PhotoMeternumb', 'FileName_1'],
    ]);
    expect((await sandbox.journal('NC_DROPDOWN')).at(-1)?.authorization).toBeTruthy();

    // OLD1 stands for a bill that the table no longer lists. The edit ticks nothing, yet must send
    // the three saved ids and this one in the same order.
    const BillId = `${(await sent(sandbox)).BillId},OLD1`;
    const task = await reopen(page, texts, sandbox, { requestNumber, comments: 'A clearer photo', data: { BillId } });
    await expect(page.getByText('H0451207').last()).toBeVisible();
    await goOn(page, texts, texts.complaint_details);
    await field(page, texts.remarks).fill('Here it is');
    await goOn(page, texts, texts.property_details);
    await goOn(page, texts, texts.attachments);
    await attach(page, texts, texts.photo_of_the_meter_with_serial_number_and_reading, 'clear.jpg');
    await submitWithYes(page, texts, texts.request_re_submited_complete_msg);

    // Unlike the disconnection complaint, this form sends DeleteFiles even when it is empty. The
    // photo part had no number while there was one file; with two they are numbered, the kept one
    // as null and the new one as FileName_2.
    expect(await received(sandbox, 'UPDATE_PANEL_DATA')).toEqual([
      ...taskParts(task),
      ['DeleteFiles', ''],
      ...serviceParts('CMBILLDC', { on: ANY_DAY }),
      processData({
        ...about,
        Remarks: 'Here it is',
        AlternateContactNumber: '96871234567',
        ...holder,
        CRNumber: '',
        TariffType: 'Residential',
        BillId,
        ...point,
        ...rest,
      }),
      ['PhotoMeternumb1', 'null'],
      ['PhotoMeternumb2', 'FileName_2'],
    ]);
  });
});

test('another account brings its own bills, and a complaint about wastewater its own documents', async ({
  page,
  texts,
  sandbox,
  signIn,
}) => {
  await page.context().setGeolocation(ABROAD);
  await signIn('99778899');
  await startService(page, texts, 'High Bill Complaint');
  await chooseAccount(page, texts, 'H0610011 (1000610011)');
  await goOn(page, texts, texts.complaint_details);
  // These ticks belong to the first account. After the change of account, Continue must ask for a
  // bill again, which shows that they were not carried over.
  await checkbox(page, texts.select_all).click();
  await press(page, texts.previous);
  await chooseAccount(page, texts, 'G0610066 (6066)');
  await goOn(page, texts, texts.complaint_details);
  // One account goes by several numbers. The status check and the customer details use G0610066,
  // the latter with islegacy set to 1, while the bills are asked for by 1000610066. The 6066 shown
  // in the list is in none of these calls.
  expect(await sandbox.received('CHECK_SERVICE_STATUS')).toContainEqual(['AccountNumber', 'G0610066']);
  expect(await sandbox.received('GET_CUSTOMER_INFO_SERVICE')).toEqual([
    ['accountNumber', 'G0610066'],
    ['islegacy', '1'],
  ]);
  await select(page, texts.service_type, 'Wastewater');
  await select(page, texts.complaint_type, 'Wrong wastewater charges');
  await press(page, texts.continue);
  await expect(page.getByText(texts.err_msg_select_bill)).toBeVisible();
  expect(await sandbox.received('GET_ACCOUNT_BILL_INFO_V1_LOGGED_IN_USER')).toContainEqual([
    'AccountNumber',
    '1000610066',
  ]);
  await checkbox(page, texts.select_all).click();
  await goOn(page, texts, texts.property_details);
  await expect(placed(page, texts)).toBeVisible();
  // The marker stands at the device's position abroad, so the step is refused until a place in
  // Oman is chosen.
  await press(page, texts.continue);
  await expect(page.getByText(texts.err_msg_please_select_a_region_inside_oman_vehichle)).toBeVisible();
  await choosePlace(page, texts, 'Nizwa Fort');
  await goOn(page, texts, texts.attachments);
  await attach(page, texts, texts.site_plan_krooky_hb, 'plan.jpg');
  await attach(page, texts, texts.plot_licenses_hb, 'licence.jpg');
  const requestNumber = await submitWithYes(page, texts, texts.your_request_number_is);

  expect(await sent(sandbox)).toMatchObject({ Highbillservicetype: 1358, Highbillcomplianttype: 1365 });
  // The last two parts are the documents. The licence is FileName_3 although it is the second file
  // attached: the number follows the slot, and the one between stayed empty.
  expect((await sandbox.received('NC_SINGLE_SUBMISSION')).slice(-2)).toEqual([
    ['SitePlan', 'FileName_1'],
    ['PlotLicense', 'FileName_3'],
  ]);

  // The saved complaint names the account by the number for which its list has a placeholder.
  await reopen(page, texts, sandbox, { requestNumber });
  await goOn(page, texts, texts.complaint_details);
});

test.describe('a complaint of the earlier process', () => {
  const requestNumber = 'SR-100108';
  // Laid over the saved request to give locked fields values that could fail a check, such as an
  // Arabic name in Latin letters. The steps must still let the user through.
  const data = { AccountNumber: '1000530044', CustomerNameArabic: 'Latin', TariffType: '301', Location: 'At sea' };
  // Cuts off the five service parts, so that the body comes first. Four task parts follow it,
  // which is why the tests cut another five entries, 1 + 4, to reach the files.
  const report = async (sandbox: Sandbox) => (await received(sandbox, 'UPDATE_PANEL_DATA')).slice(5);

  test.beforeEach(async ({ signIn, page }) => {
    await signIn('99445566');
    await isAt(page, 'DashboardDrawerScreen');
  });

  test('is not stopped by what is locked, and is answered only by the report of the fix', async ({
    page,
    texts,
    sandbox,
  }) => {
    const task = await reopen(page, texts, sandbox, { requestNumber, internalStatusId: 382, data });
    await expect(button(page, texts.update_leak_report)).toBeVisible();
    await goOn(page, texts, texts.complaint_details);
    await expect(value(page, texts.tarrif_type)).toContainText('Residential');
    await expect(selectBox(page, texts.service_type)).toHaveCount(0);
    await goOn(page, texts, texts.property_details);
    await goOn(page, texts, texts.attachments);
    // A photo on the ordinary attachments step does not answer this request: Submit still demands
    // the leak report.
    await attach(page, texts, texts.photo_of_the_meter_with_serial_number_and_reading, 'meter.jpg');
    await press(page, texts.submit);
    await expect(page.getByText(texts.err_msg_upload_leakage)).toBeVisible();

    await press(page, texts.update_leak_report);
    await pickDay(page, texts.date_of_fix, '2024-03-05');
    await attach(page, texts, texts.attach_fill_bill, 'bill.jpg');
    await attach(page, texts, texts.attach_fix_report, 'one.jpg');
    await attach(page, texts, texts.attach_fix_report, 'two.jpg');
    // Date, bill and two report files are not enough; the photo of the reading is required as
    // well.
    await press(page, texts.submit);
    await expect(page.getByText(texts.err_msg_upload_documents)).toBeVisible();
    await attach(page, texts, texts.meter_reading_photo, 'dial.jpg');
    await press(page, texts.submit);
    await confirm(page, texts, texts.your_leakage_report_sucessfully);

    // Here the service parts come first and the task parts after the body, the other way round
    // from an ordinary edit. The numbering of the fix reports starts again at FileName_1, so a
    // file name alone does not identify a part.
    expect(await received(sandbox, 'UPDATE_PANEL_DATA')).toEqual([
      ...serviceParts('CMBILLDC', { by: '1009' }),
      processData({ DateofFix: '05-03-2024' }),
      ...taskParts(task),
      ['3_AttachFixBill', 'FileName_1'],
      ['3_MeterReadingphoto', 'FileName_2'],
      ['3_AttachFixReport1', 'FileName_1'],
      ['3_AttachFixReport2', 'FileName_2'],
    ]);
  });

  test('reports an inspection without what No has hidden, and then a reading', async ({ page, texts, sandbox }) => {
    await reopen(page, texts, sandbox, { requestNumber, internalStatusId: 345, data });
    await press(page, texts.update_leak_report);
    await pickDay(page, texts.date_of_inspection, '2024-03-01');
    await attach(page, texts, texts.attach_leak_report, 'report.jpg');
    await radio(page, texts.yes).click();
    await pickDay(page, texts.date_of_fix, '2024-03-05');
    await attach(page, texts, texts.attach_fill_bill, 'bill.jpg');
    // No hides the date and the bill but does not discard them: Yes brings the bill back. What
    // counts is the answer at Submit, so after the last No the body has an empty DateofFix and no
    // bill part.
    await radio(page, texts.no).click();
    await expect(page.getByText('bill.jpg')).toBeHidden();
    await radio(page, texts.yes).click();
    await expect(page.getByText('bill.jpg')).toBeVisible();
    await radio(page, texts.no).click();
    // Fails one submission. The form must keep its contents when the dialog is closed, because the
    // second Submit follows without anything being filled in again.
    await sandbox.fault({ operation: 'UPDATE_PANEL_DATA', times: 1, statusCode: 606, data: 'Try again' });
    await press(page, texts.submit);
    await closeDialog(page, texts);
    await press(page, texts.submit);
    await confirm(page, texts, texts.your_leakage_report_sucessfully);
    const inspection = await report(sandbox);
    expect(inspection[0]).toEqual(processData({ DOI: '01-03-2024', DateofFix: '', LeakFound: '324' }));
    expect(inspection.slice(5)).toEqual([['AttachLeakReport', 'FileName_1']]);

    await reopen(page, texts, sandbox, { requestNumber, internalStatusId: 761 });
    await press(page, texts.update_leak_report);
    await pickDay(page, texts.date_of_reading, '2024-03-09');
    // A lone decimal point can be typed but is not a number, so it must be refused at Submit.
    await field(page, texts.current_meter_reading).fill('.');
    await press(page, texts.submit);
    await expect(page.getByText(texts.err_msg_enter_Valid_current_meter_reading)).toBeVisible();
    await field(page, texts.current_meter_reading).fill('1544');
    await press(page, texts.submit);
    await confirm(page, texts, texts.your_leakage_report_sucessfully);
    const reading = await report(sandbox);
    expect(reading[0]).toEqual(processData({ DOM: '09-03-2024', CurrentReading: '1544' }));
    // A reading report carries no files, so nothing may follow the body and the task parts.
    expect(reading.slice(5)).toEqual([]);
  });
});
