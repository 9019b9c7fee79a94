/*
 * Walks through booking, moving, cancelling and rating a wetland visit, with a sandbox in place of
 * the server. A test taps its way through the screens, then reads from the sandbox which requests
 * went out and with which values. Places are held on the way: updating the number of visitors
 * takes a numbered hold, and stepping back, changing the number or leaving gives it up. Faults are
 * set in the sandbox before the step that sends the request, since they apply to requests still to
 * come. The clock is set before each test because the calendar, the slots and the expected dates
 * depend on it.
 */
import type { Page } from '@playwright/test';

import { card, openFromTile, TODAY } from '../support/bookings';
import { enterOtp } from '../support/otp';
import {
  button,
  checkbox,
  closeDialog,
  enterAsGuest,
  field,
  isAt,
  openTab,
  press,
  radio,
  select,
  value,
} from '../support/page';
import { openScreen } from '../support/screens';
import { COMPANY, expect, test, type Texts } from '../support/test';

/**
 * These are the accessible names of the slot radios, so they must match the drawn text exactly.
 * The start and end times in the guest request come from the chosen slot: NOON gives 10:30 AM and
 * 12:30 PM.
 */
const MORNING = '08:00 AM to 10:00 AM';
const NOON = '10:30 AM to 12:30 PM';

/**
 * Asks for places and waits until the page shows what is left, so the hold is complete before the
 * next step. In these tests count and left add up to 25: holding 5 leaves 20, holding 18 leaves 7.
 * The whole text is compared, label included, so a leftover digit would fail.
 */
async function holdPlaces(page: Page, texts: Texts, count: string, left: string) {
  await field(page, texts.no_of_visitores).fill(count);
  await press(page, texts.update);
  await expect(value(page, texts.avail_visitors)).toHaveText(texts.avail_visitors + left);
}

test.beforeEach(({ sandbox }) => sandbox.setClock(TODAY));

