import type { Page } from '@playwright/test';

import type { TaskItem } from '@/app/replies/tracking';

import { simplePdf } from '../../sandbox/pdf';
import { processData, received, serviceParts } from '../support/forms';
import { beginAtDashboard, checkbox, closeDialog, field, isAt, press, select, selectBox, value } from '../support/page';
import { payFee } from '../support/payment';
import { AL_KHUWAIR, choosePlace, deviceAt, placed } from '../support/places';
import { openScreen } from '../support/screens';
import { expect, inEachLanguage, nameIn, test, type Texts } from '../support/test';
import { ACCOUNT, attach, confirm, goOn, reopen, startService, submitWithYes } from '../support/wizard';

test.use(deviceAt(AL_KHUWAIR));
beginAtDashboard();

async function confirmPlace(page: Page, texts: Texts) {
  await press(page, texts.continue);
  await press(page, texts.confirm);
  await isAt(page, 'NewConnectionSewageCalculateDischargeFlow');
}

const connection = {
  ContactPersonName: 'Ali',
  SecondContact: '91234567',
  ContactEmailAddress: '',
  Propertytype: '2###Commercial',
  PlotNumber: '214',
  WaterSource: '801###Water Network;;;803###Well',
  Latitude: 23.5881,
  Longitude: 58.4075,
  XCoordinate: '23.5881',
  YCoordinate: '58.4075',
  NCSReasonforDisconnection: '',
  WaterAccountNumberUndertaken: '807###I Agree',
  ServiceType: '1###New Connection',
  CustomerNameArabic: 'سالم حمد ناصر الحبسي',
  AccountSearchID: '',
  WayNumber: '4512',
  BuildingNumber: '',
  PremiseId: '',
  PlotArea: '600',
  KrookyNumber: '1-14-022-01-214',
  Landmark: 'Behind the school',
  PlotSerialNumber: '',
  FormsSelection: '2463',
  TotalNumberofResidents: '10',
  TotalNumberofFlats: '4',
  TotalNumberofBuildings: '1',
  AssumedTotalWastewaterDisposed: '2.3',
  PropertySubType: '21###Restaurant',
};

