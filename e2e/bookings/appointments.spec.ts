/*
 * Follows appointments through booking, moving and cancelling, for guests, a customer and a
 * company. The tests click their way from the tile or the menu to the form, then compare the
 * messages on the page with the requests the sandbox recorded. They share its prepared state: the
 * clock is set to TODAY before each test, AP-100005 is there to be moved, and the first new
 * booking becomes AP-100011. book and bookAsGuest stop once the form is confirmed, which leaves
 * the code, or the failure, to the caller.
 */
import type { Page } from '@playwright/test';

import { card, openFromTile, TODAY } from '../support/bookings';
import { enterOtp } from '../support/otp';
import { button, closeDialog, enterAsGuest, field, isAt, openTab, press, radio, select } from '../support/page';
import { COMPANY, expect, inEachLanguage, test, type Texts } from '../support/test';
import { ACCOUNT } from '../support/wizard';

/**
 * What the lists show in each language. The name is a pattern, since only its beginning is fixed
 * here.
 */
const names = {
  en: { governorate: 'Muscat', wilayat: 'Bawshar', branch: 'Al Ghubrah Branch', visit: 'Complaint', name: /^Salim/ },
  ar: { governorate: 'مسقط', wilayat: 'بوشر', branch: 'فرع الغبرة', visit: 'شكوى', name: /^سالم/ },
};

/**
 * Goes from the governorate over the wilayat to the branch. Tests that do not run in each language
 * pass no names and get the English ones.
 */
async function chooseBranch(page: Page, texts: Texts, { governorate, wilayat, branch } = names.en) {
  await select(page, texts.governorate, governorate);
  await select(page, texts.wilayath, wilayat, 'Sohar');
  await select(page, texts.branch, branch, 'Al Khoud Branch');
}

// Returning the promise makes each test wait until the clock is set, before any page is opened.
test.beforeEach(({ sandbox }) => sandbox.setClock(TODAY));

