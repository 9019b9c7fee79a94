import type { Page } from '@playwright/test';

import type { TaskItem } from '@/app/replies/tracking';

import { simplePdf } from '../../sandbox/pdf';
import { processData, received, serviceParts, taskParts } from '../support/forms';
import { closeDialog, field, isAt, press, select, selectBox, value } from '../support/page';
import { unhelpful, type Sandbox } from '../support/sandbox';
import { openScreen } from '../support/screens';
import { COMPANY, expect, inEachLanguage, test, type Texts } from '../support/test';
import { ACCOUNT, attach, goOn, LEGACY, reopen, startService, submitWithYes } from '../support/wizard';

const [ACTIVE_SITE, INACTIVE_SITE] = ['500204', '500205'];

const sender = serviceParts('WWRTE', { by: '1' });

async function chooseSite(page: Page, texts: Texts, type: string, site: string) {
  await select(page, texts.request_type, type);
  await field(page, texts.te_acc_no).click();
  await press(page, site);
  await expect(field(page, texts.te_acc_no)).toHaveValue(site);
  await expect(page.getByRole('dialog')).toBeHidden();
}

/** A new supply, up to its third step. */
async function beginSupply(page: Page, texts: Texts) {
  await select(page, texts.request_type, /New Supply|إمداد جديد/);
  await field(page, texts.select_account_number_water_or_wasteWater).click();
  await press(page, ACCOUNT);
  await field(page, texts.required_quantity_m3_Day).fill('40');
  await goOn(page, texts, texts.applicant_details);
  await field(page, texts.contact_name).fill('Ali');
  await field(page, texts.contact_name_arabic).fill('علي');
  await field(page, texts.contact_number).fill('91234567');
  await field(page, texts.postal_code).fill('121');
  await goOn(page, texts, texts.property_details);
  await select(page, texts.property_type, /Farm|مزرعة/);
  await select(page, texts.usage, /Other|أخرى/);
  await field(page, texts.specify).fill('Fodder');
}

async function createCustomer(page: Page, texts: Texts) {
  await press(page, texts.continue);
  await press(page, texts.new_customer);
}

/** From the success of the creation through the first steps, which have kept their entries. */
async function returnToProperty(page: Page, texts: Texts) {
  await expect(page.getByRole('dialog').last()).toContainText('71001');
  await closeDialog(page, texts);
  await isAt(page, 'TreatedRequestDetailsScreen');
  await goOn(page, texts, texts.applicant_details);
  await goOn(page, texts, texts.property_details);
}

const sent = (sandbox: Sandbox) => received(sandbox, 'NC_SINGLE_SUBMISSION');

