/*
 * Takes laboratory requests from the applicant's page through samples, price approval, payment and
 * the handing over of the samples, for a person and for a company. The helpers at the top fill one
 * page each or build expected parts, and the tests join them in the order of the wizard. A request
 * number returned by confirm is passed to openSamples or reopen, which bring the request back in a
 * given status as a task whose ids the next answer must carry. Later tests put faults in front of
 * single operations and check that nothing is sent, created or lost by mistake. Faults must be set
 * before the tap that should meet them.
 */
import type { Page } from '@playwright/test';

import type { TaskItem } from '@/app/replies/tracking';

import type { Fault } from '../../sandbox/faults';
import { simplePdf } from '../../sandbox/pdf';
import { processData, received, serviceParts } from '../support/forms';
import { button, closeDialog, field, isAt, press, radio, select, value } from '../support/page';
import { payFee } from '../support/payment';
import { AL_KHUWAIR, deviceAt } from '../support/places';
import { unhelpful, type Sandbox } from '../support/sandbox';
import { COMPANY, expect, inEachLanguage, nameIn, test, type Texts } from '../support/test';
import { attach, confirm, goOn, reopen, startService, submitWithYes } from '../support/wizard';

// The device position applies to the whole file. The applicant's page derives its address from it,
// and valuesOf expects the same longitude and latitude in the process data.
test.use(deviceAt(AL_KHUWAIR));
// Triples the time limit of the tests in this file, which pass through many screens and requests.
test.slow();

const sender = (language = 'EN') => [...serviceParts('BRELTLAB', { by: '1' }), ['PreferedLanguage', language]];

/**
 * The order of the keys matters: the payment test cuts off the first four entries and compares
 * them as JSON text. A new key belongs after ResultToBeReportedTo unless that text is meant to
 * change.
 */
const valuesOf = (ResultToBeReportedTo: string, PaymentMethod: number) => ({
  ContactPersonName: 'Ali',
  ContactEmailAddress: '',
  SecondContact: '91234567',
  ResultToBeReportedTo,
  SampleCollectedBy: 1046,
  PaymentMethod,
  Longitude: AL_KHUWAIR.longitude,
  Latitude: AL_KHUWAIR.latitude,
  XCoordinate: '',
  YCoordinate: '',
});

/**
 * The ids change with the task, so the argument must be the one returned by the latest reopen. The
 * parts are spread at different places in the expected lists because their position differs
 * between the kinds of answer.
 */
const editParts = (task: TaskItem) => [
  ['ServiceRequestNo', task.ServiceReferenceNumber],
  ['ProcessType', 'Edit'],
  ['ProcessID', task.ProcessId],
  ['TaskID', task.TaskID],
];

/**
 * Takes the last dialog in the document, so that with several open at once the one added last is
 * meant.
 */
const sheet = (page: Page) => page.getByRole('dialog').last();
/**
 * Returns the promise of the expectation. A caller that forgets to await it checks nothing at that
 * point.
 */
const alert = (page: Page, text: string) => expect(page.getByRole('alert').filter({ hasText: text })).toBeVisible();

async function fillApplicant(page: Page, texts: Texts) {
  await startService(page, texts, 'Central Laboratory');
  // The governorate appears once the position has been turned into an address. The pattern holds
  // both languages because this helper also serves the test that runs in each of them.
  await expect(page.getByText(/Muscat Governorate|محافظة مسقط/).last()).toBeVisible();
  await field(page, texts.contact_name).fill('Ali');
  await field(page, texts.contact_number).fill('91234567');
  await field(page, texts.postal_code).fill('121');
}

async function fillSample(page: Page, texts: Texts, count: string, ...tests: RegExp[]) {
  await select(page, texts.sample_Type, /Well Water|مياه آبار/);
  await field(page, texts.description).fill('Farm');
  await field(page, texts.number_Of_Samples).fill(count);
  await press(page, texts.add_test);
  // A click toggles the box, so a test that is already chosen would be taken out again. The clicks
  // run one after the other, and the dialog must be gone before the caller touches the page below
  // it.
  for (const name of tests) await page.getByRole('checkbox', { name }).click();
  await sheet(page).getByRole('button', { name: texts.continue }).click();
  await expect(page.getByRole('dialog')).toBeHidden();
}

