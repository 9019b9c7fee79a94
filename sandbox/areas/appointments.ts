/*
 * Answers the requests around an office appointment, from the lists, dates and slots to choose
 * from up to booking, history and cancellation. Holding, checking and creating go through freeSpot
 * again, because a slot can go between two requests. The bookings and holds live in the desk and
 * diary modules; the handlers here map form fields onto them.
 */
import { answers, forGuestsToo, ok, type Call } from '../answers';
import { book, bookingsOf, cancel, given, list, noteAsker, refused, verdict } from '../bookings/desk';
import {
  diaryOf,
  findSpot,
  hold,
  isAhead,
  isSameSpot,
  placesLeft,
  release,
  slotRows,
  type Hold,
} from '../bookings/diary';
import { branchLists } from '../bookings/lists';
import { CONTESTED_START, dateCards, hasSlots, offices } from '../bookings/venues';
import { findUser } from '../customers';

/** Guests can't be told apart. */
const heldBy = (userId?: number) => (one: Hold) => one.userId === userId;

/** The slot that a form names, if this user can have it. */
function freeSpot(call: Call, slotId: string, userId?: number) {
  // An unknown slot, one that starts at CONTESTED_START and one without places left give the same
  // undefined, which callers report as 'taken'. The heldBy test lets placesLeft recognise the
  // caller's own hold.
  const spot = findSpot(offices, call.now, call.fields.BranchID, call.fields.AppointmentDate, slotId);
  return spot && spot.slot.start !== CONTESTED_START && placesLeft(call, spot, heldBy(userId)) > 0 ? spot : undefined;
}

/** Only a customer's own number goes without a one-time password. */
const needsOtp = (call: Call, userId?: number) =>
  !userId || findUser(call.store, call.plain.MobileNumber)?.profile.UserID !== userId;

/**
 * The user is looked up by mobile number among the diary's askers, not taken from call.user. If
 * nobody is noted there, userId stays undefined and needsOtp asks for a password, as it does for a
 * guest.
 */
function create(call: Call, isSignedIn: boolean) {
  const userId = isSignedIn ? diaryOf(call).askers.get(call.plain.MobileNumber) : undefined;
  const spot = freeSpot(call, call.fields.BranchWiseTimeSlotID, userId);
  if (!spot) return refused(call, 'taken');
  const entry = { VisitTypeID: Number(call.fields.TypeofVisitID), AccountNumber: given(call, 'AccountNumber') ?? '' };
  const created = book(call, spot, entry, { isSignedIn, needsOtp: needsOtp(call, userId) });
  // Holds on the spot go once the booking has a number; a booking that fails leaves them in place.
  if (created.AppointmentNum) release(call, (one) => isSameSpot(one, spot));
  return created;
}

export const appointments = answers({
  GET_MASTER_DATA_APPOINTMENT: forGuestsToo(() => ok(branchLists)),

  GET_DATES_APPOINTMENT: forGuestsToo(({ now }) => ok(dateCards(offices, now))),

  GET_TIME_SLOT_FOR_APPOINTMENT: forGuestsToo((call) =>
    ok(
      hasSlots(call.fields.branchID, call.fields.selectedDate)
        ? slotRows(call, offices, heldBy(call.user?.profile.UserID))
        : [],
    ),
  ),

  BLOCK_APPOINTMENT_SLOT: forGuestsToo((call) => {
    const spot = freeSpot(call, call.fields.BranchwiseTimeslotID, call.user?.profile.UserID);
    if (spot) hold(call, spot, 1);
    return ok(verdict(call, spot ? undefined : 'taken'));
  }),

  CHECK_APPOINTMENT_BOOKED: forGuestsToo((call) => {
    const { AppointmentDate, AppointmentReqNum, BranchwiseTimeslotID } = call.fields;
    noteAsker(call, call.plain.MobileNumber);
    // The booking named by AppointmentReqNum is left out, so moving an appointment within its own
    // day does not count as a second one.
    const hasOneThatDay = bookingsOf(call, call.plain.MobileNumber).some(
      (one) =>
        one.venue === offices &&
        one.day === AppointmentDate &&
        one.number !== AppointmentReqNum &&
        isAhead(one, call.now),
    );
    if (hasOneThatDay) return ok(verdict(call, 'twice'));
    return ok(verdict(call, freeSpot(call, BranchwiseTimeslotID, call.user?.profile.UserID) ? undefined : 'taken'));
  }),

  // Not open to guests, so call.user is there. The reply carries 1 or 0 instead of a boolean.
  CHECK_OTP_VALIDATION_REQUIRED: (call) => ok({ isOTPValidationReq: Number(needsOtp(call, call.user.profile.UserID)) }),

  CREATE_APPT_LOGIN_USER: (call) => ok(create(call, true)),
  CREATE_APPT_GUEST_USER: (call) => ok(create(call, false)),

  GET_APPOINTMENT_HISTORY: forGuestsToo((call) => ok(list(call, offices))),
  MODIFY_APPOINTMENT_REQUEST: forGuestsToo((call) => ok(cancel(call, offices))),
});
