/*
 * Tests meter replacement from the first form to the payment, for a plain fault such as a stopped
 * meter and for a change between prepaid and postpaid. A stopped meter is submitted from the
 * attachments page, while a change to prepaid goes on to a page where the outstanding bill is paid
 * in full or in instalments. Tests reopen a sent request as a task, either to edit it or, with
 * internal status 330, to pay for it. The sandbox supplies the accounts, records what the app
 * sends and can be told to drop or spoil a reply, so such faults must be set before the step that
 * asks.
 */
import type { Page } from '@playwright/test';

import type { TaskItem } from '@/app/replies/tracking';

import { district, processData, received, serviceParts, taskParts } from '../support/forms';
import { button, closeDialog, field, isAt, press, radio, select, value } from '../support/page';
import { openAccount, payFee, payOnPage, payWithCard, question } from '../support/payment';
import { unhelpful, type Sandbox } from '../support/sandbox';
import { currentScreen } from '../support/screens';
import { expect, inEachLanguage, nameIn, test, type Texts } from '../support/test';
import {
  attach,
  chooseAccount,
  confirm,
  goOn,
  reopen,
  startService,
  submitWithYes,
  writeRemarks,
} from '../support/wizard';

/**
 * The chooser shows an account as its legacy ID followed by the account number in brackets. The
 * two parts come back in the expected values as LegacyID and AccountNumber.
 */
const IN_ARREARS = 'H0610011 (1000610011)';
const IN_NIZWA = 'H0610022 (1000610022)';
const NEWLY_PREPAID = 'H0610033 (1000610033)';

/**
 * With a task the parts describe an update and include DeleteFiles, which is an empty string when
 * no file was removed. Without a task they describe a new request.
 */
const form = (values: object, task?: TaskItem, deleted: unknown = '') => [
  ...(task ? [...taskParts(task), ['DeleteFiles', deleted]] : [['ProcessType', 'New']]),
  ...serviceParts('CMMTRREP', { by: '1013', on: '20-03-2026' }),
  processData(values),
  ['Highbillprocess', '1372'],
];

/**
 * The baseline for a request without payment fields. Other expectations spread it and override
 * what differs, so a change here reaches the instalment cases as well.
 */
const stoppedMeter = {
  UserId: 1013,
  PlotNumber: '214',
  MeterNumber: 'M20715544',
  Remarks: 'Soon, please',
  AccountNumber: '1000610011',
  LegacyID: 'H0610011',
  AlternateContactNumber: '',
  CustomerName: 'Hamood Saleh Zahir Al Abri',
  CustomerNameArabic: 'حمود صالح زاهر العبري',
  GSMNumber: '99778899',
  EmailID: 'hamood@example.com',
  CRNumber: '',
  NationalID: '77889900',
  ...district,
  Area: 'Al Khuwair',
  SubAreaID: '',
  Xcordinate: '23.5881',
  Ycordinate: '58.4075',
  personId: '701300',
  CustomerType: 307,
  ReasonType: 1238,
  Initiatorcomments: '',
  CurrentServiceType: 'POSTPAID',
  ServiceType: '',
  KrookyNumber: '1-14-022-01-214',
  MeterType: 'Mechanical',
};

/**
 * The period is the list's id and not a number of months: 2451 stands for 3 months and 2453 for
 * 12. The same id is expected in both InstallmentPeriodMonths and InstallmentValue.
 */
const inInstalments = (period: number) => ({
  ...stoppedMeter,
  ReasonType: 1240,
  ServiceType: 489,
  LastOutstandingBill: '118.340',
  InstallmentPeriodMonths: period,
  BillPaymentMethod: '2450',
  InstallmentValue: period,
});

/** Its bills begin with a date of the settings, too. */
async function toPremise(page: Page, texts: Texts, sandbox: Sandbox) {
  const before = (await sandbox.journal('GET_COMMON_DATA')).length;
  await goOn(page, texts, texts.premise_details);
  // Waits until the premise page has asked for its settings. Callers set a fault on the same
  // operation right afterwards, and a request still on its way could use up that fault too early.
  await expect.poll(() => sandbox.journal('GET_COMMON_DATA')).toHaveLength(before + 1);
}

