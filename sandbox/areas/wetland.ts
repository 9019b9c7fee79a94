/*
 * Books visits to the reserve: dates and slots, a short hold on places, the booking itself,
 * cancelling and rating. A visitor's places are held first, and the booking then names that hold
 * and gives it up once it has succeeded. Holds and bookings are kept by the shared desk and diary,
 * so the handlers here mostly find the slot, check the numbers and put the outcome into words.
 */
import { answers, done, forGuestsToo, ok, type Call } from '../answers';
import {
  book,
  bookingsOf,
  cancel,
  findBooking,
  given,
  inWords,
  list,
  noteAsker,
  refused,
  verdict,
} from '../bookings/desk';
import {
  diaryOf,
  findSpot,
  hold,
  isAhead,
  isSameSpot,
  placesLeft,
  release,
  rowOf,
  slotRows,
  type Hold,
} from '../bookings/diary';
import { cancelReasons, survey, wetlandLists } from '../bookings/lists';
import { asDateTime, dateCards, DAY, daysOf, isWeekOff, reserve } from '../bookings/venues';

const CARDS = 7;

/**
 * The day is the form's appointment date unless the caller passes one that it has already
 * converted.
 */
const spotOf = ({ fields, now }: Call, slotId: string, day = fields.AppointmentDate) =>
  findSpot(reserve, now, fields.BranchID, day, slotId);

function create(call: Call, isSignedIn: boolean) {
  const { fields, plain } = call;
  const spot = spotOf(call, fields.BranchWiseTimeSlotID);
  if (!spot) return refused(call, 'taken');
  const count = Number(fields.NoOfVisitors);
  // A hold counts as the caller's only if its ID, number of visitors and slot all match, so one
  // made for 3 visitors cannot serve a booking for 4.
  const isOwn = (one: Hold) => String(one.id) === fields.BlockID && one.count === count && isSameSpot(one, spot);
  if (fields.BlockID && !diaryOf(call).holds.some(isOwn)) return refused(call, 'notHeld');
  // Written as a negated test so that NaN, from a missing or unreadable number, is refused too.
  // isOwn goes along so that placesLeft can tell the caller's hold from the others.
  if (!(count > 0 && count <= placesLeft(call, spot, isOwn))) return refused(call, 'full');
  const entry = {
    VisitTypeID: Number(fields.VisitReason),
    NoofVisitors: count,
    Age_Group: Number(fields.StudentAgeGroup) || null,
    Remarks: fields.Remarks || null,
    IsResidentOfOman: fields.IsResidentOfOman,
    ContactName: plain.ContactName,
  };
  const created = book(call, spot, entry, { isSignedIn });
  // The hold goes only when the booking has its number; after a failed booking the places stay
  // held for another try.
  if (created.AppointmentNum) release(call, isOwn);
  return created;
}

export const wetland = answers({
  GET_WET_LAND_CANCEL_REASON: forGuestsToo(({ fields: { keyType } }) => {
    // Without a key type all the lists are sent; any key but 'CancelType' gives the survey.
    if (keyType === undefined) return ok(wetlandLists);
    return ok(keyType === 'CancelType' ? { Table: cancelReasons } : survey);
  }),

  GET_WET_LAND_APPT_DATES: forGuestsToo(({ now }) => ok(dateCards(reserve, now).slice(0, CARDS))),

  GET_WET_LAND_APPT_CALENDAR_DATES: forGuestsToo(({ now }) =>
    ok({
      Table: daysOf(reserve, now).map((day) => ({
        CalendarDate: asDateTime(day.format(DAY)),
        CalendarStatus: reserve.isOpen(day) ? 'AVL' : isWeekOff(day) ? 'WO' : 'SNA',
      })),
    }),
  ),

  GET_WET_LANDTIME_SLOT: forGuestsToo((call) => ok(slotRows(call, reserve))),

  GET_WETLAND_BLOCK_SLOT: forGuestsToo((call) => {
    const { AppointmentDate, BranchwiseTimeslotID, NoOfVisitors } = call.fields;
    // This form alone writes its day out.
    const day = daysOf(reserve, call.now).find((one) => one.format('DD MMM YYYY') === AppointmentDate);
    const spot = day && spotOf(call, BranchwiseTimeslotID, day.format(DAY));
    // Without a slot nothing is left, so the refusal below can still report a balance.
    const left = spot ? placesLeft(call, spot) : 0;
    const count = Number(NoOfVisitors);
    if (!spot || !(count > 0 && count <= left))
      return ok({ ...verdict(call, 'full'), Id: 0, AppointmentBalance: left });
    // left was counted before the new hold, so the visitors are taken off here: 12 places and 5
    // visitors leave 7.
    return ok({ ...verdict(call), Id: hold(call, spot, count), AppointmentBalance: left - count });
  }),

  WETLAND_UPDATE_APPOINTMENT_BLOCK: forGuestsToo((call) => {
    release(call, (one) => one.venue === reserve && String(one.id) === call.fields.Pi_Id);
    return done;
  }),

  WET_LAND_APPOINTMENT_BOOK: forGuestsToo((call) => {
    const spot = spotOf(call, call.fields.BranchwiseTimeslotID);
    if (!spot) return ok(verdict(call, 'taken'));
    const contact = given(call, 'MobileNumber') ?? call.plain.Email;
    noteAsker(call, contact);
    // Only a booking for this very slot that is still to come stands in the way; other slots stay
    // open to the same contact.
    const hasOne = bookingsOf(call, contact).some((one) => isSameSpot(one, spot) && isAhead(one, call.now));
    return ok(verdict(call, hasOne ? 'twice' : undefined));
  }),

  WETLAND_APPOINTMENT_LOGGIN_USER: (call) => ok(create(call, true)),
  WETLAND_APPOINTMENT_GUEST_USER: (call) => ok(create(call, false)),

  GET_WET_LAND_BOOK_HISTORY: forGuestsToo((call) => ok(list(call, reserve))),
  GET_WET_LAND_CANCEL_APPOINTMENT: forGuestsToo((call) => ok(cancel(call, reserve))),

  SUBMIT_WETLAND_FEEDBACK: (call) => {
    const [rating]: { BookingId: string; SurveyCode: string }[] = JSON.parse(call.fields.JsonSlotData);
    // An empty list leaves no rating, hence the optional access; the checks that follow then
    // decide on the visit.
    const visit = findBooking(call, reserve, rating?.BookingId);
    if (!visit || rowOf(visit, call.now).StatusEn !== 'Completed')
      return ok({ IsSuccess: 0, ResponseMessage: inWords(call, 'closed') });
    // The stored survey code doubles as the mark that a visit has been rated, so the first rating
    // stands.
    if (visit.particulars.SurveyCode) return ok({ IsSuccess: 0, ResponseMessage: inWords(call, 'rated') });
    visit.particulars = { ...visit.particulars, SurveyCode: rating.SurveyCode };
    return ok({ IsSuccess: 1, ResponseMessage: '' });
  },
});
