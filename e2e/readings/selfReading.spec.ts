import type { Page } from '@playwright/test';
import { readFileSync } from 'node:fs';

import { processData, received } from '../support/forms';
import { button, checkbox, closeDialog, field, isAt, openTab, press, radio, value } from '../support/page';
import { openScreen } from '../support/screens';
import { COMPANY, expect, inBrowser, inEachLanguage, test, type Texts } from '../support/test';
import { ACCOUNT, LEGACY, reopen, submitWithYes } from '../support/wizard';

const buffer = readFileSync('sandbox/seed/meter.jpg');
const account = { OldAccountNo: 'H0451207', NewAccountNo: '1000451207' };

const day = (page: Page, texts: Texts) => page.getByLabel(texts.reading_date, { exact: true });

async function addPicture(page: Page, texts: Texts, slot: string, name: string) {
  const choosing = page.waitForEvent('filechooser');
  await press(page, `${texts.upload} ${slot}`);
  await expect(button(page, texts.document)).toBeHidden();
  await press(page, texts.gallery);
  await (await choosing).setFiles({ name, mimeType: 'image/jpeg', buffer });
  await expect(page.getByText(name)).toBeVisible();
}

async function enterFigure(page: Page, texts: Texts, figure: string) {
  const box = field(page, texts.current_water_meter_reading);
  await box.click();
  await box.fill(figure);
  await box.blur();
}

// The meters were last read on 25 February.
test.beforeEach(({ sandbox }) => sandbox.setClock('2026-03-24T09:00:00'));

