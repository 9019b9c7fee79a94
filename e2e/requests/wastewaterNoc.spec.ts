/*
 * Takes the wastewater NOC request down three paths: a guest is sent to the sign-in, a request for
 * a mosque is submitted and later resubmitted with a bank guarantee, and an ordinary request leads
 * to a fee. `fillInAndSend` does the shared part and stops right after the last yes, since the
 * outcome differs from there on. `waitForFee` then moves two clocks, the page's and the sandbox
 * server's, and their difference decides whether the fee is found in time.
 */
import type { Page } from '@playwright/test';

import { processData, received, serviceParts } from '../support/forms';
import {
  beginAtDashboard,
  checkbox,
  closeDialog,
  enterAsGuest,
  field,
  isAt,
  press,
  radio,
  select,
  value,
} from '../support/page';
import { payFee } from '../support/payment';
import { AL_KHUWAIR, deviceAt, placed } from '../support/places';
import type { Sandbox } from '../support/sandbox';
import { expect, inEachLanguage, nameIn, test, type Texts } from '../support/test';
import { attach, confirm, goOn, reopen, startService, submitWithYes } from '../support/wizard';

/**
 * `isForMosque` picks the outcome as well as the extra fields: with true the callers go on to a
 * confirmation, with false to Make Payment.
 */
async function fillInAndSend(page: Page, texts: Texts, isForMosque: boolean) {
  await startService(page, texts, 'Wastewater NOC');
  await select(page, texts.request_type, nameIn(texts, 'Building Permit', 'إباحة بناء'));
  await select(page, texts.request_sub_type, nameIn(texts, 'New Building', 'مبنى جديد'));
  await field(page, texts.project_name).fill('Al Noor');
  await goOn(page, texts, texts.applicant_details);
  await field(page, texts.contact_number).fill('91234567');
  // The space at the end is deliberate: the request is expected to hold the address without it.
  await field(page, texts.contact_email_address).fill('ali@example.com ');
  await goOn(page, texts, texts.special_request_details);
  if (isForMosque) {
    await radio(page, texts.yes).click();
    await attach(page, texts, texts.attachments, 'letter.jpg');
    await field(page, texts.special_req_description).fill('A mosque');
  }
  await goOn(page, texts, texts.location_details);
  await field(page, texts.house_number).fill('12');
  // The position has to be in place before the step is left, because its coordinates are part of
  // the request.
  await expect(placed(page, texts)).toBeVisible();
  await press(page, texts.continue);
  await press(page, texts.confirm);
  await attach(page, texts, texts.other_attachments, 'krooki.jpg');
  await press(page, texts.submit);
  await press(page, texts.yes);
}

/** Make Payment, and the wait for the task. The server's clock is then ahead by these seconds. */
async function waitForFee(page: Page, texts: Texts, sandbox: Sandbox, seconds: number) {
  // The test must have called `page.clock.install()` before it opened the form, so that the page's
  // waiting runs on the clock that is moved here.
  await press(page, texts.make_payment);
  await expect(page.getByText(texts.please_wait)).toBeVisible();
  // The server's clock is set while the page is still waiting, so that whatever the page asks
  // during the jump of 50 s already meets the new time.
  await sandbox.shiftClock(seconds);
  await page.clock.fastForward(50_000);
}

test('a guest is led to the sign-in', async ({ page, texts }) => {
  await enterAsGuest(page, texts);
  await press(page, 'Wastewater NOC');
  // The guest is refused after accepting the terms, so the test takes these steps one by one
  // instead of using `startService`.
  await checkbox(page, texts.i_accept_the_terms_of_service).click();
  await press(page, texts.accept_and_proceed);
  await expect(page.getByText(texts.err_msg_login_for_service)).toBeVisible();
  await closeDialog(page, texts);
  await isAt(page, 'LoginScreen');
});

