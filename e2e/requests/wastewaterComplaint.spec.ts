/*
 * Runs the wastewater complaint form from its first field to the request that reaches the sandbox,
 * for a signed-in customer and for a guest. The customer's test is one long chain: the first
 * submission yields `requestNumber` and `sent`, and both later resubmissions reopen that same
 * request, so its steps can't be reordered or split without rebuilding that state. The guest's
 * test sends the same data twice and expects the repeat to be stopped. Both compare recorded
 * requests as ordered pairs of name and value, built from `complaint` and `tokens`.
 */
import { processData, received } from '../support/forms';
import { enterOtp } from '../support/otp';
import { closeDialog, enterAsGuest, field, press, select, selectBox } from '../support/page';
import { AL_KHUWAIR, choosePlace, deviceAt, placed } from '../support/places';
import { expect, inEachLanguage, nameIn, test } from '../support/test';
import {
  ACCOUNT,
  attach,
  chooseAccount,
  confirm,
  goOn,
  NO_METER,
  OTHER_ACCOUNT,
  reopen,
  startService,
  submitWithYes,
} from '../support/wizard';

test.use(deviceAt(AL_KHUWAIR));

/**
 * These patterns are anchored at both ends and hold the label in both languages, so a longer label
 * that merely contains "Other" can't match.
 */
const SEWER = /^(Sewer network|شبكة الصرف الصحي)$/;
const OVERFLOW = /^(Overflow|طفح)$/;
const OTHER = /^(Other|أخرى)$/;

const tokens = [
  ['SecurityToken', 'SANDBOXT'],
  ['DidevID', 'DidevID'],
];

/**
 * Holds the fields that a customer's and a guest's complaint share, with name, number and e-mail
 * repeated under the `Guest` keys. Callers spread it first and put their own values after it,
 * because the later key wins: `AccountSearchID: ''` becomes 'H0451207' that way. The issue type is
 * expected with its English name even when the page is in Arabic.
 */
const complaint = (CustomerName: string, GSMNumber: string, EmailID: string) => ({
  AccountSearchID: '',
  CustomerName,
  GSMNumber,
  EmailID,
  ContactPersonName: '',
  ContactEmailAddress: '',
  SecondContact: '',
  GuestCustomerName: CustomerName,
  GuestGSMNumber: GSMNumber,
  GuestEmailId: EmailID,
  IssueType: '1###Sewer network',
  Location: expect.stringMatching(/Al Khuwair|الخوير/),
  BuildingNumber: '',
  WayNumber: '',
  LanguageCode: 'en',
  Latitude: AL_KHUWAIR.latitude,
  Longitude: AL_KHUWAIR.longitude,
  Comments2: '',
  ComplaintDescription: '',
});

