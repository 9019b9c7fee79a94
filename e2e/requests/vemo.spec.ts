/*
 * Walks a fertiliser service against a sandbox: registering as a customer, ordering, choosing and
 * changing delivery sites, answering a reopened order, and keeping the profile. The helpers at the
 * top each cover a stretch of the wizard and expect the page to stand on the step where that
 * stretch begins. The tests arm a fault shortly before the action that should meet it, then check
 * both the screen and the requests the sandbox recorded. Faults are used up by matching calls, so
 * an earlier call of the same operation would swallow one meant for a later step.
 */
import type { Page } from '@playwright/test';

import type { TaskItem } from '@/app/replies/tracking';

import { processData, received } from '../support/forms';
import { button, checkbox, closeDialog, field, isAt, press, radio, selectBox, value } from '../support/page';
import { payFee } from '../support/payment';
import { AL_KHUWAIR, choosePlace, deviceAt } from '../support/places';
import type { Sandbox } from '../support/sandbox';
import { openScreen } from '../support/screens';
import { COMPANY, expect, inBrowser, inEachLanguage, nameIn, test, type Texts } from '../support/test';
import { attach, confirm, goOn, reopen, startService } from '../support/wizard';

const SERVICE = 'Vemo Fertiliser';
const SEEB = 'Seeb, Muscat Governorate, Oman';
/**
 * Read from the real clock, so the expiry dates stay in the future whenever the tests run. Even on
 * 31 December, the 11th of October of the next year is more than nine months off.
 */
const NEXT_YEAR = new Date().getFullYear() + 1;

test.use({ actionTimeout: 25_000, ...deviceAt(AL_KHUWAIR) });

const souq = (texts: Texts) => nameIn(texts, 'Muttrah Souq', 'سوق مطرح');
/**
 * Dialogs can lie on top of each other, as a list over a form does; the last one in the page is
 * taken as the one on top.
 */
const dialog = (page: Page) => page.getByRole('dialog').last();
/**
 * The group is turned into a pattern, so part of a name is enough, but characters with a meaning
 * in patterns would count as such. The button's name has to match exactly.
 */
const pressIn = (page: Page, group: string, name: string) =>
  value(page, new RegExp(group)).getByRole('button', { name, exact: true }).click();
/**
 * Makes an object of the recorded name and value pairs. Order is lost and a repeated name keeps
 * its last value, so tests that care about either compare the pairs themselves.
 */
const valuesOf = async (sandbox: Sandbox, ...what: Parameters<Sandbox['received']>) =>
  Object.fromEntries(await sandbox.received(...what));

/** The 11th of October, which is a date with day and month swapped too. */
async function pickDay(page: Page, texts: Texts, slot: string, year: number) {
  const date = value(page, slot).getByRole('button', { name: texts.expiry_date });
  // Android has a calendar of its own in place of the lists.
  if (!inBrowser) return date.fill(`${year}-10-11`);
  await date.click();
  // The year is picked first, then the month, then the day. Exact matching keeps a short text such
  // as 11 from hitting a longer one that contains it.
  await page.getByRole('dialog').getByText(String(year), { exact: true }).click();
  for (const text of ['Oct', '11']) await page.getByRole('dialog').getByText(text, { exact: true }).click();
}

/**
 * Waiting for the dialog to close is kept apart from picking the day, because a refused date
 * leaves the dialog open. A test that expects a refusal calls pickDay by itself.
 */
async function pickExpiry(page: Page, texts: Texts, slot: string, year = NEXT_YEAR) {
  await pickDay(page, texts, slot, year);
  await expect(page.getByRole('dialog')).toBeHidden();
}

async function consent(page: Page, texts: Texts) {
  await goOn(page, texts, texts.vemo_statement_title);
  // A click toggles the box, so this relies on finding it clear, also when the step is reached a
  // second time.
  await checkbox(page, texts.i_have_read_and_agree_the_statement_vemo).click();
}

/** From the first step up to the consent, which is given. */
async function fillInRegistration(page: Page, texts: Texts, slots = [texts.identity_card_number]) {
  await field(page, texts.delivery_contact_number).fill('91234567');
  await goOn(page, texts, texts.vemo_billing_addres_header);
  // The spaces around the entry are there to be cut: the registration test expects the address to
  // arrive as Box 9.
  await field(page, texts.vemo_billing_addres.trim()).fill(' Box 9 ');
  await field(page, texts.postal_code).fill('121');
  await choosePlace(page, texts, souq(texts));
  await goOn(page, texts, texts.upload_documents);
  // Each document gets its own file and an expiry one year after the previous one. With three
  // slots the years are NEXT_YEAR, NEXT_YEAR + 1 and NEXT_YEAR + 2, so dates that end up with the
  // wrong document show in the request.
  for (const [i, slot] of slots.entries()) {
    await attach(page, texts, slot, `paper${i}.jpg`);
    await pickExpiry(page, texts, slot, NEXT_YEAR + i);
  }
  await consent(page, texts);
}

/**
 * Leaving out the slots hands undefined on, which makes fillInRegistration fall back to the
 * identity card alone.
 */
async function register(page: Page, texts: Texts, slots?: string[]) {
  await startService(page, texts, SERVICE);
  await press(page, texts.new_customer);
  await fillInRegistration(page, texts, slots);
}

/** From the first step, through those that have kept their entries. */
async function returnToConsent(page: Page, texts: Texts) {
  await goOn(page, texts, texts.vemo_billing_addres_header);
  await goOn(page, texts, texts.upload_documents);
  await consent(page, texts);
}

/**
 * For places where submitting asks for a yes. Some tests press submit by itself instead, where the
 * tap leads to a further step or loads the sites again.
 */
async function submit(page: Page, texts: Texts) {
  await press(page, texts.submit);
  await press(page, texts.yes);
}

/**
 * Starts on the order's details and passes the applicant's details on the way, so the details must
 * already hold whatever the first step demands.
 */