inEachLanguage((language) => {
  test('a person becomes a customer, asks for a supply, and edits the request', async ({
    page,
    texts,
    sandbox,
    signIn,
  }) => {
    test.slow();
    await signIn();
    await startService(page, texts, 'Treated Effluent');
    await beginSupply(page, texts);
    await attach(page, texts, texts.upload_krookiDoc, 'plan.pdf', simplePdf('Krooki'));
    await press(page, texts.read_site_plan);
    const address = page.getByText(/Muscat Governorate|محافظة مسقط/).last();
    const Location = await address.innerText();
    await field(page, texts.way_number1).fill('4410');
    await createCustomer(page, texts);
    await returnToProperty(page, texts);
    expect(await sandbox.received('CREATE_USER')).toEqual(
      Object.entries({
        RequestingPerson: 'Salim Hamed Nasser Al Habsi',
        AlternateEmail: 'individual@example.com',
        Country: 'OM',
        Area: 'Governorate',
        Address: Location,
        DeliveryContactNo: '99123456',
        PhoneNumber: '91234567',
        Governorate: 'Mus',
        Wilayat: 'Mus',
        ServiceCode: 'BRELTTE',
        Latitude: '23.5881',
        Longitude: '58.4075',
        MapLocation: Location,
        PostalCode: '121',
        PropertyType: '1231',
        RequiredQuantity: '40',
        Usage: '1242',
        Specify: 'Fodder',
      }),
    );

    await goOn(page, texts, texts.attachments);
    await attach(page, texts, texts.plot_owner_id_card, 'card.jpg');
    await attach(page, texts, texts.plot_licenses, 'licence.jpg');
    await attach(page, texts, texts.water_bill, 'bill.jpg');
    const requestNumber = await submitWithYes(page, texts, texts.request_complete_msg);

    const request = {
      ContactPersonName: 'Ali',
      CustomerNameArabic: 'علي',
      SecondContact: '91234567',
      ContactEmailAddress: '',
      TEPropertyType: 1231,
      AccountNumberSearch: 'H0451207',
      PlotNumber: '214',
      BuildingNumber: '',
      WayNumber: '4410',
      Latitude: 23.5881,
      Longitude: 58.4075,
      XCoordinate: '23.5881',
      YCoordinate: '58.4075',
      Location,
      TERequestType: 1049,
      TEUsage: 1242,
      TEQuantity: '40',
      Specify: 'Fodder',
    };
    const plot = {
      PlotArea: '600',
      KrookyNumber: '1-14-022-01-214',
      Landmark: '',
      PlotSerialNumber: '',
      FormsSelection: '2463',
    };
    expect(await sent(sandbox)).toEqual([
      ...sender,
      processData({ ...request, RegistrationId: '71001', PostalCode: '121', ...plot }),
      ['ProcessType', 'New'],
      ['PreferedLanguage', language.toUpperCase()],
      ['PlotOwnerIDCard', 'FileName_1'],
      ['PlotLicense', 'FileName_2'],
      ['WaterBillDocuments', 'FileName_3'],
      ['SitePlan', 'FileName_1'],
    ]);

    const task = await reopen(page, texts, sandbox, {
      requestNumber,
      comments: 'Too little',
      data: { SecondContact: '96891234567' },
    });
    await expect(field(page, texts.select_account_number_water_or_wasteWater)).toHaveValue(ACCOUNT);
    await field(page, texts.required_quantity_m3_Day).fill('60');
    await goOn(page, texts, texts.applicant_details);
    await goOn(page, texts, texts.property_details);
    await press(page, texts.continue);
    await press(page, `${texts.delete} WaterBillDocuments_1.jpeg`);
    await submitWithYes(page, texts, texts.request_re_submited_complete_msg);

    expect(await received(sandbox, 'UPDATE_PANEL_DATA')).toEqual([
      ...sender,
      processData({
        ...request,
        AccountNumberSearch: 80001,
        TEQuantity: '60',
        TEContractorId: '',
        TEAccountNo: '',
        RegistrationId: '71001',
        ...plot,
      }),
      ['DeleteFiles', expect.stringMatching(/^[\w-]{36}$/)],
      ...taskParts(task),
      ['PlotOwnerIDCard', 'null'],
      ['PlotLicense', 'null'],
      ['SitePlan', 'null'],
    ]);

    // What is locked goes out as it was saved, also when it is no longer listed.
    const unlisted = { TEPropertyType: 9999, AccountNumberSearch: 89999 };
    const data = { ...unlisted, AccountNumber: '1000999999' };
    await reopen(page, texts, sandbox, { requestNumber, internalStatusId: 937, data });
    await selectBox(page, texts.select_contractor).click();
    await page.getByRole('dialog').getByRole('button', { name: /\d/ }).first().click();
    await goOn(page, texts, texts.applicant_details);
    await goOn(page, texts, texts.property_details);
    await press(page, texts.continue);
    await submitWithYes(page, texts, texts.request_re_submited_complete_msg);
    const { ProcessData } = Object.fromEntries(await sandbox.received('UPDATE_PANEL_DATA'));
    expect(JSON.parse(ProcessData)).toMatchObject(unlisted);

    // Only its id says which account it is, when that has no new number. Continue asks again what the id means.
    await sandbox.fault({ operation: 'GET_WATER_ACCOUNT_NUMBER', statusCode: 606 });
    await reopen(page, texts, sandbox, { requestNumber, data: { AccountNumber: '', AccountNumberSearch: 80005 } });
    await closeDialog(page, texts);
    await goOn(page, texts, texts.applicant_details);
    await press(page, texts.previous);
    await expect(field(page, texts.select_account_number_water_or_wasteWater)).toHaveValue(LEGACY);
  });
});

