import { holder, processData, received, serviceParts, taskParts } from '../support/forms';
import { closeDialog, field, press, value } from '../support/page';
import { expect, test } from '../support/test';
import { attach, chooseAccount, confirm, goOn, LEGACY, reopen, startService } from '../support/wizard';

test('goes out, comes back, and goes out again with the plot that the utility added', async ({
  page,
  texts,
  sandbox,
  signIn,
}) => {
  await signIn();
  await startService(page, texts, 'Reconnection');
  await chooseAccount(page, texts, LEGACY);
  await field(page, texts.alternate_contact_number).fill('91234567');
  await goOn(page, texts, texts.premise_details);
  await expect(value(page, texts.previous_meter_reading_type)).toContainText('Regular');
  await expect(value(page, texts.previous_meter_reading_date)).toContainText(/2\d\/[01]\d\/\d{4}$/);
  await goOn(page, texts, texts.attachments);
  await attach(page, texts, texts.photo_of_meter_with_serial_no, 'meter.jpg');
  await attach(page, texts, texts.cr_number_national_id, 'card.pdf');
  await field(page, texts.remarks).fill('The bill is paid');
  await press(page, texts.previous);
  await goOn(page, texts, texts.attachments);
  await press(page, texts.submit);
  const requestNumber = await confirm(page, texts, texts.request_submitted_successfully);

  const request = {
    UserId: 1001,
    Remarks: 'The bill is paid',
    SourceType: '381',
    Submittedby: 1001,
    ServiceCode: 'CMCOMRC',
  };
  expect(await received(sandbox, 'NC_SINGLE_SUBMISSION')).toEqual([
    ['ProcessType', 'New'],
    ...serviceParts('CMCOMRC'),
    processData({
      ...request,
      ...holder,
      NationalID: '12345678',
      CRNumber: '',
      GovernorateID: 'Muscat',
      VillayathID: 'Bawshar',
      SubAreaID: '',
      PlotNumber: '',
      MeterNumber: 'M10440021',
      PlotArea: '',
      AccountNumber: '1000099120',
      AlternateContactNumber: '96891234567',
      Servicepoint: '930001',
      PersonId: '700100',
      AreaCode: '1104',
      LegacyID: LEGACY,
      'CCB/Id': '',
      PlotType: '',
      Initiatorcomments: '',
    }),
    ['PhotoMeternumb', 'FileName_1'],
    ['NationalIDCR', 'FileName_2'],
  ]);

  // The status at which other services ask for a fee.
  const data = { PlotNumber: '214', PlotArea: '600' };
  const task = await reopen(page, texts, sandbox, { requestNumber, internalStatusId: 330, data });
  await expect(field(page, texts.alternate_contact_number)).toHaveValue('91234567');
  await goOn(page, texts, texts.premise_details);
  await expect(value(page, texts.plot_area)).toContainText('600');
  await goOn(page, texts, texts.attachments);
  await press(page, `${texts.delete} NationalIDCR_1.pdf`);
  await attach(page, texts, texts.cr_number_national_id, 'new card.jpg');
  // In an edit the documents outlive Back, but the remarks begin as they were saved.
  await field(page, texts.remarks).fill('Never mind');
  await press(page, texts.previous);
  await goOn(page, texts, texts.attachments);
  await press(page, texts.submit);
  await confirm(page, texts, texts.request_re_submited_complete_msg);

  expect(await received(sandbox, 'UPDATE_PANEL_DATA')).toEqual([
    ...taskParts(task),
    ['DeleteFiles', expect.stringMatching(/^[\da-f-]{36}$/)],
    ...serviceParts('CMCOMRC'),
    processData({
      ...request,
      SubAreaID: '',
      ...data,
      AlternateContactNumber: '96891234567',
      'CCB/Id': '',
      PlotType: '',
      Initiatorcomments: '',
    }),
    ['PhotoMeternumb', 'null'],
    ['NationalIDCR', 'FileName_2'],
  ]);

  // Nobody corrects a request whose account is no longer his.
  await reopen(page, texts, sandbox, { requestNumber, data: { AccountNumber: '1000999999', LegacyID: 'H0999999' } });
  await expect(page.getByRole('dialog')).toContainText(texts.err_msg_some_error_occurred);
  await closeDialog(page, texts);
  await press(page, texts.continue);
  await expect(page.getByText(texts.err_enter_account_id_valid)).toBeVisible();
});
