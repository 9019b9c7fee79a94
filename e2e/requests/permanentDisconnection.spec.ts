/*
 * Checks the request for a permanent water disconnection from the choice of the account to the
 * send, the return with comments and the second send. One helper fills in a whole new request and
 * stops before the submit, so that each test can decide how its send ends: accepted, refused,
 * expired or with its answer lost. Two tests stay at the account field and check when a choice
 * counts. The screen is opened directly and not through the menu, which is why the setup first
 * waits for the dashboard.
 */
import type { Page } from '@playwright/test';

import { district, holder, processData, received, serviceParts } from '../support/forms';
import { button, field, isAt, press } from '../support/page';
import { currentScreen, openScreen } from '../support/screens';
import { expect, inEachLanguage, test, type Texts } from '../support/test';
import { ACCOUNT, attach, chooseAccount, confirm, goOn, NO_METER, OTHER_ACCOUNT } from '../support/wizard';

/** Everything of a new request but its sending. */
async function fillIn(page: Page, texts: Texts) {
  await openScreen(page, 'PermanentWaterDisconnectionMainDetailsScreen');
  await chooseAccount(page, texts, ACCOUNT);
  // The choice has to show in the field before the form is filled in further, as the account
  // counts only once its customer record has come.
  await expect(field(page, texts.select_account_number)).toHaveValue(ACCOUNT);
  await field(page, texts.alternate_contact_number).fill('91234567');
  await goOn(page, texts, texts.premise_details);
  await goOn(page, texts, texts.meter_details);
  // Lies above the last reading of 1520, which comes back in the second send as LastMeterReading.
  await field(page, texts.current_meter_reading).fill('1541');
  await goOn(page, texts, texts.attachments);
  // Each document has its own field, and the field decides the name of the part it is sent as. The
  // two bills share one field and are told apart by a number, PreviousBill1 and PreviousBill2.
  await attach(page, texts, texts.photo_of_meter_with_serial_no, 'meter.jpg');
  await attach(page, texts, texts.koorki, 'old plan.jpg');
  await attach(page, texts, texts.mulkiya, 'deed.pdf');
  await attach(page, texts, texts.previous_water_bill, 'bill 1.pdf');
  await attach(page, texts, texts.previous_water_bill, 'bill 2.pdf');
  await field(page, texts.remarks).fill('Leaving the house');
}

test.beforeEach(async ({ page, signIn, sandbox }) => {
  await sandbox.setClock('2026-03-20T09:00:00');
  await signIn();
  // The sign-in has to be over before a test opens its screen directly.
  await isAt(page, 'DashboardDrawerScreen');
});

