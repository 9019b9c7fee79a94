/*
 * Playwright tests that take a new water connection through its whole form: customer, building,
 * premise with its Krooki, other details and attachments, then submission, correction and payment.
 * Small helpers fill the steps that many tests pass through, and they depend on order, since each
 * starts on the screen where the previous one ended. The sandbox supplies the replies, the faults
 * and the record of what was sent; the longer tests compare that record part by part. The
 * remaining tests look at single rules, such as debts, regions, exemptions and the proposed
 * nearest connection.
 */
import type { Page } from '@playwright/test';

import type { TaskItem } from '@/app/replies/tracking';
import { MODES } from '@/app/tables/modes';

import { simplePdf } from '../../sandbox/pdf';
import type { SendBack } from '../../sandbox/requests/officer';
import { processData, received } from '../support/forms';
import { button, closeDialog, field, isAt, press, select } from '../support/page';
import type { Sandbox } from '../support/sandbox';
import { currentScreen, openScreen } from '../support/screens';
import { COMPANY, expect, inBrowser, inEachLanguage, nameIn, test, type Texts } from '../support/test';
import { attach, confirm, goOn, submitWithOtp } from '../support/wizard';

/**
 * Labels and one message that differ by language. The codes sent for them don't, so one expected
 * request serves both languages.
 */
const words = {
  en: { residential: 'Residential', mosque: 'Mosque', prepaid: 'Prepaid', unread: 'The Krooki could not be read' },
  ar: { residential: 'سكني', mosque: 'مسجد', prepaid: 'مسبق الدفع', unread: 'تعذرت قراءة الكروكي' },
};

/**
 * The number is written into the PDF that readKrooki attaches. This plot leads to a region without
 * prepaid service, the next one to a place that the form refuses as outside Oman.
 */
const PLOT_FAR_FROM_THE_CAPITAL = '5-02-117-03-060';
const PLOT_ABROAD = '9-00-000-00-001';

/** Everything about the building, and on to the premise. */
async function describeBuilding(
  page: Page,
  texts: Texts,
  customerClass: string,
  premise: string,
  service: string,
  connections?: string,
) {
  // Starts on the first step, whose fields must already be filled, and ends on the premise step.
  // The number of connections is left out for a single connection.
  await goOn(page, texts, texts.building_permit_details);
  await field(page, texts.building_permit_number).fill('BP-77/2026');
  await field(page, texts.building_area).fill('420');
  await select(page, texts.customer_class, customerClass);
  await select(page, texts.premise_type, premise);
  await select(page, texts.service_type, service);
  if (connections) await field(page, texts.no_of_connections).fill(connections);
  await goOn(page, texts, texts.premise_details);
}

/**
 * The button's name contains an address only when a place is known, so finding it also shows that
 * a Krooki was read or a place chosen. The label is trimmed because the pattern is anchored at its
 * start and a colon follows directly.
 */
const addressOnMap = (page: Page, texts: Texts) => button(page, new RegExp(`^${texts.search_location.trim()}: .*Way`));

/** Has the server read the Krooki of a plot: one in the capital, when none is named. */
async function readKrooki(page: Page, texts: Texts, name: string, plot = '') {
  // The text inside the PDF decides what the sandbox reads from it, not the file's name. Tests
  // that want an unreadable Krooki attach a JPG without such content.
  await attach(page, texts, texts.upload_krookiDoc, name, simplePdf(`Krooki ${plot}`));
  await press(page, texts.read_site_plan);
  // Reading takes a request, so the helper returns only when the address is there; going on
  // earlier could be refused for lack of a place.
  await expect(addressOnMap(page, texts)).toBeVisible();
}

/** Sends a request back, and opens the task from the customer's list. */
async function reopen(page: Page, texts: Texts, sandbox: Sandbox, what: SendBack) {
  // The task is returned because its ProcessId and TaskID must turn up again in what is sent or
  // handed to the payment.
  const task = await sandbox.sendBack(what);
  await openScreen(page, 'MyTaskScreen');
  // The request number is part of the button's name, which picks the right task when the list
  // holds several.
  await press(page, `${texts.edit} ${what.requestNumber}`);
  await isAt(page, 'ConnectionMainDetailsScreen');
  return task;
}

/**
 * Mode 1 asks for a single connection, mode 2 for several.
 */
const begin = (page: Page, mode: 1 | 2) => openScreen(page, 'ConnectionMainDetailsScreen', { mode });