test('a guest books a visit for a class on a day of the calendar', async ({ page, sandbox, texts }) => {
  test.slow();
  // Flattens the journal of releases into one list, oldest first. A release carries a single part,
  // the number of the hold, so the list reads as the holds given up so far.
  const released = async () =>
    (await sandbox.journal('WETLAND_UPDATE_APPOINTMENT_BLOCK')).flatMap(({ parts }) => parts);
  await enterAsGuest(page, texts);
  await openFromTile(page, texts, texts.al_tormel_wet_land);
  await press(page, texts.select_date);
  // Nothing is chosen yet, so the step cannot be left. The next check shows that a day can be on
  // the calendar and still not be open for booking.
  await expect(button(page, texts.continue)).toBeDisabled();
  await expect(radio(page, 'Mon 15 Mar 2027')).toBeDisabled();
  await press(page, texts.booking_next_month);
  await radio(page, 'Tue 06 Apr 2027').click();
  await press(page, texts.continue);
  await radio(page, MORNING).click();
  await press(page, texts.book_now);

  await holdPlaces(page, texts, '5', '20');
  await field(page, texts.booking_visitor_name).fill('Al Noor School');
  await radio(page, texts.yes).click();
  await field(page, texts.contact_name).fill('Maha');
  await page.keyboard.press('Enter');
  await field(page, texts.gsm_number).fill('77001122');
  // Stepping back must give up the first hold but keep the form. The name, the contact and the
  // phone number are not typed again below, yet the final request has to contain them.
  await press(page, texts.previous);
  await expect(radio(page, MORNING)).toBeChecked();
  expect(await released()).toMatchObject([{ name: 'Pi_Id', value: '7001' }]);
  await radio(page, NOON).click();
  await press(page, texts.book_now);

  await select(page, texts.visit_type, 'School Visit');
  await select(page, texts.student_age, '10 to 13 years');
  // The 5 places held before are free again, so 20 of 25 leaves 5. Had the first hold still
  // counted, 20 would have left none.
  await holdPlaces(page, texts, '20', '5');
  // The number is changed without pressing update, so the hold is still for 20 while the field
  // says 18. Confirming must be refused until the two agree, which the next hold brings about.
  await field(page, texts.no_of_visitores).fill('18');
  await press(page, texts.confirm);
  await expect(page.getByText(texts.err_verify_number_of_visitors)).toBeVisible();
  await holdPlaces(page, texts, '18', '7');
  await field(page, texts.remarks).fill('One wheelchair');
  await press(page, texts.confirm);
  // The code is kept because the booking request further down must carry this same one.
  const { code } = await enterOtp(page, sandbox, texts);
  await expect(page.getByText('WL-100011')).toBeVisible();

  // The sandbox gives the parts of the latest request as pairs of name and value. Object.entries
  // keeps the order in which the keys are written, so these comparisons check the order of the
  // parts as well as their values.
  expect(await sandbox.received('GET_WET_LAND_APPT_DATES')).toEqual([['BranchId', '90']]);
  expect(await sandbox.received('GET_WET_LAND_APPT_CALENDAR_DATES')).toEqual(
    Object.entries({ branchID: '90', fromDate: '2027-03-08', type: 'GetWetlandDisplayDatesCalender' }),
  );
  // Three holds were asked for, and this is the last, for 18 visitors. The day is written as 06
  // Apr 2027 here but as 2027-04-06 in the two booking requests, so the formats must not be
  // merged.
  expect(await sandbox.received('GET_WETLAND_BLOCK_SLOT')).toEqual(
    Object.entries({
      AppointmentDate: '06 Apr 2027',
      BranchID: '90',
      BranchwiseTimeslotID: '202',
      PreferredLang: 'EN',
      NoOfVisitors: '18',
    }),
  );
  // The phone number was typed as 77001122 and goes out with 968 in front. A guest without an
  // e-mail address sends 0 for it, and an empty account number.
  expect(await sandbox.received('WET_LAND_APPOINTMENT_BOOK')).toEqual(
    Object.entries({
      BranchID: '90',
      AppointmentDate: '2027-04-06',
      BranchwiseTimeslotID: '202',
      PreferredLang: 'EN',
      AccountNumber: '',
      MobileNumber: '96877001122',
      Email: '0',
    }),
  );
  // Ties the earlier steps together: the slot is the one chosen after going back, the number of
  // visitors is the corrected one, and BlockID 7003 is the third hold, after 7001 and 7002.
  expect(await sandbox.received('WETLAND_APPOINTMENT_GUEST_USER')).toEqual(
    Object.entries({
      PreferredLang: 'EN',
      FullName: 'Al Noor School',
      MobileNumber: '96877001122',
      EmailID: '0',
      AccountNumber: '',
      GovernorateID: '1',
      WilayatID: '101',
      BranchID: '90',
      BranchWiseTimeSlotID: '202',
      VisitReason: '1',
      NotificationTypeID: '1',
      AppointmentTypeID: '1',
      SystemSourceTypeID: '2',
      TokenNumber: '',
      AppointmentDate: '2027-04-06',
      AgentID: '',
      StartTime: '10:30 AM',
      EndTime: '12:30 PM',
      OTP: code,
      Remarks: 'One wheelchair',
      ContactName: 'Maha',
      IsResidentOfOman: 'Y',
      NoOfVisitors: '18',
      BlockID: '7003',
      StudentAgeGroup: '2',
    }),
  );
  await press(page, texts.ok);
  // Closing the message gives up the last hold too. The list must have exactly these three entries
  // in this order, so a hold released twice or left behind fails. It is polled because the release
  // may reach the journal after the tap.
  await expect.poll(released).toMatchObject([{ value: '7001' }, { value: '7002' }, { value: '7003' }]);
});