inEachLanguage(() => {
  test('goes out, comes back, and goes out again with one document kept, one replaced and one removed', async ({
    page,
    texts,
    sandbox,
  }) => {
    await fillIn(page, texts);
    await press(page, texts.submit);
    const requestNumber = await confirm(page, texts, texts.request_complete_msg);

    // The contact number is typed as 91234567 and arrives with 968 in front. FileName_1 to
    // FileName_3 follow the order of the single documents, and the count starts again at 1 for the
    // bills.
    expect(await received(sandbox, 'NC_SINGLE_SUBMISSION')).toEqual([
      ...serviceParts('CMPERDIS', { on: '20-03-2026' }),
      processData({
        CurrentReading: '1541',
        CurrentReadingDate: '20-03-2026',
        Remarks: 'Leaving the house',
        AlternateContactNumber: '96891234567',
        UserId: 1001,
        PlotNumber: '214',
        WayNumber: '4512',
        MeterNumber: 'M20715544',
        AccountNumber: '1000451207',
        LegacyID: 'H0451207',
        ...holder,
        CRNumber: '',
        NationalID: '12345678',
        ...district,
        Area: 'Al Khuwair',
        SubArea: 'Al Khuwair',
        SubAreaID: '1104',
        AreaCode: '1104',
        personId: '700100',
        premiseId: '571',
        CustomerType: '',
        Servicepoint: '930001',
        ServiceCode: 'CMPERDIS',
      }),
      ['ProcessType', 'New'],
      ['PhotoMeternumb', 'FileName_1'],
      ['Krooky', 'FileName_2'],
      ['Mulkiya', 'FileName_3'],
      ['PreviousBill1', 'FileName_1'],
      ['PreviousBill2', 'FileName_2'],
    ]);

    const task = await sandbox.sendBack({ requestNumber, comments: 'The Krooki is too old.' });
    await openScreen(page, 'PermanentWaterDisconnectionMainDetailsScreen', { task });
    // The way back: the 968 added for sending is taken off again for the field.
    await expect(field(page, texts.alternate_contact_number)).toHaveValue('91234567');
    await press(page, texts.comments);
    await expect(page.getByText('The Krooki is too old.')).toBeVisible();
    // Travels in the second send as Initiatorcomments.
    await field(page, texts.add_a_comment).fill('Here is the new one');
    await press(page, /^(Close|إغلاق)$/);
    await goOn(page, texts, texts.premise_details);
    await goOn(page, texts, texts.meter_details);
    await goOn(page, texts, texts.attachments);
    // Files of the first send are listed under names made from their part, not under the names
    // they were attached with: 'bill 1.pdf' is now PreviousBill_1.pdf, and 'old plan.jpg' is
    // Krooky_1.jpeg.
    await press(page, `${texts.delete} PreviousBill_1.pdf`);
    await press(page, `${texts.delete} Krooky_1.jpeg`);
    await attach(page, texts, texts.koorki, 'new plan.jpg');
    // A file just attached must outlast leaving the step, as the entries do.
    await press(page, texts.previous);
    await goOn(page, texts, texts.attachments);
    await expect(page.getByText('new plan.jpg')).toBeVisible();
    await press(page, texts.submit);
    // The second send keeps the number of the request and doesn't open a new one.
    expect(await confirm(page, texts, texts.request_re_submited_complete_msg)).toBe(requestNumber);

    // Not the first list with a few changes: the contact number is now called SecondContact, and
    // premiseId 571 gives way to PremiseId 810001. Neither list can be derived from the other, so
    // a new field has to be added to both. DeleteFiles names two files, the removed bill and the
    // replaced plan. 'null' means that no new file comes, not that the old one goes, as the meter
    // photo and the deed show. The new plan is FileName_2 although it is the single file sent, so
    // the number belongs to the field and isn't a count.
    expect(await received(sandbox, 'UPDATE_PANEL_DATA')).toEqual([
      ...serviceParts('CMPERDIS', { on: '20-03-2026' }),
      processData({
        SecondContact: '96891234567',
        Remarks: 'Leaving the house',
        AccountNumber: '1000451207',
        LegacyID: 'H0451207',
        AccountId: '1000451207',
        ServiceRequestNo: requestNumber,
        PersonId: '700100',
        PremiseId: '810001',
        Servicepoint: '930001',
        CreatedDateTime: expect.stringMatching(/^2026-03-20T09:/),
        ReviewStatus: 'Return to Customer',
        ...holder,
        NationalID: '12345678',
        CRNumber: '',
        Governorate: 'Muscat',
        Villayath: 'Bawshar',
        PlotNumber: '214',
        MeterNumber: 'M20715544',
        AreaCode: '1104',
        WayNumber: '4512',
        area: 'Al Khuwair',
        CustomerClass: '283',
        CurrentReadingDate: '20-03-2026',
        CurrentReading: '1541',
        LastReadingType: 'Regular',
        LastMeterReading: '1520',
        PreviousMeterReadingDate: expect.any(String),
        Initiatorcomments: 'Here is the new one',
      }),
      ['ProcessType', 'Edit'],
      ['ProcessID', task.ProcessId],
      ['TaskID', task.TaskID],
      ['DeleteFiles', expect.stringMatching(/^[\da-f-]{36},[\da-f-]{36}$/)],
      ['ServiceRequestNo', requestNumber],
      ['PhotoMeternumb', 'null'],
      ['Krooky', 'FileName_2'],
      ['Mulkiya', 'null'],
      ['PreviousBill', 'null'],
    ]);
  });
});

test('a case that waits for its payment leads to the payment', async ({ page, texts, sandbox }) => {
  await fillIn(page, texts);
  await press(page, texts.submit);
  const requestNumber = await confirm(page, texts, texts.request_complete_msg);
  // A case sent back with this status offers the payment at once, without a walk through the
  // steps.
  const task = await sandbox.sendBack({ requestNumber, internalStatusId: 330 });
  await openScreen(page, 'PermanentWaterDisconnectionMainDetailsScreen', { task });
  await press(page, texts.pay_now);
  await isAt(page, 'MyNewPaymentScreen');
  // The payment screen needs both the id of the case and the whole task, so both are compared.
  expect(await currentScreen(page)).toMatchObject({
    name: 'MyNewPaymentScreen',
    params: { CaseId: task.ProcessId, itemFromMyTask: task, InitialSettlementAmount: '', accountId: '', screen: '' },
  });
});

