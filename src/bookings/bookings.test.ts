/*
 * Checks the booking code without a server: days, histories, form checks, the hold of places and
 * the survey. The fixtures at the top are shared; row takes overrides, so a case names just the
 * fields it is about. The hold runs against a fake screen that collects its calls, and a test
 * plays the server by answering the latest one, so the order of updates, answers and closings is
 * what these tests are about.
 */
import dayjs from 'dayjs';

import type { AppointmentHistoryRow as Row, WetlandTimeSlot } from '@/app/replies/bookings';
import { emptyUser, UserManager } from '@/app/session/UserManager';
import { setLanguage, Strings, type TextKey } from '@/app/texts/Strings';
import { firstFault } from '@/ui/forms/checks';
import type { ServerCall } from '@/ui/screen/serverCall';

import { localDate, SHOWN_DATE, wholeDay } from './common/dates';
import type { WetlandBookingItem } from './common/items';
import { awaitsFeedback, ratingOf } from './common/records';
import { branchChecks } from './details/branchEntries';
import { VisitorHold } from './details/VisitorHold';
import { entriesOf, wetlandChecks, wetlandCreateForm, type WetlandEntries } from './details/wetlandEntries';
import { branchHistory, canCancel, listsOf, statusClassOf, wetlandHistory } from './history/histories';
import { isOpen, openDaysOf, weeksOf } from './picker/calendar';
import { choose, noAnswers, remark, surveyForm } from './survey/answers';

const names = { GovernorateEn: '', GovernorateAr: '', VillayatEn: '', VillayatAr: '', StatusEn: '', StatusAr: '' };
const place = { BranchID: 90, BranchNameEn: '', BranchNameAr: '', BranchAddress: '', WilayatID: 101 };
const school = { VisitTypeID: 1, VisitTypeEn: 'School', VisitTypeAr: '' };

/**
 * The overrides are spread last so that they win. The date lies far ahead, which keeps a case from
 * depending on the day the tests run unless it sets its own date.
 */
const row = (more: Partial<Row> = {}): Row => ({
  ...names,
  ...place,
  ...school,
  AppointmentUniqueID: 7,
  AppointmentDate: '2099-03-09T00:00:00',
  StartTime: '08:00 AM',
  EndTime: '10:00 AM',
  GovernorateID: 1,
  VillayatID: 101,
  FullName: 'Al Noor School',
  MobileNumber: '96899123456',
  IsResidentOfOman: 'Y',
  NoofVisitors: 18,
  Age_Group: 2,
  ...more,
});

const slot: WetlandTimeSlot = {
  ...place,
  GovernorateID: 1,
  BranchWiseSlotID: 202,
  TimeSlotStart: '10:30 AM',
  EndTime: '12:30 PM',
  AppointmentDate: '2099-03-10T00:00:00',
  IsActive: 1,
  AppointmentBalance: 25,
};

const item: WetlandBookingItem = {
  selectedBranch: place,
  selectedTimeSlot: slot,
  arrayOfVisitReasons: [],
  arrayOfStudentAge: [],
  arrayOfNotificaitonType: [],
};

describe('days', () => {
  test('are read in English and shown in Arabic', async () => {
    // The direction flag and the texts are switched separately, and both are put back at the end,
    // as later tests share them.
    const isArabic = jest.spyOn(UserManager, 'isLangRTL').mockReturnValue(true);
    await setLanguage('ar');
    expect(wholeDay('2027-10-04T00:00:00')).toBe(`${Strings.weekday_Mon} 04 ${Strings.month_October} 2027`);
    expect(localDate('09 May 2027', SHOWN_DATE, SHOWN_DATE)).toBe(`09 ${Strings.month_May} 2027`);
    isArabic.mockRestore();
    await setLanguage('en');
  });

  test('are open within the calendar, unless the server closes them', () => {
    // The 5th has no entry and still counts as open, between the first and last entries. The 1st
    // and the days from the 7th lie outside them and are closed. FULL leaves a day open, WO and
    // SNA do not.
    const statuses = { '02': 'AVL', '03': 'WO', '04': 'SNA', '06': 'FULL' };
    const days = openDaysOf(
      Object.entries(statuses).map(([day, CalendarStatus]) => ({
        CalendarDate: `2027-04-${day}T00:00:00`,
        CalendarStatus,
      })),
    );
    expect(
      weeksOf('2027-04-01')
        .flat()
        .filter((day) => day && isOpen(day, days)),
    ).toEqual(['2027-04-02', '2027-04-05', '2027-04-06']);
    // 1 May 2027 is a Saturday and the weeks begin on Sunday, so the first week starts with an
    // empty string, the next with the 2nd.
    expect(weeksOf('2027-05-01').map((week) => week[0].slice(8))).toEqual(['', '02', '09', '16', '23', '30']);
  });
});