async function toShipping(page: Page, texts: Texts) {
  await goOn(page, texts, texts.applicant_details);
  await goOn(page, texts, texts.shippingAddress);
}

/** The company orders 200 bags for its nursery, which is not its default site. */
async function orderForNursery(page: Page, texts: Texts) {
  await startService(page, texts, SERVICE);
  await radio(page, 'Bank Transfer').click();
  await field(page, texts.quantity_of_bags).fill('200');
  await toShipping(page, texts);
  // The site is picked by hand because the default one would be chosen otherwise. Tests that
  // reopen this order count on the nursery still being checked.
  await radio(page, /Nursery/).click();
  await submit(page, texts);
  // What confirm returns is handed on as the request number, with which the callers reopen the
  // order.
  return confirm(page, texts, texts.request_complete_msg);
}

/**
 * The parts of an order in the sequence in which they are expected, since the comparison is
 * between lists. The language is EN here although the first test runs in each language. A changed
 * order passes another RequestedBy where it needs one.
 */
const orderForm = (values: object, RequestedBy = '1') => [
  processData(values),
  ['DidevID', 'DidevID'],
  ['ServiceType', 'WWVEMO'],
  ['SourceType', 'Mobile'],
  ['RequestedBy', RequestedBy],
  ['SecurityToken', 'SANDBOXT'],
  ['PreferedLanguage', 'EN'],
];

/**
 * What a resent order carries after the usual parts. The values come from the task that reopening
 * returned, so they tie the request to that very round.
 */
const editParts = (task: TaskItem) => [
  ['TaskID', task.TaskID],
  ['ServiceRequestNo', task.ServiceReferenceNumber],
  ['ProcessID', task.ProcessId],
];

inEachLanguage(() => {
  test('a person registers, adds a site and orders', async ({ page, texts, sandbox, signIn }) => {
    // Triples the time limit, as the test goes through a registration, a new site and an order in
    // one run.
    test.slow();
    await signIn();
    await register(page, texts);
    // Walks back from the consent one step at a time. With step at 4 the index is 2, the
    // documents; then 1, the billing address; then 0, the first step.
    for (let step = 4; step > 1; step--) {
      await press(page, texts.previous);
      await expect(page.getByRole('heading', { name: texts.vemo_statement_title })).toBeHidden();
      await isAt(
        page,
        (['VemoApplicationDetailsScreen', 'VemoBillingAddressScreen', 'VemoApplicationDocumentScreen'] as const)[
          step - 2
        ],
      );
    }
    // Nothing is typed again on the way forward, so the request checked below also proves that the
    // steps kept their entries.
    await returnToConsent(page, texts);
    await submit(page, texts);
    await expect(dialog(page)).toContainText('71001');
    const name = 'Salim Hamed Nasser Al Habsi';
    // Object.entries gives pairs in the order written, so this checks the sequence of the parts as
    // well as their values. The coordinates are matched by their whole degrees alone.
    expect(await sandbox.received('CREATE_USER')).toEqual(
      Object.entries({
        PostalCode: '121',
        RequestingPerson: name,
        AlternateEmail: 'individual@example.com',
        Country: 'OM',
        Area: 'Governorate',
        Address: 'Box 9',
        Company: name,
        DeliveryContactNo: '91234567',
        Governorate: 'Mus',
        MapLocation: expect.stringContaining(souq(texts)),
        Latitude: expect.stringMatching(/^23\./),
        Longitude: expect.stringMatching(/^58\./),
        IDCardExpiryDate: `${NEXT_YEAR}-10-11`,
        Wilayat: 'Mus',
        VATRegistration: '',
        IDCard: 'FileName_1',
      }),
    );

    await press(page, texts.ok);
    await expect(page.getByRole('radio')).toHaveCount(1);
    await page.getByRole('radio').click();
    // One bag below the minimum, to meet the limit at its edge.
    await field(page, texts.quantity_of_bags).fill('199');
    await press(page, texts.continue);
    await expect(page.getByRole('alert').last()).toContainText(texts.min_200_bags_are_required);
    await field(page, texts.quantity_of_bags).fill('250');
    // 250 bags at 1.2 make 300, and 5 percent VAT adds 15, which gives 315.
    await expect(value(page, texts.total_price_withVAT)).toContainText('315.000');
    await toShipping(page, texts);

    await press(page, texts.add_new_address);
    await field(page, texts.building_name_vemo).fill('Garden');
    await field(page, texts.po_box_vemo).fill('7');
    await checkbox(page, texts.setDefault).click();
    // Waits until the device's place has been found. Adding the site sooner could send it without
    // the latitude expected below.
    await expect(button(page, /Al Khuwair|الخوير/)).toBeVisible();
    await press(page, texts.AddAddress);
    await press(page, texts.yes);
    await closeDialog(page, texts);
    // The new site was marked as the default, and it has to be the chosen one without another tap.
    await expect(radio(page, /Garden/)).toBeChecked();
    // Kept because the order must name the same place: the site's MapLocation is expected as the
    // order's Location.
    const site = await valuesOf(sandbox, 'CREATE_SHIP_TO_SITE');
    expect(site).toMatchObject({ ServiceCode: 'BRELTVEMO', Latitude: '23.5946', Postalcode: '7' });

    await submit(page, texts);
    await confirm(page, texts, texts.request_complete_msg);
    // No way of paying was picked in this test, so PayMethod is the one the page starts with.
    // Quantity goes out as text, the amounts as numbers.
    expect(await received(sandbox, 'NC_SINGLE_SUBMISSION')).toEqual(
      orderForm({
        QuantityofBags: '250',
        PricePerBag: 1.2,
        VAT: 5,
        Location: site.MapLocation,
        TotalWithVAT: 315,
        TotalAmount: 300,
        PayMethod: 1301,
      }),
    );
  });
});