// Fixes the date that goes out with a request: RequestedTime is expected as 20-03-2026.
test.beforeEach(({ sandbox }) => sandbox.setClock('2026-03-20T09:00:00'));

inEachLanguage((language) => {
  const word = words[language];

  test('a single connection goes out, comes back, and goes out again', async ({ page, texts, sandbox, signIn }) => {
    await signIn();
    await isAt(page, 'DashboardDrawerScreen');
    await begin(page, 1);
    // Typed without the country code and sent with it, as 96891234567. The reopened form shows the
    // short number again.
    await field(page, texts.alternate_contact_number).fill('91234567');
    await describeBuilding(page, texts, word.residential, word.mosque, word.prepaid);
    // A photo that can't be read brings the server's own message, in the language of the test.
    await attach(page, texts, texts.upload_krookiDoc, 'blurred.jpg');
    await press(page, texts.read_site_plan);
    await expect(page.getByRole('dialog')).toContainText(word.unread);
    await closeDialog(page, texts);
    // An attached file is listed by a running number and its ending, so blurred.jpg appears as
    // attachment_1.jpg.
    await press(page, `${texts.delete} attachment_1.jpg`);
    await readKrooki(page, texts, 'old plan.pdf');
    await field(page, texts.way_number1).fill('4512');
    await goOn(page, texts, texts.other_details);
    await field(page, texts.social_security_id).fill('SS-1');
    await attach(page, texts, texts.social_security_membership, 'card.pdf');
    await goOn(page, texts, texts.attachments);
    // Two files in one slot are sent as Resident1 and Resident2. A single file goes out as plain
    // Resident, as the company's request shows.
    await attach(page, texts, texts.resident_id, 'id front.jpg');
    await attach(page, texts, texts.resident_id, 'id back.jpg');
    await attach(page, texts, texts.mulkiya, 'deed.pdf');
    await attach(page, texts, texts.municipality_approval, 'approval.pdf');
    await attach(page, texts, texts.other_document, 'note.pdf');
    await attach(page, texts, texts.letter_from_ministory_of_religion_affairs_and_endowments, 'letter.pdf');
    const requestNumber = await submitWithOtp(page, texts, sandbox);

    // What the customer didn't type comes from elsewhere: the name, e-mail and national ID from
    // the profile, the plot and its coordinates from the Krooki, and NearestWaterConnection from
    // the map. Fields without a value are sent as empty strings, not left out.
    const request = {
      PremiseType: 574,
      BuildingArea: '420',
      BuildingPermitNumber: 'BP-77/2026',
      noofconnections: '',
      CustomerClass: 283,
      ServiceType: 489,
      PropertyType: '201',
      ConnectionType: '204',
      CustomerName: 'Salim Hamed Nasser Al Habsi',
      UserId: '1001',
      GSMNumber: '96899123456',
      EmailID: 'individual@example.com',
      CustomerNameArabic: 'سالم حمد ناصر الحبسي',
      NationalID: '12345678',
      CRNumber: '',
      SecondContact: '96891234567',
      Initiatorcomments: '',
      WayNumber: '4512',
      PlotSerialNumber: '',
      PlotNumber: '214',
      PlotArea: '600',
      Landmark: '',
      Latitude: 23.5881,
      Longitude: 58.4075,
      MeterNumber: '',
      SubArea: '',
      SubAreaID: '',
      PlotType: '',
      KrookyNumber: '1-14-022-01-214',
      IscustomerapplyingnewconnectionMosque: '0',
      isWaterChargesPayByGovt: 573,
      IscustomerbelongstoEXprivateNetwork: '0',
      isCustomerAligibleForSocialSecuPay: '1',
      socialSecurityId: 'SS-1',
      NearestWaterConnection: '1000451207',
      NearestElectricityConnection: '',
      FormsSelection: '2463',
    };
    // These five parts stand together in the submission and again in the correction, so both
    // expectations share them.
    const common = [
      ['SourceType', 'Mobile'],
      ['RequestedBy', '1001'],
      ['RequestedTime', '20-03-2026'],
      ['SecurityToken', 'SANDBOXT'],
      ['DidevID', 'DidevID'],
    ];
    // Compares the parts as an ordered list, so their sequence counts as well as their content.
    // The numbers in the file names don't identify a file: Resident2 and Mulkiya both send
    // FileName_2, and the part's name tells them apart.
    expect(await received(sandbox, 'NC_SINGLE_SUBMISSION')).toEqual([
      ['ServiceType', 'KUNEWCON'],
      ['ProcessType', 'New'],
      ...common,
      processData(request),
      ['SocialSecurityMembership', 'FileName_112'],
      ['Resident1', 'FileName_1'],
      ['Resident2', 'FileName_2'],
      ['Mulkiya', 'FileName_2'],
      ['MunicipalityApproval', 'FileName_3'],
      ['OtherDocuments', 'FileName_4'],
      ['LetterofMinistry', 'FileName_5'],
      ['Krooky', 'FileName_1'],
    ]);

    const task = await reopen(page, texts, sandbox, { requestNumber, comments: 'The Krooki is too old.' });
    await expect(field(page, texts.alternate_contact_number)).toHaveValue('91234567');
    await press(page, texts.comments);
    await expect(page.getByText('The Krooki is too old.')).toBeVisible();
    // The answer to the officer's comment is sent as Initiatorcomments, the one field of the
    // request that the correction changes.
    await field(page, texts.add_a_comment).fill('Here is the new one');
    await press(page, nameIn(texts, 'Close', 'إغلاق'));
    await goOn(page, texts, texts.building_permit_details);
    await goOn(page, texts, texts.premise_details);
    // The saved Krooki can't be read again; the form asks for a new upload first.
    await press(page, texts.read_site_plan);
    await expect(page.getByText(texts.upload_document_right)).toBeVisible();
    await press(page, `${texts.delete} Krooky_1.pdf`);
    // Fails a single time, so the second press reads the same file without attaching it again.
    await sandbox.fault({ operation: 'CHECK_KROOKI_DOCUMENT', statusCode: 606 });
    await attach(page, texts, texts.upload_krookiDoc, 'new plan.pdf', simplePdf('Krooki'));
    await press(page, texts.read_site_plan);
    await closeDialog(page, texts);
    await press(page, texts.read_site_plan);
    await expect(addressOnMap(page, texts)).toBeVisible();
    // Going back and forth must keep the file that was attached but not yet sent.
    await press(page, texts.previous);
    await goOn(page, texts, texts.premise_details);
    await expect(page.getByText('new plan.pdf')).toBeVisible();
    await goOn(page, texts, texts.other_details);
    await goOn(page, texts, texts.attachments);
    // Files already on the server are listed by their part's name. This is the second one removed,
    // after Krooky_1.pdf.
    await press(page, `${texts.delete} OtherDocuments_1.pdf`);
    await press(page, texts.submit);
    expect(await confirm(page, texts, texts.request_re_submited_complete_msg)).toBe(requestNumber);

    // DeleteFiles holds the identifiers of the two removed files, each 36 characters long, joined
    // by a comma. A slot left as it was sends the text null, the new Krooki sends a file, and
    // OtherDocuments, now empty, isn't sent at all.
    expect(await received(sandbox, 'UPDATE_PANEL_DATA')).toEqual([
      ['ServiceType', 'KUNEWCON'],
      ['ProcessType', 'Edit'],
      ['ProcessID', task.ProcessId],
      ['TaskID', task.TaskID],
      ['DeleteFiles', expect.stringMatching(/^[\da-f-]{36},[\da-f-]{36}$/)],
      ['ServiceRequestNo', requestNumber],
      ...common,
      processData({ ...request, Initiatorcomments: 'Here is the new one' }),
      ['SocialSecurityMembership', 'null'],
      ['Resident1', 'null'],
      ['Resident2', 'null'],
      ['Mulkiya', 'null'],
      ['MunicipalityApproval', 'null'],
      ['LetterofMinistry', 'null'],
      ['Krooky', 'FileName_1'],
    ]);
  });
});