async function toDocuments(page: Page, texts: Texts) {
  await goOn(page, texts, texts.premise_details);
  await goOn(page, texts, texts.attachments);
}

/**
 * The photo and a remark are enough to move on. The card and the paid bill can be left out, as the
 * instalment requests show.
 */
async function fillDocuments(page: Page, texts: Texts) {
  await attach(page, texts, texts.photo_of_the_meter_with_serial_number_and_reading, 'meter.jpg');
  await writeRemarks(page, texts, 'Soon, please');
}

/**
 * The service type is chosen by the same word in both languages, while the customer type and the
 * reason have translated names.
 */
async function askForChange(page: Page, texts: Texts, to = 'PREPAID') {
  await select(page, texts.select_customer_type, nameIn(texts, 'Owner', 'مالك'));
  await select(page, texts.select_reason, nameIn(texts, 'Change of Service Type', 'تغيير نوع الخدمة'));
  await select(page, texts.req_service_type, to);
}

async function toInstalments(page: Page, texts: Texts) {
  await chooseAccount(page, texts, IN_ARREARS);
  await askForChange(page, texts);
  await toDocuments(page, texts);
  await fillDocuments(page, texts);
  await goOn(page, texts, texts.installment_method);
}

/**
 * Stops short of choosing a period on purpose. Submitting at this point must not open the question
 * that comes before sending, so no dialog may show.
 */
async function approveInstalments(page: Page, texts: Texts) {
  await select(page, texts.final_bill_payment_method, nameIn(texts, 'Instalments', 'أقساط'));
  await radio(page, texts.instalment_conditions_approved).click();
  await press(page, texts.submit);
  await expect(page.getByRole('dialog')).toBeHidden();
}

/** A tap that lacks an answer is told so, and so is the next. */
async function stopsTwice(page: Page, texts: Texts, tap: string) {
  // The second round shows that closing the message does not let the next tap slip through without
  // an answer.
  for (let taps = 0; taps < 2; taps++) {
    await press(page, tap);
    await closeDialog(page, texts);
  }
}

/** The app asks for them at its start. */
async function signInWithoutSettings(page: Page, sandbox: Sandbox, signIn: (loginId: string) => Promise<void>) {
  // The fault has to be in place before signing in, because the first request for the settings is
  // the one to be lost.
  await sandbox.fault({ operation: 'GET_COMMON_DATA', drop: true });
  await signIn('99778899');
  await isAt(page, 'DashboardDrawerScreen');
}

/**
 * Unlike a stopped meter, this request is sent after a yes to a question and ends with a different
 * message. Full payment takes the same way.
 */
async function sendInstalments(page: Page, texts: Texts) {
  return submitWithYes(page, texts, texts.your_request_sucess);
}

test.beforeEach(async ({ page, texts, signIn, sandbox }) => {
  await sandbox.setClock('2026-03-20T09:00:00');
  await signIn('99778899');
  await startService(page, texts, 'Meter Replacement');
});