test('a company registers with three dated documents, and is a customer from then on', async ({
  page,
  texts,
  sandbox,
  signIn,
}) => {
  test.slow();
  await signIn('farms@example.com');
  // The dashboard offers to add an account.
  await press(page, texts.cancel);
  const { commercial_registration_doc, municipality_permit, certificate_from_chamber_of_commerce } = texts;
  // The order of the slots decides the years: the commercial registration gets NEXT_YEAR, the
  // municipality's permit one year more and the chamber's certificate two years more.
  await register(page, texts, [commercial_registration_doc, municipality_permit, certificate_from_chamber_of_commerce]);
  await submit(page, texts);
  await expect(dialog(page)).toContainText(texts.user_registered_success_alert);
  // The first twelve parts, up to the longitude, are those the person's registration has already
  // checked. From there on a company's parts differ, and the dates come in another order than the
  // documents were attached.
  expect((await sandbox.received('CREATE_USER')).slice(12)).toEqual(
    Object.entries({
      MunicipalityPermitExpiryDate: `${NEXT_YEAR + 1}-10-11`,
      CommercialRegistrationExpiryDate: `${NEXT_YEAR}-10-11`,
      ChamberCertificateExpiryDate: `${NEXT_YEAR + 2}-10-11`,
      Wilayat: 'Mus',
      VATRegistration: '',
      CommercialRegister: 'FileName_1',
      MuncipalityApproval: 'FileName_2',
      ChamberCertificate: 'FileName_3',
    }),
  );

  // Armed while the success message is still open, because its OK starts the look-up. After the
  // failure, submitting again has to lead to the order and its three sites.
  await sandbox.fault({ operation: 'GET_CUSTOMER', statusCode: 606 });
  await press(page, texts.ok);
  await expect(dialog(page)).toContainText(texts.err_msg_some_error_occurred);
  await closeDialog(page, texts);
  await submit(page, texts);
  await expect(page.getByRole('radio')).toHaveCount(3);

  await press(page, texts.back);
  await expect(page.getByRole('radio')).toHaveCount(0);
  await press(page, texts.back);
  // Entering the service afresh now opens the order at once, which shows that the registration is
  // remembered beyond the wizard.
  await press(page, texts.accept_and_proceed);
  await isAt(page, 'VemoOrderFullfillmentRequestDetailsScreen');
});

test('nobody is created twice: not after a refusal, a lost answer or a failed look-up', async ({
  page,
  texts,
  sandbox,
  signIn,
}) => {
  test.slow();
  await signIn();
  await register(page, texts);
  // A clear refusal: the account number is empty, so nobody was created and a further attempt is
  // allowed.
  const refusal = { ACCOUNTNUMBER: '', STATUS: 0, MESSAGE: 'The ERP is closed.' };
  await sandbox.fault({ operation: 'CREATE_USER', statusCode: 605, data: refusal });
  await submit(page, texts);
  await expect(dialog(page)).toContainText(refusal.MESSAGE);
  await closeDialog(page, texts);

  // The request gets through and its answer is lost, so the app can't tell whether the customer
  // exists. From here on a second creation would risk a duplicate.
  await sandbox.fault({ operation: 'CREATE_USER', loseReply: true });
  await submit(page, texts);
  await expect(dialog(page)).toContainText(texts.unanswered);
  await closeDialog(page, texts);

  // With the look-up failing too, the question is still open. An error has to be shown, and no
  // creation sent in its place.
  await sandbox.fault({ operation: 'GET_CUSTOMER', statusCode: 606 });
  await submit(page, texts);
  await expect(dialog(page)).toContainText(texts.err_msg_some_error_occurred);
  await closeDialog(page, texts);

  // This time the look-up answers and finds the customer, so the order opens.
  await submit(page, texts);
  await isAt(page, 'VemoOrderFullfillmentRequestDetailsScreen');
  await expect(page.getByRole('radio')).toBeVisible();
  // Going back and giving the consent again is one more chance for a duplicate, and it must end at
  // the order as well.
  await press(page, texts.back);
  await returnToConsent(page, texts);
  await submit(page, texts);
  await isAt(page, 'VemoOrderFullfillmentRequestDetailsScreen');
  // The refused creation and the one whose answer was lost; none of the later submissions added
  // another.
  expect(await sandbox.journal('CREATE_USER')).toHaveLength(2);
});

test('a creation that is answered with nothing is looked up before the next', async ({
  page,
  texts,
  sandbox,
  signIn,
}) => {
  test.slow();
  await signIn();
  await register(page, texts);
  // An empty answer is neither a refusal nor an account number. The next submission has to ask
  // first, and creates because nobody is found.
  await sandbox.fault({ operation: 'CREATE_USER', data: null });
  await submit(page, texts);
  await closeDialog(page, texts);
  await submit(page, texts);
  await expect(dialog(page)).toContainText('71001');
  const calls = (await sandbox.journal()).map(({ path }) => path.split('/').at(-1));
  // Starts at the first creation and takes three calls. An extra call in between, or a creation
  // without the look-up, would shift the list.
  expect(calls.slice(calls.indexOf('CreateCustomer')).slice(0, 3)).toEqual([
    'CreateCustomer',
    'GetCustomer',
    'CreateCustomer',
  ]);
});

