/*
 * Fills in and sends a vehicle complaint end to end against a sandbox, once for a signed-in
 * customer and, in each language, for a guest. Both tests type the same incident through one
 * helper and compare the recorded submission with one shared record, so a value changed in the
 * helper has to change in the record too. The clock is set first, because the incident's time is
 * checked against it.
 */
import type { Page } from '@playwright/test';

import { ANY_DAY, contact, processData, received, serviceParts } from '../support/forms';
import { enterOtp } from '../support/otp';
import { enterAsGuest, field, press, select, value } from '../support/page';
import { AL_KHUWAIR, deviceAt, placed } from '../support/places';
import { expect, inEachLanguage, test, type Texts } from '../support/test';
import { addPhoto, confirm, goOn, startService } from '../support/wizard';

test.use(deviceAt(AL_KHUWAIR));

const time = (page: Page, texts: Texts) => page.getByLabel(texts.incident_date_time);

async function describeIncident(page: Page, texts: Texts) {
  await field(page, texts.car_model).fill('Tanker 900');
  await field(page, texts.car_plate_number).fill('4512');
  await field(page, texts.car_code).fill('AB');
  // The pattern takes the option in English or in Arabic, because the guest test runs this helper
  // in each language.
  await select(page, texts.type_of_violation, /^(Wrong parking|وقوف خاطئ)$/);
  await time(page, texts).fill('2026-03-19T17:45');
  await field(page, texts.case_details).fill('It blocked my gate');
  // No place is picked in this helper. The coordinates expected below have to come from the device
  // position set at the top.
  await expect(placed(page, texts)).toBeVisible();
}

/**
 * The entries as they arrive: 2026-03-19T17:45 turns into 19/03/2026 05:45 PM.
 */
const incident = {
  SourceType: '381',
  CarModel: 'Tanker 900',
  CarPlateNumber: '4512',
  CarCode: 'AB',
  CaseDetails: 'It blocked my gate',
  IncidentDateTime: '19/03/2026 05:45 PM',
  ComplaintType: 'Red',
  Latitude: '23.5946',
  Longitude: '58.4303',
  TypeOfViolation: 1302,
};

test("a customer's complaint goes out, though its list failed at first", async ({ page, texts, sandbox, signIn }) => {
  await sandbox.setClock('2026-03-20T09:00:00');
  await signIn();
  await startService(page, texts, 'Vehicle Complaint');
  await expect(value(page, texts.customer_name)).toContainText('Salim');
  // Armed just before the step that should meet it. The helper can still pick a violation
  // afterwards, so the list has to recover.
  await sandbox.fault({ operation: 'NC_DROPDOWN', drop: true });
  await goOn(page, texts, texts.location_details);
  await expect(placed(page, texts)).toBeVisible();
  await describeIncident(page, texts);
  await expect(page.getByText('while you drive')).toBeVisible();
  // Two hours ahead of the sandbox clock. The message appears, and the complaint still goes out
  // with the earlier 05:45 PM.
  await time(page, texts).fill('2026-03-20T11:00');
  await expect(page.getByText(texts.err_msg_ahead_date_time_selected)).toBeVisible();
  await press(page, texts.continue);
  await confirm(page, texts, texts.your_complaint_successfully_registered);

  expect(await received(sandbox, 'NC_SINGLE_SUBMISSION')).toEqual([
    ...serviceParts('CMVHCMPL', { on: ANY_DAY }),
    processData({
      CustomerName: 'Salim Hamed Nasser Al Habsi',
      ...contact,
      Submittedby: '1001',
      ...incident,
    }),
    ['ProcessType', 'New'],
  ]);
});

inEachLanguage(() => {
  test("a guest's complaint goes out after the one-time password", async ({ page, texts, sandbox }) => {
    await sandbox.setClock('2026-03-20T09:00:00');
    await enterAsGuest(page, texts);
    await startService(page, texts, 'Vehicle Complaint');
    await field(page, texts.customer_name).fill('Amal');
    await field(page, texts.gsm_number).fill('91234567');
    await press(page, texts.continue);
    await press(page, texts.confirm);
    await describeIncident(page, texts);
    await addPhoto(page, texts, 'front.jpg');
    await addPhoto(page, texts, 'back.jpg');
    await press(page, texts.continue);
    expect((await enterOtp(page, sandbox, texts)).to).toContain('91234567');
    await expect(page.getByText(texts.your_complaint_successfully_registered)).toBeVisible();
    await confirm(page, texts, texts.your_complaint_number_is);

    // The spelling is the one expected on the wire, so correcting it here alone breaks the test.
    expect(await sandbox.received('GENERATE_OTP_ENCRYPTION')).toContainEqual(['type', 'Vehcle']);
    expect((await sandbox.journal('NC_SINGLE_SUBMISSION'))[0].authorization).toBeUndefined();
    // Order counts in this comparison: the photos follow the process type in the order they were
    // added.
    expect(await received(sandbox, 'NC_SINGLE_SUBMISSION')).toEqual([
      ...serviceParts('CMVHCMPL', { by: '', on: ANY_DAY }),
      processData({ CustomerName: 'Amal', GSMNumber: '91234567', EmailID: '', Submittedby: '', ...incident }),
      ['ProcessType', 'New'],
      ['PhotoMeternumb_1', 'front.jpg'],
      ['PhotoMeternumb_2', 'back.jpg'],
    ]);
  });
});