test('a company has a site reactivated where it lies, and names a contractor', async ({
  page,
  texts,
  sandbox,
  signIn,
}) => {
  await signIn(COMPANY);
  await startService(page, texts, 'Treated Effluent');
  // The site's own country and address hold without the geocoder.
  await page.route('**/geocode/**', (route) => route.abort());
  await chooseSite(page, texts, 'Reactivation', INACTIVE_SITE);
  // Continue asks again for the customer's number, postal code and VAT number.
  await sandbox.fault({ operation: 'GET_CUSTOMER', drop: true });
  await press(page, texts.continue);
  await closeDialog(page, texts);
  await goOn(page, texts, texts.property_details);
  await field(page, texts.plot_number).fill('17');
  const requestNumber = await submitWithYes(page, texts, texts.request_complete_msg);

  const request = {
    ContactPersonName: '',
    CustomerNameArabic: '',
    SecondContact: '',
    ContactEmailAddress: '',
    TEPropertyType: 1232,
    PlotNumber: '17',
    BuildingNumber: '',
    WayNumber: '',
    Latitude: 23.5247,
    Longitude: 58.4988,
    XCoordinate: '',
    YCoordinate: '',
    Location: 'Al Amerat, Muscat Governorate, Oman',
    TERequestType: 1050,
    TEUsage: 1242,
    TEQuantity: '1,045',
    Specify: 'Dust control',
  };
  const customer = { ShipToLocation: INACTIVE_SITE, RegistrationId: '71002' };
  expect(await sent(sandbox)).toEqual([
    ...sender,
    processData({
      ...request,
      TEAccountNo: INACTIVE_SITE,
      ...customer,
      PostalCode: '132',
      CustomerVATNumber: 'OM1100012345',
      FormsSelection: '2463',
    }),
    ['ProcessType', 'New'],
  ]);

  // The second time, the saved request names the site by its other id.
  for (const contractorId of [301, 302]) {
    const task = await reopen(page, texts, sandbox, { requestNumber, internalStatusId: 937 });
    await expect(value(page, texts.required_quantity_m3_Day)).toContainText('1,045');
    await press(page, texts.continue);
    await expect(page.getByText(texts.err_msg_select_contractor)).toBeVisible();
    await select(page, texts.select_contractor, `TE-${contractorId}`);
    await goOn(page, texts, texts.applicant_details);
    await goOn(page, texts, texts.property_details);
    await submitWithYes(page, texts, texts.request_re_submited_complete_msg);
    expect(await received(sandbox, 'UPDATE_PANEL_DATA')).toEqual([
      ...sender,
      ['ProcessID', task.ProcessId],
      ['TaskID', task.TaskID],
      ['ServiceRequestNo', requestNumber],
      processData({ ...request, TEContractorId: contractorId, TEAccountNo: 900205, ...customer }),
    ]);
  }

  // Typing neither chooses a site nor takes one back.
  await reopen(page, texts, sandbox, { requestNumber });
  await expect(field(page, texts.te_acc_no)).toHaveValue(INACTIVE_SITE);
  await field(page, texts.te_acc_no).fill(`${INACTIVE_SITE}1`);
  await goOn(page, texts, texts.applicant_details);
  await goOn(page, texts, texts.property_details);
  await submitWithYes(page, texts, texts.request_re_submited_complete_msg);
  expect((await received(sandbox, 'UPDATE_PANEL_DATA')).at(-1)).toEqual(
    processData({ ...request, TEContractorId: null, TEAccountNo: 900205, ...customer }),
  );
});