test('whom the ERP has given a number is a customer, whatever else it says', async ({
  page,
  texts,
  sandbox,
  signIn,
}) => {
  test.slow();
  await signIn();
  await register(page, texts);
  // The same STATUS as in a refusal, but with an account number. The number decides, so this
  // counts as created.
  await sandbox.fault({ operation: 'CREATE_USER', data: { ACCOUNTNUMBER: '71001', STATUS: 0 } });
  await submit(page, texts);
  await expect(dialog(page)).toContainText('71001');
  await sandbox.fault({ operation: 'GET_CUSTOMER', data: { Status: 3, OwnFamilyData: { CustomerName: '' } } });
  await press(page, texts.ok);
  await expect(dialog(page)).toContainText(texts.vemo_record_missing);
  await closeDialog(page, texts);
  // Answers that say little or nothing about the customer. As the number is already known, each of
  // them has to lead on to the order instead of back to registering.
  const records = [{ Status: '1', OwnFamilyData: { CustomerName: 'Salim' } }, { Status: 3, OwnFamilyData: {} }, {}, []];
  for (const data of records) {
    await sandbox.fault({ operation: 'GET_CUSTOMER', data });
    await submit(page, texts);
    await isAt(page, 'VemoOrderFullfillmentRequestDetailsScreen');
    await expect(page.getByRole('radio')).toBeVisible();
    await press(page, texts.back);
    await returnToConsent(page, texts);
  }
  expect(await sandbox.journal('CREATE_USER')).toHaveLength(1);

  await press(page, texts.home);
  // Once the wizard has been left, the known number no longer helps: the same kind of answer now
  // opens the registration. The fault covers two look-ups.
  await sandbox.fault({ operation: 'GET_CUSTOMER', data: { Status: 3, OwnFamilyData: {} }, times: 2 });
  await startService(page, texts, SERVICE);
  await isAt(page, 'VemoApplicationDetailsScreen');
});

test('who is a customer already is found, though the service opened as if they were none', async ({
  page,
  texts,
  sandbox,
  signIn,
}) => {
  await signIn('99334455');
  // The dashboard offers to add an account.
  await press(page, texts.cancel);
  // The dashboard looks the customer up as well. Without this wait its call could use up the empty
  // answer that is meant for the service.
  await expect.poll(() => sandbox.journal('GET_CUSTOMER')).toHaveLength(1);
  await sandbox.fault({ operation: 'GET_CUSTOMER', data: {} });
  await startService(page, texts, SERVICE);
  await field(page, texts.requestin_person).fill('Nasser');
  await field(page, texts.email_id).fill('nasser@example.com');
  await fillInRegistration(page, texts);
  await submit(page, texts);
  await isAt(page, 'VemoOrderFullfillmentRequestDetailsScreen');
  // Submitting looks the customer up before creating, even with no failed attempt before it. The
  // record found there makes the creation needless.
  expect(await sandbox.journal('CREATE_USER')).toEqual([]);
});

test('a delivery site can do without a service, also when there is none', async ({ page, texts, sandbox, signIn }) => {
  await signIn(COMPANY);
  await isAt(page, 'DashboardDrawerScreen');
  await openScreen(page, 'VemoFullfillRequest');
  await press(page, texts.shipping_Address);
  // Five ways for the list of services to be empty. Each round opens a new form, so that the list
  // is asked for again.
  for (const data of [null, {}, [], { USERPROFILE: [] }, { USERPROFILE: null }]) {
    await sandbox.fault({ operation: 'NC_DROPDOWN', data });
    await press(page, texts.add_new_address);
    await selectBox(page, texts.serviceTitle).click();
    await expect(dialog(page)).toContainText(texts.no_data_found);
    await page.keyboard.press('Escape');
    // Escape may close the list but not the form beneath it, which is the one dialog left and is
    // then cancelled.
    await expect(page.getByRole('dialog')).toHaveCount(1);
    await press(page, texts.cancel);
  }
});

test('who begins again after a lost answer is looked for, and not created again', async ({
  page,
  texts,
  sandbox,
  signIn,
}) => {
  test.slow();
  await signIn();
  await register(page, texts);
  await sandbox.fault({ operation: 'CREATE_USER', loseReply: true });
  await submit(page, texts);
  await closeDialog(page, texts);
  // The titles run from the last step to the first. Waiting for each one to vanish keeps the next
  // tap on back from landing on a page that is still leaving.
  for (const title of [
    texts.vemo_statement_title,
    texts.upload_documents,
    texts.vemo_billing_addres_header,
    texts.applicant_details,
  ]) {
    await expect(page.getByRole('heading', { name: title }).first()).toBeVisible();
    await press(page, texts.back);
    await expect(page.getByRole('heading', { name: title })).toHaveCount(0);
  }
  await press(page, texts.accept_and_proceed);
  await press(page, texts.new_customer);
  // The name and address typed now differ from the first attempt, and the customer still has to be
  // found.
  await field(page, texts.requestin_person).fill('Salim');
  await field(page, texts.email_id).fill('salim@example.com');
  await fillInRegistration(page, texts);
  await submit(page, texts);
  await isAt(page, 'VemoOrderFullfillmentRequestDetailsScreen');
  // The creation whose answer was lost is the one call; beginning again must not add a second.
  expect(await sandbox.journal('CREATE_USER')).toHaveLength(1);
});