/** Of a customer whom the ERP knows. A company names how it pays. */
async function sendRequest(page: Page, texts: Texts, paymentMethod?: string) {
  await fillApplicant(page, texts);
  await goOn(page, texts, texts.request_details);
  await fillSample(page, texts, '1', /Heavy Metals/);
  // Without a method a company's submit stops at a message, as a later test shows. A person is not
  // asked, so the argument stays optional.
  if (paymentMethod) await radio(page, paymentMethod).click();
  await press(page, texts.submit);
  return confirm(page, texts, texts.request_complete_msg);
}

async function openSamples(page: Page, texts: Texts, sandbox: Sandbox, requestNumber: string, status: number) {
  const task = await reopen(page, texts, sandbox, { requestNumber, internalStatusId: status });
  // The saved name serves as the sign that the task's values have arrived. Going on earlier could
  // leave the page before it is filled.
  await expect(field(page, texts.contact_name)).toHaveValue('Ali');
  await goOn(page, texts, texts.request_details);
  return task;
}

async function addOrder(page: Page, texts: Texts, name: string, mimeType = 'application/pdf') {
  // The wait has to begin before the taps that open the chooser, and is awaited only after them.
  // Awaiting it here would block for ever, and starting it later could miss the event.
  const choosing = page.waitForEvent('filechooser');
  await press(page, texts.upload);
  await press(page, texts.document);
  // The content is a PDF whatever the name and type say, so a refused file is refused for its name
  // or type alone.
  await (await choosing).setFiles({ name, mimeType, buffer: simplePdf(name) });
}

async function fillCustody(page: Page, texts: Texts) {
  await select(page, texts.sampling_method, /Grab|لحظية/);
  // With two custody records on the page the last time field belongs to the one opened last. The
  // value has no seconds, and they are expected as :00 in what is sent.
  await page.getByLabel(texts.sampling_time).last().fill('2026-03-04T17:05');
}