test('a company asks for several connections, corrects the request and pays', async ({
  page,
  texts,
  sandbox,
  signIn,
}) => {
  await signIn(COMPANY);
  await isAt(page, 'DashboardDrawerScreen');
  await begin(page, 2);
  await field(page, texts.customer_name).fill('Green Valley Trading');
  await field(page, texts.customer_name_arabic).fill('الوادي الأخضر');
  await describeBuilding(page, texts, 'Commercial', 'Shop', 'Postpaid', '12');
  // Back to the building step, whose numbers are now replaced by wrong ones.
  await press(page, texts.previous);
  // Each value is put right before the next one is spoiled, so the message can come from that
  // field alone. Three dots are no number, and 1.5 is no count of connections.
  for (const [label, wrong, right, message] of [
    [texts.building_area, '...', '420', texts.err_msg_not_to_use_negative_values_in_building_area],
    [texts.no_of_connections, '1.5', '12', texts.err_msg_not_to_use_negative_values_in_no_of_connections],
  ]) {
    await field(page, label).fill(wrong);
    await press(page, texts.continue);
    await expect(page.getByText(message)).toBeVisible();
    await field(page, label).fill(right);
  }
  await goOn(page, texts, texts.premise_details);
  await readKrooki(page, texts, 'plan.pdf');
  await goOn(page, texts, texts.other_details);
  await goOn(page, texts, texts.attachments);
  // Without documents the request is refused, and the form stays open for them to be attached.
  await press(page, texts.submit);
  await expect(page.getByText(texts.err_msg_upload_documents)).toBeVisible();
  const slots = [
    texts.resident_id,
    texts.mulkiya,
    texts.municipality_approval,
    texts.building_completion,
    texts.construction_permit,
    texts.site_plan,
    texts.commercial_registration_certificate,
    texts.chamber_certificate,
    texts.authorized_signatory_sheet,
    texts.company_letter_of_power_of_attorny,
  ];
  for (const [i, slot] of slots.entries()) await attach(page, texts, slot, `document ${i}.jpg`);
  const requestNumber = await submitWithOtp(page, texts, sandbox);
  const sent = await received(sandbox, 'NC_SINGLE_SUBMISSION');
  // In the order in which the parts are sent. The numbers skip 4 and 8, so they aren't a running
  // count of the attached files.
  const files = [
    ['Resident', 'FileName_1'],
    ['Mulkiya', 'FileName_2'],
    ['MunicipalityApproval', 'FileName_3'],
    ['BuildingCompletion', 'FileName_5'],
    ['ConstructionPermit', 'FileName_6'],
    ['SitePlan', 'FileName_7'],
    ['CommercialRegister', 'FileName_9'],
    ['ChamberCertificate', 'FileName_10'],
    ['AuthorizedSignatorySheet', 'FileName_11'],
    ['CompanyletterorPowerofAttorney', 'FileName_12'],
    ['Krooky', 'FileName_1'],
  ];
  // The parts before the files are ServiceType, ProcessType, the five common ones and ProcessData,
  // at positions 0 to 7. The request is therefore at 7, and the files start at 8.
  expect(sent[0]).toEqual(['ServiceType', 'KUMULTNC']);
  expect(sent.slice(8)).toEqual(files);
  const request = sent[7][1];
  // Checks what sets this request apart: the number of connections, an empty ConnectionType where
  // a single connection sends 204, and the company's registration number.
  expect(request).toEqual(
    expect.arrayContaining([
      ['noofconnections', '12'],
      ['ConnectionType', ''],
      ['CRNumber', '1234567'],
    ]),
  );

  await reopen(page, texts, sandbox, { requestNumber });
  // A correction hides this field and the number of connections. Both must still be sent, which
  // the comparison with the first request proves below.
  await expect(field(page, texts.customer_name_arabic)).toBeHidden();
  await goOn(page, texts, texts.building_permit_details);
  await expect(field(page, texts.no_of_connections)).toBeHidden();
  await goOn(page, texts, texts.premise_details);
  // The place comes from the saved request, so the Krooki needn't be read again.
  await expect(addressOnMap(page, texts)).toBeVisible();
  await goOn(page, texts, texts.other_details);
  await goOn(page, texts, texts.attachments);
  await press(page, texts.submit);
  await confirm(page, texts, texts.request_re_submited_complete_msg);
  const edited = await received(sandbox, 'UPDATE_PANEL_DATA');
  // A correction has four more parts in front: ProcessID, TaskID, DeleteFiles and
  // ServiceRequestNo. That puts DeleteFiles at 4, the request at 11 and the files from 12 on.
  expect(edited[4]).toEqual(['DeleteFiles', '']);
  expect(edited[11][1]).toEqual(request);
  expect(edited.slice(12)).toEqual(files.map(([name]) => [name, 'null']));

  // To pay takes no lists.
  await sandbox.fault({ operation: 'NC_DROPDOWN', drop: true, times: 2 });
  const task = await reopen(page, texts, sandbox, { requestNumber, internalStatusId: 2440 });
  // The failed lists are reported when the task opens. A second failure is still waiting, so
  // paying can't depend on them arriving later.
  await closeDialog(page, texts);
  await press(page, texts.pay_now);
  await isAt(page, 'MyNewPaymentScreen');
  expect(await currentScreen(page)).toMatchObject({
    name: 'MyNewPaymentScreen',
    params: {
      CaseId: task.ProcessId,
      itemFromMyTask: task,
      InitialSettlementAmount: '',
      accountId: '',
      screen: 'NCS_NCM',
    },
  });
});