inEachLanguage(() => {
  test('a connection goes out, comes back, and goes out again with each removed document told once', async ({
    page,
    texts,
    sandbox,
  }) => {
    await startService(page, texts, 'Sewage Connection');
    await select(page, texts.service_type, nameIn(texts, 'New Connection', 'توصيلة جديدة'));
    await expect(page.getByText(texts.request_for_new_connection_sewage)).toBeVisible();
    await field(page, texts.contact_name).fill('Ali');
    await field(page, texts.contact_number).fill('91234567');
    await goOn(page, texts, texts.property_details);

    await select(page, texts.property_type, nameIn(texts, 'Commercial', 'تجاري'));
    await expect(page.getByText(nameIn(texts, 'Laundries', 'مغاسل الملابس'), { exact: true })).toBeVisible();
    await press(page, texts.accept);
    await select(page, texts.property_sub_type, nameIn(texts, 'Restaurant', 'مطعم'));
    await attach(page, texts, texts.upload_krookiDoc, 'plan.pdf', simplePdf('Krooki'));
    await press(page, texts.read_site_plan);
    await expect(placed(page, texts)).toBeVisible();
    await field(page, texts.LandMark).fill('Behind the school');
    await field(page, texts.way_number1).fill('4512');
    await press(page, texts.continue);
    await expect(page.getByText(texts.accept_undertaken_policy)).toBeVisible();
    await checkbox(page, texts.i_agree).click();
    await confirmPlace(page, texts);

    await field(page, texts.total_number_of_building).fill('1');
    await field(page, texts.total_number_of_residents).fill('10');
    await field(page, texts.total_number_of_flats).fill('4');
    await field(page, texts.total_number_of_building).focus();
    await expect(value(page, texts.assumed_total_wastewater_disposed)).toContainText('2.3');
    await checkbox(page, nameIn(texts, 'Well', 'بئر')).click();
    await field(page, texts.total_number_of_flats).focus();
    await checkbox(page, nameIn(texts, 'Water Network', 'شبكة المياه')).click();
    await attach(page, texts, texts.plot_owner_id_card, 'card.jpg');
    await attach(page, texts, texts.plot_licenses, 'licence.jpg');
    await attach(page, texts, texts.building_completion, 'done.jpg');
    const requestNumber = await submitWithYes(page, texts, texts.request_complete_msg);

    expect(await received(sandbox, 'NC_SINGLE_SUBMISSION')).toEqual([
      processData(connection),
      ['ProcessType', 'New'],
      ...serviceParts('BRELTNC'),
      ['PlotOwnerIDCard', 'FileName_1'],
      ['PlotLicense', 'FileName_2'],
      ['MunicipalityBuildingCompletionCertificate', 'FileName_5'],
      ['SitePlan', 'FileName_1'],
    ]);
    expect((await sandbox.journal('CHECK_KROOKI_DOCUMENT'))[0].authorization).toBe('Bearer');
    expect(await sandbox.journal('CALCULATE_EXPECTED_DISCHARGE_FLOW')).toHaveLength(1);

    const task = await reopen(page, texts, sandbox, { requestNumber, comments: 'The plan is too old.' });
    await expect(page.getByText('The plan is too old.')).toBeVisible();
    await press(page, texts.comments);
    await page.getByRole('textbox').last().fill('A new plan');
    await press(page, texts.close);
    await goOn(page, texts, texts.property_details);
    await goOn(page, texts, texts.calculate_expected_discharge_flow);
    await press(page, `${texts.delete} MunicipalityBuildingCompletionCertificate_1.jpeg`);
    await press(page, texts.previous);
    await press(page, `${texts.delete} SitePlan_1.pdf`);
    await attach(page, texts, texts.upload_krookiDoc, 'new plan.pdf', simplePdf('Krooki'));
    await press(page, texts.read_site_plan);
    await expect(placed(page, texts)).toBeVisible();
    await press(page, texts.previous);
    await goOn(page, texts, texts.property_details);
    await goOn(page, texts, texts.calculate_expected_discharge_flow);
    await submitWithYes(page, texts, texts.request_re_submited_complete_msg);

    expect(await received(sandbox, 'UPDATE_PANEL_DATA')).toEqual([
      processData(connection),
      ['ServiceRequestNo', requestNumber],
      ['ProcessType', 'Edit'],
      ['DeleteFiles', expect.stringMatching(/^[\da-f-]{36},[\da-f-]{36}$/)],
      ['ProductDescription', 'A new plan'],
      ['TaskID', task.TaskID],
      ['ProcessID', task.ProcessId],
      ...serviceParts('BRELTNC'),
      ['PlotOwnerIDCard', 'null'],
      ['PlotLicense', 'null'],
      ['SitePlan', 'FileName_1'],
    ]);
  });
});