test('a stopped meter goes out at once, comes back to be edited, and then to be paid', async ({
  page,
  texts,
  sandbox,
  signIn,
}) => {
  await chooseAccount(page, texts, IN_ARREARS);
  await select(page, texts.select_customer_type, 'Owner');
  await select(page, texts.select_reason, 'Stopped Meter');
  await toDocuments(page, texts);
  await fillDocuments(page, texts);
  await attach(page, texts, texts.cr_number_national_id, 'card.pdf');
  await attach(page, texts, texts.latest_paid_bill, 'bill.pdf');
  await press(page, texts.submit);
  const requestNumber = await confirm(page, texts, texts.request_complete_msg);

  // A stopped meter has no bill to settle, so the debt must not even be asked for.
  expect(await sandbox.journal('GET_OUTSTANDING_AMOUNT')).toEqual([]);
  expect(await received(sandbox, 'NC_SINGLE_SUBMISSION')).toEqual([
    ...form(stoppedMeter),
    ['PhotoMeternumb', 'FileName_1'],
    ['NationalIDCR', 'FileName_2'],
    ['InstantBill', 'FileName_3'],
  ]);

  const task = await reopen(page, texts, sandbox, { requestNumber });
  await field(page, texts.alternate_contact_number).fill('91234567');
  await toDocuments(page, texts);
  await press(page, `${texts.delete} InstantBill_1.pdf`);
  await press(page, `${texts.delete} NationalIDCR_1.pdf`);
  await attach(page, texts, texts.cr_number_national_id, 'new card.pdf');
  await writeRemarks(page, texts, 'With the new card');
  // Going back and forth once checks that the removed files, the new card and the new remark
  // outlast leaving the page.
  await press(page, texts.previous);
  await goOn(page, texts, texts.attachments);
  await press(page, texts.submit);
  await confirm(page, texts, texts.request_re_submited_complete_msg);

  // These fields are not part of the update. Undefined overrides the baseline value, and JSON
  // cannot carry it, so nothing is expected under these names.
  const unnamed = { AccountNumber: undefined, LegacyID: undefined, Xcordinate: undefined, Ycordinate: undefined };
  const edited = { Remarks: 'With the new card', AlternateContactNumber: '96891234567', personId: undefined };
  // Two files were removed, the bill and the card, so DeleteFiles holds two ids joined by a comma.
  // The bill has no replacement and its part is missing, while the untouched photo is sent as
  // 'null'.
  expect(await received(sandbox, 'UPDATE_PANEL_DATA')).toEqual([
    ...form({ ...stoppedMeter, ...unnamed, ...edited }, task, expect.stringMatching(/^[\da-f-]{36},[\da-f-]{36}$/)),
    ['PhotoMeternumb', 'null'],
    ['NationalIDCR', 'FileName_2'],
  ]);

  // Until the settings have come, nobody knows that so small a debt is paid first.
  await signInWithoutSettings(page, sandbox, signIn);
  await reopen(page, texts, sandbox, { requestNumber, data: { LastOutstandingBill: '9' } });
  await toPremise(page, texts, sandbox);
  // None of these replies holds a setting, so the page must still offer submit rather than
  // payment. The emptied remark makes each submit end in a field error, which keeps the request
  // unsent and ready for the next round.
  for (const data of [null, {}, []]) {
    await sandbox.fault({ operation: 'GET_COMMON_DATA', data });
    await goOn(page, texts, texts.attachments);
    await field(page, texts.remarks).fill('');
    await field(page, texts.remarks).blur();
    await press(page, texts.submit);
    await expect(page.getByText(texts.err_msg_enter_remark)).toBeVisible();
    await field(page, texts.remarks).blur();
    await press(page, texts.previous);
  }
  // Three lost replies cover the arrival on the page and the two taps that follow. The next tap
  // gets the real settings, by which a debt of 9 is to be paid first, so the button turns into pay
  // now.
  await sandbox.fault({ operation: 'GET_COMMON_DATA', drop: true, times: 3 });
  await goOn(page, texts, texts.attachments);
  await stopsTwice(page, texts, texts.submit);
  await press(page, texts.submit);
  await expect(button(page, texts.pay_now)).toBeVisible();
  await press(page, texts.home);

  // The number is wrong, but locked.
  await reopen(page, texts, sandbox, { requestNumber, internalStatusId: 330, data: { SecondContact: '123' } });
  await expect(field(page, texts.alternate_contact_number)).toHaveValue('123');
  await toDocuments(page, texts);
  // With status 330 the documents can be seen but not removed, and the short contact number did
  // not hold up the way here because it cannot be corrected any more.
  await expect(page.getByRole('button', { name: texts.delete })).toHaveCount(0);
  await press(page, texts.pay_now);
  await isAt(page, 'MyNewPaymentScreen');
  // This request has no outstanding bill, so the settlement amount is empty. The instalment case
  // below hands over 118.340 instead.
  expect((await currentScreen(page)).params).toMatchObject({ InitialSettlementAmount: '', accountId: '1000610011' });
  await payFee(page, texts);
});