test('a premise is found from its Krooki or by hand, in Oman, and where its service is', async ({
  page,
  texts,
  sandbox,
  signIn,
}) => {
  await signIn();
  await isAt(page, 'DashboardDrawerScreen');
  await begin(page, 1);
  await describeBuilding(page, texts, 'Residential', 'Villa', 'Prepaid');
  // Presses Continue and waits for the reason of the refusal. Reasons shown in a dialog have to be
  // closed by the caller, those shown on the page don't.
  const refuses = async (message: string) => {
    await press(page, texts.continue);
    await expect(page.getByText(message)).toBeVisible();
  };
  const remove = (name: string) => press(page, `${texts.delete} ${name}`);

  await refuses(texts.err_msg_upload_documents);
  await attach(page, texts, texts.upload_krookiDoc, 'unread.pdf', simplePdf('Krooki'));
  // A Krooki that is attached but not yet read isn't enough.
  await refuses(texts.upload_first);
  await remove('attachment_1.pdf');

  await readKrooki(page, texts, 'abroad.pdf', PLOT_ABROAD);
  await refuses(texts.err_msg_please_select_a_region_inside_oman);
  await remove('attachment_1.pdf');

  await readKrooki(page, texts, 'far.pdf', PLOT_FAR_FROM_THE_CAPITAL);
  // The region check fails once and is then answered by the sandbox, so the same press first
  // brings an error and then the real refusal.
  await sandbox.fault({ operation: 'IS_REGION_PREPAID_ENABLED', drop: true });
  await refuses(texts.err_msg_some_error_occurred);
  await closeDialog(page, texts);
  await refuses('Prepaid service is not available in this region.');
  await closeDialog(page, texts);
  await remove('attachment_1.pdf');

  await attach(page, texts, texts.upload_krookiDoc, 'blurred.jpg');
  await sandbox.fault({ operation: 'CHECK_KROOKI_DOCUMENT', drop: true });
  // The first reading loses its connection; the second reaches the sandbox, which can't read the
  // photo.
  for (const fault of [texts.err_msg_some_error_occurred, words.en.unread]) {
    await press(page, texts.read_site_plan);
    await expect(page.getByRole('dialog')).toContainText(fault);
    await closeDialog(page, texts);
  }
  // Without a readable Krooki the place has to be chosen on the map, and the form says so.
  await refuses(texts.err_msg_select_current_location);
  await press(page, texts.search_location.trim());
  const confirmPlace = button(page, texts.confirm);
  await expect(confirmPlace).toBeEnabled();
  await confirmPlace.click();
  await isAt(page, 'ConnectionPremiseDetailsScreen');
  await expect(addressOnMap(page, texts)).toBeEnabled();

  // What was typed is judged once the service is known to be there.
  await refuses('Prepaid service is not available in this region.');
  await closeDialog(page, texts);
  // Two answers in favour. The refusal over empty fields uses the first, since the region is
  // checked before them, and the next tap uses the second.
  await sandbox.fault({ operation: 'IS_REGION_PREPAID_ENABLED', data: { status: 1 }, times: 2 });
  await refuses(texts.err_msg_fileds_madnatory);
  await field(page, texts.krooky_number).fill('1-14-022-01-214');
  // Of two taps, only the answer to the second one counts. On a phone the loading dialog takes that tap.
  if (inBrowser) {
    // The first tap takes the remaining answer in favour, the second gets the sandbox's regular
    // refusal. The form must stay where it is, although the first tap alone would have let it go
    // on.
    await button(page, texts.continue).dblclick();
    await closeDialog(page, texts);
    await isAt(page, 'ConnectionPremiseDetailsScreen');
    // In the browser the double tap used up the prepared answers, so the last step needs a new
    // one. On a phone the second of the two is still left for it.
    await sandbox.fault({ operation: 'IS_REGION_PREPAID_ENABLED', data: { status: 1 } });
  }
  await goOn(page, texts, texts.other_details);
});