inEachLanguage((language) => {
  test('the day of an appointment that is being moved is in sight', { tag: '@browser' }, async ({ page, texts }) => {
    await enterAsGuest(page, texts);
    await openFromTile(page, texts, texts.appointment_booking, 'AP-100005');
    await press(page, texts.reschedule);
    const days = page.getByRole('radiogroup', { name: texts.date });
    // A ratio of 1 asks for the whole day to be in view; an edge of it would not do.
    await expect(days.getByRole('radio', { checked: true })).toBeInViewport({ ratio: 1 });
  });

  test('a customer books an appointment, finds it in the menu and cancels it', async ({
    page,
    sandbox,
    signIn,
    texts,
  }) => {
    // Triples the time limit, as this test goes through booking, menu and cancelling in one run.
    test.slow();
    const Lang = language.toUpperCase();
    await signIn();
    await openTab(page, texts.home);
    await openFromTile(page, texts, texts.appointment_booking);
    await chooseBranch(page, texts, names[language]);
    // The blanks on both sides make this match the day: a time such as 09:30 AM has a colon after
    // the 09.
    await radio(page, / 09 /).click();
    await expect(radio(page, '10:00 AM')).toBeDisabled();
    await radio(page, '09:30 AM').click();
    await press(page, texts.book_now);

    await expect(field(page, texts.full_name)).toHaveValue(names[language].name);
    // The name is prefilled. Its exact value is kept here, because FullName must be sent just as
    // the field showed it.
    const fullName = await field(page, texts.full_name).inputValue();
    // Four digits are enough for the page to offer the account, which is then picked by its full
    // number.
    await field(page, texts.account_number).fill('1207');
    await press(page, ACCOUNT);
    await select(page, texts.type_of_visit, names[language].visit);
    await field(page, texts.email_id).click();
    // An emptied address must still be sent, as an empty EmailID.
    await field(page, texts.email_id).clear();
    await press(page, texts.confirm);
    await expect(page.getByText('AP-100011')).toBeVisible();

    // Object.entries gives the pairs in the order written, so the order of the properties is part
    // of what is compared. Each operation is looked up on its own; which of them came first is not
    // checked.
    expect(await sandbox.received('GET_TIME_SLOT_FOR_APPOINTMENT')).toEqual(
      Object.entries({ branchID: '12', selectedDate: '2027-03-09' }),
    );
    expect(await sandbox.received('BLOCK_APPOINTMENT_SLOT')).toEqual(
      Object.entries({
        BranchID: '12',
        AppointmentDate: '2027-03-09',
        BranchwiseTimeslotID: '104',
        PreferredLang: Lang,
      }),
    );
    expect(await sandbox.received('CHECK_APPOINTMENT_BOOKED')).toEqual(
      Object.entries({
        AppointmentDate: '2027-03-09',
        BranchID: '12',
        BranchwiseTimeslotID: '104',
        AccountNumber: ACCOUNT,
        MobileNumber: '96899123456',
        PreferredLang: Lang,
      }),
    );
    // The id of the slot is spelled BranchWiseTimeSlotID here but BranchwiseTimeslotID in the two
    // requests above. The comparison minds capitals, so the spellings must not be levelled.
    expect(await sandbox.received('CREATE_APPT_LOGIN_USER')).toEqual(
      Object.entries({
        PreferredLang: Lang,
        FullName: fullName,
        MobileNumber: '96899123456',
        EmailID: '',
        AccountNumber: ACCOUNT,
        GovernorateID: '1',
        WilayatID: '101',
        BranchID: '12',
        BranchWiseTimeSlotID: '104',
        TypeofVisitID: '3',
        NotificationTypeID: '1',
        AppointmentTypeID: '',
        SystemSourceTypeID: '2',
        TokenNumber: '',
        AppointmentDate: '2027-03-09',
        AgentID: '',
        StartTime: '09:30 AM',
        EndTime: '10:00 AM',
      }),
    );
    const [create] = await sandbox.journal('CREATE_APPT_LOGIN_USER');
    // This request goes without an authorization although the customer is signed in, unlike the
    // one for the code at the end of the test.
    expect(create.authorization).toBeUndefined();
    // Just these four parts, which hold the customer's own details, carry a `plain` entry; a
    // further one would fail the comparison, as would another order.
    expect(create.parts.filter((part) => 'plain' in part).map(({ name }) => name)).toEqual([
      'FullName',
      'MobileNumber',
      'EmailID',
      'AccountNumber',
    ]);

    await press(page, texts.ok);
    await openTab(page, texts.home);
    await press(page, texts.menu);
    await press(page, texts.appointments);
    // Each card has its own cancel button, so the search is limited to the card with this number.
    await expect(card(page, 'AP-100004').getByRole('button', { name: texts.booking_cancel })).toBeDisabled();
    await card(page, 'AP-100011').getByRole('button', { name: texts.booking_cancel }).click();
    await press(page, texts.yes);
    const { code } = await enterOtp(page, sandbox, texts, 1);
    await expect(page.getByText(texts.your_appointment_has_cancelled)).toBeVisible();
    expect(await sandbox.received('MODIFY_APPOINTMENT_REQUEST')).toEqual(
      Object.entries({
        AppointUniqueNumber: 'AP-100011',
        Comments: '',
        SystemSourceTypeID: '2',
        UpdateType: 'CANCEL',
        PreferredLang: Lang,
        OTP: code,
        MobileNumber: '96899123456',
      }),
    );
    expect((await sandbox.journal('GENERATE_OTP_ENCRYPTION'))[0].authorization).toMatch(/^Bearer \w/);
  });
});