inEachLanguage(() => {
  test('a person becomes a customer, sends samples, pays and hands them over', async ({
    page,
    texts,
    sandbox,
    signIn,
  }) => {
    await signIn();
    await fillApplicant(page, texts);
    // Continue is pressed directly, not through goOn, because an unknown customer gets a question
    // first and not the next page. The new number 71001 is shown before the request details open.
    await press(page, texts.continue);
    await press(page, texts.new_customer);
    await expect(sheet(page)).toContainText('71001');
    await closeDialog(page, texts);
    expect(await sandbox.received('CREATE_USER')).toContainEqual(['DeliveryContactNo', '99123456']);

    await fillSample(page, texts, '2', /E\. coli|القولونية/, /TDS|الصلبة/);
    await press(page, texts.add_more_Sample);
    await fillSample(page, texts, '1', /Heavy Metals|الثقيلة/);
    // Going back and forth must neither lose the two samples nor create the customer a second
    // time. The total below and the single CREATE_USER in the journal check the two.
    await press(page, texts.previous);
    await goOn(page, texts, texts.request_details);
    // Two samples at 7.25 + 12.5 make 39.5, and one at 30 brings the sum to 69.5. With 5 % on top
    // that is 72.975.
    await expect(value(page, texts.total_disc_amt_with_vat)).toContainText('72.975');
    await press(page, texts.submit);
    const requestNumber = await confirm(page, texts, texts.request_complete_msg);

    // Turns short tuples into the expected sample. The sample type is expected in the language of
    // the run only, while each test carries its English and Arabic names side by side.
    const sample = (NoOfSamples: string, ...tests: [string, string, string, number][]) => ({
      SampleType: nameIn(texts, 'Well Water', 'مياه آبار'),
      SampleTypeDesc: 'Farm',
      LabtestDatas: tests.map(([CentralLabTestEN, CentralLabTestAR, TestType, Price]) => ({
        CentralLabTestEN,
        CentralLabTestAR,
        TestType,
        Price,
      })),
      NoOfSamples,
    });
    // E. coli was ticked before TDS, yet TDS comes first here: the order of the ticks does not
    // decide the order in which tests are sent.
    const Samples = [
      sample(
        '2',
        ['Total Dissolved Solids (TDS)', 'المواد الصلبة الذائبة الكلية', 'TDS', 7.25],
        ['E. coli', 'الإشريكية القولونية', 'ECOLI', 12.5],
      ),
      sample('1', ['Heavy Metals', 'المعادن الثقيلة', 'METALS', 30]),
    ];
    expect(await sandbox.received('CHECK_PENDING_REQUESTS')).toEqual([['LangCode', nameIn(texts, 'EN', 'AR')]]);
    // The comparison minds the case: this request names Arabic as Ar, whereas the look-up of
    // pending requests above and the one for the task below use AR.
    expect(await received(sandbox, 'NC_SINGLE_SUBMISSION')).toEqual([
      processData({ ...valuesOf('individual@example.com', 1032), PostalCode: '121', Samples }),
      ...sender(nameIn(texts, 'EN', 'Ar')),
    ]);
    expect(await sandbox.journal('CREATE_USER')).toHaveLength(1);

    const payment = await openSamples(page, texts, sandbox, requestNumber, 1057);
    expect((await sandbox.received('GET_PANNEL_DATE')).at(2)).toEqual(['langCode', nameIn(texts, 'EN', 'AR')]);
    // Nine tenths of 72.975 are 65.6775. The check looks for a piece of the text, so it leaves the
    // fourth decimal open.
    await expect(value(page, texts.total_disc_amt_with_vat)).toContainText('65.677');
    await press(page, texts.pay_now);
    await isAt(page, 'MyNewPaymentScreen');
    // Paying first saves the contact details without closing the task. Only four values go along,
    // so the 0 given as payment method is cut off by the slice and never compared. They are
    // compared as text, which makes the order of the keys count.
    expect(await sandbox.received('UPDATE_PANEL_WITHOUT_TASK_REMOVING')).toEqual([
      ['ServiceType', 'WWCL'],
      ...sender().slice(1, 5),
      ['TaskID', payment.TaskID],
      ['ServiceRequestNo', requestNumber],
      ['ProcessID', payment.ProcessId],
      [
        'ProcessData',
        JSON.stringify(Object.fromEntries(Object.entries(valuesOf('individual@example.com', 0)).slice(0, 4))),
      ],
    ]);
    await payFee(page, texts);

    const custody = await openSamples(page, texts, sandbox, requestNumber, 1356);
    await goOn(page, texts, texts.chain_custody);
    await expect(value(page, texts.payment_method)).toContainText(nameIn(texts, 'Online Payment', 'الدفع الإلكتروني'));
    await press(page, `${texts.sample_no}: 1`);
    await fillCustody(page, texts);
    await select(page, texts.size_of_container, /500/);
    await field(page, texts.number_of_container).fill('3');
    await field(page, texts.env_condition).fill('Hot');
    // Leaving the page and coming back must keep the first record, whose entries are expected in
    // full below although they are not typed again.
    await press(page, texts.previous);
    await goOn(page, texts, texts.chain_custody);
    // The second record opens by itself.
    await press(page, texts.continue);
    // The first record is complete, so the message concerns the second one, which is still empty.
    // Filling that one alone is enough to go on.
    await alert(page, texts.err_madnatory_field);
    await fillCustody(page, texts);
    await press(page, texts.continue);
    expect(await confirm(page, texts, texts.chain_submited.trim())).toBe(requestNumber);

    const taken = { SampleTime: '2026-03-04 17:05:00', SamplingMethod: nameIn(texts, 'Grab', 'عينة لحظية') };
    // The second record got no container, and this must be sent as null, not as an empty text. The
    // chosen size is expected twice, as SizeofContainer and as ContainerTypeEN.
    const entries = [
      { SampleTypeID: 1, ...taken, NumberOfContainer: '3', SizeofContainer: '500 ml', ContainerTypeEN: '500 ml' },
      { SampleTypeID: 2, ...taken, NumberOfContainer: null, SizeofContainer: null, ContainerTypeEN: null },
    ];
    expect(await sandbox.received('UPDATE_CHAIN_OF_CUSTODY')).toEqual([
      ['SRNumber', requestNumber],
      ['TaskID', custody.TaskID],
      ['ProcessID', custody.ProcessId],
      ['ChainOfCustodyData', JSON.stringify(entries)],
      ['ServiceCode', 'BRELTLAB'],
      ['Comment', ''],
      ['EnvironmentalCondition', 'Hot'],
      ['QualityControlSample', ''],
      ['FieldInstrumentUsed', ''],
    ]);
  });
});