test('the map proposes the nearest connection, and writes over none that was typed', async ({
  page,
  texts,
  sandbox,
  signIn,
}) => {
  const map = 'GET_GIS_WATER_LEAKAGE_DATE';
  await signIn();
  await isAt(page, 'DashboardDrawerScreen');
  await begin(page, 1);
  await describeBuilding(page, texts, 'Residential', 'Villa', 'Prepaid');
  await readKrooki(page, texts, 'plan.pdf');
  const nearest = field(page, texts.nearest_water_connection);
  // Leaves the step and returns, then waits for exactly one more request to the map and for the
  // loading text to go. Only then is the field's value final, even when it is expected to stay the
  // same.
  const comeBack = async () => {
    const asked = (await sandbox.journal(map)).length;
    await press(page, texts.previous);
    await goOn(page, texts, texts.other_details);
    await expect.poll(() => sandbox.journal(map)).toHaveLength(asked + 1);
    await expect(page.getByText(texts.please_wait)).toBeHidden();
  };
  // Ways in which the map may say that there is no connection nearby. None of them may show up in
  // the field as text, such as "None" or "null".
  for (const ACCOUNT_ID of [undefined, null, '', {}, 'None']) {
    await sandbox.fault({ operation: map, data: { ACCOUNT_ID } });
    await goOn(page, texts, texts.other_details);
    await expect(nearest).toHaveValue('');
    await press(page, texts.previous);
  }
  // No fault is set, so this is the sandbox's regular proposal.
  await goOn(page, texts, texts.other_details);
  await expect(nearest).toHaveValue('1000451207');
  // The field holds a proposal and nothing typed, so a new proposal may replace it.
  await sandbox.fault({ operation: map, data: { ACCOUNT_ID: 'H0451207' } });
  await comeBack();
  await expect(nearest).toHaveValue('H0451207');
  // From here on the number is the customer's own and stays, although the map is asked again.
  await nearest.fill('77');
  await comeBack();
  await expect(nearest).toHaveValue('77');
});