test('a calendar that failed to come begins with the first day again, whatever was picked without it', async ({
  page,
  sandbox,
  texts,
}) => {
  // The first two calendar requests get no reply, so a day is picked from what the page can offer
  // without it. When the calendar does arrive, its request must start at 2027-03-08 and not at the
  // picked 23 March.
  await sandbox.fault({ operation: 'GET_WET_LAND_APPT_CALENDAR_DATES', drop: true, times: 2 });
  await enterAsGuest(page, texts);
  await openFromTile(page, texts, texts.al_tormel_wet_land);
  await press(page, texts.select_date);
  await radio(page, 'Tue 23 Mar 2027').click();
  await press(page, texts.continue);
  await press(page, texts.select_date);
  await expect(radio(page, 'Mon 15 Mar 2027')).toBeDisabled();
  expect(Object.fromEntries(await sandbox.received('GET_WET_LAND_APPT_CALENDAR_DATES')).fromDate).toBe('2027-03-08');
});

test('a visitor from abroad moves a visit with more people, and cancels it by e-mail', async ({
  page,
  sandbox,
  texts,
}) => {
  test.slow();
  await enterAsGuest(page, texts);
  await openFromTile(page, texts, texts.al_tormel_wet_land, 'WL-100010');
  await press(page, texts.reschedule);
  // The visit already has the morning slot, so choosing it again is answered with a message
  // instead of a move.
  await radio(page, MORNING).click();
  await press(page, texts.reschedule);
  await expect(page.getByText(texts.booking_same_slot)).toBeVisible();
  await radio(page, NOON).click();
  await press(page, texts.reschedule);
  // 21 is 25 less 4, and holding 6 then leaves 19, not 15. The new number replaces the earlier one
  // and is not added to it.
  await expect(value(page, texts.avail_visitors)).toContainText('21');
  await holdPlaces(page, texts, '6', '19');
  await press(page, texts.confirm);
  expect(await enterOtp(page, sandbox, texts)).toMatchObject({ to: 'birders@example.com' });
  await expect(page.getByText(texts.your_appointment_has_reschedule)).toBeVisible();
  // Only the parts that matter to a move are compared, in any order. Without a phone number the
  // request sends 0 and reaches the visitor by e-mail, and the old number of the visit says which
  // one is being moved.
  expect(Object.fromEntries(await sandbox.received('WETLAND_APPOINTMENT_GUEST_USER'))).toMatchObject({
    FullName: 'Northern Birders Club',
    MobileNumber: '0',
    EmailID: 'birders@example.com',
    NotificationTypeID: '2',
    OldAppointmentUniqueID: 'WL-100010',
    NoOfVisitors: '6',
  });

  await press(page, texts.ok);
  // The moved visit has a new number, so the cancellation looks for WL-100011 and no longer for
  // WL-100010.
  await openFromTile(page, texts, texts.al_tormel_wet_land, 'WL-100011');
  await card(page, 'WL-100011').getByRole('button', { name: texts.cancel }).click();
  await expect(button(page, texts.yes)).toBeDisabled();
  await select(page, texts.cancel_reason, 'Weather');
  await press(page, texts.yes);
  const { code } = await enterOtp(page, sandbox, texts, 2);
  await expect(page.getByText(texts.your_appointment_has_cancelled)).toBeVisible();
  // The part called MobileNumber holds the e-mail address here, because that is where the code was
  // sent.
  expect(await sandbox.received('GET_WET_LAND_CANCEL_APPOINTMENT')).toEqual(
    Object.entries({
      AppointUniqueNumber: 'WL-100011',
      CancelTypeID: '2',
      Comments: '',
      SystemSourceTypeID: '2',
      UpdateType: 'CANCEL',
      PreferredLang: 'EN',
      IsResidentOfOman: 'N',
      OTP: code,
      MobileNumber: 'birders@example.com',
    }),
  );
});

