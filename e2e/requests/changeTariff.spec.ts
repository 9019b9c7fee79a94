/*
 * Takes a tariff change through the wizard twice: for a citizen, up to the payment, and for a
 * company in Arabic, up to the second submission. The first test spends most of its steps on what
 * must be dropped or kept when the account changes, and on odd answers to the check of linked
 * accounts. A fault is planted just before the step that makes the call, so moving either one
 * changes what is tested.
 */
import { contact, district, processData, received, serviceParts, taskParts } from '../support/forms';
import { field, press, radio, select, selectBox, value } from '../support/page';
import { payFee } from '../support/payment';
import { COMPANY, expect, test } from '../support/test';
import {
  ACCOUNT,
  attach,
  chooseAccount,
  confirm,
  goOn,
  OTHER_ACCOUNT,
  reopen,
  startService,
  writeRemarks,
} from '../support/wizard';

test('a citizen asks for his tariff once the linked accounts allow it, and pays the fee', async ({
  page,
  texts,
  sandbox,
  signIn,
}) => {
  await sandbox.setClock('2025-03-12T10:00');
  await signIn();
  // Tariffs that did not come are asked for again by the tap on their box.
  await sandbox.fault({ operation: 'NC_DROPDOWN', httpStatus: 502, body: '<html></html>' });
  await startService(page, texts, 'Change Tariff');
  // Gives the other account a tariff of its own, so that Residential can be chosen for it, and a
  // last reading of 310, far below the 9000 typed next. It must be in place before the account is
  // chosen.
  const shop = { meterNumber: 'P30011872', latestMeterRead: '310', tariffTypeName: 'Non-Residential' };
  await sandbox.fault({ operation: 'GET_CUSTOMER_INFO_SERVICE', data: shop });
  await chooseAccount(page, texts, OTHER_ACCOUNT);
  await select(page, texts.new_tarrif, 'Residential');
  await field(page, texts.current_meter_reading).fill('9000');
  await goOn(page, texts, texts.premise_details);
  await goOn(page, texts, texts.attachments);
  // The photo and the remark are there to be lost: the final body must hold one meter photo and
  // the later remark.
  await attach(page, texts, texts.photo_of_meter_with_serial_no, 'other meter.jpg');
  await writeRemarks(page, texts, 'Of the other account');
  await press(page, texts.previous);
  await press(page, texts.previous);
  // No reading goes along to another account, no document and remark, and no tariff that it has already.
  await chooseAccount(page, texts, ACCOUNT);
  // The 9000 left from the other account would pass the check against 1520 unnoticed, so the empty
  // field is asserted directly.
  await expect(field(page, texts.current_meter_reading)).toHaveValue('');
  await press(page, texts.continue);
  // Residential was a fair choice for the other account, but this one has it already, so the
  // choice must be gone.
  await expect(page.getByText(texts.err_msg_select_new_tarrif)).toBeVisible();
  await select(page, texts.new_tarrif, 'Non-Residential');
  await chooseAccount(page, texts, OTHER_ACCOUNT);
  await chooseAccount(page, texts, ACCOUNT);
  await expect(selectBox(page, texts.new_tarrif)).toContainText('Non-Residential');
  // Typing keeps the account, but not its tariff.
  await field(page, texts.select_account_number).fill('H0');
  await press(page, texts.continue);
  await expect(page.getByText(texts.err_msg_select_new_tarrif)).toBeVisible();
  // The account is not chosen again after the typing, yet its number 1000451207 must be in the
  // submitted body.
  await select(page, texts.new_tarrif, 'Residential (Omani Citizens)');
  await field(page, texts.current_meter_reading).fill('1519');
  await press(page, texts.continue);
  await expect(page.getByText(texts.current_meter_reading_should_not_be_less_than_previous)).toBeVisible();
  await field(page, texts.current_meter_reading).fill('1533');
  await press(page, new RegExp(texts.current_meter_reading_date));
  // The picker asks for year, month and day in turn; the result goes out day first and padded, as
  // 09-03-2025.
  for (const row of ['2025', 'Mar', '9']) await press(page, row);
  await field(page, texts.national_id).fill('20406080 ');
  // A text where a list of accounts is due must end in the general error and hold the form. The
  // next Continue then gets the sandbox's own answer.
  await sandbox.fault({ operation: 'CHANGE_TARIFF_ACCOUNT_CHECK', data: 'Done' });
  await press(page, texts.continue);
  await expect(page.getByRole('dialog')).toContainText(texts.err_msg_some_error_occurred);
  await press(page, texts.ok);
  await press(page, texts.continue);
  // The numbering shows that the dialog lists more than one linked account. Yes closes it and
  // leaves the form on the same step.
  await expect(page.getByRole('dialog')).toContainText('2. 1000300502');
  await press(page, texts.yes);
  await expect(page.getByRole('dialog')).toBeHidden();
  // Nothing in these answers names an account, so the form must go on as if none were linked.
  // Going back after each pass makes the next Continue ask again.
  for (const data of [null, '', {}, [{}, {}]]) {
    await sandbox.fault({ operation: 'CHANGE_TARIFF_ACCOUNT_CHECK', data });
    await goOn(page, texts, texts.premise_details);
    await press(page, texts.previous);
  }
  await field(page, texts.national_id).fill('12345678');
  await goOn(page, texts, texts.premise_details);
  await expect(value(page, texts.premise_type)).toContainText('Villa');
  await goOn(page, texts, texts.attachments);
  await expect(field(page, texts.remarks)).toHaveValue('');
  await attach(page, texts, texts.photo_of_meter_with_serial_no, 'meter.jpg');
  await attach(page, texts, texts.cr_number_national_id, 'card.jpg');
  await attach(page, texts, texts.electricity_bill_change_tariff, 'power.jpg');
  await attach(page, texts, texts.rent_contract, 'lease.jpg');
  await writeRemarks(page, texts, 'We live here now');
  await press(page, texts.submit);
  const requestNumber = await confirm(page, texts, texts.request_submitted_successfully);

  expect((await sandbox.journal('NC_DROPDOWN')).at(-1)?.authorization).toBeFalsy();
  expect(await sandbox.received('CHANGE_TARIFF_ACCOUNT_CHECK')).toEqual([['omanid', '12345678']]);
  expect(await received(sandbox, 'NC_SINGLE_SUBMISSION')).toEqual([
    ['ProcessType', 'New'],
    ...serviceParts('KUTRFCHG', { by: '1001' }),
    processData({
      CustomerName: 'Salim Hamed Nasser Al Habsi',
      UserId: 1001,
      ...contact,
      CRNumber: '',
      NationalID: '12345678',
      ...district,
      CustomerType: '306',
      PlotNumber: '',
      PlotArea: '',
      AlternateContactNumber: '',
      MeterNumber: 'M20715544',
      Remarks: 'We live here now',
      Submittedby: 1001,
      SourceType: '381',
      AccountNumber: '1000451207',
      BuildingPermitNumber: '',
      BuildingArea: '',
      BuildingExpireDate: '',
      Latitude: '23.5881',
      Longitude: '58.4075',
      CurrentTariff: '301',
      TariffType: 571,
      PlotType: '',
      PremiseType: '571',
      CustomerNameArabic: 'سالم حمد ناصر الحبسي',
      Servicepoint: '930001',
      ServiceCode: 'KUTRFCHG',
      PreviousMeterReading: '1520',
      PreviousMeterReadingDate: '25-02-2025',
      CurrentMeterReading: '1533',
      CurrentMeterReadingDate: '09-03-2025',
      Initiatorcomments: '',
    }),
    ['PhotoMeternumb', 'FileName_1'],
    ['NationalIDCR', 'FileName_2'],
    ['Electricitybill', 'FileName_3'],
    ['RentContract', 'FileName_4'],
  ]);

  // A locked reading that would be refused stops no payment.
  await reopen(page, texts, sandbox, { requestNumber, internalStatusId: 330, data: { CurrentMeterReading: '0' } });
  await expect(value(page, texts.current_tarrif)).toContainText('Residential');
  await press(page, texts.pay_now);
  await payFee(page, texts);
  // The seven calls are the Done answer, the one with the dialog, four from the loop and one for
  // the id 12345678: 1 + 1 + 4 + 1. That leaves none for the other account's pass with plain
  // Residential, and none for the payment.
  expect(await sandbox.journal('CHANGE_TARIFF_ACCOUNT_CHECK')).toHaveLength(7);
});