test("a customer's complaint goes out, comes back, and goes out again from where it was", async ({
  page,
  texts,
  sandbox,
  signIn,
}) => {
  await signIn();
  await startService(page, texts, 'Wastewater Complaint');
  // Typed text alone doesn't count as a choice of account: after a step forward and back the field
  // is empty again. The number has to come in through `chooseAccount`.
  await field(page, texts.select_account_number).fill('H0451207');
  await goOn(page, texts, texts.property_details);
  await press(page, texts.previous);
  await expect(field(page, texts.select_account_number)).toHaveValue('');
  await chooseAccount(page, texts, ACCOUNT);
  await expect(field(page, texts.select_account_number)).toHaveValue(ACCOUNT);
  await field(page, texts.contact_name).fill('Huda');
  await field(page, texts.contact_number).fill('91234567');
  await goOn(page, texts, texts.property_details);
  await field(page, texts.house_number).fill('12');
  await field(page, texts.way_number).fill('4512');
  await choosePlace(page, texts, 'Muttrah Souq');
  // Leaving this step and returning must not lose the house number, the way number or the chosen
  // place; `sent` expects all three in the request.
  await press(page, texts.previous);
  await goOn(page, texts, texts.property_details);
  await goOn(page, texts, texts.complaint_details);
  await select(page, texts.issue_type, SEWER);
  await select(page, texts.issue_sub_type, OTHER);
  await field(page, texts.comments).fill('It gurgles');
  for (const name of ['a.jpg', 'b.jpg', 'c.jpg']) await attach(page, texts, texts.evidance, name);
  await field(page, texts.complaint_description).fill('At night');
  await press(page, texts.submit);
  await expect(page.getByText(texts.sure_to_submit_complaint)).toBeVisible();
  await press(page, texts.yes);
  await expect(page.getByText(texts.your_complaint_number_is)).toBeVisible();
  const requestNumber = await confirm(page, texts, texts.your_complaint_successfully_registered);

  // The validation takes bare codes, '1' and '21', whereas the complaint itself carries
  // '21###Other'. Both values are picked by position, so the service type has to be the first pair
  // and the JSON the second.
  const [[, code], [, asked]] = await sandbox.received('GC_VALIDATE_SERVICE_REQUEST');
  const { Latitude, Longitude, ...issue } = JSON.parse(asked);
  expect([code, issue]).toEqual(['BRELTGC', { IssueType: '1', IssueSubType: '21' }]);
  // One digit of precision allows a difference below 0.05, so roughly 58.51 to 58.61 passes, which
  // the device's own 58.4303 would not. The exact coordinates then go into `sent`, so the
  // complaint must carry the same ones that were validated.
  expect(Longitude).toBeCloseTo(58.56, 1);
  const sent = {
    ...complaint('Salim Hamed Nasser Al Habsi', '96899123456', 'individual@example.com'),
    AccountSearchID: 'H0451207',
    ContactPersonName: 'Huda',
    SecondContact: '91234567',
    Location: expect.stringContaining('Muttrah Souq'),
    BuildingNumber: '12',
    WayNumber: '4512',
    Latitude,
    Longitude,
    Comments2: 'It gurgles',
    ComplaintDescription: 'At night',
    UserID: 1001,
    IssueSubType: '21###Other',
  };
  const sender = [['SourceType', 'Mobile'], ['RequestedBy', '1001'], ...tokens];
  expect(await received(sandbox, 'SUBMIT_NEW_CONNECTION_SEWAGE')).toEqual([
    ['ServiceType', 'BRELTGC'],
    ['ProcessType', 'New'],
    ...sender,
    processData(sent),
    ...[1, 2, 3].map((n) => [`Evidence${n}`, `FileName_${n}`]),
  ]);

  // The number from the confirmation ties the task to the complaint just sent, and the returned
  // task supplies the `TaskID` and `ProcessId` that the update must carry.
  const task = await reopen(page, texts, sandbox, { requestNumber, internalStatusId: 101, comments: 'We saw it.' });
  await press(page, texts.officeer_comments);
  await expect(page.getByText('We saw it.')).toBeVisible();
  // An account without a meter is refused, and the one before it stays, unless it was taken out.
  const account = field(page, texts.select_account_number);
  // For choices that bring up a dialog: it is closed before the field is checked for what remains.
  // Choices that go through without one call `chooseAccount` directly.
  const picks = async (label: string, shown: string) => {
    await chooseAccount(page, texts, label);
    await closeDialog(page, texts);
    await expect(account).toHaveValue(shown);
  };
  await picks(NO_METER, ACCOUNT);
  await account.fill('');
  await picks(NO_METER, '');
  // Nothing of its record goes out, so one whose record can't be had stays.
  for (const fault of [{ drop: true }, { statusCode: 606 }, { data: null }]) {
    // Every round starts from ACCOUNT, so that OTHER_ACCOUNT in the field proves a new choice and
    // isn't left over from the round before. The fault is set after this first choice so that it
    // meets the lookup for OTHER_ACCOUNT.
    await chooseAccount(page, texts, ACCOUNT);
    await expect(account).toHaveValue(ACCOUNT);
    await sandbox.fault({ operation: 'GET_CUSTOMER_INFO_SERVICE', ...fault });
    await picks(OTHER_ACCOUNT, OTHER_ACCOUNT);
  }
  // Offline, both choices go through with no dialog to close. The last one is what the update
  // below carries as H0451399.
  await page.context().setOffline(true);
  await chooseAccount(page, texts, ACCOUNT);
  await expect(account).toHaveValue(ACCOUNT);
  await chooseAccount(page, texts, OTHER_ACCOUNT);
  await page.context().setOffline(false);
  await goOn(page, texts, texts.property_details);
  // Lists that don't come unlock nothing.
  await sandbox.fault({ operation: 'NC_DROPDOWN', statusCode: 606 });
  // A plain press instead of `goOn`, because the failed lists bring up a dialog that has to be
  // closed first.
  await press(page, texts.continue);
  await closeDialog(page, texts);
  await expect(selectBox(page, texts.issue_type)).toBeDisabled();
  await select(page, texts.issue_sub_type, OVERFLOW);
  await expect(selectBox(page, texts.issue_type)).toBeDisabled();
  // Two of the three stored files go and one comes in. The update shows this as two ids in
  // `DeleteFiles`, 'null' for the first file, which stays as it is, and `FileName_2` for d.jpg in
  // the freed second place.
  await press(page, `${texts.delete} Evidence_2.jpeg`);
  await press(page, `${texts.delete} Evidence_3.jpeg`);
  await attach(page, texts, texts.evidance, 'd.jpg');
  await press(page, texts.previous);
  await goOn(page, texts, texts.complaint_details);
  await press(page, texts.submit);
  await press(page, texts.yes);
  await expect(page.getByText(texts.your_complaint_number_is)).toBeVisible();
  await confirm(page, texts, texts.your_complaint_successfully_re_submited);

  // This one entry stems from the first submission, so sending the complaint again doesn't
  // validate it again.
  expect(await sandbox.journal('GC_VALIDATE_SERVICE_REQUEST')).toHaveLength(1);
  // Without the lists the new sub type goes out as the bare code '11'. `Comments2` is empty
  // although no step cleared it by hand: the sub type has changed from Other to Overflow.
  expect(await received(sandbox, 'UPDATE_NEW_CONNECTION_SEWAGE')).toEqual([
    ['ServiceType', 'BRELTGC'],
    ['ServiceRequestNo', requestNumber],
    ['ProcessType', 'Edit'],
    ['DeleteFiles', expect.stringMatching(/^[\da-f-]{36},[\da-f-]{36}$/)],
    ['TaskID', task.TaskID],
    ['ProcessID', task.ProcessId],
    ...sender,
    processData({ ...sent, AccountSearchID: 'H0451399', Comments2: '', IssueSubType: '11' }),
    ['Evidence1', 'null'],
    ['Evidence2', 'FileName_2'],
  ]);

  // An account that has left the customer's list stays in the complaint.
  const data = { AccountNumber: '1000999999', LegacyID: 'H0999999' };
  // The field shows the legacy ID with the account number in brackets, while the update sends the
  // legacy ID alone.
  await reopen(page, texts, sandbox, { requestNumber, data });
  await expect(field(page, texts.select_account_number)).toHaveValue('H0999999 (1000999999)');
  await goOn(page, texts, texts.property_details);
  await goOn(page, texts, texts.complaint_details);
  await submitWithYes(page, texts, texts.your_complaint_successfully_re_submited);
  const { ProcessData } = Object.fromEntries(await sandbox.received('UPDATE_NEW_CONNECTION_SEWAGE'));
  expect(JSON.parse(ProcessData)).toMatchObject({ AccountSearchID: 'H0999999' });
});

