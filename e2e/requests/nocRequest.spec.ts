/*
 * Follows one NOC request through three sends, in each language, and compares what reaches the
 * sandbox part by part. The first send carries a link and no file; the request is then reopened,
 * changed and sent with two files, and at last reopened and sent untouched. The number returned by
 * the first confirmation opens both later rounds, so the steps form one chain and can't be run
 * apart. The expected values start from one object, the second round overrides what it changes,
 * and the third must arrive with the same values as the second.
 */
import type { TaskItem } from '@/app/replies/tracking';

import { ANY_DAY, contact, processData, received, serviceParts, taskParts } from '../support/forms';
import { beginAtDashboard, checkbox, closeDialog, field, press, select, selectBox } from '../support/page';
import { expect, inEachLanguage, nameIn, test } from '../support/test';
import { attach, confirm, goOn, reopen, startService } from '../support/wizard';

beginAtDashboard();

const dated = serviceParts('CMNOCR', { on: ANY_DAY });

/**
 * Holds the values as they arrive, not as they are typed: 91234567 gains 968 in front, and ' Ali '
 * and the link lose their outer spaces. Choices are sent as ids and not as names, so one object
 * serves both languages; the two ticked boxes become '426,428'.
 */
const request = {
  AlternateContactNumber: '96891234567',
  RequestType: 481,
  NocType: 492,
  ...contact,
  ContactPersonName: 'Ali',
  ProjectName: 'Fibre',
  ReferenceLetter: 'L-7',
  Remarks: '',
  Enclosures: '426,428',
  Initiatorcomments: '',
  Governorate: 1,
  Wilayath: 103,
  Location: 'Km 4',
  UserId: '1001',
  AttachmentURL: 'https://example.com/plans',
};