inEachLanguage(() => {
  test('a change to prepaid goes out in instalments, is edited, and gets its down payment', async ({
    page,
    texts,
    sandbox,
  }) => {
    await toInstalments(page, texts);
    // The debt is asked for by account number, and once, although several pages have been passed
    // by now.
    expect(await sandbox.received('GET_OUTSTANDING_AMOUNT')).toEqual([['accountNum', '1000610011']]);
    await approveInstalments(page, texts);
    // Everything but the period is answered, so the message must name the period.
    await press(page, texts.submit);
    await expect(page.getByText(texts.err_select_instalment_period)).toBeVisible();
    await select(page, texts.installment_period, nameIn(texts, '3 Months', '3 أشهر'));
    await press(page, texts.previous);
    await goOn(page, texts, texts.installment_method);
    // A quarter of 118.340 is 29.585, which is the down payment. The remaining 88.755 over three
    // months gives 29.585 again, hence three equal cells. Seeing them after going back and forth
    // also shows that the period was kept.
    await expect(page.getByRole('cell', { name: '29.585' })).toHaveCount(3);
    const requestNumber = await sendInstalments(page, texts);

    expect(await sandbox.received('GET_INSTALMENT')).toEqual([['outstandingAmount', '118.340']]);
    expect(await received(sandbox, 'NC_SINGLE_SUBMISSION')).toEqual([
      ...form(inInstalments(2451)),
      ['PhotoMeternumb', 'FileName_1'],
    ]);

    const task = await reopen(page, texts, sandbox, { requestNumber });
    await toDocuments(page, texts);
    await goOn(page, texts, texts.installment_method);
    // The saved id 2451 must bring back the same table before anything is chosen again.
    await expect(page.getByRole('cell', { name: '29.585' })).toHaveCount(3);
    await select(page, texts.installment_period, nameIn(texts, '12 Months', '12 شهرا'));
    await press(page, texts.update);
    await press(page, texts.yes);
    await confirm(page, texts, texts.request_re_submited_complete_msg);

    // No file was removed this time, so DeleteFiles stays empty, and the period id changes from
    // 2451 to 2453.
    expect(await received(sandbox, 'UPDATE_PANEL_DATA')).toEqual([
      ...form(inInstalments(2453), task),
      ['PhotoMeternumb', 'null'],
    ]);

    await reopen(page, texts, sandbox, { requestNumber, internalStatusId: 330 });
    await toDocuments(page, texts);
    await goOn(page, texts, texts.installment_method);
    // After the down payment, 88.755 over twelve months is 7.39625, shown as 7.396.
    await expect(page.getByRole('cell', { name: '7.396' })).toHaveCount(12);
    // The balance to pay is looked up by the process of the task and the legacy ID, not by the
    // account number used for the debt.
    expect(await sandbox.received('RETRIVE_ACT_BALW_PARTIAL_PAY')).toEqual([
      ['todoCaseId', task.ProcessId],
      ['legacyAccountId', 'H0610011'],
    ]);
    await press(page, texts.pay_now);
    await isAt(page, 'MyNewPaymentScreen');
    // The least amount is the down payment of 29.585 brought to two decimals, 29.590. The number
    // of instalments is given in months here, not as the list's id 2453.
    expect((await currentScreen(page)).params).toMatchObject({
      itemFromMyTask: { minimumThreashold: '29.590', approvedInstallments: 12 },
      InitialSettlementAmount: '118.340',
      accountId: '1000610011',
      screen: 'MeterReplacementInstalment',
    });
    await payFee(page, texts);

    await startService(page, texts, 'Meter Replacement');
    await toInstalments(page, texts);
    // The payment has lowered the debt: 118.340 less 29.590 leaves 88.750.
    await expect(value(page, texts.last_outstanding_bill_omr)).toContainText('88.750');
  });
});