test('an order shows its amounts cut and sends them whole, and takes only a number of bags', async ({
  page,
  texts,
  sandbox,
  signIn,
}) => {
  await signIn(COMPANY);
  await isAt(page, 'DashboardDrawerScreen');
  // Without a tax code in the record the VAT can't be worked out, which is why two of the amounts
  // are expected as dashes. The answer is repeated for three look-ups.
  const withoutTaxCode = { Status: '1', OwnFamilyData: { CustomerName: 'Wadi' } };
  await sandbox.fault({ operation: 'GET_CUSTOMER', data: withoutTaxCode, times: 3 });
  await sandbox.fault({ operation: 'GET_PRICE_OF_BAG', data: { ItemPrice: 1.125 } });
  await startService(page, texts, SERVICE);
  await radio(page, 'Cheque').click();
  // A price of 1.125 is cut to two decimals and then shown with three, so 1.120 and not 1.130.
  await expect(value(page, texts.price_per_bag)).toContainText('1.120');
  await press(page, texts.continue);
  await expect(page.getByText(texts.min_200_bags_are_required)).toHaveCount(1);
  // A fraction and a number of thirty digits: neither gives a total, and neither gets past the
  // step.
  for (const quantity of ['200.5', '9'.repeat(30)]) {
    await field(page, texts.quantity_of_bags).fill(quantity);
    await expect(value(page, texts.total_price_OMR)).toContainText('--');
    await press(page, texts.continue);
    await expect(page.getByRole('alert').last()).toContainText(texts.err_valid_quantity_of_bags);
  }
  // An empty field is reported as below the minimum, not as an invalid number.
  await field(page, texts.quantity_of_bags).fill('');
  await expect(page.getByText(texts.min_200_bags_are_required)).toBeVisible();
  // The trailing space has to be dropped. 201 bags at 1.125 make 226.125, shown as 226.120.
  await field(page, texts.quantity_of_bags).fill('201 ');
  await expect(value(page, texts.total_price_OMR)).toContainText('226.120');
  for (const unknown of [texts.VAT_Perc, texts.total_price_withVAT])
    await expect(value(page, unknown)).toContainText('--');
  await toShipping(page, texts);
  await submit(page, texts);
  await confirm(page, texts, texts.request_complete_msg);
  const order = JSON.parse((await valuesOf(sandbox, 'NC_SINGLE_SUBMISSION')).ProcessData);
  // The request carries the uncut price and amount, and the total with VAT stays an empty text
  // because the rate is unknown.
  expect(order).toMatchObject({ QuantityofBags: '201', PricePerBag: 1.125, TotalAmount: 226.125, TotalWithVAT: '' });
});

test('an order goes to where its site was moved, though the list did not come back', async ({
  page,
  texts,
  sandbox,
  signIn,
}) => {
  await signIn(COMPANY);
  await startService(page, texts, SERVICE);
  await radio(page, 'Cheque').click();
  await field(page, texts.quantity_of_bags).fill('200');
  await toShipping(page, texts);
  await pressIn(page, 'Main Store', texts.edit);
  await choosePlace(page, texts, souq(texts));
  // Saves the form that is open and expects the given message. After a failure the form stays, so
  // the same change can be sent again.
  const update = async (message: string) => {
    await press(page, texts.update);
    await press(page, texts.yes);
    await expect(dialog(page)).toContainText(message);
    await closeDialog(page, texts);
  };
  await sandbox.fault({ operation: 'UPDATE_SHIP_TO_SITE', data: null });
  await update(texts.err_msg_some_error_occurred);
  // The change itself succeeds this time; it is the reloading of the sites afterwards that fails.
  await sandbox.fault({ operation: 'GET_SHIP_TO_SITE', drop: true });
  await update(texts.shipping_address_updated);
  const listings = async () => (await sandbox.journal('GET_SHIP_TO_SITE')).length;
  // The first listing came with the step and the second is the dropped one, which the journal
  // counts too.
  await expect.poll(listings).toBe(2);
  // This tap fetches the sites instead of sending the order, since the page can't yet know where
  // the moved site lies. The next one sends.
  await press(page, texts.submit);
  await expect.poll(listings).toBe(3);
  await submit(page, texts);
  await confirm(page, texts, texts.request_complete_msg);
  expect((await valuesOf(sandbox, 'NC_SINGLE_SUBMISSION')).ProcessData).toContain(souq(texts));
});

test('an order is changed, its new price accepted, paid, proven, and another price rejected', async ({
  page,
  texts,
  sandbox,
  signIn,
}) => {
  // Four minutes, as the order is placed once and reopened six times.
  test.setTimeout(240_000);
  await signIn(COMPANY);
  const requestNumber = await orderForNursery(page, texts);
  // Puts the order into the given state and opens it again. Seeing the way of paying still checked
  // shows that the saved values have been filled in before the test goes on.
  const comesBack = async (internalStatusId: string) => {
    const task = await reopen(page, texts, sandbox, { requestNumber, internalStatusId });
    await expect(radio(page, 'Bank Transfer')).toBeChecked();
    return task;
  };
  const resent = () => received(sandbox, 'UPDATE_PANEL_DATA');
  // What an order of 300 bags is expected to carry. At 1.2 that is 360, or 378 with VAT; at 1.5 it
  // is 450, or 472.5.
  const edit = (PricePerBag: number, CustomerApproveStatus: number | null, TotalWithVAT: unknown) => ({
    QuantityofBags: '300',
    PricePerBag,
    VAT: 5,
    CustomerApproveStatus,
    TotalWithVAT,
    TotalAmount: 300 * PricePerBag,
    Location: SEEB,
    PayMethod: '1302',
  });

  let task = await comesBack('100');
  await field(page, texts.quantity_of_bags).fill('300');
  await toShipping(page, texts);
  await expect(radio(page, /Nursery/)).toBeChecked();
  await submit(page, texts);
  await confirm(page, texts, texts.request_re_submited_complete_msg);
  // The customer changed the quantity here, so the total is a newly worked out number and there is
  // no answer to a price yet. In the later rounds it is the text 472.5.
  expect(await resent()).toEqual([...orderForm(edit(1.2, null, 378), '743'), ...editParts(task)]);

  // The price of a bag arrives a second late, and the order still has to go out at 1.5.
  await sandbox.fault({ operation: 'GET_PRICE_OF_BAG', delayMs: 1000 });
  task = await comesBack('1364');
  await toShipping(page, texts);
  await expect(value(page, texts.building_name_vemo)).toContainText('Main Store');
  // Two quick taps on accept. The journal then holds two updates, this one and that of the first
  // round, so the second tap sent nothing.
  await button(page, texts.accept).dblclick();
  await confirm(page, texts, texts.request_re_submited_complete_msg);
  expect(await resent()).toEqual([...orderForm(edit(1.5, 1312, '472.5')), ...editParts(task)]);
  expect(await sandbox.journal('UPDATE_PANEL_DATA')).toHaveLength(2);

  // Takes the approval out altogether: in this round the part must be absent, which null would not
  // express.
  const { CustomerApproveStatus, ...saved } = edit(1.5, null, '472.5');
  task = await comesBack('821');
  await toShipping(page, texts);
  await press(page, texts.submit);
  await attach(page, texts, texts.Payment_proof, 'receipt.jpg');
  // Leaves the step and returns, to show that the attached receipt survives although the page
  // before it doesn't show it.
  await press(page, texts.previous);
  await isAt(page, 'VemoOrderFullfillmentShippingAddress');
  await expect(page.getByText('receipt.jpg')).toBeHidden();
  await press(page, texts.submit);
  await expect(page.getByText('receipt.jpg')).toBeVisible();
  await submit(page, texts);
  await expect(dialog(page)).toContainText(texts.request_re_submited_complete_msg);
  await expect(dialog(page)).not.toContainText(requestNumber);
  await press(page, texts.ok);
  await isAt(page, 'DashboardDrawerScreen');
  expect(await resent()).toEqual([
    ...orderForm(saved),
    ...editParts(task),
    ['DeleteFiles', ''],
    ['PaymentReceipt', 'FileName_1'],
  ]);

  await comesBack('821');
  await toShipping(page, texts);
  await press(page, texts.submit);
  // The receipt sent in the previous round is now a stored file. Replacing it has to name the old
  // one in DeleteFiles, where that round sent an empty text.
  await press(page, `${texts.delete} PaymentReceipt_1.jpeg`);
  await attach(page, texts, texts.Payment_proof, 'clearer.jpg');
  await submit(page, texts);
  await closeDialog(page, texts);
  await isAt(page, 'DashboardDrawerScreen');
  expect((await resent()).slice(-2)).toEqual([
    ['DeleteFiles', expect.stringMatching(/^[\w-]+$/)],
    ['PaymentReceipt', 'FileName_1'],
  ]);

  await comesBack('880');
  await toShipping(page, texts);
  await press(page, texts.pay_now);
  await expect(page.getByText('472.5').last()).toBeVisible();
  await payFee(page, texts);

  await comesBack('1364');
  await toShipping(page, texts);
  // The first rejection is called off and must leave the order open, so that reject can be pressed
  // again; the second one is meant.
  for (const answer of [texts.cancel, texts.i_understood]) {
    await press(page, texts.reject);
    await press(page, answer);
  }
  await confirm(page, texts, texts.request_re_submited_complete_msg);
  // The first part holds the order's own values as pairs. Rejecting sends 1313 where accepting
  // sent 1312.
  expect((await resent())[0][1]).toContainEqual(['CustomerApproveStatus', 1313]);
});