describe('the history', () => {
  // Numbers and numeric strings both count. Ids 4 and 6, with null and 2, are expected in neither
  // list.
  const flags: [number, Row['IsUpcoming']][] = [
    [5, 1],
    [10, '1'],
    [7, 1],
    [2, 0],
    [3, '0'],
    [4, null],
    [6, 2],
  ];
  const rows = flags.map(([AppointmentUniqueID, IsUpcoming]) => row({ AppointmentUniqueID, IsUpcoming }));

  // The branch history turns the upcoming rows round and leaves the past ones as they came. The
  // wetland history puts the highest id first in both lists; 10 before 7 shows that ids are
  // compared as numbers, not as text.
  test.each([
    [branchHistory, [7, 10, 5], [2, 3], 'neutral'],
    [wetlandHistory, [10, 7, 5], [3, 2], 'positive'],
  ])('orders and classes each kind in its own way (%#)', (history, upcoming, past, confirmed) => {
    const lists = Object.values(listsOf(history, rows));
    expect(lists.map((list) => list.map((one) => one.AppointmentUniqueID))).toEqual([upcoming, past]);
    expect(statusClassOf(history, row({ StatusEn: 'Confirmed' }))).toBe(confirmed);
  });

  // A flag of 0 or '0' permits cancelling, while null refuses it just as 1 does. The last row is
  // dated today, which the branch still accepts and the wetland does not.
  test.each<[Partial<Row>, boolean, boolean]>([
    [{ CancelBooking: '0' }, true, true],
    [{ CancelBooking: 1 }, false, false],
    [{ CancelBooking: null }, false, false],
    [{ CancelBooking: 0, AppointmentDate: dayjs().format('YYYY-MM-DDT00:00:00') }, true, false],
  ])('%j can be cancelled: at a branch %p, at the wetland %p', (more, ...expected) => {
    expect([branchHistory, wetlandHistory].map((history) => canCancel(history, row(more)))).toEqual(expected);
  });

  // A mobile number wins over the email address and gets its country code; the address steps in
  // when the number is null.
  test.each<[Partial<Row>, string]>([
    [{ MobileNumber: '99123456', EmailId: 'a@example.com' }, '96899123456'],
    [{ MobileNumber: null, EmailId: 'a@example.com' }, 'a@example.com'],
    [{ MobileNumber: '' }, ''],
  ])('the visit %j is reached at %p', (more, contact) => expect(wetlandHistory.contactOf(row(more))).toBe(contact));

  test.each<[Partial<Row>, string]>([
    [{}, '08:00 AM  to 10:00 AM'],
    [{ EndTime: null }, '08:00 AM'],
  ])('the visit %j was from %p', (more, time) => expect(wetlandHistory.receiptOf(row(more)).time).toBe(time));

  // The status has to be the number 3, as '3' offers no survey, whereas the feedback flag may be
  // text. A completed survey without a code is rated unsatisfactory.
  test.each<[Partial<Row>, boolean, string?]>([
    [{ StatusID: 3, IsFeedBackCompleted: 0 }, true, undefined],
    [{ StatusID: '3', IsFeedBackCompleted: 0 }, false, undefined],
    [{ StatusID: 3, IsFeedBackCompleted: '1', SurveyCode: 'SCR01-3' }, false, 'satisfactory'],
    [{ StatusID: 3, IsFeedBackCompleted: 1 }, false, 'unsatisfactory'],
  ])('%j offers the survey: %p, and is rated %p', (more, ...expected) => {
    expect([awaitsFeedback(row(more)), ratingOf(row(more))?.[0]]).toEqual(expected);
  });
});

