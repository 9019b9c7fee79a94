/*
 * Sends a disconnection complaint for a company account, then reopens and resubmits the same
 * request twice, first with its proof untouched and then with it replaced. The checks on the
 * Arabic name and the case number come before the first submission, and the edits must repeat the
 * case number that was accepted there.
 */
import { district, processData, received, serviceParts, taskParts } from '../support/forms';
import { field, press, value } from '../support/page';
import { COMPANY, expect, test } from '../support/test';
import { attach, chooseAccount, confirm, goOn, reopen, startService, writeRemarks } from '../support/wizard';

test('goes out and comes back twice, and tells of a proof only when it was removed', async ({
  page,
  texts,
  sandbox,
  signIn,
}) => {
  await signIn(COMPANY);
  await startService(page, texts, 'Disconnection Complaint');
  await chooseAccount(page, texts, 'C0020145 (1000820145)');
  // Has digits, markup and Latin letters but nothing Arabic, so it is refused like an empty name.
  await field(page, texts.customer_name_arabic).fill('12 <b>abc');
  await press(page, texts.continue);
  await expect(page.getByText(texts.err_msg_enter_name_arabic)).toBeVisible();
  await field(page, texts.customer_name_arabic).fill('الوادي الأخضر');
  await goOn(page, texts, texts.premise_details);
  await expect(value(page, texts.premise_type)).toContainText('Shop');
  // An empty number has a message of its own, while 0 and 12-5 share another. The 0012 that
  // follows is accepted, and its leading zeros must reach the body, so the number has to be
  // handled as text.
  for (const [caseId, message] of [
    ['', texts.err_msg_enter_case_id],
    ['0', texts.err_msg_enter_valid_case_id],
    ['12-5', texts.err_msg_enter_valid_case_id],
  ]) {
    await field(page, texts.case_id).fill(caseId);
    await press(page, texts.continue);
    await expect(page.getByText(message)).toBeVisible();
  }
  await field(page, texts.case_id).fill('0012');
  // The way back and forward must keep the case number, which is not typed again.
  await press(page, texts.previous);
  await goOn(page, texts, texts.premise_details);
  await goOn(page, texts, texts.attachments);
  await attach(page, texts, texts.proof_of_disconnection_request, 'notice.pdf');
  await writeRemarks(page, texts, 'Cut off without warning');
  await press(page, texts.submit);
  const requestNumber = await confirm(page, texts, texts.your_complaint_successfully_registered);

  expect(await received(sandbox, 'NC_SINGLE_SUBMISSION')).toEqual([
    ['ProcessType', 'New'],
    ...serviceParts('CMCOMDC', { by: '1002' }),
    processData({
      UserId: 1002,
      PlotNumber: '',
      MeterNumber: 'M20715544',
      Remarks: 'Cut off without warning',
      AccountNumber: '1000820145',
      AlternateContactNumber: '',
      SourceType: '381',
      Submittedby: 1002,
      CustomerName: 'Green Valley Trading',
      GSMNumber: '99222333',
      EmailID: 'company@example.com',
      CRNumber: '1234567',
      NationalID: '',
      ...district,
      SubArea: 'Al Khuwair',
      SubAreaID: '1104',
      WayNumber: '4512',
      PlotArea: '',
      CustomerNameArabic: 'الوادي الأخضر',
      Servicepoint: '930001',
      ServiceCode: 'CMCOMDC',
      CaseId: '0012',
      CustomerClass: '263',
      PremiseType: '573',
      AreaCode: '1104',
      Xcordinate: '23.5881',
      Ycordinate: '58.4075',
      PersonId: '700200',
      PremiseId: '810001',
      LegacyID: 'C0020145',
      Initiatorcomments: '',
    }),
    ['PhotoMeternumb', 'FileName_1'],
  ]);

  // The order matters: the pass that keeps the proof comes first, so the second still finds
  // PhotoMeternumb_1.pdf to delete. Both use the first request number, but each reopening returns
  // its own task for the expected parts.
  for (const replacesProof of [false, true]) {
    const data = { PlotNumber: '214', PlotArea: '600', CustomerNameArabic: '' };
    const task = await reopen(page, texts, sandbox, { requestNumber, data });
    await expect(value(page, texts.customer_name)).toContainText('Green Valley Trading');
    // There is no place for it in what goes out.
    await expect(value(page, texts.customer_name_arabic)).toBeVisible();
    await goOn(page, texts, texts.premise_details);
    await expect(value(page, texts.customer_class)).toContainText('Commercial');
    await goOn(page, texts, texts.attachments);
    if (replacesProof) {
      await press(page, `${texts.delete} PhotoMeternumb_1.pdf`);
      await attach(page, texts, texts.proof_of_disconnection_request, 'seal.jpg');
    }
    await press(page, texts.submit);
    await confirm(page, texts, texts.your_complaint_successfully_re_submited);

    // With nothing deleted the DeleteFiles part must be absent altogether, not empty, and the
    // proof goes out as null. After the replacement one id is listed and the proof is FileName_1.
    // The account, meter and customer details of the first body are not sent again.
    expect(await received(sandbox, 'UPDATE_PANEL_DATA')).toEqual([
      ...taskParts(task),
      ...(replacesProof ? [['DeleteFiles', expect.stringMatching(/^[\da-f-]{36}$/)]] : []),
      ...serviceParts('CMCOMDC', { by: '1002' }),
      processData({
        UserId: 1002,
        PlotNumber: '214',
        Remarks: 'Cut off without warning',
        AlternateContactNumber: '',
        SourceType: '381',
        Submittedby: 1002,
        PlotArea: '600',
        ServiceCode: 'CMCOMDC',
        CaseId: '0012',
        Initiatorcomments: '',
      }),
      ['PhotoMeternumb', replacesProof ? 'FileName_1' : 'null'],
    ]);
  }
});
