import type { Page } from '@playwright/test';

import { processData, received } from '../support/forms';
import { beginAtDashboard, button, closeDialog, field, press, radio, select, value } from '../support/page';
import { AL_KHUWAIR, deviceAt, placed } from '../support/places';
import { expect, inEachLanguage, nameIn, test, type Texts } from '../support/test';
import { ACCOUNT, attach, goOn, reopen, startService, submitWithYes } from '../support/wizard';

test.use(deviceAt(AL_KHUWAIR));
beginAtDashboard();

const sender = [
  ['RequestedBy', '1'],
  ['SecurityToken', 'SANDBOXT'],
  ['DidevID', 'DidevID'],
];

const about = {
  ContactEmailAddress: '',
  ContactPersonName: 'Ali',
  SecondContact: '91234567',
  EmailID: 'individual@example.com',
  AssetRelocationReason: 862,
  Whereistheassetlocated: 871,
  PropertyTypeAR: 1,
  BuildingType: 11,
  PlotNumber: '214',
};

const Location = expect.stringMatching(/Muscat|مسقط/);
const EnvironmentalCondition = 'A manhole in the gate';

const where = {
  BuildingNumber: '',
  WayNumber: '4512',
  Longitude: AL_KHUWAIR.longitude,
  Latitude: AL_KHUWAIR.latitude,
  XCoordinate: '',
  yCoordinate: '',
};

async function toLastStep(page: Page, texts: Texts) {
  await goOn(page, texts, texts.application_details);
  await goOn(page, texts, texts.property_details);
  await goOn(page, texts, texts.attachments);
}

inEachLanguage(() => {
  test('goes out, and comes back for a yes to its cost, for a correction and for a no', async ({
    page,
    texts,
    sandbox,
  }) => {
    await startService(page, texts, 'Asset Relocation');
    await select(page, texts.asset_relocation_reason, nameIn(texts, 'Blocks an Entrance', 'يعيق مدخلاً'));
    await field(page, texts.account_number).fill('h04512');
    await press(page, ACCOUNT);
    await radio(page, nameIn(texts, 'Inside the plot', 'داخل القطعة')).click();
    await field(page, texts.asset_relocation_description).fill(EnvironmentalCondition);
    await goOn(page, texts, texts.application_details);
    await field(page, texts.contact_name).fill('Ali');
    await field(page, texts.contact_number).fill('91234567');
    await goOn(page, texts, texts.property_details);
    await select(page, texts.property_type, nameIn(texts, 'Residential', 'سكني'));
    await select(page, texts.building_type, nameIn(texts, 'Villa', 'فيلا'));
    await field(page, texts.plot_number).fill('214');
    await field(page, texts.asset_wayNumber).fill('4512');
    await expect(placed(page, texts)).toBeVisible();
    await goOn(page, texts, texts.attachments);
    await press(page, texts.submit);
    await press(page, texts.yes);
    await expect(page.getByText(texts.err_msg_upload_documents)).toBeVisible();
    for (const slot of ['plot_owner_id_card', 'plot_licenses', 'site_plan_krooky'] as const)
      await attach(page, texts, texts[slot], `${slot}.jpg`);
    const requestNumber = await submitWithYes(page, texts, texts.request_complete_msg);
    expect(await received(sandbox, 'NC_SINGLE_SUBMISSION')).toEqual([
      processData({ AccountSearchID: 'H0451207', Applicant: '', ...about, EnvironmentalCondition, Location, ...where }),
      ['ProcessType', 'New'],
      ['ServiceType', 'WWAR'],
      ['SourceType', 'Mobile'],
      ...sender,
      ['PlotOwnerIDCard', 'FileName_1'],
      ['PlotLicense', 'FileName_2'],
      ['SitePlan', 'FileName_3'],
    ]);

    // Without the accounts the saved one goes out all the same.
    // The dashboard asks for them too, and would use up a fault of the sandbox.
    const accounts = /SMR\/GetAccountDetails/;
    await page.route(accounts, (route) => route.fulfill({ json: { StatusCode: 606 } }));
    const task = await reopen(page, texts, sandbox, { requestNumber, internalStatusId: 880, comments: 'OMR 450.' });
    await expect(page.getByText(texts.err_msg_some_error_occurred_user)).toBeVisible();
    await closeDialog(page, texts);
    await page.unroute(accounts);
    await expect(value(page, texts.asset_relocation_description)).toContainText(EnvironmentalCondition);
    await expect(page.getByText('Quotation.pdf')).toBeVisible();
    await press(page, texts.continue);
    await expect(page.getByText(texts.err_msg_select_contractor)).toBeVisible();
    await select(page, texts.select_contractor, 'Al Wadi Pipeworks');
    await toLastStep(page, texts);
    await submitWithYes(page, texts, texts.request_re_submited_complete_msg);
    const edit = (AccountNumberSearch: string, DoyouAcceptThePayment: unknown, ARContractorId: unknown) =>
      processData({
        AccountNumberSearch,
        Applicant: 'NAS',
        DoyouAcceptThePayment,
        ARContractorId,
        ...about,
        Location,
        EnvironmentalCondition,
        ...where,
      });
    expect(await received(sandbox, 'UPDATE_PANEL_DATA')).toEqual([
      edit('H0451207', 0, 71),
      ['ServiceType', 'WWAR'],
      ['ProcessType', 'Edit'],
      ['SourceType', 'Mobile'],
      ['ServiceRequestNo', requestNumber],
      ...sender,
      ['ProcessID', task.ProcessId],
      ['TaskID', task.TaskID],
      ['DeleteFiles', ''],
      ['PlotOwnerIDCard', 'null'],
      ['PlotLicense', 'null'],
      ['SitePlan', 'null'],
    ]);

    const contractors = page.waitForResponse(/GetContractorList/);
    await reopen(page, texts, sandbox, { requestNumber, internalStatusId: 879 });
    await contractors;
    await expect(page.getByRole('dialog')).toBeHidden();
    await expect(field(page, texts.account_number)).toHaveValue(ACCOUNT);
    await field(page, texts.account_number).fill('');
    await field(page, texts.asset_relocation_description).focus();
    await expect(button(page, ACCOUNT)).toBeHidden();
    await toLastStep(page, texts);
    await submitWithYes(page, texts, texts.request_re_submited_complete_msg);
    expect(await received(sandbox, 'UPDATE_PANEL_DATA')).toContainEqual(edit('', '', ''));

    // An account that has left the customer's list stays in the request.
    const gone = { AccountNumberSearch: 'H0999999', AccountNumber: '1000999999' };
    await reopen(page, texts, sandbox, { requestNumber, internalStatusId: 880, data: gone });
    await expect(field(page, texts.account_number)).toHaveValue('H0999999 (1000999999)');
    await select(page, texts.select_contractor, 'Al Wadi Pipeworks');
    await radio(page, texts.no).click();
    await toLastStep(page, texts);
    await submitWithYes(page, texts, texts.request_re_submited_complete_msg);
    expect(await received(sandbox, 'UPDATE_PANEL_DATA')).toContainEqual(edit('H0999999', 1, ''));
  });
});