test('a company bargains, approves, proves its payment and hands its samples over', async ({
  page,
  texts,
  sandbox,
  signIn,
}) => {
  await signIn(COMPANY);
  const requestNumber = await sendRequest(page, texts, 'Cheque');
  const values = valuesOf(COMPANY, 1033);
  // A function, because the parts have to be read anew after each answer. A value taken here would
  // come from before the first one.
  const sent = () => received(sandbox, 'UPDATE_PANEL_DATA');
  const answer = async () => {
    await press(page, texts.continue);
    await confirm(page, texts, texts.request_re_submited_complete_msg);
    return sent();
  };

  let task = await openSamples(page, texts, sandbox, requestNumber, 1066);
  await press(page, texts.reject);
  // The first Continue has no comment and must be held back with a message. The same tap inside
  // answer then goes through once the comment is there.
  await press(page, texts.continue);
  await alert(page, texts.err_msg_enter_comments);
  await field(page, texts.add_a_comment).fill('Too dear');
  // A rejection carries the comment and the status 1306. The approval further down has 1239 and no
  // comment, and neither leaves out the postal code.
  expect(await answer()).toEqual([
    ...editParts(task),
    processData({ ...values, PostalCode: '121', Comments3: 'Too dear', CSRReviewStatus: 1306 }),
    ...sender(),
  ]);

  // The request is put back into the same status so that the other decision can be tried. The new
  // task replaces the old one because editParts must match the current ids.
  task = await openSamples(page, texts, sandbox, requestNumber, 1066);
  await expect(value(page, texts.disc_percent)).toContainText('30 %');
  await press(page, texts.approve);
  await addOrder(page, texts, 'order.txt', 'text/plain');
  await expect(sheet(page)).toContainText(texts.err_msg_invalid_document_noc);
  await press(page, texts.ok);
  // Continue still asks for a document, which shows that the refused text file did not slip into
  // the list.
  await press(page, texts.continue);
  await alert(page, texts.err_msg_upload_documents);
  for (const name of ['a.pdf', 'b.pdf', 'c.pdf']) {
    await addOrder(page, texts, name);
    // The delete button is the sign that a file has been taken in. Waiting for it keeps the next
    // upload from starting too soon and holds the numbering a, b, c steady.
    await expect(button(page, `${texts.delete} ${name}`)).toBeVisible();
  }
  await expect(page.getByText('b.pdf')).toBeVisible();
  // Near the cross, too, a tap on a tile opens it.
  const view = async (name: string) => {
    // The click lands near the top edge of the tile, close to its delete button. Reaching the
    // viewer proves that the tile got the tap, and the three orders sent afterwards prove that
    // none was removed.
    await button(page, name).click({ position: { x: 58, y: 6 } });
    await isAt(page, 'ImageAndPdfViewerScreen');
    await press(page, texts.back);
  };
  await view('b.pdf');
  // The file names count anew for each part, so the three orders are POOrder1 to POOrder3, each
  // with FileName_1. DeleteFiles is sent even when nothing was deleted, as an empty text.
  expect(await answer()).toEqual([
    ...[1, 2, 3].map((n) => [`POOrder${n}`, 'FileName_1']),
    ['DeleteFiles', ''],
    ...editParts(task),
    processData({ ...values, PostalCode: '121', CSRReviewStatus: 1239 }),
    ...sender(),
  ]);

  // A cheque turns the payment into one more approval.
  await openSamples(page, texts, sandbox, requestNumber, 880);
  await press(page, texts.continue);
  await view('POOrder_2.pdf');
  // The first and third order go and the second stays. This fixes the two ids expected in
  // DeleteFiles, here joined by a comma and a space, and the one order that the custody step still
  // lists.
  await press(page, `${texts.delete} POOrder_1.pdf`);
  await press(page, `${texts.delete} POOrder_3.pdf`);
  expect((await answer())[0]).toEqual(['DeleteFiles', expect.stringMatching(/^[\w-]+, [\w-]+$/)]);

  task = await openSamples(page, texts, sandbox, requestNumber, 821);
  await goOn(page, texts, texts.attachments);
  await press(page, texts.submit);
  await alert(page, texts.err_msg_upload_documents);
  await attach(page, texts, texts.payment_evidence, 'cheque.jpg');
  await press(page, texts.submit);
  await confirm(page, texts, texts.payment_attachment_sucessfully);
  // Payment evidence has its own shape: the process data holds neither postal code nor review
  // status, and DeleteFiles comes last instead of first.
  expect(await sent()).toEqual([
    ['PaymentAttachment', 'FileName_1'],
    ...editParts(task),
    processData(values),
    ...sender(),
    ['DeleteFiles', ''],
  ]);

  // Calls reopen itself because openSamples has no way to pass data. The value Blank is never
  // touched on the page and must still be in the parts sent at the end.
  await reopen(page, texts, sandbox, {
    requestNumber,
    internalStatusId: 1356,
    data: { QualityControlSample: 'Blank' },
  });
  await expect(field(page, texts.contact_name)).toHaveValue('Ali');
  await goOn(page, texts, texts.request_details);
  await goOn(page, texts, texts.chain_custody);
  await press(page, `${texts.sample_no}: 1`);
  await fillCustody(page, texts);
  await goOn(page, texts, texts.attachments);
  // Given a list, toHaveText also checks the number of matches, so a deleted order that came back
  // would fail here. At this stage the order may be seen but no longer deleted.
  await expect(page.getByText(/^POOrder_/)).toHaveText(['POOrder_2.pdf']);
  await expect(page.getByRole('button', { name: texts.delete })).toBeHidden();
  await press(page, texts.submit);
  expect(await confirm(page, texts, texts.chain_submited.trim())).toBe(requestNumber);
  expect(await sandbox.received('UPDATE_CHAIN_OF_CUSTODY')).toContainEqual(['QualityControlSample', 'Blank']);
});