test('a visit of their own that names neither contact nor visitors is moved by the contact of the profile', async ({
  page,
  sandbox,
  signIn,
  texts,
}) => {
  // The record has no number of visitors and no phone number, so the form must get the phone
  // number elsewhere and ask for the visitors. The spreads only group the fields; the result is
  // one flat object.
  const visit = {
    AppointmentUniqueID: 'WL-100009',
    AppointmentDate: '2027-03-17T00:00:00',
    ...{ StartTime: '08:00 AM', EndTime: '10:00 AM', BranchID: 90, VisitTypeID: 4 },
    ...{ IsUpcoming: 1, CancelBooking: 0, IsResidentOfOman: 'Y', FullName: 'Salim', ContactName: 'Salim' },
  };
  await signIn();
  await isAt(page, 'DashboardDrawerScreen');
  await openScreen(page, 'AppointmentBookingHistory');
  await sandbox.fault({ operation: 'GET_WET_LAND_BOOK_HISTORY', data: [visit] });
  await openTab(page, texts.al_tormel_wet_land);
  await press(page, texts.reschedule);
  await radio(page, NOON).click();
  await press(page, texts.reschedule);
  await expect(field(page, texts.gsm_number)).toHaveValue('99123456');
  // No number of visitors came with the visit, so confirming is refused until places are held. The
  // phone number from the profile is enough for the code, which goes to it with 968 in front.
  await press(page, texts.confirm);
  await expect(page.getByText(texts.err_verify_number_of_visitors)).toBeVisible();
  await holdPlaces(page, texts, '4', '21');
  await press(page, texts.confirm);
  expect(await enterOtp(page, sandbox, texts)).toMatchObject({ to: '96899123456' });
  await expect(page.getByText(texts.your_appointment_has_reschedule)).toBeVisible();
});

test('a customer rates a visit, and the history shows the rating', async ({ page, sandbox, signIn, texts }) => {
  await signIn();
  await openTab(page, texts.home);
  await press(page, texts.menu);
  await press(page, texts.appointments);
  // Opening the tab asks for the history again, and a fault serves one request. So the three
  // openings show a failed reply, an empty one and then the real list, with different words for
  // failed and empty.
  await sandbox.fault({ operation: 'GET_WET_LAND_BOOK_HISTORY', statusCode: 606 });
  await openTab(page, texts.al_tormel_wet_land);
  await expect(page.getByText(texts.booking_list_not_loaded)).toBeVisible();
  await sandbox.fault({ operation: 'GET_WET_LAND_BOOK_HISTORY', data: null });
  await openTab(page, texts.al_tormel_wet_land);
  await expect(page.getByText(texts.no_data_found)).toBeVisible();
  await openTab(page, texts.al_tormel_wet_land);
  await expect(card(page, 'WL-100008').getByRole('button', { name: texts.reschedule })).toBeDisabled();
  await openTab(page, texts.history);
  await press(page, texts.give_feedback);

  await expect(radio(page, 'Very Good')).toBeVisible();
  await press(page, texts.continue);
  await expect(page.getByText(texts.err_select_any_one_checkbox)).toBeVisible();
  await radio(page, 'Very Good').click();
  // Each pass first leaves the question answered before it, then ticks an option on the next one.
  // The last option also has a text field under the same name, filled after the loop.
  for (const option of ['This app', 'The birds', 'Facilities (which?)']) {
    await press(page, texts.continue);
    await checkbox(page, option).click();
  }
  await field(page, 'Facilities (which?)').fill('Drinking water');
  await press(page, texts.continue);
  await field(page, 'What will you remember of your visit?').fill('Flamingos');
  await press(page, texts.submit);
  await isAt(page, 'WetlandFeebackSucess');

  const [lang, [name, json]] = await sandbox.received('SUBMIT_WETLAND_FEEDBACK');
  expect([lang, name]).toEqual([['Lang', 'EN'], 'JsonSlotData']);
  // Drops the first three values of each answer and joins the rest, so the order of the keys
  // matters. A code with the text Drinking water becomes "SCR04-3 Drinking water"; an empty text
  // leaves a space that trim removes, as in SCR05-2, which was left blank.
  expect(JSON.parse(json).map((answer: object) => Object.values(answer).slice(3).join(' ').trim())).toEqual([
    'SCR01-1',
    'SCR02-4',
    'SCR03-1',
    'SCR04-3 Drinking water',
    'SCR05-1 Flamingos',
    'SCR05-2',
  ]);
  await press(page, texts.ok);
  await openTab(page, texts.history);
  await expect(card(page, 'WL-100007')).toContainText(texts.very_good);
  await press(page, texts.back);
  await isAt(page, 'DashboardDrawerScreen');
});