test('a disconnection gets its contractor, is declared complete and is paid', async ({ page, texts, sandbox }) => {
  const sent = async () => {
    const parts = Object.fromEntries(await sandbox.received('UPDATE_PANEL_DATA'));
    return { ...parts, ...JSON.parse(parts.ProcessData) };
  };
  await startService(page, texts, 'Sewage Connection');
  await select(page, texts.service_type, 'Disconnection');
  await field(page, texts.reason_for_disconnection).fill('Demolition');
  await goOn(page, texts, texts.property_details);
  await select(page, texts.property_type, 'Commercial');
  await press(page, texts.cancel);
  await select(page, texts.property_sub_type, 'Offices');
  await select(page, texts.property_type, 'Residential');
  await expect(placed(page, texts)).toBeVisible();
  await field(page, texts.plot_number).fill('7');
  await select(page, texts.account_number, ACCOUNT);
  await confirmPlace(page, texts);
  for (const slot of ['plot_owner_id_card', 'plot_licenses', 'site_plan_krooky'] as const)
    await attach(page, texts, texts[slot], `${slot}.jpg`);
  const requestNumber = await submitWithYes(page, texts, texts.request_complete_msg);

  const form = Object.fromEntries(await sandbox.received('NC_SINGLE_SUBMISSION'));
  const disconnection = JSON.parse(form.ProcessData);
  expect(form.SitePlan).toBe('FileName_8');
  expect(disconnection).not.toHaveProperty('TotalNumberofFlats');
  expect(disconnection).toMatchObject({
    Latitude: AL_KHUWAIR.latitude,
    WaterSource: '',
    WaterAccountNumberUndertaken: 'null',
    AccountSearchID: 'H0451207',
    PropertySubType: '###',
  });

  await reopen(page, texts, sandbox, { requestNumber, internalStatusId: 937 });
  await select(page, texts.select_contractor, 'Coastal Drainage');
  await expect(page.getByText('92110072')).toBeVisible();
  await sandbox.fault({ operation: 'GET_WATER_ACCOUNT_NUMBER', statusCode: 606, times: 2 });
  await goOn(page, texts, texts.property_details);
  await closeDialog(page, texts);
  await goOn(page, texts, texts.calculate_expected_discharge_flow);
  await submitWithYes(page, texts, texts.request_re_submited_complete_msg);
  expect(await sent()).toMatchObject({ ...disconnection, ContractorId: '72###Coastal Drainage', SitePlan: 'null' });

  await reopen(page, texts, sandbox, { requestNumber, internalStatusId: 821 });
  await expect(selectBox(page, texts.service_type)).toContainText('Disconnection');
  await goOn(page, texts, texts.property_details);
  await goOn(page, texts, texts.calculate_expected_discharge_flow);
  await press(page, texts.submit);
  await attach(page, texts, texts.upload_documents, 'proof.jpg');
  await field(page, texts.comments).fill('All done');
  await press(page, texts.cancel);
  await press(page, texts.submit);
  await press(page, texts.work_complete);
  await confirm(page, texts, texts.request_re_submited_complete_msg);
  expect(await sent()).toMatchObject({
    ...disconnection,
    Comments2: 'All done',
    WorkCompletionConfirmation: 'FileName_1',
  });

  await reopen(page, texts, sandbox, { requestNumber, internalStatusId: 330 });
  await expect(value(page, texts.reason_for_disconnection)).toContainText('Demolition');
  await press(page, texts.pay_now);
  await expect(value(page, texts.amount_to_pay)).toContainText('75');
  await payFee(page, texts);
});

test('a plot abroad is refused, and a plan that is not read is typed', async ({ page, texts, sandbox }) => {
  const isRefused = async (message: string) => {
    await press(page, texts.continue);
    await expect(page.getByText(message)).toBeVisible();
  };
  // A list that has not come is asked for again, and then opens.
  await sandbox.fault({ operation: 'NC_DROPDOWN', statusCode: 606 });
  await startService(page, texts, 'Sewage Connection');
  await closeDialog(page, texts);
  await page.context().setOffline(true);
  await isRefused(texts.err_msg_connectionError);
  await page.context().setOffline(false);
  await closeDialog(page, texts);
  await select(page, texts.service_type, 'New Connection');
  await goOn(page, texts, texts.property_details);
  await select(page, texts.property_type, 'Residential');
  await attach(page, texts, texts.upload_krookiDoc, 'abroad.pdf', simplePdf('Krooki 9-00-000-00-001'));
  await isRefused(texts.upload_first);
  await press(page, texts.read_site_plan);
  await expect(placed(page, texts)).toBeVisible();
  await isRefused(texts.err_msg_please_select_a_region_inside_oman_vehichle);

  await press(page, `${texts.delete} attachment_1.pdf`);
  await attach(page, texts, texts.upload_krookiDoc, 'blurred.jpg');
  await press(page, texts.read_site_plan);
  await closeDialog(page, texts);
  await isRefused(texts.err_msg_location);
  await choosePlace(page, texts, 'Muttrah Souq');
  await expect(field(page, texts.krooky_xcordinate)).toHaveValue(/^23\./);
  await isRefused(texts.err_msg_fileds_madnatory);
  await field(page, texts.krooky_number).fill('1-2-3');
  await select(page, texts.account_number, ACCOUNT);
  await confirmPlace(page, texts);
});