describe('the checks', () => {
  const user = (MobileNumber: string, PersonType = 'IND', IsMobileVerified = 1) => ({
    ...emptyUser,
    userId: 3,
    userOtherData: { MobileNumber, PersonType, IsMobileVerified },
  });

  // What counts is the number on the old booking, not the new one: the second customer owns
  // 77001122 and is still refused. A missing number on both sides must not pass as a match. isOwn
  // allows the move even where the numbers differ.
  test.each([
    ['a guest', undefined, row(), false],
    ['another customer', user('96877001122'), row(), false],
    ['the customer of that number', user('96899123456'), row(), true],
    ['a person who has not proven that number', user('96899123456', 'IND', 0), row(), false],
    ['a company that names that number', user('96899123456', 'COR'), row(), false],
    ['a person without a number, as the booking', user(''), row({ MobileNumber: null }), false],
    ['the customer who booked it', user('96877001122'), { ...row(), isOwn: true }, true],
  ])('%s moves an appointment to another GSM number', (_, who, old, isAllowed) => {
    const entries = { accountId: '', selectedVisit: school, fullName: 'Maha', gsmNumber: '77001122', emailId: '' };
    expect(firstFault(branchChecks(entries, old, who))?.message).toBe(
      isAllowed ? undefined : Strings.booking_err_other_gsm,
    );
  });

  const entries = entriesOf(row({ ContactName: 'Maha' }), item);

  // The second column is the count held, to be compared with the 18 visitors of the entries. A
  // missing age is reported before a missing hold, and the email address is checked for
  // non-residents but not for residents.
  test.each<[Partial<WetlandEntries>, string | undefined, TextKey?]>([
    [{}, '18', undefined],
    [{}, undefined, 'err_verify_number_of_visitors'],
    [{}, '20', 'err_verify_number_of_visitors'],
    [{ selectedStudentAge: undefined }, undefined, 'err_select_student_age'],
    [{ isResidentOfOman: '' }, '18', 'err_select_residence_type'],
    [{ contactName: 'Maha 2' }, '18', 'booking_err_contact_name_invalid'],
    [{ gsmNumber: '6600112' }, '18', 'err_msg_gsm_number_invalid'],
    [{ emailId: 'hidden' }, '18', undefined],
    [{ isResidentOfOman: 'N', emailId: 'shown' }, '18', 'err_msg_email_id_invalid'],
    [{ channel: '' }, '18', 'err_select_notification_type'],
  ])('a new visit %j with %p places held: %s', (more, held, fault) => {
    expect(firstFault(wetlandChecks({ ...entries, ...more }, held))?.message).toBe(fault && Strings[fault]);
  });

  test('a visit is moved as it was saved, also without a hold, but not with another count', async () => {
    const old = row({ ContactName: 'Maha 2', EmailId: '0' });
    const saved = entriesOf(old, item);
    // 'Maha 2' fails as a new contact name but passes here because it is unchanged. Likewise the
    // saved 18 visitors need no hold, while 24 would.
    expect(firstFault(wetlandChecks(saved, undefined, old))).toBeUndefined();
    expect(firstFault(wetlandChecks({ ...saved, numberOfVisitors: '24' }, undefined, old))).toBeDefined();
    // The lists in item are empty, so '1' and '2' come from the VisitTypeID and Age_Group of the
    // saved row.
    expect(await wetlandCreateForm(item, saved, '').toRecord()).toMatchObject({
      VisitReason: '1',
      StudentAgeGroup: '2',
      NotificationTypeID: '0',
      BlockID: '',
      EmailID: '0',
    });
  });
});