inEachLanguage((language) => {
  test('an equal reading goes out with a bill, comes back, is corrected and joins the history', async ({
    page,
    texts,
    sandbox,
    signIn,
  }) => {
    const code = language.toUpperCase();
    await signIn();
    await openTab(page, texts.home);
    await press(page, texts.self_meter_read);
    await press(page, ACCOUNT);
    await expect(page.getByRole('progressbar')).toBeHidden();
    await press(page, texts.continue);
    await press(page, texts.add_self_meter_read);
    await page.setViewportSize({ width: 320, height: 568 });
    if (inBrowser) await expect(button(page, texts.ok)).toBeInViewport({ ratio: 1 });
    await checkbox(page, texts.smr_dont_show_again).click();
    await press(page, texts.ok);
    await expect(page.getByText('25-02-2026')).toBeVisible();

    await enterFigure(page, texts, '1520');
    await press(page, texts.ok);
    await expect(page.getByRole('dialog')).toContainText(texts.err_msg_upload_documents);
    await addPicture(page, texts, texts.attach_latest_bill, 'bill.jpg');
    await closeDialog(page, texts);
    await day(page, texts).fill('2026-03-23');
    await expect(page.getByRole('dialog')).toContainText(texts.error_messageDate);
    await closeDialog(page, texts);
    await day(page, texts).fill('2026-03-24');
    await field(page, texts.alternate_contact_number).fill('91234567');
    await addPicture(page, texts, texts.upload_meter_reding_image, 'meter.jpg');
    const requestNumber = await submitWithYes(page, texts, texts.your_request_sucess);

    const reading = {
      AccountId: '1000451207',
      ReadingDate: '2026-03-24',
      SMRCurrentWaterMeterReading: '1520',
      AlternativeContactNo: '96891234567',
    };
    const ending = (comment: string, reason: string) => ({
      ApplicantComments: comment,
      SelectTheAttachment: reason,
      Lastbilledregulerread: 1520,
      Lastbilledregulerdate: '2026-02-25',
      ReadingDifference: '',
      LanguageCode: code,
    });
    const service = [
      ['PreferedLanguage', code],
      ['ServiceType', 'WWSMR'],
      ['SourceType', 'Mobile'],
      ['SecurityToken', 'SANDBOXT'],
    ];
    expect(await received(sandbox, 'NC_SINGLE_SUBMISSION')).toEqual([
      processData({
        ...reading,
        LegacyAccountNo: 'H0451207',
        Willayath: 'Bawshar',
        Governorate: 'Muscat',
        LastReadingType: texts.regular,
        SMRPreviousReading: '1520',
        PreviousReadingDate: '2026-02-25',
        WaterMeterNumber: 'M20715544',
        GSMNumber: '96899123456',
        EmailID: 'individual@example.com',
        CustomerName: 'Salim Hamed Nasser Al Habsi',
        UserId: 1001,
        PersonId: '700100',
        PremiseId: '810001',
        CivilId: '12345678',
        ...ending('', '2461'),
      }),
      ...service,
      ['PhotoOfSMR', 'FileName_1'],
      ['SMRLatestElectricityBill', 'FileName_1'],
    ]);
    expect(await sandbox.received('GET_SMR_BillREAD')).toEqual([
      ['accountId', ''],
      ['legacyId', 'H0451207'],
    ]);

    const correct = async () => {
      const task = await reopen(page, texts, sandbox, { requestNumber, comments: 'Please look again.' });
      await expect(page.getByRole('textbox').last()).toHaveValue(ACCOUNT);
      await press(page, texts.continue);
      await expect(page.getByText('25-02-2026')).toBeVisible();
      return [
        ['ProcessID', task.ProcessId],
        ['TaskID', task.TaskID],
        ['ServiceRequestNo', requestNumber],
      ];
    };

    // Another reason takes the stored bill away.
    let ids = await correct();
    await enterFigure(page, texts, '1520');
    await radio(page, texts.other_sources).click();
    await field(page, texts.add_a_comment).fill('We were away');
    await closeDialog(page, texts);
    await day(page, texts).fill('2026-03-24');
    await submitWithYes(page, texts, texts.request_re_submited_complete_msg);
    const corrected = [
      processData({ ...reading, ...ending('We were away', '2462') }),
      ...service,
      ['PhotoOfSMR', 'null'],
    ];
    expect(await received(sandbox, 'UPDATE_PANEL_DATA')).toEqual([
      ...ids,
      ['DeleteFiles', expect.stringMatching(/^[\w-]{36}$/)],
      ...corrected,
    ]);

    // Sent again unchanged, it keeps that reason, and the billed read, which does not come.
    await sandbox.fault({ operation: 'GET_SMR_BillREAD', drop: true });
    ids = await correct();
    await press(page, texts.submit);
    await expect(field(page, texts.add_a_comment)).toHaveValue('We were away');
    await closeDialog(page, texts);
    await submitWithYes(page, texts, texts.request_re_submited_complete_msg);
    expect(await received(sandbox, 'UPDATE_PANEL_DATA')).toEqual([...ids, ['DeleteFiles', ''], ...corrected]);

    await correct();
    await press(page, texts.back);
    await isAt(page, 'DashboardDrawerScreen');

    await openScreen(page, 'SelfMeterReadingInfoScreen', {
      selectedAccountObj: account,
      isEditMode: false,
      item: {},
      sendBackItem: {},
    });
    const rows = page.getByRole('button', { name: texts.request_no });
    await expect(rows).toHaveCount(6);
    await rows.first().click();
    await expect(page.getByRole('dialog')).toContainText('We were away');
    await press(page, texts.smr_photo);
    await isAt(page, 'MyImageEnlargedScreen');
    await expect(page.getByRole('img', { name: texts.picture, exact: true }).first()).toBeVisible();
    await press(page, texts.close);
    await press(page, texts.add_self_meter_read);
    await isAt(page, 'SelfMeterReadAddScreen');
  });
});