test('a tap that had to fetch a new price shows it, and goes no further', async ({ page, texts, sandbox, signIn }) => {
  await signIn(COMPANY);
  const requestNumber = await orderForNursery(page, texts);
  // The saved order doesn't load on reopening, so the first tap on continue has to fetch it and
  // show the new price before anything is accepted.
  await sandbox.fault({ operation: 'GET_PANNEL_DATE', drop: true });
  await reopen(page, texts, sandbox, { requestNumber, internalStatusId: 1364 });
  await closeDialog(page, texts);
  await press(page, texts.continue);
  await expect(page.getByText(texts.new_price_omr)).toBeVisible();
  // Gives a wrong move to the next step time to happen. Checked at once, the page would still be
  // the right one either way.
  await page.waitForTimeout(500);
  await isAt(page, 'VemoOrderFullfillmentRequestDetailsScreen');
});

test('no order goes on without a price or its sites, and no site moves or changes unasked', async ({
  page,
  texts,
  sandbox,
  signIn,
}) => {
  await signIn(COMPANY);
  // Two calls fail: the one on opening and the one the first tap on continue makes. The third, on
  // the next tap, succeeds.
  await sandbox.fault({ operation: 'GET_PRICE_OF_BAG', drop: true, times: 2 });
  await sandbox.fault({ operation: 'NC_DROPDOWN', drop: true });
  await startService(page, texts, SERVICE);
  await expect(page.getByText(texts.vemo_price_missing)).toBeVisible();
  await press(page, texts.continue);
  await closeDialog(page, texts);
  await radio(page, 'Cheque').click();
  await field(page, texts.quantity_of_bags).fill('200');
  await expect(page.getByText(texts.vemo_price_missing)).toBeVisible();
  await press(page, texts.continue);
  // 200 bags at 1.2 make 240, and 12 of VAT give 252. The tap that fetched the price stays on this
  // step, so the total can be read.
  await expect(value(page, texts.total_price_withVAT)).toContainText('252.000');
  await sandbox.fault({ operation: 'GET_SHIP_TO_SITE', drop: true });
  await toShipping(page, texts);
  await expect(page.getByText(texts.details_not_loaded)).toBeVisible();
  // With no sites on the page this tap loads them, and the default one is chosen.
  await press(page, texts.submit);
  await expect(radio(page, /Main Store/)).toBeChecked();

  await sandbox.fault({ operation: 'UPDATE_SHIP_TO_SITE', statusCode: 605, data: { Status: '500' } });
  await pressIn(page, 'Nursery', texts.setDefault);
  await press(page, texts.yes);
  await expect(page.getByRole('alert').last()).toContainText(texts.vemo_address_refused);
  await sandbox.fault({ operation: 'UPDATE_SHIP_TO_SITE', data: null });
  await pressIn(page, 'Nursery', texts.setDefault);
  await press(page, texts.yes);
  // The button on the main store shows that it has ceased to be the default. It remains the site
  // chosen for this order, because nobody picked another.
  await expect(value(page, /Main Store/).getByRole('button', { name: texts.setDefault })).toBeVisible();
  await expect(radio(page, /Main Store/)).toBeChecked();

  await pressIn(page, 'Nursery', texts.edit);
  await field(page, texts.house_number).fill('14');
  // Longer than the wait before the device is looked for.
  await page.waitForTimeout(3000);
  await press(page, texts.update);
  await press(page, texts.yes);
  await closeDialog(page, texts);
  // The name now begins with the house number, which proves that the list shows the change.
  await expect(radio(page, /^14,/)).toBeChecked();
  // The site keeps its own place. The device's latitude, 23.5946, would mean that the wait above
  // had moved it.
  expect(await valuesOf(sandbox, 'UPDATE_SHIP_TO_SITE')).toMatchObject({ MapLocation: SEEB, Latitude: '23.6672' });
});