test('the slots of a day that is no longer chosen are dropped, and the way home frees the places', async ({
  page,
  sandbox,
  signIn,
  texts,
}) => {
  await signIn(COMPANY);
  await openTab(page, texts.home);
  await press(page, texts.more);
  await openFromTile(page, texts, 'Wetland Visit');
  // The slots of 8 March come three seconds late. Waiting for that request in the journal makes
  // sure the delay falls on it and not on the request for 9 March, which is chosen next.
  await sandbox.fault({ operation: 'GET_WET_LANDTIME_SLOT', delayMs: 3000 });
  await radio(page, 'Mon 08 Mar 2027').click();
  await expect.poll(() => sandbox.journal('GET_WET_LANDTIME_SLOT')).toHaveLength(1);
  // As a tap that came before the loading dialog.
  await page.getByLabel('Tue 09 Mar 2027').dispatchEvent('click');
  await radio(page, NOON).click();
  await press(page, texts.book_now);

  await expect(value(page, texts.booking_visitor_name)).toContainText('Green Valley Trading');
  await field(page, texts.no_of_visitores).fill('.5');
  await expect(button(page, texts.update)).toBeDisabled();
  await field(page, texts.no_of_visitores).fill('5');
  // Neither a text nor null is a hold, so both end in a dialog and the page still shows 25 places.
  // The attempt after them succeeds and gets the number 7001, the only one to release on the way
  // home.
  for (const data of ['Try later', null]) {
    await sandbox.fault({ operation: 'GET_WETLAND_BLOCK_SLOT', data });
    await press(page, texts.update);
    await closeDialog(page, texts);
    await expect(value(page, texts.avail_visitors)).toHaveText(`${texts.avail_visitors}25`);
  }
  await holdPlaces(page, texts, '5', '20');
  expect((await sandbox.received('GET_WETLAND_BLOCK_SLOT'))[0]).toEqual(['AppointmentDate', '09 Mar 2027']);
  await button(page, texts.home).dispatchEvent('click');
  await expect.poll(() => sandbox.received('WETLAND_UPDATE_APPOINTMENT_BLOCK')).toEqual([['Pi_Id', '7001']]);
});

test('dates that did not come are told of, and reasons that did not come are asked for again', async ({
  page,
  sandbox,
  texts,
}) => {
  await enterAsGuest(page, texts);
  await sandbox.fault({ operation: 'GET_WET_LAND_APPT_DATES', drop: true });
  await openFromTile(page, texts, texts.al_tormel_wet_land);
  await expect(page.getByText(texts.details_not_loaded)).toBeVisible();
  await press(page, texts.back);

  // The reasons fail while the list of visits opens. Tapping cancel must ask for them again, as
  // the select would otherwise have no reason to offer and the yes button would stay disabled.
  await sandbox.fault({ operation: 'GET_WET_LAND_CANCEL_REASON', statusCode: 606 });
  await openFromTile(page, texts, texts.al_tormel_wet_land, 'WL-100009');
  await closeDialog(page, texts);
  await card(page, 'WL-100009').getByRole('button', { name: texts.cancel }).click();
  await select(page, texts.cancel_reason, 'Weather');
  await expect(button(page, texts.yes)).toBeEnabled();
});

test('a visit whose day has begun since its card was drawn is not moved', async ({ page, texts }) => {
  await enterAsGuest(page, texts);
  await openFromTile(page, texts, texts.al_tormel_wet_land, 'WL-100010');
  const reschedule = card(page, 'WL-100010').getByRole('button', { name: texts.reschedule });
  await expect(reschedule).toBeEnabled();
  // Moves the clock of the page without running its timers, so the card is still drawn with an
  // enabled button. The tap itself has to compare the dates again, disable the button and stay on
  // the screen.
  await page.clock.setSystemTime(new Date('2027-03-20T00:01:00'));
  await reschedule.dispatchEvent('click');
  await expect(reschedule).toBeDisabled();
  await isAt(page, 'AppointmentBookingHistory');
});
