import { ANY_DAY, holder, names, processData, received, serviceParts } from '../support/forms';
import { enterOtp } from '../support/otp';
import { closeDialog, enterAsGuest, field, press, select, value } from '../support/page';
import { expect, inEachLanguage, nameIn, test } from '../support/test';
import { ACCOUNT, attach, chooseAccount, confirm, goOn, startService } from '../support/wizard';

const premise = {
  CivilID: '12345678',
  Governorate: 'Muscat',
  Villayath: 'Bawshar',
  CustomerClass: '283',
  PremiseType: '571',
  PlotNumber: '',
};

const waterQuality = {
  AccountNumber: '1000451207',
  LegacyID: 'H0451207',
  ...names,
  GSMNumber: '96899123456',
  EmailID: 'individual@example.com',
  ...premise,
  TypeofComplaint1: '1503',
  SampleSource: '',
  DurationofIssue: '',
  OtherDetails: '',
  IsthehometankhygieneChecked: false,
  Isthewaterusedcontinuouslyorstoppedforsome: false,
  Comments2: '',
  Comments3: '',
  Whatarethematerialsusedfortheinternalconnection: '',
  LanguageCode: 'en',
  GuestCustomerName: '',
  GuestGSMNumber: '968',
  GuestEmailId: '',
};

const SEDIMENT = /^(Sediment|رواسب)$/;

test('an operational issue goes out, though its accounts and lists failed at first', async ({
  page,
  texts,
  sandbox,
  signIn,
}) => {
  await signIn();
  await expect.poll(() => sandbox.journal('GET_ACCOUNTS_SMR')).toHaveLength(1);
  await sandbox.fault({ operation: 'GET_ACCOUNTS_SMR', drop: true });
  await startService(page, texts, 'Operational Issues');
  await expect.poll(() => sandbox.journal('GET_ACCOUNTS_SMR')).toHaveLength(2);
  await sandbox.fault({ operation: 'NC_DROPDOWN', drop: true });
  await chooseAccount(page, texts, ACCOUNT);
  await expect(page.getByText(texts.err_msg_some_error_occurred)).toBeVisible();
  await closeDialog(page, texts);
  await goOn(page, texts, texts.premise_details);
  await expect(value(page, texts.premise_type)).toContainText('Villa');
  await goOn(page, texts, texts.attachments);
  await select(page, texts.type_of_complaint, /^(Low pressure|ضعف ضغط المياه)$/);
  await field(page, texts.remarks).fill('Since Friday');
  await attach(page, texts, texts.photo_of_meter_with_serial_no, 'meter.jpg');
  await press(page, texts.back);
  await goOn(page, texts, texts.attachments);
  await press(page, texts.submit);
  await confirm(page, texts, texts.request_complete_msg);

  expect(await received(sandbox, 'SUBMIT_OPERATIONAL_ISSUES')).toEqual([
    ...serviceParts('WLOPRISU', { on: ANY_DAY }),
    processData({
      AccountNumber: ACCOUNT,
      LegacyID: '1000451207',
      ...holder,
      Remarks: 'Since Friday',
      ...premise,
      TypeofComplaint: '1402',
    }),
    ['PhotoMeternumb', 'FileName_1'],
  ]);
});

test('a report on the water of an account without a new number names its old one', async ({
  page,
  texts,
  sandbox,
  signIn,
}) => {
  await signIn();
  await startService(page, texts, 'Water Quality');
  await chooseAccount(page, texts, 'H0099120');
  await expect(value(page, texts.cr_number_civil_id)).toContainText('12345678');
  await goOn(page, texts, texts.premise_details);
  await goOn(page, texts, texts.complaint_details);
  await select(page, texts.type_of_complaint, SEDIMENT);
  await press(page, texts.submit);
  await confirm(page, texts, texts.request_complete_msg);

  expect(await received(sandbox, 'SUBMIT_REPORT_WATER_QUALITY')).toEqual([
    ...serviceParts('WLWTRQLT', { on: ANY_DAY }),
    processData({ ...waterQuality, AccountNumber: 'H0099120', LegacyID: 'H0099120' }),
  ]);
});

inEachLanguage((language) => {
  test("a guest reports on an account's water, and sees its holder masked", async ({ page, texts, sandbox }) => {
    await enterAsGuest(page, texts);
    await startService(page, texts, 'Water Quality');
    await field(page, texts.enter_account_number).fill(nameIn(texts, 'H0451207 ', 'H٠٤٥١٢٠٧'));
    await sandbox.fault({ operation: 'GET_CUSTOMER_INFO_SERVICE', drop: true });
    await press(page, texts.get_account_details);
    await closeDialog(page, texts);
    await press(page, texts.get_account_details);
    await expect(field(page, texts.enter_account_number)).toHaveValue(ACCOUNT);
    await expect(value(page, texts.cr_number_civil_id)).toContainText('12****78');
    await expect(field(page, texts.gsm_number)).toHaveValue('99****56');
    await expect(page.getByText(/Salim|سالم|individual@/)).toBeHidden();
    await field(page, texts.customer_name).fill('Amal');
    await page.getByRole('textbox', { name: texts.gsm_number }).first().fill('91234567');
    await goOn(page, texts, texts.premise_details);
    await goOn(page, texts, texts.complaint_details);
    await select(page, texts.type_of_complaint, SEDIMENT);
    await field(page, texts.sample_sources).fill('Kitchen');
    await field(page, texts.duration_of_issue).fill('A week');
    await field(page, texts.other_details).fill('Brown');
    await page.getByRole('switch', { name: texts.is_home_tank_hygiene }).click();
    await field(page, `${texts.comments}: ${texts.is_home_tank_hygiene}`).fill('In May');
    await field(page, `${texts.comments}: ${texts.is_water_used_continuously_or_stopped}`).fill('We were away');
    await field(page, texts.what_are_the_material_for_internal_connection).fill('Copper');
    await attach(page, texts, texts.attachment, 'glass.jpg');
    await press(page, texts.previous);
    await goOn(page, texts, texts.complaint_details);
    await press(page, texts.submit);
    await press(page, texts.yes);
    expect((await enterOtp(page, sandbox, texts)).to).toContain('91234567');
    await expect(page.getByText(texts.request_complete_msg)).toBeVisible();
    await confirm(page, texts, texts.your_request_number_is);

    expect(await received(sandbox, 'SUBMIT_REPORT_WATER_QUALITY')).toEqual([
      ...serviceParts('WLWTRQLT', { by: '', on: ANY_DAY }),
      processData({
        ...waterQuality,
        SampleSource: 'Kitchen',
        DurationofIssue: 'A week',
        OtherDetails: 'Brown',
        IsthehometankhygieneChecked: true,
        Comments2: 'In May',
        Comments3: 'We were away',
        Whatarethematerialsusedfortheinternalconnection: 'Copper',
        LanguageCode: language,
        GuestCustomerName: 'Amal',
        GuestGSMNumber: '96891234567',
      }),
      ['Attachment', 'FileName_1'],
    ]);
  });
});