test.describe('a customer', () => {
  // The position and the start at the dashboard apply to this block, which keeps the guest's test
  // above free of both.
  test.use(deviceAt(AL_KHUWAIR));
  beginAtDashboard();

  inEachLanguage(() => {
    test('a special case goes out, and goes out again with a bank guarantee', async ({ page, texts, sandbox }) => {
      await fillInAndSend(page, texts, true);
      const requestNumber = await confirm(page, texts, texts.request_submitted_successfully);
      const first = Object.fromEntries(await sandbox.received('NC_SINGLE_SUBMISSION'));
      // Serves both submissions, so a field that changes on the way out or back shows up in one of
      // the comparisons. The location's wording isn't fixed: the pattern takes the text between
      // the quotes after `"Location":` and insists on Muscat in either language; without it the
      // match is null and the test stops here. Both alert texts are expected whatever the page's
      // language.
      const request = {
        NOCRequestType: 1,
        AlternateContactNumber: '91234567',
        ContactPersonName: '',
        ContactEmailAddress: 'ali@example.com',
        ProjectName: 'Al Noor',
        Latitude: AL_KHUWAIR.latitude,
        Longitude: AL_KHUWAIR.longitude,
        Location: /"Location":"(.*?(Muscat|مسقط).*?)"/.exec(first.ProcessData)![1],
        WayNumber: '',
        BuildingNumber: '12',
        NocType: 11,
        AttachmentURL: '',
        ComplaintDescription: '',
        AlertDescriptionAR: 'الكروكي، سند الملكية',
        AlertDescription: 'Krooki, title deed',
        IsNOCMosqueRequest: true,
        Contents: 'A mosque',
      };
      // Both files are called `FileName_1`, since the numbering starts afresh in each attachment
      // field.
      expect(await received(sandbox, 'NC_SINGLE_SUBMISSION')).toEqual([
        processData(request),
        ['ProcessType', 'New'],
        ...serviceParts('BRELTNOC'),
        ['PreviousBill', 'FileName_1'],
        ['SpecialCase', 'FileName_1'],
      ]);

      const task = await reopen(page, texts, sandbox, { requestNumber, internalStatusId: 1157, comments: 'OMR 500.' });
      await expect(value(page, texts.project_name)).toContainText('Al Noor');
      // Going on without the guarantee must be refused, so this press comes before the file is
      // attached.
      await press(page, texts.continue);
      await expect(page.getByText(texts.err_msg_upload_documents)).toBeVisible();
      await attach(page, texts, texts.bank_guarantee, 'guarantee.jpg');
      await field(page, texts.comments).fill('For a year');
      await goOn(page, texts, texts.applicant_details);
      await goOn(page, texts, texts.special_request_details);
      await goOn(page, texts, texts.location_details);
      await goOn(page, texts, texts.attachments);
      await submitWithYes(page, texts, texts.request_re_submited_complete_msg);
      // Here 'null' stands where no new file was added, and `DeleteFiles` is empty because none
      // was removed. The guarantee is the one new file, and the comment goes out as
      // `ComplaintDescription`.
      expect(await received(sandbox, 'UPDATE_PANEL_DATA')).toEqual([
        processData({ ...request, ComplaintDescription: 'For a year' }),
        ['ServiceRequestNo', requestNumber],
        ['ProcessType', 'Edit'],
        ['DeleteFiles', ''],
        ['TaskID', task.TaskID],
        ['ProcessID', task.ProcessId],
        ['ProductDescription', ''],
        ['BankGuarantee', 'FileName_1'],
        ...serviceParts('BRELTNOC'),
        ['PreviousBill', 'null'],
        ['SpecialCase', 'null'],
      ]);
    });
  });

  test('any other request leads on to its payment, again for whoever comes back', async ({ page, texts, sandbox }) => {
    await page.clock.install();
    await fillInAndSend(page, texts, false);
    await waitForFee(page, texts, sandbox, 50);
    await isAt(page, 'MyNewPaymentScreen');
    await press(page, texts.back);
    // The shift is a total and doesn't add up: after two jumps of 50 s the page is 100 s ahead, so
    // 100 keeps the server level with it.
    await waitForFee(page, texts, sandbox, 100);
    await expect(value(page, texts.amount_to_pay)).toContainText('20OMR');
    await payFee(page, texts);
    // Leaving the payment and coming back must not submit the request a second time, and the
    // update may go out just once.
    expect(await sandbox.journal('NC_SINGLE_SUBMISSION')).toHaveLength(1);
    expect(await sandbox.journal('UPDATE_PANEL_DATA')).toMatchObject([{ statusCode: 605 }]);
  });

  test('a fee that comes late is paid from my tasks, also when its task has no status', async ({
    page,
    texts,
    sandbox,
  }) => {
    await page.clock.install();
    await fillInAndSend(page, texts, false);
    // At -60 the server lags behind while the page moves on by 50 s, so the wait runs out before
    // the fee is there. The request is still confirmed, and its number leads to the task.
    await waitForFee(page, texts, sandbox, -60);
    const requestNumber = await confirm(page, texts, texts.taking_more_time);

    await reopen(page, texts, sandbox, { requestNumber, internalStatusId: '' });
    await expect(value(page, texts.project_name)).toContainText('Al Noor');
    // The steps are walked through unchanged, because the payment is offered after the last of
    // them.
    for (const step of ['applicant_details', 'special_request_details', 'location_details', 'attachments'] as const)
      await goOn(page, texts, texts[step]);
    await press(page, texts.pay_now);
    await payFee(page, texts);
  });
});