test('nothing of one site stays with another, and only its quantity with a new supply', async ({
  page,
  texts,
  sandbox,
  signIn,
}) => {
  await signIn(COMPANY);
  await startService(page, texts, 'Treated Effluent');
  await chooseSite(page, texts, 'Reactivation', INACTIVE_SITE);
  await goOn(page, texts, texts.applicant_details);
  await goOn(page, texts, texts.property_details);
  await field(page, texts.plot_number).fill('17');
  await press(page, texts.previous);
  await isAt(page, 'TreatedApplicatDetailsScreen');
  await expect(page.getByRole('heading', { name: texts.property_details })).toBeHidden();
  await press(page, texts.previous);

  await select(page, texts.request_type, 'New Supply');
  await expect(field(page, texts.select_account_number_water_or_wasteWater)).toHaveValue('');
  await expect(field(page, texts.required_quantity_m3_Day)).toHaveValue('1,045');
  // It outlasts a type that has no sites to offer.
  for (const fault of [{ drop: true }, { data: { CustomerDetails: [] } }]) {
    await sandbox.fault({ operation: 'GET_SHIP_TO_SITE', ...fault });
    await select(page, texts.request_type, 'Disconnection');
    await closeDialog(page, texts);
    await select(page, texts.request_type, 'New Supply');
    await expect(field(page, texts.required_quantity_m3_Day)).toHaveValue('1,045');
  }
  await goOn(page, texts, texts.applicant_details);
  await press(page, texts.previous);

  await chooseSite(page, texts, 'Disconnection', ACTIVE_SITE);
  // A site that is refused leaves the earlier choice as it was.
  await sandbox.fault({ operation: 'VALIDATE_SITE', statusCode: 606 });
  await field(page, texts.te_acc_no).fill('');
  await press(page, ACTIVE_SITE);
  await closeDialog(page, texts);
  await expect(field(page, texts.te_acc_no)).toHaveValue(ACTIVE_SITE);
  await expect(value(page, texts.required_quantity_m3_Day)).toContainText(/[1-9]\d/);
  await goOn(page, texts, texts.applicant_details);
  await goOn(page, texts, texts.property_details);
  await submitWithYes(page, texts, texts.request_complete_msg);
  expect(Object.fromEntries(await sent(sandbox)).ProcessData).toEqual(
    expect.arrayContaining(
      Object.entries({
        TERequestType: 1051,
        TEAccountNo: ACTIVE_SITE,
        TEUsage: 1239,
        PlotNumber: '',
        Latitude: 23.6672,
      }),
    ),
  );
});

for (const fault of unhelpful)
  test(`a new supply goes on though the ERP answers with ${JSON.stringify(fault)}`, async ({
    page,
    texts,
    sandbox,
    signIn,
  }) => {
    await signIn();
    await isAt(page, 'DashboardDrawerScreen');
    await openScreen(page, 'TreatedRequestDetailsScreen');
    await select(page, texts.request_type, 'New Supply');
    await sandbox.fault({ operation: 'GET_CUSTOMER', ...fault });
    await goOn(page, texts, texts.applicant_details);
    if (fault.times) await closeDialog(page, texts);
    await field(page, texts.contact_name_arabic).fill('علي');
    await field(page, texts.postal_code).fill('121');
    await goOn(page, texts, texts.property_details);
    expect(await sandbox.journal('GET_CUSTOMER')).toHaveLength(fault.times ?? 1);
    await press(page, texts.continue);
    // Only a record without a customer says that there is none.
    await expect(page.getByText(fault.data ? texts.account_not_found : texts.err_msg_upload_documents)).toBeVisible();
    if (!fault.data) return;
    // It may know them all the same.
    await press(page, texts.new_customer);
    await expect.poll(() => sandbox.journal('GET_CUSTOMER')).toHaveLength(2);
  });

test('what the ERP knows of somebody without a number is filled in', async ({ page, texts, sandbox, signIn }) => {
  await signIn(COMPANY);
  await isAt(page, 'DashboardDrawerScreen');
  await openScreen(page, 'TreatedRequestDetailsScreen');
  await select(page, texts.request_type, 'New Supply');
  const OwnFamilyData = { CustomerName: 'Wadi', PostalCode: '133', CustomerVATNumber: 'OM11' };
  await sandbox.fault({ operation: 'GET_CUSTOMER', data: { OwnFamilyData } });
  await goOn(page, texts, texts.applicant_details);
  await expect(field(page, texts.postal_code)).toHaveValue('133');
  await expect(field(page, texts.customer_VAT_Number)).toHaveValue('OM11');
});