/**
 * Answers that mean there are no sites. They must be read as an empty list, neither as a failure
 * nor as something to iterate over blindly.
 */
const noSites = [null, '', {}, { CustomerDetails: null }, { CustomerDetails: '' }, { CustomerDetails: {} }];

test('who has no site adds one, which the order goes to', async ({ page, texts, sandbox, signIn }) => {
  await signIn(COMPANY);
  await startService(page, texts, SERVICE);
  await radio(page, 'Cheque').click();
  await field(page, texts.quantity_of_bags).fill('200');
  await sandbox.fault({ operation: 'GET_SHIP_TO_SITE', data: {} });
  await toShipping(page, texts);
  // Saves nothing: it opens the form and goes back, which makes the page fetch its sites again.
  // The fault is armed once the form is open, so that the return meets the given answer.
  const addSite = async (data: unknown) => {
    await press(page, texts.add_new_address);
    await isAt(page, 'VemoOrderFullfillmentLocationDetailsScreen');
    await sandbox.fault({ operation: 'GET_SHIP_TO_SITE', data });
    await press(page, texts.back);
    await isAt(page, 'VemoOrderFullfillmentShippingAddress');
  };
  for (const data of noSites) await addSite(data);
  // With two sites and no default there is nothing to decide by, so neither may be chosen.
  await addSite({ CustomerDetails: [{ MapLocation: 'Seeb' }, { MapLocation: 'Ruwi' }] });
  for (const name of ['Seeb', 'Ruwi']) await expect(radio(page, name)).not.toBeChecked();
  // A single site is chosen even though it is marked as not being the default, a mark that comes
  // as text and not as a boolean.
  await addSite({ CustomerDetails: [{ Location: '9', ElementId: 9, MapLocation: SEEB, DefaultAddress: 'false' }] });
  await expect(radio(page, SEEB)).toBeChecked();
  await submit(page, texts);
  await confirm(page, texts, texts.request_complete_msg);
  expect((await valuesOf(sandbox, 'NC_SINGLE_SUBMISSION')).ProcessData).toContain(SEEB);
});

test('a profile without addresses offers to add one', async ({ page, texts, sandbox, signIn }) => {
  await signIn(COMPANY);
  await isAt(page, 'DashboardDrawerScreen');
  for (const data of noSites) {
    await sandbox.fault({ operation: 'GET_BILLING_ADDRESS', data });
    await sandbox.fault({ operation: 'GET_SHIP_TO_SITE', data });
    await openScreen(page, 'VemoFullfillRequest');
    await press(page, texts.shipping_Address);
    await expect(button(page, texts.add_new_address)).toBeVisible();
    await press(page, texts.vemo_billing_addres.trim());
    // Offering to try again would mean that the empty answer was taken for a failed one.
    await expect(button(page, texts.try_again)).toBeHidden();
    await press(page, texts.back);
  }
});

test('a site that is nowhere is found by the device, also when it is changed', async ({
  page,
  texts,
  sandbox,
  signIn,
}) => {
  // The place is blank and there are no coordinates, so the position has to come from the device
  // although the site exists already.
  const item = { Location: '500203', ElementId: 900203, MapLocation: '', PostalCode: '111', Country: 'OM' };
  await signIn(COMPANY);
  await isAt(page, 'DashboardDrawerScreen');
  await openScreen(page, 'VemoOrderFullfillmentLocationDetailsScreen', { item });
  await expect(button(page, /Al Khuwair/)).toBeVisible();
  await press(page, texts.update);
  await press(page, texts.yes);
  await closeDialog(page, texts);
  expect(await valuesOf(sandbox, 'UPDATE_SHIP_TO_SITE')).toMatchObject({ Latitude: '23.5946', Country: 'OM' });
});

test('a customer without documents is led to the profile, where an expired one is refused', async ({
  page,
  phone,
  texts,
  sandbox,
  signIn,
}) => {
  await signIn('99223344');
  // The dashboard offers to add an account.
  await press(page, texts.cancel);
  await startService(page, texts, SERVICE);
  await expect(dialog(page)).toContainText(texts.vemo_missing_documents);
  await press(page, texts.ok);
  await press(page, texts.upload_documents);
  await attach(page, texts, texts.identity_card_number, 'card.jpg');
  // NEXT_YEAR - 3 lies two years before the current one, so the card has expired whatever the day.
  await pickDay(page, texts, texts.identity_card_number, NEXT_YEAR - 3);
  // Android's calendar doesn't offer such a day. The list of days says why not, and stays.
  if (!inBrowser && phone.os === 'android') await expect(page.getByLabel(texts.expiry_date)).toHaveValue('');
  else {
    await expect(dialog(page).getByRole('alert')).toContainText(texts.err_expiry_60_days);
    await page.keyboard.press('Escape');
  }
  await pickExpiry(page, texts, texts.identity_card_number);
  await press(page, texts.submit);
  await expect(dialog(page)).toContainText(texts.vemo_documents_uploaded);
  expect(await valuesOf(sandbox, 'UPLOAD_DOCUMENT_VEMO_PROFILE')).toMatchObject({
    IDCardExpiryDate: `${NEXT_YEAR}-10-11`,
  });
  // No price may be asked for as long as the documents are missing; the service stopped at the
  // message.
  expect(await sandbox.journal('GET_PRICE_OF_BAG')).toEqual([]);

  await closeDialog(page, texts);
  // As the system's back key does.
  await page.evaluate(() => globalThis.navigationForTests!.goBack());
  // Coming back is enough for the price to load, now that the documents are there, without
  // starting the service again.
  await expect(value(page, texts.price_per_bag)).toContainText('1.200');
});

