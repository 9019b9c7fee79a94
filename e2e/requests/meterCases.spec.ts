/*
 * Takes two meter requests, a stolen or missing meter and a relocation, through a full cycle in
 * the browser: fill in, submit, reopen as a returned task, change the card and submit again. After
 * both submissions the parts that reached the sandbox are compared as a whole, so an added,
 * dropped or changed field fails the test. The helpers hold the steps that the two services share,
 * while the tests pass in the slot, the messages and the values that differ. The dates in the
 * expected parts depend on the clock set before each test.
 */
import type { Page } from '@playwright/test';

import { district, holder, processData, received, serviceParts, taskParts } from '../support/forms';
import { closeDialog, field, isAt, press, radio, value } from '../support/page';
import { expect, test, type Texts } from '../support/test';
import { ACCOUNT, attach, chooseAccount, confirm, goOn, reopen, startService } from '../support/wizard';

/**
 * The contact number is typed as 91234567 and leaves with 968 in front, so 96891234567 is expected
 * here, while a reopened form shows the short number again.
 */
const newValues = {
  MeterNumber: 'M20715544',
  Remarks: 'By the gate',
  AccountNumber: '1000451207',
  LegacyID: 'H0451207',
  AlternateContactNumber: '96891234567',
  ...holder,
  CRNumber: '',
  NationalID: '12345678',
  ...district,
  Area: 'Al Khuwair',
};

/**
 * An update uses other names than a first submission: the contact number becomes SecondContact and
 * Area becomes area. Without an argument the Servicepoint key is left out altogether. The creation
 * time is pinned to the date and hour, with minutes and seconds left open.
 */
const editedValues = (Servicepoint?: string) => ({
  SecondContact: '96891234567',
  Remarks: 'By the gate',
  AccountNumber: '1000451207',
  LegacyID: 'H0451207',
  AccountId: '1000451207',
  PersonId: '700100',
  PremiseId: '810001',
  ...(Servicepoint && { Servicepoint }),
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
  Initiatorcomments: '',
  area: 'Al Khuwair',
});

async function toPremise(page: Page, texts: Texts, service: string) {
  await startService(page, texts, service);
  await chooseAccount(page, texts, ACCOUNT);
  await field(page, texts.alternate_contact_number).fill('91234567');
  await goOn(page, texts, texts.premise_details);
}

/**
 * The photo or letter of the service goes into its slot before the card, matching FileName_1 and
 * FileName_2 in the expected parts. The result of confirm is handed on because the tests need the
 * request number to reopen the request.
 */
async function send(page: Page, texts: Texts, slot: string, message: string) {
  await goOn(page, texts, texts.attachments);
  await attach(page, texts, slot, 'proof.jpg');
  await attach(page, texts, texts.cr_number_national_id, 'card.pdf');
  await field(page, texts.remarks).fill('By the gate');
  await press(page, texts.submit);
  return confirm(page, texts, message);
}

async function resendWithNewCard(page: Page, texts: Texts, message: string) {
  await goOn(page, texts, texts.premise_details);
  await goOn(page, texts, texts.attachments);
  // The saved card is listed by its slot name and a number, no longer as the card.pdf that was
  // uploaded.
  await press(page, `${texts.delete} NationalIDCR_1.pdf`);
  await attach(page, texts, texts.cr_number_national_id, 'new card.pdf');
  await press(page, texts.submit);
  await confirm(page, texts, message);
}

test.beforeEach(async ({ signIn, sandbox }) => {
  // The clock is set before signing in, so the whole session runs on the date that the expected
  // parts carry as 20-03-2026.
  await sandbox.setClock('2026-03-20T09:00:00');
  await signIn();
});