test('a corrected place brings its own nearest connection, and the old place that which was saved', async ({
  page,
  texts,
  sandbox,
  signIn,
}) => {
  await signIn();
  await isAt(page, 'DashboardDrawerScreen');
  // The same place as in the saved request, but with numbers where that has strings. The last
  // round depends on the two being recognised as equal.
  const saved = { latitude: 23.6, longitude: 58.5, PlotNumber: '214' };
  const ResultData = {
    ...{ CustomerName: 'Ali', CustomerNameArabic: 'علي', BuildingArea: '400', BuildingPermitNumber: '55' },
    ...{ CustomerClass: 283, PremiseType: 571, ServiceType: 490, PropertyType: '201', PlotNumber: '214' },
    ...{ Latitude: '23.6', Longitude: '58.5', Location: 'Ruwi', NearestWaterConnection: 'H0000066' },
  };
  const Koorky = [{ Name: 'plan.pdf', Token: '1', Url: '' }];
  // The sandbox returns this request for the task, so the test needs no submission of its own.
  await sandbox.fault({ operation: 'GET_PANNEL_DATE', data: { ResultData, ResultDoc: { Koorky } } });
  const task = { ProcessId: '7', InternalStatusID: 100 } as TaskItem;
  await openScreen(page, 'ConnectionMainDetailsScreen', { task, mode: MODES.MODE_EDIT_TASK_SINGLE_CONNECTION });
  const nearest = field(page, texts.nearest_water_connection);
  await goOn(page, texts, texts.building_permit_details);
  await goOn(page, texts, texts.premise_details);
  await goOn(page, texts, texts.other_details);
  await expect(nearest).toHaveValue('H0000066');
  // At latitude 23.5 the map proposes its regular account. At 23.4 it knows none, and the field is
  // emptied instead of keeping the last proposal. Back at 23.6 the saved H0000066 returns,
  // although nothing keeps the map from proposing 1000451207 as in the first round.
  for (const [plot, connection] of [
    [{ ...saved, latitude: 23.5 }, '1000451207'],
    [{ ...saved, latitude: 23.4 }, ''],
    [saved, 'H0000066'],
  ] as const) {
    await press(page, texts.previous);
    // Matched by its beginning only, because the saved plan and the ones attached later have
    // different names.
    await press(page, new RegExp(`^${texts.delete} `));
    // Sets the place that the next reading reports, whatever the PDF contains.
    await sandbox.fault({ operation: 'CHECK_KROOKI_DOCUMENT', data: { isSuccess: 1, ...plot } });
    await readKrooki(page, texts, 'new plan.pdf');
    if (!connection) await sandbox.fault({ operation: 'GET_GIS_WATER_LEAKAGE_DATE', data: { ACCOUNT_ID: null } });
    await goOn(page, texts, texts.other_details);
    await expect(nearest).toHaveValue(connection);
  }
});