test('an account is taken only together with its customer record', async ({ page, texts, sandbox }) => {
  await openScreen(page, 'PermanentWaterDisconnectionMainDetailsScreen');
  // The first account fails because its customer record is dropped on the way; the second needs no
  // fault, as its own data brings the message.
  for (const [account, message] of [
    [OTHER_ACCOUNT, texts.err_msg_some_error_occurred],
    [NO_METER, texts.err_msg_account_data_null],
  ]) {
    // A good account is chosen first in each round, so that there is something to lose: after the
    // failed choice, Continue must ask for an account and not go on with the earlier one.
    await chooseAccount(page, texts, ACCOUNT);
    await expect(field(page, texts.select_account_number)).toHaveValue(ACCOUNT);
    if (account === OTHER_ACCOUNT) await sandbox.fault({ operation: 'GET_CUSTOMER_INFO_SERVICE', drop: true });
    await chooseAccount(page, texts, account);
    await expect(page.getByRole('dialog')).toContainText(message);
    await press(page, texts.ok);
    await press(page, texts.continue);
    await expect(page.getByText(texts.err_enter_account_id_valid)).toBeVisible();
  }
});

test('what is typed over the chosen account is forgotten, unless it names another one', async ({ page, texts }) => {
  await openScreen(page, 'PermanentWaterDisconnectionMainDetailsScreen');
  await chooseAccount(page, texts, ACCOUNT);
  await expect(field(page, texts.select_account_number)).toHaveValue(ACCOUNT);
  // Arabic digits count as digits: this reads 1000451399, which isn't the chosen 1000451207. A
  // number that is typed but not chosen from the list doesn't count, so Continue refuses it.
  await field(page, texts.select_account_number).fill('١٠٠٠ ٤٥١ ٣٩٩');
  // However long the finger rests on the button.
  await button(page, texts.continue).click({ delay: 400 });
  await expect(page.getByText(texts.err_enter_account_id_valid)).toBeVisible();
  // Only the beginning of H0451207, so it names no other account. The chosen one stays valid, and
  // its text is back in the field after Previous.
  await field(page, texts.select_account_number).fill('H0');
  await goOn(page, texts, texts.premise_details);
  await press(page, texts.previous);
  await expect(field(page, texts.select_account_number)).toHaveValue(ACCOUNT);
});

test('a failed sending loses nothing, and two taps send once', async ({ page, texts, sandbox }) => {
  await fillIn(page, texts);
  // The text in data is what the dialog shows to the customer.
  await sandbox.fault({ operation: 'NC_SINGLE_SUBMISSION', statusCode: 606, data: 'The office is closed.' });
  await press(page, texts.submit);
  await expect(page.getByRole('dialog')).toContainText('The office is closed.');
  await press(page, texts.ok);
  // The delay keeps the first send under way while the second click of the double click lands; a
  // quick answer would leave nothing to test.
  await sandbox.fault({ operation: 'NC_SINGLE_SUBMISSION', delayMs: 500 });
  await button(page, texts.submit).dblclick();
  await confirm(page, texts, texts.request_complete_msg);

  const sent = await sandbox.journal('NC_SINGLE_SUBMISSION');
  // Two entries for three taps: the refused send and a single accepted one. Equal parts show that
  // the failure cost neither an entry nor a file.
  expect(sent.map(({ statusCode }) => statusCode)).toEqual([606, 605]);
  expect(sent[1].parts).toEqual(sent[0].parts);
});

test('a session that has expired ends at the sign-in', async ({ page, texts, sandbox }) => {
  await fillIn(page, texts);
  // Comes only at the submit, after the whole form was filled in with a valid session. The sign-in
  // follows once the dialog is confirmed.
  await sandbox.fault({ operation: 'NC_SINGLE_SUBMISSION', statusCode: 604 });
  await press(page, texts.submit);
  await expect(page.getByRole('dialog')).toContainText(texts.err_msg_token_expired);
  await press(page, texts.ok);
  await expect(button(page, texts.login)).toBeVisible();
});

inEachLanguage(() => {
  test('whose answer got lost is found in my requests, and keeps its entries meanwhile', async ({
    page,
    texts,
    sandbox,
  }) => {
    await fillIn(page, texts);
    // The request is taken in and just its answer goes missing, so the app can't know the outcome
    // and points to the list of requests, where the number is found.
    await sandbox.fault({ operation: 'NC_SINGLE_SUBMISSION', loseReply: true });
    await press(page, texts.submit);
    await expect(page.getByRole('dialog')).toContainText(texts.unanswered_request);
    await press(page, texts.my_request);
    await expect(page.getByText(/SR-\d+/)).toBeVisible();
    await press(page, texts.back);
    await expect(page.getByText('deed.pdf')).toBeVisible();
    await expect(field(page, texts.remarks)).toHaveValue('Leaving the house');
    // Leaving the step and returning must not clear the memory of the unanswered send.
    await press(page, texts.previous);
    await goOn(page, texts, texts.attachments);
    await press(page, texts.submit);
    // The second submit asks before it sends, since a blind repeat would create the request twice.
    // The journal still holds the one send whose answer was lost.
    await expect(page.getByRole('dialog')).toContainText(texts.unanswered_question);
    expect(await sandbox.journal('NC_SINGLE_SUBMISSION')).toHaveLength(1);
  });
});