test('a guest moves an appointment, but only with its own number', async ({ page, sandbox, texts }) => {
  await enterAsGuest(page, texts);
  await openFromTile(page, texts, texts.appointment_booking, 'AP-100005');
  await press(page, texts.reschedule);
  // The appointment's present time is already chosen. Pressing on without a change must ask for a
  // slot rather than move the appointment to where it is.
  await expect(radio(page, '08:00 AM')).toBeChecked();
  await press(page, texts.reschedule);
  await expect(page.getByText(texts.select_slot)).toBeVisible();

  // The slot can still be chosen on the page; that it is taken shows only when the request for it
  // is answered. The dialog must leave the screen ready for another choice.
  await radio(page, '01:30 PM').click();
  await press(page, texts.reschedule);
  await expect(page.getByText('Somebody else has just taken this slot.')).toBeVisible();
  await closeDialog(page, texts);
  await radio(page, '11:00 AM').click();
  await press(page, texts.reschedule);

  await select(page, texts.type_of_visit, 'Complaint');
  await field(page, texts.full_name).fill('Salim');
  // Not the number the appointment was booked with, so it is refused before a code is asked for.
  await field(page, texts.gsm_number).fill('77001122');
  await press(page, texts.confirm);
  await expect(page.getByText(texts.booking_err_other_gsm)).toBeVisible();
  await field(page, texts.gsm_number).fill('99123456');
  await press(page, texts.confirm);
  await isAt(page, 'VerifyOtpScreen');
  // More than one heading may carry this text, and a locator with several matches would fail; the
  // last one is taken.
  await expect(page.getByRole('heading', { name: texts.appointment_rescedule }).last()).toBeVisible();
  const { code } = await enterOtp(page, sandbox, texts);
  await expect(page.getByText(texts.your_appointment_has_reschedule)).toBeVisible();

  // The number of the old appointment leads this request; for a new booking, as in the customer's
  // test, the field is absent and the date comes first.
  expect((await sandbox.received('CHECK_APPOINTMENT_BOOKED'))[0]).toEqual(['AppointmentReqNum', 'AP-100005']);
  // Only the last four fields are compared: the old number, the new half hour and the code.
  expect((await sandbox.received('CREATE_APPT_GUEST_USER')).slice(-4)).toEqual(
    Object.entries({ OldAppointmentUniqueID: 'AP-100005', StartTime: '11:00 AM', EndTime: '11:30 AM', OTP: code }),
  );
  // A guest has no accounts, so none may be asked for.
  expect(await sandbox.journal('GET_ACCOUNTS_SMR')).toEqual([]);
});

test('after a lost answer a guest finds the booking, and the entries behind it', async ({ page, sandbox, texts }) => {
  await enterAsGuest(page, texts);
  await openFromTile(page, texts, texts.appointment_booking);
  await chooseBranch(page, texts);
  // A slot is chosen on another day first, so that there is an old choice when loading the slots
  // of the 9th fails.
  await radio(page, / 08 /).click();
  await radio(page, '08:00 AM').click();
  await sandbox.fault({ operation: 'GET_TIME_SLOT_FOR_APPOINTMENT', drop: true });
  await radio(page, / 09 /).click();
  await expect(page.getByText(texts.booking_slots_not_loaded)).toBeVisible();
  // With the slots missing, this press must not book the 08:00 AM of the other day; the test goes
  // on to choose a slot on the same screen.
  await press(page, texts.book_now);
  await radio(page, '08:30 AM').click();
  // A dropped request and an empty answer are treated alike: a dialog comes up, and the chosen
  // slot stays, so the same button can be pressed again.
  for (const fault of [{ drop: true }, { data: null }]) {
    await sandbox.fault({ operation: 'BLOCK_APPOINTMENT_SLOT', ...fault });
    await press(page, texts.book_now);
    await closeDialog(page, texts);
  }
  await press(page, texts.book_now);

  await select(page, texts.type_of_visit, 'Complaint');
  await field(page, texts.full_name).fill('Maha');
  await field(page, texts.gsm_number).fill('77001122');
  // Unlike a dropped request, this one is carried out and only its reply goes missing: the booking
  // turns up in the list below.
  await sandbox.fault({ operation: 'CREATE_APPT_GUEST_USER', loseReply: true });
  // The double click must not ask for two codes; the journal is counted at the end.
  await button(page, texts.confirm).dblclick();
  await enterOtp(page, sandbox, texts);
  await expect(page.getByRole('dialog').last()).toContainText(texts.unanswered_booking);
  await press(page, texts.appointments);
  await expect(card(page, 'AP-100011')).toContainText('09 Mar 2027');
  // The form lies behind the list that the dialog opened, and must still hold its entries.
  await press(page, texts.back);
  await expect(field(page, texts.full_name)).toHaveValue('Maha');
  expect(await sandbox.journal('GENERATE_OTP_ENCRYPTION')).toHaveLength(1);
});