test('an exemption that was used up is not asked for again', async ({ page, texts, sandbox, signIn }) => {
  // The profile knows no national ID.
  await signIn('99111222');
  await isAt(page, 'DashboardDrawerScreen');
  // Any answer but 0 stands for somebody who is entitled to it.
  await sandbox.fault({ operation: 'CHECK_CIVIL_ID', data: 'Eligible' });
  // The reply has status 605 and still carries counts. They lead to a question in a dialog, not to
  // an error.
  await sandbox.fault({
    operation: 'GET_SSB_NATIONAL_COUNT',
    statusCode: 605,
    data: { SSBCount: 499, IsNationalCount: 1 },
  });
  await begin(page, 1);
  await field(page, texts.customer_name).fill('Said');
  await field(page, texts.customer_name_arabic).fill('سعيد');
  // The space at the end is deliberate: the check must receive the number without it.
  await field(page, texts.national_id).fill('55443322 ');
  await describeBuilding(page, texts, 'Residential', 'Villa', 'Postpaid');
  await readKrooki(page, texts, 'plan.pdf');
  await goOn(page, texts, texts.other_details);
  await field(page, texts.social_security_id).fill('SS-1');
  await attach(page, texts, texts.social_security_membership, 'card.pdf');
  // Pressed directly, because a dialog comes before the next step.
  await press(page, texts.continue);
  await expect(page.getByRole('dialog')).toContainText(texts.ssb_less_than_five_hundred);
  expect(await sandbox.received('GET_SSB_NATIONAL_COUNT')).toContainEqual(['NationalId', '55443322']);
  // Looked up inside the dialog, since the page behind it has a Continue button too.
  await page.getByRole('dialog').getByRole('button', { name: texts.continue }).click();
  await isAt(page, 'NewConnectionsAttachmentScreen');
  // Whoever goes on gives up the exemption: eligibility turns to 0 and the typed SS-1 is emptied.
  expect((await currentScreen(page)).params).toMatchObject({
    jsonData: { entries: { isCustomerAligibleForSocialSecuPay: '0', socialSecurityId: '' } },
  });
});

test('who owes something, and whom the civil register has not confirmed, stays at the first step', async ({
  page,
  texts,
  sandbox,
  signIn,
}) => {
  await signIn();
  await isAt(page, 'DashboardDrawerScreen');
  // The first failure meets the check on opening, the second the one made by Continue. The count
  // of 2 below shows that Continue really asked again instead of passing.
  await sandbox.fault({ operation: 'CHECK_CIVIL_ID', statusCode: 606, times: 2 });
  await begin(page, 1);
  await expect(page.getByRole('dialog')).toContainText(texts.err_msg_some_error_occurred);
  await closeDialog(page, texts);
  await press(page, texts.continue);
  await closeDialog(page, texts);
  expect(await sandbox.journal('CHECK_CIVIL_ID')).toHaveLength(2);
  await isAt(page, 'ConnectionMainDetailsScreen');
  await press(page, texts.home);

  await isAt(page, 'DashboardDrawerScreen');
  // The debt check fails on opening, so the debt of 12.5 only comes to light when Continue asks
  // again.
  await sandbox.fault({ operation: 'CHECK_CUSTOMER_CREDIT_SERVICE', drop: true });
  await sandbox.fault({ operation: 'CHECK_CUSTOMER_CREDIT_SERVICE', data: { outstandingAmount: 12.5 } });
  await begin(page, 1);
  await closeDialog(page, texts);
  await press(page, texts.continue);
  await expect(page.getByRole('dialog')).toContainText(texts.you_cannot_continue_something_is_wrong);
  await closeDialog(page, texts);
  // Closing this refusal leads out of the form, whereas the failed check of the civil ID left the
  // customer at the first step.
  await isAt(page, 'DashboardDrawerScreen');
});