test.describe('the entry', () => {
  const open = (page: Page, selectedAccountObj: typeof account) =>
    openScreen(page, 'SelfMeterReadAddScreen', { selectedAccountObj, lastMeterInfoObj: {}, itemData: {} });

  test('takes a lower figure on any day after an estimate, once a month', async ({ page, texts, sandbox, signIn }) => {
    await signIn(COMPANY);
    await isAt(page, 'DashboardDrawerScreen');
    await open(page, { OldAccountNo: 'C0020145', NewAccountNo: '1000820145' });
    await expect(page.getByText(texts.estimate)).toBeVisible();

    await enterFigure(page, texts, '00');
    await expect(page.getByText(texts.invalid_meter_reading)).toBeVisible();
    await enterFigure(page, texts, '1400');
    await expect(page.getByRole('dialog')).toContainText(texts.meter_reading_err1);
    await field(page, texts.add_a_comment).fill('The estimate was too high');
    await closeDialog(page, texts);
    await day(page, texts).fill('2026-03-02');
    await press(page, texts.submit);
    await expect(page.getByText(texts.err_msg_upload_documents)).toBeVisible();
    await addPicture(page, texts, texts.upload_meter_reding_image, 'meter.jpg');

    await sandbox.fault({ operation: 'SUBMIT_NEW_SMR', statusCode: 606, data: 'ORA-00942' });
    for (const answer of [texts.no, texts.yes]) {
      await press(page, texts.submit);
      await press(page, answer);
    }
    await expect(page.getByText(texts.err_msg_some_error_occurred)).toBeVisible();
    await closeDialog(page, texts);
    await submitWithYes(page, texts, texts.your_request_sucess);
    const [[, processData], ...parts] = await sandbox.received('SUBMIT_NEW_SMR');
    expect(JSON.parse(processData)).toMatchObject({
      ReadingDate: '2026-03-02',
      AlternativeContactNo: '',
      LastReadingType: texts.estimate,
      ApplicantComments: 'The estimate was too high',
      SelectTheAttachment: '',
      Lastbilledregulerdate: '2026-01-28',
    });
    expect(parts.at(-1)).toEqual(['PhotoOfSMR', 'FileName_1']);

    await openTab(page, texts.home);
    await press(page, texts.self_meter_read);
    await press(page, 'C0020145 (1000820145)');
    await expect(page.getByRole('dialog')).toContainText(texts.meter_reading_err3);
  });

  test(
    'a tap on the date fetches the missing record, and offers its days',
    { tag: '@phone' },
    async ({ page, texts, sandbox, signIn }) => {
      await signIn(COMPANY);
      await isAt(page, 'DashboardDrawerScreen');
      for (const [picked, taken] of [
        ['2025-03-02', ''],
        ['2026-03-02', '2026-03-02'],
      ]) {
        await sandbox.fault({ operation: 'GET_CUSTOMER_INFO_SERVICE', drop: true });
        await open(page, { OldAccountNo: 'C0020145', NewAccountNo: '1000820145' });
        await closeDialog(page, texts);
        await day(page, texts).fill(picked);
        await expect(day(page, texts)).toHaveValue(taken);
        await press(page, texts.back);
      }
    },
  );

  test('corrects the reading of an account without a new number', async ({ page, texts, sandbox, signIn }) => {
    await signIn();
    await isAt(page, 'DashboardDrawerScreen');
    await open(page, { OldAccountNo: LEGACY, NewAccountNo: '' });
    await expect(value(page, texts.water_meter_number)).toContainText('M10440021');
    await enterFigure(page, texts, '95');
    await day(page, texts).fill('2026-03-24');
    await addPicture(page, texts, texts.upload_meter_reding_image, 'meter.jpg');
    const requestNumber = await submitWithYes(page, texts, texts.your_request_sucess);

    await reopen(page, texts, sandbox, { requestNumber });
    await expect(page.getByRole('textbox').last()).toHaveValue(LEGACY);
    await press(page, texts.continue);
    await enterFigure(page, texts, '96');
    await day(page, texts).fill('2026-03-24');
    await submitWithYes(page, texts, texts.request_re_submited_complete_msg);
    const { ProcessData } = Object.fromEntries(await sandbox.received('UPDATE_PANEL_DATA'));
    expect(JSON.parse(ProcessData)).toMatchObject({ AccountId: '1000099120', SMRCurrentWaterMeterReading: '96' });
  });

  test('tells an account without details from an expired session', async ({ page, texts, sandbox, signIn }) => {
    await signIn();
    await isAt(page, 'DashboardDrawerScreen');
    await open(page, { OldAccountNo: 'H0000000', NewAccountNo: '1000000000' });
    await expect(page.getByText(texts.smr_not_available)).toBeVisible();
    await closeDialog(page, texts);
    await press(page, texts.back);

    await sandbox.fault({ operation: 'GET_CUSTOMER_INFO_SERVICE', statusCode: 604 });
    await open(page, account);
    await expect(page.getByText(texts.err_msg_token_expired)).toBeVisible();
  });
});