describe('the hold of places', () => {
  const accept = (Id: number, AppointmentBalance: number) => ({
    Id,
    AppointmentBalance,
    IsBlocked: 0,
    BlockedReason: '',
  });
  const callQuietly = jest.fn();
  // The first part of each quiet call's form carries the id of the released hold.
  const released = () => callQuietly.mock.calls.map(([, form]) => form?.parts[0].value);
  const closeSuccess = jest.fn();
  const showError = jest.fn();
  let calls: ServerCall[];
  const screen = {
    callServer: jest.fn().mockImplementation((call) => calls.push(call)),
    callQuietly,
    _showError: showError,
    _showErrorDialog: jest.fn(),
    _showSuccess: () => closeSuccess,
  };
  let hold: VisitorHold;
  // Answers the latest call, so a test must answer in the order in which the hold asks.
  const answer = (Data: Parameters<NonNullable<ServerCall['onSuccess']>>[0]) =>
    calls.at(-1)!.onSuccess!(Data, { StatusCode: 605, Data });

  beforeEach(() => {
    callQuietly.mockClear();
    calls = [];
    hold = new VisitorHold(screen, item, () => {});
    // Each test starts with a request for 20 places that has no answer yet.
    hold.update('20');
  });

  test('counts its own places as available', () => {
    answer(accept(1, 5));
    // 5 places are left besides the 20 held, so 25 fit and 26 do not.
    expect(['25', '26'].map((count) => hold.hasRoomFor(count))).toEqual([true, false]);
  });

  test.each([undefined, null, '', {}])('keeps the last balance that came where the next is %j', (missing) => {
    const AppointmentBalance = missing as number;
    const left = () => [hold.figures.availableVisitors, ...['25', '26'].map((count) => hold.hasRoomFor(count))];
    answer(accept(1, AppointmentBalance));
    expect(left()).toEqual([25, true, false]);
    hold.update('6');
    // The empty answer confirms the release of the first hold; the next one answers the request
    // for 6.
    answer('');
    answer(accept(2, AppointmentBalance));
    expect(left()).toEqual([25, true, false]);

    const selectedTimeSlot = { ...slot, AppointmentBalance };
    // A slot without a balance gives nothing to measure against, so any count is let through, here
    // 99.
    expect(new VisitorHold(screen, { ...item, selectedTimeSlot }, () => {}).hasRoomFor('99')).toBe(true);
  });

  test('is none when the server refuses it, and says why', () => {
    answer({ ...accept(1, 5), IsBlocked: 1, BlockedReason: 'Five places are left' });
    expect(hold.held).toBeUndefined();
    expect(showError).toHaveBeenCalledWith('Five places are left');
  });

  test('is forgotten once it is released, though the next one never comes', () => {
    answer(accept(1, 5));
    hold.update('18');
    // The old hold of 20 stands until its release is answered. After that close has nothing to
    // give back, hence the empty list of releases.
    expect(hold.held).toEqual({ id: 1, count: '20' });
    answer('');
    hold.close();
    expect([hold.held, hold.figures, released()]).toEqual([
      undefined,
      { availableVisitors: 25, lastBookedCount: '' },
      [],
    ]);
  });

  test('can be asked for again, and claims no success, while its release has no answer', () => {
    answer(accept(1, 5));
    // beforeEach does not clear this mock, so calls from earlier tests would otherwise count here.
    closeSuccess.mockClear();
    hold.update('18');
    expect(hold.figures.lastBookedCount).toBe('');
    expect(closeSuccess).toHaveBeenCalled();
  });

  test('is released once when it comes after its screen has closed', () => {
    hold.close();
    // The answer comes after the closing, so hold 1 must be released at once, and the second close
    // must not release it again.
    answer(accept(1, 5));
    hold.close();
    expect(released()).toEqual([1]);
  });
});

test('the survey lists its answers as they were chosen, with the remarks of chosen options only', async () => {
  // Step 1 keeps the last tap, while step 2 switches options on and off: 3, 5 and 1 go on, 3 and 5
  // off, then 3 on again, which leaves 1 and 3 in that order. The remark on SCR02-5 is dropped
  // with its option.
  const taps = [
    [1, 'SCR01-2'],
    [1, 'SCR01-1'],
    [2, 'SCR02-3'],
    [2, 'SCR02-5'],
    [2, 'SCR02-1'],
    [2, 'SCR02-3'],
    [2, 'SCR02-5'],
    [2, 'SCR02-3'],
    [3, 'SCR03-4'],
  ] as const;
  const answers = taps.reduce(
    (before, [step, code]) => choose(before, step, code),
    remark(noAnswers, 'SCR02-5', 'Radio'),
  );
  const visit = row({ CreatedByID: 3, CreatedDateTime: '2027-01-06T14:05:09' });
  // SCR05-1 and SCR05-2 are expected with empty remarks although no tap names them. The comparison
  // is between JSON strings, so the order of the fields matters as well as that of the records.
  const records = ['SCR01-1', 'SCR02-1', 'SCR02-3', 'SCR03-4', 'SCR05-1', 'SCR05-2'].map((SurveyCode) => ({
    BookingId: 7,
    CreatedBy: '3',
    CreatedDateTime: '2027-01-06 14:05:09',
    SurveyCode,
    SurveyRemarks: '',
  }));
  expect((await surveyForm(visit, answers).toRecord()).JsonSlotData).toBe(JSON.stringify(records));
});