/**
 * Needs a page that shows the tiles, and ends with the form confirmed but no code entered. The
 * name and number are filled in over whatever the form offers, so it serves guests and signed-in
 * customers alike.
 */
async function book(page: Page, texts: Texts, gsmNumber: string) {
  await openFromTile(page, texts, texts.appointment_booking);
  await chooseBranch(page, texts);
  await radio(page, / 09 /).click();
  await radio(page, '08:30 AM').click();
  await press(page, texts.book_now);
  await select(page, texts.type_of_visit, 'Complaint');
  await field(page, texts.full_name).fill('Maha');
  await field(page, texts.gsm_number).fill(gsmNumber);
  await press(page, texts.confirm);
}

async function bookAsGuest(page: Page, texts: Texts, gsmNumber: string) {
  await enterAsGuest(page, texts);
  await book(page, texts, gsmNumber);
}

test('a booking that is answered with nothing may have been made', async ({ page, sandbox, texts }) => {
  // Set ahead of the whole booking; it takes effect only at the last request, after the code.
  await sandbox.fault({ operation: 'CREATE_APPT_GUEST_USER', data: null });
  await bookAsGuest(page, texts, '77001122');
  await enterOtp(page, sandbox, texts);
  await expect(page.getByRole('dialog').last()).toContainText(texts.unanswered_booking);
});

test("the number in a company's profile moves no appointment without its code", async ({
  page,
  sandbox,
  signIn,
  texts,
}) => {
  // The booking is made as a guest with the number that the company's profile also holds, so the
  // later sign-in meets an appointment that it did not make itself.
  await bookAsGuest(page, texts, '99222333');
  await enterOtp(page, sandbox, texts);
  await expect(page.getByText('AP-100011')).toBeVisible();

  await signIn(COMPANY);
  await openTab(page, texts.home);
  await openFromTile(page, texts, texts.appointment_booking, 'AP-100011');
  await press(page, texts.reschedule);
  await radio(page, '11:00 AM').click();
  await press(page, texts.reschedule);
  await select(page, texts.type_of_visit, 'Complaint');
  // The number is left as the form offers it. Being signed in is not enough here: the code has to
  // be asked for before the request that moves the appointment goes out.
  await press(page, texts.confirm);
  await isAt(page, 'VerifyOtpScreen');
  expect(await sandbox.journal('CREATE_APPT_LOGIN_USER')).toEqual([]);
  await enterOtp(page, sandbox, texts);
  await expect(page.getByText(texts.your_appointment_has_reschedule)).toBeVisible();
});

test('a company moves an appointment of its own list to another number', async ({ page, sandbox, signIn, texts }) => {
  await signIn(COMPANY);
  await openTab(page, texts.home);
  await book(page, texts, '77001122');
  await enterOtp(page, sandbox, texts);
  await expect(page.getByText('AP-100011')).toBeVisible();
  await press(page, texts.ok);
  await openTab(page, texts.home);
  await press(page, texts.menu);
  await press(page, texts.appointments);
  await card(page, 'AP-100011').getByRole('button', { name: texts.reschedule }).click();
  await radio(page, '11:00 AM').click();
  await press(page, texts.reschedule);
  await select(page, texts.type_of_visit, 'Complaint');
  // Differs from the 77001122 of the booking. A guest is refused for this, but the company opened
  // the appointment from its own list, so a code is asked for instead.
  await field(page, texts.gsm_number).fill('77001133');
  await press(page, texts.confirm);
  await enterOtp(page, sandbox, texts, 2);
  await expect(page.getByText(texts.your_appointment_has_reschedule)).toBeVisible();
  // One check for the booking and one for the move.
  expect(await sandbox.journal('CHECK_OTP_VALIDATION_REQUIRED')).toHaveLength(2);
});