inEachLanguage(() => {
  test('goes out with a link, comes back for files, and comes back to go out as it is', async ({
    page,
    texts,
    sandbox,
  }) => {
    await startService(page, texts, 'NOC Request');
    await expect(page.getByRole('heading', { name: nameIn(texts, 'NOC Request', 'طلب عدم ممانعة') })).toBeVisible();
    await select(page, texts.request_type, nameIn(texts, 'Excavation', 'أعمال حفر'));
    await field(page, texts.alternate_contact_number).fill('91234567');
    await field(page, texts.contact_person_name).fill(' Ali ');
    await field(page, texts.project_name).fill('Fibre');
    await field(page, texts.reference_letter).fill('L-7');
    await select(page, texts.select_noc_type, nameIn(texts, 'Cable Laying', 'تمديد كابلات'), 'Boundary Wall');
    await expect(checkbox(page, nameIn(texts, 'Internal Memo', 'مذكرة داخلية'))).toBeHidden();
    await checkbox(page, nameIn(texts, 'Method Statement', 'بيان طريقة العمل')).click();
    await checkbox(page, nameIn(texts, 'Drawings', 'المخططات')).click();
    await goOn(page, texts, texts.location_details);
    // Has to be set before the governorate is picked, since that choice asks for the list. An
    // empty list is told by a message and not by a dialog, and the next governorate gets its list
    // as usual.
    await sandbox.fault({ operation: 'GET_WILAYATH_LIST_NOC', data: [] });
    await select(page, texts.governorate, nameIn(texts, 'Ad Dakhiliyah', 'الداخلية'));
    await selectBox(page, texts.wilayath).click();
    await expect(page.getByText(texts.err_msg_no_search_results_found)).toBeVisible();
    await expect(page.getByRole('dialog')).toBeHidden();
    await select(page, texts.governorate, nameIn(texts, 'Muscat', 'مسقط'));
    await select(page, texts.wilayath, nameIn(texts, 'Seeb', 'السيب'));
    await field(page, texts.location).fill('Km 4');
    await goOn(page, texts, texts.attachments);
    // With neither a file nor a link the request is refused. The link alone is enough, and
    // PreviousBill then arrives as the text 'null'.
    await press(page, texts.submit);
    await expect(page.getByText(texts.err_msg_upload_documents)).toBeVisible();
    await field(page, texts.attachment_url).fill(' https://example.com/plans');
    await press(page, texts.submit);
    const requestNumber = await confirm(page, texts, texts.request_complete_msg);
    expect(await received(sandbox, 'NC_SINGLE_SUBMISSION')).toEqual([
      ...dated,
      processData(request),
      ['ProcessType', 'New'],
      ['PreviousBill', 'null'],
    ]);

    // The request type Others takes a typed kind, so NocType turns from the id 492 into the text
    // 'A mast'. Whatever isn't overridden here, such as the enclosures and the link, has to
    // survive the round untouched.
    const edited = {
      ...request,
      RequestType: 484,
      NocType: 'A mast',
      ProjectName: 'Radio',
      Wilayath: 102,
      Location: '',
    };
    // A function, because each reopening yields its own task and some of the expected parts are
    // built from it.
    const edit = (task: TaskItem) => [...dated, processData(edited), ...taskParts(task), ['DeleteFiles', '']];
    // Lists that come late, or first without one, don't undo what was changed before them.
    await sandbox.fault({ operation: 'NC_DROPDOWN', data: { Enclosures: null } });
    const task = await reopen(page, texts, sandbox, { requestNumber });
    // The null Enclosures bring a dialog on this reopening; the later one gets its lists whole and
    // has nothing to close.
    await closeDialog(page, texts);
    await expect(field(page, texts.project_name)).toHaveValue('Fibre');
    await field(page, texts.project_name).fill('Radio');
    await select(page, texts.request_type, nameIn(texts, 'Others', 'أخرى'));
    await field(page, texts.enter_noc_type).fill('A mast');
    await goOn(page, texts, texts.location_details);
    await expect(selectBox(page, texts.wilayath)).toContainText(nameIn(texts, 'Seeb', 'السيب'));
    await select(page, texts.wilayath, nameIn(texts, 'Muttrah', 'مطرح'));
    await field(page, texts.location).fill('');
    // The list comes again, and the choice and the emptied text stay.
    await press(page, texts.previous);
    // Listening starts before the step is entered, as a wait begun afterwards could miss an answer
    // that had already come and would time out. Awaiting it before going on gives the repeated
    // list its chance to overwrite the choice, which the sent values then disprove.
    const reload = page.waitForResponse(/GetVillayat/);
    await goOn(page, texts, texts.location_details);
    await reload;
    await goOn(page, texts, texts.attachments);
    // Two files in one field arrive as numbered parts, PreviousBill1 and PreviousBill2, behind the
    // parts of the edit.
    await attach(page, texts, texts.attachment, 'route.jpg');
    await attach(page, texts, texts.attachment, 'letter.jpg');
    await press(page, texts.submit);
    await confirm(page, texts, texts.request_re_submited_complete_msg);
    expect(await received(sandbox, 'UPDATE_PANEL_DATA')).toEqual([
      ...edit(task),
      ['PreviousBill1', 'FileName_1'],
      ['PreviousBill2', 'FileName_2'],
    ]);

    const again = await reopen(page, texts, sandbox, { requestNumber });
    await expect(field(page, texts.enter_noc_type)).toHaveValue('A mast');
    await goOn(page, texts, texts.location_details);
    await expect(selectBox(page, texts.wilayath)).toContainText(nameIn(texts, 'Muttrah', 'مطرح'));
    await goOn(page, texts, texts.attachments);
    await press(page, texts.submit);
    await confirm(page, texts, texts.request_re_submited_complete_msg);
    // The list ends with the parts of the edit: the files of the round before aren't sent a second
    // time.
    expect(await received(sandbox, 'UPDATE_PANEL_DATA')).toEqual(edit(again));
  });
});