test('an account without a new number outlasts a list that comes late', async ({ page, texts, sandbox, signIn }) => {
  await signIn();
  await isAt(page, 'DashboardDrawerScreen');
  await expect.poll(() => sandbox.journal('GET_ACCOUNTS_SMR')).toHaveLength(1);
  const ResultData = { TERequestType: 1049, AccountNumber: '', AccountNumberSearch: 80005 };
  await sandbox.fault({ operation: 'GET_ACCOUNTS_SMR', statusCode: 606 });
  await sandbox.fault({ operation: 'GET_PANNEL_DATE', data: { ResultData, ResultDoc: {} } });
  await openScreen(page, 'TreatedRequestDetailsScreen', {
    task: { ProcessId: '7', InternalStatusID: 100 } as TaskItem,
  });
  await closeDialog(page, texts);
  await field(page, texts.required_quantity_m3_Day).fill('50');
  const account = field(page, texts.select_account_number_water_or_wasteWater);
  await account.click();
  await expect(account).toHaveValue(LEGACY);
});

test('a returned site is found, though its id comes as a number', async ({ page, texts, sandbox, signIn }) => {
  await signIn(COMPANY);
  await isAt(page, 'DashboardDrawerScreen');
  const ResultData = { TERequestType: 1050, TEAccountNo: INACTIVE_SITE };
  const CustomerDetails = [{ Location: Number(INACTIVE_SITE), ElementId: 9, RequiredQuantity: '45' }];
  await sandbox.fault({ operation: 'GET_PANNEL_DATE', data: { ResultData, ResultDoc: {} } });
  await sandbox.fault({ operation: 'GET_SHIP_TO_SITE', data: { CustomerDetails } });
  await openScreen(page, 'TreatedRequestDetailsScreen', {
    task: { ProcessId: '7', InternalStatusID: 100 } as TaskItem,
  });
  await expect(value(page, texts.required_quantity_m3_Day)).toContainText('45');
  await goOn(page, texts, texts.applicant_details);
  await goOn(page, texts, texts.property_details);
  await field(page, texts.krooky_x_coordinates).fill('E 58.4');
  await press(page, texts.submit);
  await expect(page.getByText(texts.err_msg_no_number)).toBeVisible();
});

test('another site in a returned request brings its own quantity or none', async ({ page, texts, sandbox, signIn }) => {
  await signIn(COMPANY);
  await isAt(page, 'DashboardDrawerScreen');
  const ResultData = { TERequestType: 1050, TEAccountNo: '500205', TEQuantity: '40' };
  const sites = ['500205', '500206'].map((Location, ElementId) => ({ Location, ElementId, RequiredQuantity: '' }));
  await sandbox.fault({ operation: 'GET_SHIP_TO_SITE', data: { CustomerDetails: sites } });
  await sandbox.fault({ operation: 'VALIDATE_SITE', data: '' });
  await sandbox.fault({ operation: 'GET_PANNEL_DATE', data: { ResultData, ResultDoc: {} } });
  await openScreen(page, 'TreatedRequestDetailsScreen', {
    task: { ProcessId: '7', InternalStatusID: 100 } as TaskItem,
  });
  await expect(value(page, texts.required_quantity_m3_Day)).toContainText('40');
  await field(page, texts.te_acc_no).fill('');
  await press(page, '500206');
  await expect(field(page, texts.te_acc_no)).toHaveValue('500206');
  await expect(value(page, texts.required_quantity_m3_Day)).not.toContainText('40');
});

