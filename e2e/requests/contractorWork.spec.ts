/*
 * Sends a complaint about contractor work with three photos, reopens it and sends it again with
 * the photos changed. One request object describes the first body, and the second is derived from
 * it by leaving out keys and blanking the Arabic name, so a change to the object moves both
 * expectations.
 */
import { ANY_DAY, contact, processData, received, serviceParts, taskParts } from '../support/forms';
import { field, press, select, value } from '../support/page';
import { expect, test } from '../support/test';
import { ACCOUNT, attach, chooseAccount, confirm, goOn, reopen, startService, writeRemarks } from '../support/wizard';

const request = {
  CustomerName: 'Salim Hamed Nasser Al Habsi',
  ...contact,
  CRNumber: '',
  NationalID: '12345678',
  PlotNumber: '214',
  PlotArea: '600',
  PremiseType: '571',
  CustomerClass: '283',
  Remarks: 'It drips',
  AlternateContactNumber: '96891234567',
  SourceType: '381',
  ComplaintCategory: '1102',
  ComplaintSubType: '1121',
  CaseId: 'C-77',
  AccountNumber: '1000451207',
  CustomerNameArabic: 'سالم حمد ناصر الحبسي',
  ComplaintSubType2: '',
  ComplaintSubType1: '',
  AreaCode: '1104',
  PremiseId: '810001',
  PersonId: '700100',
  AccountId: '1000451207',
  LegacyID: 'H0451207',
  GovernorateID: 'Muscat',
  VillayathID: 'Bawshar',
  Initiatorcomments: '',
};

test('goes out, comes back, and goes out again with one photo kept, one replaced and one removed', async ({
  page,
  texts,
  sandbox,
  signIn,
}) => {
  const slot = texts.photo_of_the_meter_with_serial_number_and_reading_case;
  await signIn();
  await startService(page, texts, 'Contractor Workmanship');
  await chooseAccount(page, texts, ACCOUNT);
  // The anchored patterns fit the label in either language, and keep a longer label with the same
  // words from matching.
  await select(page, texts.complaint_category, /^(Excavation|أعمال الحفر)$/);
  await select(page, texts.complaint_sub_type, /^(Trench left open|حفرة تركت مفتوحة)$/);
  // A new category must clear the sub type picked under the old one; Continue is refused until
  // another is chosen.
  await select(page, texts.complaint_category, /^(Installation|أعمال التركيب)$/);
  await press(page, texts.continue);
  await expect(page.getByText(texts.err_msg_select_complaint_sub_type)).toBeVisible();
  await select(page, texts.complaint_sub_type, /^(Leaking joint|تسرب من الوصلة)$/);
  await field(page, texts.alternate_contact_number).fill('91234567');
  await goOn(page, texts, texts.premise_details);
  await field(page, texts.case_id).fill('C-77');
  // The case number is not typed again, so C-77 in the body shows that it outlived the way back.
  await press(page, texts.previous);
  await goOn(page, texts, texts.premise_details);
  await goOn(page, texts, texts.attachments);
  for (const name of ['a.jpg', 'b.jpg', 'c.jpg']) await attach(page, texts, slot, name);
  await writeRemarks(page, texts, 'It drips');
  await press(page, texts.submit);
  const requestNumber = await confirm(page, texts, texts.your_complaint_successfully_registered);

  expect(await received(sandbox, 'NC_SINGLE_SUBMISSION')).toEqual([
    ['ProcessType', 'New'],
    ...serviceParts('CMCACWRK', { on: ANY_DAY }),
    processData(request),
    ...[1, 2, 3].map((n) => [`PhotoMeternumb${n}`, `FileName_${n}`]),
  ]);

  const data = { CustomerNameArabic: '' };
  const task = await reopen(page, texts, sandbox, { requestNumber, comments: 'The photos are dark.', data });
  await expect(field(page, texts.alternate_contact_number)).toHaveValue('91234567');
  // The saved Arabic name is blank, and the edit has no field for it; it goes out blank again.
  await expect(field(page, texts.customer_name_arabic)).toBeHidden();
  await goOn(page, texts, texts.premise_details);
  await expect(value(page, texts.area)).toContainText('Al Khuwair');
  await goOn(page, texts, texts.attachments);
  await press(page, `${texts.delete} PhotoMeternumb_2.jpeg`);
  await press(page, `${texts.delete} PhotoMeternumb_3.jpeg`);
  await attach(page, texts, slot, 'bright.jpg');
  await press(page, texts.submit);
  await confirm(page, texts, texts.your_complaint_successfully_re_submited);

  // Takes out the five keys that an edit does not send; the rest stays in edited.
  const { AccountNumber, PremiseId, PersonId, AccountId, LegacyID, ...edited } = request;
  // The ids of both deleted photos share one part, joined by a comma. The kept photo comes first
  // as null, and the new one closes the gap as number 2, not 4.
  expect(await received(sandbox, 'UPDATE_PANEL_DATA')).toEqual([
    ...taskParts(task),
    ['DeleteFiles', expect.stringMatching(/^[\da-f-]{36},[\da-f-]{36}$/)],
    ...serviceParts('CMCACWRK', { on: ANY_DAY }),
    processData({ ...edited, ...data }),
    ['PhotoMeternumb1', 'null'],
    ['PhotoMeternumb2', 'FileName_2'],
  ]);
});