test('the flow that goes out is that of the numbers that go out', async ({ page, texts, sandbox }) => {
  const operation = 'CALCULATE_EXPECTED_DISCHARGE_FLOW';
  const flow = value(page, texts.assumed_total_wastewater_disposed);
  await startService(page, texts, 'Sewage Connection');
  await select(page, texts.service_type, 'New Connection');
  await goOn(page, texts, texts.property_details);
  await select(page, texts.property_type, 'Residential');
  await attach(page, texts, texts.upload_krookiDoc, 'plan.pdf', simplePdf('Krooki'));
  await press(page, texts.read_site_plan);
  await expect(placed(page, texts)).toBeVisible();
  await checkbox(page, texts.i_agree).click();
  await confirmPlace(page, texts);
  await checkbox(page, 'Well').click();
  await attach(page, texts, texts.plot_owner_id_card, 'card.jpg');
  await attach(page, texts, texts.plot_licenses, 'licence.jpg');
  await field(page, texts.total_number_of_building).fill('1');
  await field(page, texts.total_number_of_residents).fill('10');
  await field(page, texts.total_number_of_flats).fill('4');
  await field(page, texts.total_number_of_residents).focus();
  await expect(flow).toContainText('2.3');

  await sandbox.fault({ operation, delayMs: 1000 });
  await field(page, texts.total_number_of_residents).fill('100');
  await press(page, texts.submit);
  await press(page, texts.no);
  // It keeps the focus to itself till then.
  await expect(page.getByRole('dialog')).toBeHidden();
  await expect(flow).toContainText('20.3');

  await sandbox.fault({ operation, drop: true, delayMs: 1000 });
  await field(page, texts.total_number_of_residents).fill('200');
  await submitWithYes(page, texts, texts.request_complete_msg);
  const { ProcessData } = Object.fromEntries(await sandbox.received('NC_SINGLE_SUBMISSION'));
  expect(JSON.parse(ProcessData)).toMatchObject({
    TotalNumberofResidents: '200',
    AssumedTotalWastewaterDisposed: '',
  });
});

test('a flow that the server does not know is not that of the saved numbers', async ({ page, texts, sandbox }) => {
  const operation = 'CALCULATE_EXPECTED_DISCHARGE_FLOW';
  const counts = { TotalNumberofBuildings: 2, TotalNumberofFlats: 3, TotalNumberofResidents: 4 };
  const choices = { NCSServiceType: 1, NCSPropertyType: 1, CustomerNameArabic: 'سالم' };
  const ResultData = { ...choices, ...counts, AssumedTotalWastewaterDisposed: 1.15 };
  const ResultDoc = { SitePlan: [{ Name: 'plan.pdf', Token: 'plan', Url: 'https://files.example.com' }] };
  await sandbox.fault({ operation: 'GET_PANNEL_DATE', data: { ResultData, ResultDoc } });
  await sandbox.fault({ operation, data: null });
  await openScreen(page, 'NewConnectionSewageMainScreen', {
    task: { ProcessId: 'P1', InternalStatusID: 100 } as TaskItem,
  });
  await goOn(page, texts, texts.property_details);
  await goOn(page, texts, texts.calculate_expected_discharge_flow);

  const flow = value(page, texts.assumed_total_wastewater_disposed);
  await expect(flow).toContainText('1.15');
  await field(page, texts.total_number_of_residents).fill('50');
  await field(page, texts.total_number_of_residents).blur();
  await expect.poll(() => sandbox.journal(operation)).toHaveLength(1);
  await press(page, texts.previous);
  await goOn(page, texts, texts.calculate_expected_discharge_flow);
  await expect(field(page, texts.total_number_of_residents)).toHaveValue('50');
  await expect(flow).not.toContainText('1.15');
});