test('who takes their account back needs no id of it', async ({ page, texts, sandbox, signIn }) => {
  await signIn();
  await isAt(page, 'DashboardDrawerScreen');
  const ResultData = { TERequestType: 1049, AccountNumber: '1000451207' };
  await sandbox.fault({ operation: 'GET_WATER_ACCOUNT_NUMBER', statusCode: 606, times: 2 });
  await sandbox.fault({ operation: 'GET_PANNEL_DATE', data: { ResultData, ResultDoc: {} } });
  await openScreen(page, 'TreatedRequestDetailsScreen', {
    task: { ProcessId: '7', InternalStatusID: 100 } as TaskItem,
  });
  await closeDialog(page, texts);
  await field(page, texts.select_account_number_water_or_wasteWater).fill('');
  await goOn(page, texts, texts.applicant_details);
});

test('a refused customer is told why, and a created one is not created again', async ({
  page,
  texts,
  sandbox,
  signIn,
}) => {
  await signIn();
  await startService(page, texts, 'Treated Effluent');
  await beginSupply(page, texts);
  await sandbox.fault({
    operation: 'CREATE_USER',
    statusCode: 605,
    data: { STATUS: 1, MESSAGE: 'The name is taken.' },
  });
  await createCustomer(page, texts);
  await expect(page.getByText('The name is taken.')).toBeVisible();
  await closeDialog(page, texts);
  // It has just called them new.
  expect(await sandbox.journal('GET_CUSTOMER')).toHaveLength(1);

  // After the creation, the ERP doesn't find them yet.
  await sandbox.fault({ operation: 'GET_CUSTOMER', data: { OwnFamilyData: { CustomerName: '' } } });
  await createCustomer(page, texts);
  await returnToProperty(page, texts);
  await press(page, texts.continue);
  await expect(page.getByText(texts.err_msg_upload_documents)).toBeVisible();
});

test('a customer whose creation went unanswered is found, and not created again', async ({
  page,
  texts,
  sandbox,
  signIn,
}) => {
  await signIn();
  await startService(page, texts, 'Treated Effluent');
  await beginSupply(page, texts);
  await sandbox.fault({ operation: 'CREATE_USER', loseReply: true });
  await createCustomer(page, texts);
  await closeDialog(page, texts);
  await createCustomer(page, texts);
  await returnToProperty(page, texts);
  expect(await sandbox.journal('CREATE_USER')).toHaveLength(1);
});

test('a place chosen for an unread plan gives it its co-ordinates only once it is checked', async ({
  page,
  texts,
  sandbox,
  signIn,
}) => {
  await signIn();
  await isAt(page, 'DashboardDrawerScreen');
  await openScreen(page, 'TreatedRequestDetailsScreen');
  await beginSupply(page, texts);
  await attach(page, texts, texts.upload_krookiDoc, 'blurred.jpg');
  await press(page, texts.read_site_plan);
  await closeDialog(page, texts);
  const pickPlace = async () => {
    await press(page, new RegExp(texts.search_location.trim()));
    await expect(field(page, texts.search_location.trim())).toHaveValue(/Oman/);
    await press(page, texts.confirm);
  };

  await sandbox.fault({ operation: 'GC_VALIDATE_SERVICE_REQUEST', drop: true });
  await pickPlace();
  await closeDialog(page, texts);
  await expect(field(page, texts.krooky_xcordinate)).toHaveValue('');

  const duplicate = { IsDuplicate: true, ValidationMessageEN: 'Asked for already.' };
  await sandbox.fault({ operation: 'GC_VALIDATE_SERVICE_REQUEST', statusCode: 605, data: [duplicate] });
  await pickPlace();
  await expect(page.getByText(duplicate.ValidationMessageEN)).toBeVisible();
  await press(page, texts.no);
  await expect(field(page, texts.krooky_xcordinate)).toHaveValue(/^23\.61/);

  for (const data of [[], null, '', {}, [{ ...duplicate, IsDuplicate: 'false' }]]) {
    await sandbox.fault({ operation: 'GC_VALIDATE_SERVICE_REQUEST', data });
    await field(page, texts.krooky_xcordinate).clear();
    await pickPlace();
    await expect(field(page, texts.krooky_xcordinate)).toHaveValue(/^23\.61/);
  }
});