test.describe('ar', () => {
  test.use({ language: 'ar' });

  test("an owning company's request comes back, and goes out again with what was saved", async ({
    page,
    texts,
    sandbox,
    signIn,
  }) => {
    await signIn(COMPANY);
    await startService(page, texts, 'Change Tariff');
    await radio(page, texts.owner).click();
    await chooseAccount(page, texts, 'C0020145 (1000820145)');
    await select(page, texts.new_tarrif, 'سكن الموظفين');
    await field(page, texts.current_meter_reading).fill('1600');
    await goOn(page, texts, texts.premise_details);
    await goOn(page, texts, texts.attachments);
    await attach(page, texts, texts.photo_of_meter_with_serial_no, 'meter.jpg');
    await attach(page, texts, texts.electricity_bill_change_tariff, 'power.jpg');
    await writeRemarks(page, texts, 'Now a hostel');
    await expect(page.getByText(/تطبق التعرفة الجديدة ابتداء من أول فاتورة/)).toBeVisible();
    await press(page, texts.submit);
    const requestNumber = await confirm(page, texts, texts.request_submitted_successfully);

    const plot = { PlotNumber: '214', PlotArea: '600' };
    const task = await reopen(page, texts, sandbox, { requestNumber, data: plot });
    await expect(field(page, texts.current_meter_reading)).toHaveValue('1600');
    await field(page, texts.alternate_contact_number).fill('91234567');
    await goOn(page, texts, texts.premise_details);
    await goOn(page, texts, texts.attachments);
    // The saved file is listed under the name of its part with a number, not as the power.jpg that
    // was attached.
    await press(page, `${texts.delete} Electricitybill_1.jpeg`);
    await attach(page, texts, texts.electricity_bill_change_tariff, 'newer.jpg');
    await press(page, texts.submit);
    await confirm(page, texts, texts.request_re_submited_complete_msg);

    // ProcessData is a JSON text inside the form. Names, id and previous reading date are taken
    // from the first submission, so the edit is held to repeat them without the test spelling them
    // out.
    const first = JSON.parse(Object.fromEntries(await sandbox.received('NC_SINGLE_SUBMISSION')).ProcessData);
    // The tariff goes out as NewTariff here, while the first test's new request has it as
    // TariffType. The bill stays FileName_3 although no identity card was attached, because the
    // number belongs to the slot. No day was picked, so the reading date is empty.
    expect(await received(sandbox, 'UPDATE_PANEL_DATA')).toEqual([
      ...taskParts(task),
      ['DeleteFiles', expect.stringMatching(/^[\da-f-]{36}$/)],
      ...serviceParts('KUTRFCHG', { by: '1002' }),
      processData({
        CustomerName: first.CustomerName,
        UserId: 1002,
        GSMNumber: '99222333',
        EmailID: 'company@example.com',
        CRNumber: expect.stringMatching(/^\d+$/),
        NationalID: first.NationalID,
        CustomerType: '307',
        ...plot,
        AlternateContactNumber: '96891234567',
        Remarks: 'Now a hostel',
        Submittedby: 1002,
        SourceType: '381',
        BuildingPermitNumber: '',
        BuildingArea: '',
        BuildingExpireDate: '',
        NewTariff: 606,
        PlotType: '',
        CustomerNameArabic: first.CustomerNameArabic,
        ServiceCode: 'KUTRFCHG',
        PreviousMeterReadingDate: first.PreviousMeterReadingDate,
        CurrentMeterReading: '1600',
        CurrentMeterReadingDate: '',
        Initiatorcomments: '',
      }),
      ['PhotoMeternumb', 'null'],
      ['Electricitybill', 'FileName_3'],
    ]);
  });
});