test('nothing goes out that has not been read, and an unpaid fee is asked about', async ({
  page,
  texts,
  sandbox,
  signIn,
}) => {
  await signIn(COMPANY);
  // Continue asks for the lists again.
  await sandbox.fault({ operation: 'GET_MASTER_DATA', drop: true });
  const requestNumber = await sendRequest(page, texts, 'Online Payment');

  await sandbox.fault({ operation: 'GET_SAMPLE_DATA', statusCode: 606 });
  await openSamples(page, texts, sandbox, requestNumber, 1066);
  await closeDialog(page, texts);
  await expect(page.getByText(texts.details_not_loaded)).toBeVisible();
  // While the details are missing, this tap loads them and does not approve. The journal then
  // holds two requests for the samples, and no dialog is left open.
  await press(page, texts.approve);
  await expect(page.getByText(texts.details_not_loaded)).toBeHidden();
  expect(await sandbox.journal('GET_SAMPLE_DATA')).toHaveLength(2);
  await expect(sheet(page)).toBeHidden();

  for (const fault of unhelpful) {
    await press(page, texts.home);
    // Two failures are needed because the lists are asked for more than once on the way. The
    // sample reply fails once, in a different manner on each turn of the loop.
    await sandbox.fault({ operation: 'GET_MASTER_DATA', drop: true, times: 2 });
    await sandbox.fault({ operation: 'GET_SAMPLE_DATA', ...fault, times: 1 });
    await openSamples(page, texts, sandbox, requestNumber, 821);
    await expect(page.getByText(texts.details_not_loaded)).toBeVisible();
    // Some of these replies bring up a dialog and others do not. isVisible does not wait, so it is
    // asked only after the notice on the page has appeared.
    if (await button(page, texts.ok).isVisible()) await closeDialog(page, texts);
    await goOn(page, texts, texts.attachments);
  }

  await sandbox.fault({ operation: 'CHAIN_OF_CUSTODY_VIEW', statusCode: 606 });
  await press(page, texts.home);
  // The dashboard tells of the open task, once.
  await press(page, texts.cancel);
  await openSamples(page, texts, sandbox, requestNumber, 1356);
  // Continue is pressed without goOn, since the page must not change while the custody records are
  // missing. The second tap below loads them.
  await press(page, texts.continue);
  await closeDialog(page, texts);
  await expect(page.getByText(texts.details_not_loaded)).toBeVisible();
  await press(page, texts.continue);
  await expect(page.getByText(`${texts.sample_no}: 1`).last()).toBeVisible();
  await expect(page.getByText(texts.details_not_loaded)).toBeHidden();

  await sandbox.fault({ operation: 'GET_PANNEL_DATE', statusCode: 606, times: 2 });
  await press(page, texts.home);
  // openSamples would wait in vain for the name Ali, because the details of the task fail to load.
  // The second failure is meant for the tap on pay.
  await reopen(page, texts, sandbox, { requestNumber, internalStatusId: 880 });
  await closeDialog(page, texts);
  await press(page, texts.pay_now);
  await expect(sheet(page)).toContainText(texts.err_msg_some_error_occurred);
  await closeDialog(page, texts);
  // Paying begins by saving the contact details, so without those details nothing may be sent.
  // After the dropped save below, the page must still show the name and let the customer pay.
  expect(await sandbox.journal('UPDATE_PANEL_WITHOUT_TASK_REMOVING')).toEqual([]);
  await sandbox.fault({ operation: 'UPDATE_PANEL_WITHOUT_TASK_REMOVING', drop: true });
  await press(page, texts.pay_now);
  await closeDialog(page, texts);
  await expect(field(page, texts.contact_name)).toHaveValue('Ali');
  await press(page, texts.pay_now);
  await expect(button(page, texts.make_payment)).toBeVisible();

  await press(page, texts.home);
  await fillApplicant(page, texts);
  await goOn(page, texts, texts.request_details);
  await fillSample(page, texts, '1', /Nitrate/);
  await press(page, texts.submit);
  await alert(page, texts.err_Payment_method);
  await radio(page, 'Cheque').click();
  // These replies arrive with a good status but say nothing usable about pending requests. They
  // must end in an error and not count as "none pending", or the request would go out unasked.
  for (const data of [null, {}, [], 'Done']) {
    await sandbox.fault({ operation: 'CHECK_PENDING_REQUESTS', data });
    await press(page, texts.submit);
    await expect(sheet(page)).toContainText(texts.err_msg_some_error_occurred);
    await closeDialog(page, texts);
  }
  await press(page, texts.submit);
  // With a proper reply the unpaid request is named and the customer decides. No sends nothing and
  // Yes does, so the journal ends with two submissions: this one and the first.
  await expect(sheet(page)).toContainText(requestNumber);
  await press(page, texts.no);
  await submitWithYes(page, texts, texts.request_complete_msg);
  expect(await sandbox.journal('NC_SINGLE_SUBMISSION')).toHaveLength(2);
});