test('a company without an e-mail address gives one that a password can be sent to', async ({
  page,
  texts,
  signIn,
}) => {
  await signIn('99555666');
  await isAt(page, 'DashboardDrawerScreen');
  await begin(page, 1);
  await field(page, texts.customer_name).fill('Sohar Fishers');
  await field(page, texts.customer_name_arabic).fill('صيادو صحار');
  // An address that can't receive mail is refused at the first step, before the form goes on.
  await field(page, texts.email_id).fill('none');
  await press(page, texts.continue);
  await expect(page.getByText(texts.err_msg_email_id_invalid)).toBeVisible();
  await field(page, texts.email_id).fill('fishers@example.com');
  await goOn(page, texts, texts.building_permit_details);
});

test('whoever owes something can still pay for the connection', async ({ page, texts, sandbox, signIn }) => {
  await signIn('99445566');
  await press(page, texts.close);
  // An amount that keeps others from asking for a new connection, as in the test before last.
  // Paying for an approved one must not be stopped by it.
  await sandbox.fault({ operation: 'CHECK_CUSTOMER_CREDIT_SERVICE', data: { outstandingAmount: 12.5 } });
  await reopen(page, texts, sandbox, { requestNumber: 'SR-100112', internalStatusId: 330 });
  await press(page, texts.pay_now);
  await isAt(page, 'MyNewPaymentScreen');
});

test('who types the national ID of somebody who owes something stays at the first step', async ({
  page,
  texts,
  sandbox,
  signIn,
}) => {
  await signIn('99111222');
  await isAt(page, 'DashboardDrawerScreen');
  await begin(page, 1);
  await field(page, texts.customer_name).fill('Said');
  await field(page, texts.customer_name_arabic).fill('سعيد');
  // Without a national ID in the profile the form asks for one, and the journal below shows that
  // no debt check was made until then.
  await press(page, texts.continue);
  await expect(page.getByText(texts.err_msg_enter_national_id)).toBeVisible();
  await field(page, texts.national_id).fill('55443322');
  await goOn(page, texts, texts.building_permit_details);
  await press(page, texts.previous);
  // The sandbox itself knows a debt for this number; no fault is involved.
  await field(page, texts.national_id).fill('66778899');
  await press(page, texts.continue);
  await expect(page.getByRole('dialog')).toContainText(texts.you_cannot_continue_something_is_wrong);
  const asked = await sandbox.journal('CHECK_CUSTOMER_CREDIT_SERVICE');
  // The arrays must be equally long, so there was exactly one check per number, in the order
  // typed. A result for the first number must not be reused for the second.
  expect(asked.map(({ parts }) => parts)).toMatchObject([[{ value: '55443322' }], [{ value: '66778899' }]]);
});

test('a debt check that failed for one national ID is no reason to pass over the next', async ({
  page,
  texts,
  sandbox,
  signIn,
}) => {
  // The profile knows no national ID.
  await signIn('99111222');
  await isAt(page, 'DashboardDrawerScreen');
  // The three failures serve both tries with the first number and the first try with the second.
  // The fourth request then finds the debt.
  await sandbox.fault({ operation: 'CHECK_CUSTOMER_CREDIT_SERVICE', drop: true, times: 3 });
  await sandbox.fault({ operation: 'CHECK_CUSTOMER_CREDIT_SERVICE', data: { outstandingAmount: 12.5 } });
  await begin(page, 1);
  await field(page, texts.customer_name).fill('Said');
  await field(page, texts.customer_name_arabic).fill('سعيد');
  await field(page, texts.national_id).fill('55443322');
  await press(page, texts.continue);
  await closeDialog(page, texts);
  // The second press goes on although the check failed again: a check that can't be made doesn't
  // hold the customer up for ever.
  await goOn(page, texts, texts.building_permit_details);
  await press(page, texts.previous);

  await field(page, texts.national_id).fill('11223344');
  await press(page, texts.continue);
  // The new number starts afresh: its first failure is reported like that of the first number, and
  // the next press asks again instead of going on.
  await closeDialog(page, texts);
  await press(page, texts.continue);
  await expect(page.getByRole('dialog')).toContainText(texts.you_cannot_continue_something_is_wrong);
});