test('a bill that was paid is charged again as the fee of a change to prepaid only to one who was told', async ({
  page,
  texts,
  sandbox,
  signIn,
}) => {
  await toInstalments(page, texts);
  // With full payment neither a period nor the conditions are needed before sending.
  await select(page, texts.final_bill_payment_method, 'Full Payment');
  const requestNumber = await sendInstalments(page, texts);
  // The same debt is paid from the account itself, outside the request, which therefore still
  // waits for its fee.
  await openAccount(page, texts, 'H0610011');
  await payWithCard(page, texts);
  await payOnPage(page, texts);
  await press(page, texts.ok);

  // The utility takes its time.
  for (const day of ['2026-03-30', '2026-04-20']) {
    await sandbox.setClock(`${day}T09:00:00`);
    await signIn('99778899');
    await isAt(page, 'DashboardDrawerScreen');
  }
  await reopen(page, texts, sandbox, { requestNumber, internalStatusId: 330 });
  await toDocuments(page, texts);
  await goOn(page, texts, texts.installment_method);
  await press(page, texts.pay_now);
  await isAt(page, 'MyNewPaymentScreen');
  await payWithCard(page, texts);
  // The app has to ask before it charges a second time. The payment page is reached after the
  // customer has chosen to pay again.
  await expect(question(page, texts)).toBeVisible();
  await press(page, texts.payment_again);
  await payOnPage(page, texts);
});

test('a new request that nobody knows the least debt for may have instalments', async ({
  page,
  texts,
  sandbox,
  signIn,
}) => {
  await signInWithoutSettings(page, sandbox, signIn);
  await startService(page, texts, 'Meter Replacement');
  await chooseAccount(page, texts, IN_ARREARS);
  await askForChange(page, texts);
  await toPremise(page, texts, sandbox);
  // Adds a list whose one entry has no fields to the shared unhelpful replies. Not knowing the
  // least debt must not block the way to the instalments.
  for (const reply of [...unhelpful, { data: [{}] }]) {
    await sandbox.fault({ operation: 'GET_COMMON_DATA', ...reply });
    await goOn(page, texts, texts.attachments);
    // The documents are filled in on the first round and kept on the later ones. The comparison
    // works by identity because spreading the list copies references to the same reply objects.
    if (reply === unhelpful[0]) await fillDocuments(page, texts);
    await goOn(page, texts, texts.installment_method);
    // Two steps back, over the attachments, return to the premise page, where the next round
    // starts.
    await press(page, texts.previous);
    await press(page, texts.previous);
  }
});

test('another account brings its own debt, and no period of the first', async ({ page, texts, sandbox }) => {
  await toInstalments(page, texts);
  await approveInstalments(page, texts);
  await select(page, texts.installment_period, '12 Months');
  // Each heading is awaited before the next tap, so that no tap lands on a page that is already
  // being left.
  for (const title of [texts.attachments, texts.premise_details, texts.main_details]) {
    await press(page, texts.previous);
    await expect(page.getByRole('heading', { name: title })).toBeVisible();
  }
  await chooseAccount(page, texts, IN_NIZWA);
  await expect(page.getByRole('dialog')).toContainText('Prepaid service is not available in this region.');
  await closeDialog(page, texts);
  // The message about the region also cost the form its reason, so moving on is refused until the
  // change is asked for again.
  await press(page, texts.continue);
  await expect(page.getByText(texts.err_msg_select_reason)).toBeVisible();
  await askForChange(page, texts);
  await toDocuments(page, texts);
  await goOn(page, texts, texts.installment_method);
  // The 12 months chosen for the first account must not survive, so no table may show for the new
  // debt.
  await expect(page.getByRole('table')).toBeHidden();
  await select(page, texts.final_bill_payment_method, 'Full Payment');
  await sendInstalments(page, texts);

  // Reads the raw parts, in which ProcessData is a JSON string, because just a few fields matter.
  // Full payment has the id 2449 and leaves both period fields as empty strings.
  expect(JSON.parse(Object.fromEntries(await sandbox.received('NC_SINGLE_SUBMISSION')).ProcessData)).toMatchObject({
    AccountNumber: '1000610022',
    LastOutstandingBill: '59.400',
    BillPaymentMethod: '2449',
    InstallmentPeriodMonths: '',
    InstallmentValue: '',
  });
});