test.describe('a customer whom the ERP', () => {
  const begin = async (page: Page, texts: Texts, sandbox: Sandbox, fault: Omit<Fault, 'operation'>) => {
    await isAt(page, 'DashboardDrawerScreen');
    // The dashboard looks the customer up as well. Waiting for that request leaves the fault to
    // the one made by the laboratory service.
    await expect.poll(() => sandbox.journal('GET_CUSTOMER')).toHaveLength(1);
    await sandbox.fault({ operation: 'GET_CUSTOMER', ...fault });
    await startService(page, texts, 'Central Laboratory');
    // Replies that come with data, even null, pass without a dialog on opening. Only failures
    // without data have one to close.
    if (fault.data === undefined) await closeDialog(page, texts);
    await expect(page.getByText(/Muscat Governorate/).last()).toBeVisible();
    await field(page, texts.postal_code).fill('121');
  };

  test('did not find at first is not taken for a new one', async ({ page, texts, sandbox, signIn }) => {
    await signIn(COMPANY);
    await begin(page, texts, sandbox, { drop: true });
    // goOn succeeds without a question about a new customer, so Continue has repeated the look-up
    // and found the company.
    await goOn(page, texts, texts.request_details);
    await press(page, texts.previous);
    await expect(field(page, texts.postal_code)).toHaveValue('121');
  });

  // One test is made for each unhelpful reply, and the reply in its title tells them apart in the
  // report.
  for (const fault of unhelpful)
    test(`answers with ${JSON.stringify(fault)} is asked, and created by no tap`, async ({
      page,
      texts,
      sandbox,
      signIn,
    }) => {
      await signIn(COMPANY);
      await begin(page, texts, sandbox, fault);
      const answerNew = async () => {
        await press(page, texts.continue);
        await press(page, texts.new_customer);
      };
      for (const unclear of [{ statusCode: 606 }, { data: null }]) {
        // While the look-up fails, Continue asks too.
        await sandbox.fault({ operation: 'GET_CUSTOMER', ...unclear, times: fault.times });
        await answerNew();
        await expect(sheet(page)).toContainText(texts.err_msg_some_error_occurred);
        await closeDialog(page, texts);
      }
      await answerNew();
      // The company turns out to exist under 71002. The customer said "new" three times, yet no
      // CREATE_USER may be in the journal.
      await expect(sheet(page)).toContainText('71002');
      await closeDialog(page, texts);
      await isAt(page, 'CentralLabRequestDetailsScreen');
      expect(await sandbox.journal('CREATE_USER')).toEqual([]);
    });
});

