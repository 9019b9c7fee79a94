/*
 * Drives one complaint about an illegal connection through the wizard three times: as a new
 * request, as a task returned for editing, and as a task waiting for payment. The request number
 * read from the first confirmation ties the rounds together, because both later calls of reopen
 * need it. After the first two rounds the parts that reached the sandbox are compared as one
 * ordered list, so a missing, extra or moved part fails the test. The last round checks no parts
 * and ends in the payment.
 */
import { ANY_DAY, district, holder, processData, received, serviceParts, taskParts } from '../support/forms';
import { field, press } from '../support/page';
import { payFee } from '../support/payment';
import { expect, test } from '../support/test';
import { ACCOUNT, attach, chooseAccount, confirm, goOn, reopen, startService } from '../support/wizard';

test('goes out, comes back to be edited, and comes back to be paid', async ({ page, texts, sandbox, signIn }) => {
  await signIn();
  await startService(page, texts, 'Illegal Connection');
  await chooseAccount(page, texts, ACCOUNT);
  // Eight digits are typed here, but 96891234567 is expected in the submission, so 968 has to be
  // put in front on the way out. The edit round expects the bare eight digits in the field again.
  await field(page, texts.alternate_contact_number).fill('91234567');
  await goOn(page, texts, texts.premise_details);
  await goOn(page, texts, texts.attachments);
  await attach(page, texts, texts.photo_of_meter_with_serial_no, 'meter.jpg');
  await attach(page, texts, texts.photo_of_illegal_connection_evidence, 'hose.jpg');
  // The second photo goes under the same title as the first. The two must leave as separate parts,
  // PhotoIllegal1 with FileName_1 and PhotoIllegal2 with FileName_2, while the meter photo counts
  // from FileName_1 on its own.
  await attach(page, texts, texts.photo_of_illegal_connection_evidence, 'wall.jpg');
  await field(page, texts.remarks).fill('A hose runs next door');
  await press(page, texts.submit);
  const requestNumber = await confirm(page, texts, texts.your_complaint_successfully_registered);

  expect(await received(sandbox, 'NC_SINGLE_SUBMISSION')).toEqual([
    ...serviceParts('CMILLCON', { on: ANY_DAY }),
    processData({
      UserId: 1001,
      PlotNumber: '214',
      PlotArea: '600',
      MeterNumber: 'M20715544',
      Remarks: 'A hose runs next door',
      AccountNumber: '1000451207',
      LegacyID: 'H0451207',
      AlternateContactNumber: '96891234567',
      ...holder,
      CRNumber: '',
      NationalID: '12345678',
      ...district,
      Area: 'Al Khuwair',
      AreaCode: '1104',
      WayNumber: '4512',
      BuildingNumber: '',
      personId: '700100',
      premiseId: '571',
      Servicepoint: '930001',
      SubmittedBy: '1001',
      Xcordinate: '23.5881',
      Ycordinate: '58.4075',
      SourceType: '381',
      ServiceCode: 'CMILLCON',
    }),
    ['ProcessType', 'New'],
    ['PhotoMeternumb', 'FileName_1'],
    ['PhotoIllegal1', 'FileName_1'],
    ['PhotoIllegal2', 'FileName_2'],
  ]);

  // The task is kept because taskParts builds its share of the expected parts from it. ReasonType
  // goes in as the number 7 and is expected back as the text '7'.
  const task = await reopen(page, texts, sandbox, { requestNumber, data: { ReasonType: 7 } });
  await expect(field(page, texts.alternate_contact_number)).toHaveValue('91234567');
  await goOn(page, texts, texts.premise_details);
  await goOn(page, texts, texts.attachments);
  // Stored photos are listed under names made from their part, not as hose.jpg and wall.jpg.
  // Deleting both and adding one makes the update carry removals and a new file together.
  await press(page, `${texts.delete} PhotoIllegal_1.jpeg`);
  await press(page, `${texts.delete} PhotoIllegal_2.jpeg`);
  await attach(page, texts, texts.photo_of_illegal_connection_evidence, 'pipe.jpg');
  await press(page, texts.submit);
  await confirm(page, texts, texts.your_complaint_successfully_re_submited);

  // An untouched meter photo is sent as the text 'null', and the single new photo as PhotoIllegal
  // with FileName_2. DeleteFiles must hold exactly two ids of 36 characters, joined by a comma
  // without a space, one for each deleted photo.
  expect(await received(sandbox, 'UPDATE_PANEL_DATA')).toEqual([
    ...serviceParts('CMILLCON', { on: ANY_DAY }),
    processData({
      ReasonType: '7',
      SecondContact: '96891234567',
      Remarks: 'A hose runs next door',
      Initiatorcomments: '',
      AccountNumber: '1000451207',
      LegacyID: 'H0451207',
      AccountId: '1000451207',
      PersonId: '700100',
      PremiseId: '810001',
      Servicepoint: '930001',
      CreatedDateTime: expect.any(String),
      ReviewStatus: 'Return to Customer',
      ...holder,
      NationalID: '12345678',
      CRNumber: '',
      Governorate: 'Muscat',
      Villayath: 'Bawshar',
      PlotNumber: '214',
      MeterNumber: 'M20715544',
      WayNumber: '4512',
      AreaCode: '1104',
      BuildingNumber: '',
      PlotArea: '600',
      area: 'Al Khuwair',
    }),
    ...taskParts(task),
    ['DeleteFiles', expect.stringMatching(/^[\da-f-]{36},[\da-f-]{36}$/)],
    ['PhotoMeternumb', 'null'],
    ['PhotoIllegal', 'FileName_2'],
  ]);

  // A wrong number that can't be changed doesn't stop the payment.
  await reopen(page, texts, sandbox, { requestNumber, internalStatusId: 330, data: { SecondContact: '123' } });
  await expect(field(page, texts.alternate_contact_number)).toHaveValue('123');
  // The locked field shows that the payment below goes through with 123 still in place, not
  // because the number was put right on the way.
  await expect(field(page, texts.alternate_contact_number)).not.toBeEditable();
  await press(page, texts.pay_now);
  await payFee(page, texts);
});