inEachLanguage((language) => {
  test("a guest's complaint goes out once, and the same again is a duplicate", async ({ page, texts, sandbox }) => {
    // Sends identical data on both calls, which makes the second a true repeat. `codesBefore` is 0
    // for the first and 1 for the second, when one password has already been used.
    const complain = async (codesBefore: number) => {
      await startService(page, texts, 'Wastewater Complaint');
      // In Arabic the number is typed in Arabic digits, yet the request must hold 1000451207 in
      // both languages.
      await field(page, texts.enter_account_number).fill(nameIn(texts, '1000451207', '١٠٠٠٤٥١٢٠٧'));
      await field(page, texts.customer_name_english).fill('Amal');
      await field(page, texts.gsm_number).fill('91234567');
      await goOn(page, texts, texts.property_details);
      await expect(placed(page, texts)).toBeVisible();
      await goOn(page, texts, texts.complaint_details);
      await select(page, texts.issue_type, SEWER);
      await select(page, texts.issue_sub_type, OVERFLOW);
      await press(page, texts.submit);
      await press(page, texts.yes);
      await enterOtp(page, sandbox, texts, codesBefore);
    };
    await enterAsGuest(page, texts);
    await complain(0);
    await expect(page.getByText(texts.your_complaint_number_is)).toBeVisible();
    const requestNumber = await confirm(page, texts, texts.your_complaint_successfully_registered);
    await complain(1);
    // The repeat gets through the one-time password and is then turned down with the number of the
    // first complaint.
    await expect(page.getByText(nameIn(texts, 'reported already', 'سبق الإبلاغ'))).toContainText(requestNumber);
    await closeDialog(page, texts);

    // One entry for two attempts: the duplicate was stopped before the submission.
    expect(await sandbox.journal('REPORT_WASTWATER_SUBMIT_DETAILS')).toHaveLength(1);
    // The eight digits typed go out with 968 in front, and `RequestedBy` and `UserId` are empty
    // because nobody is signed in.
    expect(await received(sandbox, 'REPORT_WASTWATER_SUBMIT_DETAILS')).toEqual([
      ['ServiceType', 'BRELTGC'],
      ['ProcessType', 'New'],
      ['SourceType', 'Mobile'],
      ['RequestedBy', ''],
      ['RequestedTime', expect.stringMatching(/^\d\d-\d\d-\d{4}$/)],
      ...tokens,
      processData({
        ...complaint('Amal', '96891234567', ''),
        AccountSearchID: '1000451207',
        LanguageCode: language,
        UserId: '',
        IssueSubType: '11###Overflow',
      }),
    ]);
  });
});