test('a customer whom the ERP creates without a number is looked up again', async ({
  page,
  texts,
  sandbox,
  signIn,
}) => {
  await signIn();
  await fillApplicant(page, texts);
  const create = async (data: object) => {
    await sandbox.fault({ operation: 'CREATE_USER', statusCode: 605, data });
    await press(page, texts.continue);
    await press(page, texts.new_customer);
  };
  // The reply contains an account number, but the status 0 marks it as a refusal. The message must
  // be shown and the number not used.
  await create({ ACCOUNTNUMBER: '4711', STATUS: '0', MESSAGE: 'Not today' });
  await expect(sheet(page)).toContainText('Not today');
  await closeDialog(page, texts);

  // They are looked for before the creation, too.
  for (const OwnFamilyData of [null, { RegistrationId: '4711' }])
    await sandbox.fault({ operation: 'GET_CUSTOMER', data: { OwnFamilyData } });
  // The two replies set above are used in order: the look-up before the creation finds nobody, and
  // the one after it finds 4711. That number is shown in place of the null from the creation.
  await create({ ACCOUNTNUMBER: null });
  await expect(sheet(page)).toContainText('4711');
  await closeDialog(page, texts);
  await isAt(page, 'CentralLabRequestDetailsScreen');
});

test('a customer whose creation had no answer is found, and not created again', async ({
  page,
  texts,
  sandbox,
  signIn,
}) => {
  await signIn();
  await fillApplicant(page, texts);
  // The customer is created but the answer gets lost, so the app cannot tell that it worked. The
  // second attempt must look first, find 71001 and leave the journal at one creation.
  await sandbox.fault({ operation: 'CREATE_USER', loseReply: true });
  await press(page, texts.continue);
  await press(page, texts.new_customer);
  await closeDialog(page, texts);
  await press(page, texts.continue);
  await press(page, texts.new_customer);
  await expect(sheet(page)).toContainText('71001');
  expect(await sandbox.journal('CREATE_USER')).toHaveLength(1);
});

