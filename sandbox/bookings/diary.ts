import dayjs from 'dayjs';

import type { AppointmentHistoryRow, BranchRow } from '@/app/replies/bookings';

import type { Call } from '../answers';
import { storePart } from '../store';
import { named, regionOf } from './lists';
import { seedBookings } from './seed';
import { asDateTime, DAY, offices, openDaysOf, type Slot, type Venue } from './venues';

/** One slot of one branch on one day. */
export type Spot = { venue: Venue; branch: BranchRow; day: string; slot: Slot };

export const statuses = {
  Scheduled: [1, 'مجدول'],
  Confirmed: [2, 'مؤكد'],
  Completed: [3, 'مكتمل'],
  Cancelled: [4, 'ملغي'],
  'No Show': [5, 'لم يحضر'],
  Rescheduled: [6, 'تم تغيير الموعد'],
} as const;

type Particulars = Pick<
  AppointmentHistoryRow,
  | 'VisitTypeID'
  | 'FullName'
  | 'MobileNumber'
  | 'EmailId'
  | 'AccountNumber'
  | 'CreatedByID'
  | 'CreatedDateTime'
  | 'NoofVisitors'
  | 'Age_Group'
  | 'Remarks'
  | 'IsResidentOfOman'
  | 'ContactName'
  | 'SurveyCode'
>;

export type Booking = Spot & { number: string; status: keyof typeof statuses; particulars: Particulars };

export type Hold = Spot & { id: number; count: number; until: number; userId?: number };

const HELD_FOR = 10 * 60 * 1000;

const partIn = storePart(() => ({
  bookings: [] as Booking[],
  holds: [] as Hold[],
  lastHoldId: 7000,
  /** A create carries no token: its user is who last checked a slot for that contact. */
  askers: new Map<string, number | undefined>(),
}));

/** Its seed lies around the day on which it is first asked for. */
export function diaryOf({ store, now }: Call) {
  const diary = partIn(store);
  if (diary.bookings.length === 0) diary.bookings = seedBookings(store, now);
  return diary;
}

/** Nothing for a place, a day or a slot that isn't offered. */
export function findSpot(venue: Venue, now: Date, branchId: string, date: string, slotId: unknown): Spot | undefined {
  const branch = venue.branches.find(({ BranchID }) => String(BranchID) === branchId);
  const slot = venue.slots.find(({ id }) => String(id) === String(slotId));
  return branch && slot && openDaysOf(venue, now).includes(date) ? { venue, branch, slot, day: date } : undefined;
}

export const isSameSpot = (one: Spot, other: Spot) =>
  one.branch === other.branch && one.day === other.day && one.slot === other.slot;

export const isAhead = ({ status, day }: Booking, now: Date) =>
  (status === 'Scheduled' || status === 'Confirmed') && day >= dayjs(now).format(DAY);

export function placesLeft(call: Call, spot: Spot, isOwn: (hold: Hold) => boolean = () => false) {
  const { bookings, holds } = diaryOf(call);
  const taken = [
    spot.venue.takenByOthers(dayjs(spot.day), spot.slot),
    ...bookings
      .filter((one) => isSameSpot(one, spot) && isAhead(one, call.now))
      .map((one) => one.particulars.NoofVisitors ?? 1),
    ...holds
      .filter((one) => isSameSpot(one, spot) && one.until > call.now.getTime() && !isOwn(one))
      .map((one) => one.count),
  ];
  return Math.max(
    0,
    taken.reduce((left, count) => left - count, spot.venue.places),
  );
}

export function hold(call: Call, spot: Spot, count: number) {
  const diary = diaryOf(call);
  const id = ++diary.lastHoldId;
  diary.holds.push({ ...spot, id, count, until: call.now.getTime() + HELD_FOR, userId: call.user?.profile.UserID });
  return id;
}

export function release(call: Call, isMeant: (hold: Hold) => boolean) {
  const diary = diaryOf(call);
  diary.holds = diary.holds.filter((one) => !isMeant(one));
}

/** The slots that a day offers. */
export const slotRows = (call: Call, venue: Venue, isOwn?: (hold: Hold) => boolean) =>
  venue.slots.flatMap(({ id }) => {
    const spot = findSpot(venue, call.now, call.fields.branchID, call.fields.selectedDate, id);
    if (!spot) return [];
    const left = placesLeft(call, spot, isOwn);
    return {
      BranchWiseSlotID: id,
      TimeSlotStart: spot.slot.start,
      EndTime: spot.slot.end,
      AppointmentDate: asDateTime(spot.day),
      IsActive: Number(left > 0),
      AppointmentBalance: left,
      BranchID: spot.branch.BranchID,
      GovernorateID: regionOf(spot.branch).governorate.GovernarateID,
      WilayatID: spot.branch.WilayatID,
    };
  });

export function rowOf(booking: Booking, now: Date): AppointmentHistoryRow {
  const { venue, branch, day, slot, number, particulars } = booking;
  const { governorate, wilayat } = regionOf(branch);
  const isUpcoming = isAhead(booking, now);
  const isOver = !isUpcoming && isAhead({ ...booking, day: dayjs(now).format(DAY) }, now);
  const status = isOver ? 'Completed' : booking.status;
  return {
    ...governorate,
    ...wilayat,
    ...branch,
    ...venue.visitTypes.find(({ VisitTypeID }) => VisitTypeID === particulars.VisitTypeID)!,
    ...particulars,
    // Only a visit names who booked it.
    ...(venue === offices && { CreatedByID: undefined, CreatedDateTime: undefined }),
    AppointmentUniqueID: number,
    AppointmentDate: asDateTime(day),
    StartTime: slot.start,
    EndTime: slot.end,
    GovernorateID: governorate.GovernarateID,
    VillayatID: wilayat.WillayathID,
    IsUpcoming: Number(isUpcoming),
    CancelBooking: Number(day <= dayjs(now).format(DAY) || !isUpcoming),
    ...named('Status', [status, statuses[status][1]]),
    StatusID: statuses[status][0],
    IsFeedBackCompleted: Number(!!particulars.SurveyCode),
  };
}