test('a period that is no longer offered is chosen anew, and nobody pays before the balance is there', async ({
  page,
  texts,
  sandbox,
}) => {
  await toInstalments(page, texts);
  await approveInstalments(page, texts);
  await select(page, texts.installment_period, '6 Months');
  const requestNumber = await sendInstalments(page, texts);

  // The offered periods have ids such as 2451, so 7 matches none of them, and the task brings no
  // current balance either.
  const changed = { InstallmentPeriodMonths: 7, CurrentOutstandingBalance: null };
  await reopen(page, texts, sandbox, { requestNumber, data: changed });
  await toDocuments(page, texts);
  // A plain tap, because an error dialog comes up on the way. The instalment page is there once it
  // is closed.
  await press(page, texts.continue);
  await expect(page.getByRole('dialog')).toContainText(texts.err_msg_some_error_occurred);
  await closeDialog(page, texts);
  await select(page, texts.installment_period, '3 Months');
  await press(page, texts.update);
  await press(page, texts.yes);
  await confirm(page, texts, texts.request_re_submited_complete_msg);
  // Flattening by two levels lifts the fields of ProcessData out of their part as name and value
  // pairs. The original debt must be sent again even though the task had no current balance.
  expect((await received(sandbox, 'UPDATE_PANEL_DATA')).flat(2)).toContainEqual(['LastOutstandingBill', '118.340']);

  await reopen(page, texts, sandbox, { requestNumber, internalStatusId: 330 });
  await toDocuments(page, texts);
  // One lost reply and four that arrive without a balance. The loop tells them apart by the data
  // key.
  const noBalance = [{ drop: true }, ...[null, {}, [], { isSuccess: false }].map((data) => ({ data }))];
  for (const reply of noBalance) {
    // The three bad replies are used up by opening the page and by the two taps, so each round
    // ends with nothing left over for the next.
    await sandbox.fault({ operation: 'RETRIVE_ACT_BALW_PARTIAL_PAY', ...reply, times: 3 });
    await goOn(page, texts, texts.installment_method);
    // A reply without a balance is reported as soon as the page opens, while a lost one is
    // reported at the first tap on pay now.
    if ('data' in reply) await closeDialog(page, texts);
    await stopsTwice(page, texts, texts.pay_now);
    // The last round stays on the page, where the following tap gets a proper balance and leads to
    // the payment.
    if (reply !== noBalance.at(-1)) await press(page, texts.previous);
  }
  await press(page, texts.pay_now);
  await isAt(page, 'MyNewPaymentScreen');
  expect((await currentScreen(page)).params).toMatchObject({
    itemFromMyTask: { approvedInstallments: 3 },
    InitialSettlementAmount: '118.340',
    screen: 'MeterReplacementInstalment',
  });
});

test('an account that has just become prepaid stays so', async ({ page, texts }) => {
  // The text has a placeholder for the waiting time, which is 90 days here.
  const tooEarly = texts.meter_replacement_too_early.replace('{days}', '90');
  await chooseAccount(page, texts, NEWLY_PREPAID);
  await askForChange(page, texts, 'POSTPAID');
  await expect(page.getByText(tooEarly)).toBeVisible();
  await closeDialog(page, texts);
  // Closing the message does not lift the block: continuing with the same choice brings it up
  // again. A different reason does, as the steps below show.
  await press(page, texts.continue);
  await expect(page.getByText(tooEarly)).toBeVisible();
  await closeDialog(page, texts);
  await select(page, texts.select_reason, 'Stopped Meter');
  await goOn(page, texts, texts.premise_details);
});

test('lists that did not come are asked for again, and a debt that the server could not tell is told', async ({
  page,
  texts,
  sandbox,
}) => {
  await chooseAccount(page, texts, IN_ARREARS);
  await press(page, texts.home);
  // Lost just before the form is opened again. Choosing a customer type and a reason further down
  // works only if the lists have been fetched once more.
  await sandbox.fault({ operation: 'NC_DROPDOWN', drop: true });
  await startService(page, texts, 'Meter Replacement');
  await chooseAccount(page, texts, IN_ARREARS);
  await askForChange(page, texts);
  await goOn(page, texts, texts.premise_details);
  // The balance of 0 looks like an account without debt, and only the status tells that the lookup
  // failed. Set after the premise page is reached, because the next tap asks for the debt.
  await sandbox.fault({ operation: 'GET_OUTSTANDING_AMOUNT', data: { totalBalance: 0, status: -98 } });
  await press(page, texts.continue);
  await expect(page.getByRole('dialog')).toContainText(texts.err_msg_some_error_occurred);
});