test('the test picker searches, counts what it hides, and forgets what was cancelled', async ({
  page,
  texts,
  signIn,
}) => {
  await signIn(COMPANY);
  await fillApplicant(page, texts);
  await goOn(page, texts, texts.request_details);
  await press(page, texts.add_test);
  await alert(page, texts.err_madnatory_field);
  // A text that merely starts with a number is refused as well, with a message other than the one
  // for an empty field.
  await field(page, texts.number_Of_Samples).fill('2 bottles');
  await press(page, texts.add_test);
  await alert(page, texts.err_msg_no_number);
  await fillSample(page, texts, '2', /E\. coli/);

  await press(page, texts.add_test);
  await field(page, texts.type_to_search).fill('tds');
  // The click needs exactly one match, so it also shows that the search leaves a single test in
  // the list.
  await sheet(page).getByRole('checkbox').click();
  // The total is 2 × (12.5 + 7.25) = 39.5, so E. coli still counts although the search hides it.
  // After the cancel it is back to 2 × 12.5 = 25.
  await expect(sheet(page)).toContainText('39.500 OMR');
  await press(page, texts.cancel);
  await expect(page.getByRole('dialog')).toBeHidden();

  await press(page, texts.add_test);
  await expect(sheet(page)).toContainText('25.000 OMR');
  // Only one box may be ticked for this click to work, which confirms that the cancelled TDS is
  // gone. Unticking it leaves no test, and the update is refused.
  await sheet(page).getByRole('checkbox', { checked: true }).click();
  await press(page, texts.update);
  await alert(page, texts.err_select_at_least_one);
});

test.describe('in a zone with summer time', () => {
  // In Berlin the clocks go from 02:00 to 03:00 on 29 March 2026, so the 02:30 used below does not
  // exist there as a local time.
  test.use({ timezoneId: 'Europe/Berlin' });

  test(
    'an untouched sampling time stays, also in the hour that is skipped',
    { tag: '@browser' },
    async ({ page, texts, sandbox, signIn }) => {
      await signIn(COMPANY);
      const requestNumber = await sendRequest(page, texts, 'Online Payment');
      const record = { SampleTypeID: 1, SampleNum: 1, SamplingMethodEN: 'Grab', SampleTime: '2026-03-29T02:30:00' };
      await sandbox.fault({ operation: 'CHAIN_OF_CUSTODY_VIEW', data: [record] });
      await openSamples(page, texts, sandbox, requestNumber, 1356);
      await goOn(page, texts, texts.chain_custody);
      // The record has to be on the page before the test moves on, as otherwise nothing read from
      // the sandbox could be sent back.
      await expect(page.getByText(`${texts.sample_no}: 1`).last()).toBeVisible();
      await goOn(page, texts, texts.attachments);
      await press(page, texts.submit);
      await confirm(page, texts, texts.chain_submited.trim());
      const { ChainOfCustodyData } = Object.fromEntries(await sandbox.received('UPDATE_CHAIN_OF_CUSTODY'));
      // A time that passes through a local date object would come out as 03:30. The text has to
      // stay as it was read, with only the T replaced by a space.
      expect(JSON.parse(ChainOfCustodyData)).toMatchObject([{ SampleTime: '2026-03-29 02:30:00' }]);
    },
  );
});