test('a stolen meter is reported, comes back with a reason that is not listed, and goes out again', async ({
  page,
  texts,
  sandbox,
}) => {
  await toPremise(page, texts, 'Stolen or Missing Meter');
  await expect(page.getByRole('listitem')).toHaveCount(6);
  // Opening a bill leaves the form halfway through. The submission below still expects the contact
  // number typed earlier, so the visit must not clear it.
  await press(page, `${texts.view_bill} February - 2026`);
  await isAt(page, 'BillInfoScreen');
  await press(page, texts.back);
  const requestNumber = await send(page, texts, texts.letter_from_rop, texts.your_complaint_successfully_registered);

  expect(await received(sandbox, 'NC_SINGLE_SUBMISSION')).toEqual([
    ...serviceParts('CMSMM', { on: '20-03-2026' }),
    processData({
      UserId: 1001,
      PlotNumber: '214',
      ...newValues,
      SubAreaID: '',
      NewTariff: '301',
      Xcordinate: '23.5881',
      Ycordinate: '58.4075',
      AreaCode: '1104',
      personId: '700100',
      premiseId: '571',
      CustomerType: '',
      ReasonType: 1301,
    }),
    ['ProcessType', 'New'],
    ['LetterROP', 'FileName_1'],
    ['NationalIDCR', 'FileName_2'],
  ]);

  // Reason 7 matches no choice in the list, so the form opens without a usable reason and has to
  // ask for one before it moves on.
  const task = await reopen(page, texts, sandbox, { requestNumber, data: { ReasonType: 7 } });
  await expect(field(page, texts.alternate_contact_number)).toHaveValue('91234567');
  await press(page, texts.continue);
  await expect(page.getByText(texts.err_msg_select_reason_type)).toBeVisible();
  await radio(page, 'Missing').click();
  await resendWithNewCard(page, texts, texts.your_complaint_successfully_re_submited);

  // The letter was left alone and is sent as 'null'. The new card is still FileName_2 although it
  // is the only upload, so the number follows the slot and not the count of files.
  expect(await received(sandbox, 'UPDATE_PANEL_DATA')).toEqual([
    ...serviceParts('CMSMM', { on: '20-03-2026' }),
    processData({ ReasonType: '1302', ...editedValues() }),
    ...taskParts(task),
    ['DeleteFiles', expect.stringMatching(/^[\da-f-]{36}$/)],
    ['LetterROP', 'null'],
    ['NationalIDCR', 'FileName_2'],
  ]);
});

test.describe('in Arabic', () => {
  test.use({ language: 'ar' });

  test('a relocation goes out without its bill history, comes back, and goes out again', async ({
    page,
    texts,
    sandbox,
  }) => {
    // Set before the account is chosen, because the bill history is asked for on the way to the
    // premise page. The error must be closed, but it does not block the request.
    await sandbox.fault({ operation: 'GET_ACCOUNT_BILL_INFO_V1_LOGGED_IN_USER', data: { Accountexist: false } });
    await toPremise(page, texts, 'Meter Relocation');
    await expect(page.getByRole('dialog')).toContainText(texts.err_msg_account_info);
    await closeDialog(page, texts);
    await expect(value(page, texts.premise_type)).toContainText('فيلا');
    await expect(value(page, texts.customer_class)).toContainText('سكني');
    const requestNumber = await send(page, texts, texts.photo_of_meter_with_serial_no, texts.request_complete_msg);

    expect(await received(sandbox, 'NC_SINGLE_SUBMISSION')).toEqual([
      ...serviceParts('CMSPR', { on: '20-03-2026' }),
      processData({
        UserId: 1001,
        PlotNumber: '214',
        PlotArea: '600',
        ...newValues,
        AreaCode: '1104',
        personId: '700100',
        premiseId: '571',
        Servicepoint: '930001',
        CustomerClass: 283,
        SubmittedBy: '1001',
        Xcordinate: '23.5881',
        Ycordinate: '58.4075',
        SourceType: '381',
        ServiceCode: 'CMSPR',
      }),
      ['ProcessType', 'New'],
      ['PhotoMeternumb', 'FileName_1'],
      ['NationalIDCR', 'FileName_2'],
    ]);

    const task = await reopen(page, texts, sandbox, { requestNumber });
    await expect(field(page, texts.alternate_contact_number)).toHaveValue('91234567');
    await resendWithNewCard(page, texts, texts.request_re_submited_complete_msg);

    // A relocation has no reason to correct, and its update carries the service point that the
    // first submission sent.
    expect(await received(sandbox, 'UPDATE_PANEL_DATA')).toEqual([
      ...serviceParts('CMSPR', { on: '20-03-2026' }),
      processData(editedValues('930001')),
      ...taskParts(task),
      ['DeleteFiles', expect.stringMatching(/^[\da-f-]{36}$/)],
      ['PhotoMeternumb', 'null'],
      ['NationalIDCR', 'FileName_2'],
    ]);
  });
});