test('a company changes its contact data, its addresses and its documents', async ({
  page,
  texts,
  sandbox,
  signIn,
}) => {
  test.slow();
  const save = async (message: string) => {
    await press(page, texts.submit);
    await expect(dialog(page)).toContainText(message);
    // The wait is set up before the tap that causes the reload, since an answer arriving in
    // between would be missed.
    const reloaded = page.waitForResponse(/ERPIntegration\/Get/);
    await press(page, texts.ok);
    await reloaded;
  };
  await signIn(COMPANY);
  await isAt(page, 'DashboardDrawerScreen');
  // Makes the first listing of the sites fail, which the tab shows later on, when try again is
  // pressed.
  await sandbox.fault({ operation: 'GET_SHIP_TO_SITE', drop: true });
  await openScreen(page, 'VemoFullfillRequest');

  await press(page, texts.request_details);
  await field(page, texts.requestin_person).fill('Maha');
  await save(texts.vemo_profile_updated);
  expect(await valuesOf(sandbox, 'UPDATE_USER')).toMatchObject({ CustomerName: 'Maha', PhoneNumber: '92444555' });

  await press(page, texts.vemo_billing_addres.trim());
  await press(page, texts.edit);
  await field(page, texts.vemo_billing_addres.trim()).fill('Box 77');
  await choosePlace(page, texts, souq(texts));
  await save(texts.vemo_billing_updated);
  await expect(page.getByText('Box 77')).toBeVisible();

  await press(page, texts.shipping_Address);
  await press(page, texts.try_again);
  await expect(page.getByRole('radio')).toHaveCount(2);
  // The change succeeds but the reload after it fails. The site must still move to the top as the
  // new default.
  await sandbox.fault({ operation: 'GET_SHIP_TO_SITE', drop: true });
  await pressIn(page, SEEB, texts.setasdefault);
  await press(page, texts.yes);
  await expect(page.getByRole('radio').first()).toHaveAccessibleName(SEEB);
  await pressIn(page, SEEB, texts.edit);
  await field(page, texts.way_number).fill('99');
  await save(texts.shipping_address_updated);
  // Editing another field must leave the default mark and the coordinates as they were.
  expect(await valuesOf(sandbox, 'UPDATE_SHIP_TO_SITE')).toMatchObject({
    WayNumber: '99',
    DefaultAddress: 'true',
    Latitude: '23.6672',
    ServiceCode: 'VEMO',
  });

  // The change is carried out and its answer lost. The list has to show the new default at the top
  // once the message is closed.
  await sandbox.fault({ operation: 'UPDATE_SHIP_TO_SITE', loseReply: true });
  await pressIn(page, 'Al Khoudh', texts.setasdefault);
  await press(page, texts.yes);
  await press(page, texts.ok);
  await expect(page.getByRole('radio').first()).toHaveAccessibleName(/Al Khoudh/);

  // The services fail to load with the form, which brings up a message. Opening the list later has
  // to ask again, or there would be nothing to pick.
  await sandbox.fault({ operation: 'NC_DROPDOWN', drop: true });
  await press(page, texts.add_new_address);
  await press(page, texts.ok);
  await field(page, texts.po_box_vemo).fill('133');
  await selectBox(page, texts.serviceTitle).click();
  await dialog(page).getByText('Central Lab').click();
  // The place found by the device becomes the site's address, and the site is looked for by that
  // name below.
  await expect(button(page, /Al Khuwair/)).toBeVisible();
  await save(texts.vemo_shipping_added);
  await press(page, texts.view_all);
  await expect(radio(page, /Al Khuwair/)).toBeVisible();
  expect(await valuesOf(sandbox, 'CREATE_SHIP_TO_SITE')).toMatchObject({
    ServiceCode: 'Central Lab',
    Postalcode: '133',
  });

  await press(page, texts.upload_documents);
  await press(page, `${texts.delete} MuncipalityApproval_1.pdf`);
  await attach(page, texts, texts.municipality_permit, 'permit.jpg');
  await pickExpiry(page, texts, texts.municipality_permit);
  // Meant for the reload that follows the upload. A refused look-up is still a response, so the
  // wait inside save ends.
  await sandbox.fault({ operation: 'GET_CUSTOMER', statusCode: 606 });
  await save(texts.vemo_documents_uploaded);
  // The whole upload in sequence. The text null marks a document without a new file, and the two
  // untouched expiry dates are checked by their shape alone.
  const upload = (MuncipalityApproval: string, DeleteFiles: unknown) =>
    Object.entries({
      CommercialRegister: 'null',
      MuncipalityApproval,
      ChamberCertificate: 'null',
      MunicipalityPermitExpiryDate: `${NEXT_YEAR}-10-11`,
      CommercialRegistrationExpiryDate: expect.stringMatching(/^\d{4}-/),
      ChamberCertificateExpiryDate: expect.stringMatching(/^\d{4}-/),
      ElementId: '5002',
      FamilyId: '76',
      DeleteFiles,
    });
  expect(await sandbox.received('UPLOAD_DOCUMENT_VEMO_PROFILE')).toEqual(
    upload('FileName_2', 'erp-1002-MuncipalityApproval'),
  );
  await expect(dialog(page)).toContainText(texts.err_msg_some_error_occurred);
  await closeDialog(page, texts);
  // Saves again after the failed reload, with nothing changed in between. The file and the
  // deletion have gone out already and must not be sent twice, hence null and an empty text.
  await save(texts.vemo_documents_uploaded);
  expect(await sandbox.received('UPLOAD_DOCUMENT_VEMO_PROFILE')).toEqual(upload('null', ''));
  await expect(page.getByText('MuncipalityApproval_1.jpeg', { exact: true })).toBeVisible();
});
