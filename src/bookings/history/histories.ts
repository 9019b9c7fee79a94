/*
 * Gathers what differs between branch and wetland bookings into two History objects, with
 * functions that apply either one to the server's rows. listsOf splits the rows into upcoming and
 * past and lets the history put them in order. For a single row, statusClassOf and canCancel
 * decide how it looks and whether it can be cancelled, and cancelForm and cancelReceipt then build
 * the request and the receipt.
 */
import { isSet, isUnset, textOf } from '@/app/helpers/JsonHelpers';
import type { AppointmentHistoryRow as Row, CancelReason } from '@/app/replies/bookings';
import { Form } from '@/app/server/Form';
import { UserManager } from '@/app/session/UserManager';
import type { TextKey } from '@/app/texts/Strings';
import { FROM_APP } from '@/bookings/common/calls';
import { plainDate } from '@/bookings/common/dates';
import { CANCELLED, type BookingReceiptItem } from '@/bookings/common/items';
import { branch, wetland, type BookingKind } from '@/bookings/common/kinds';
import { gsmOf, hoursOf, isVisitDay, nameOf } from '@/bookings/common/records';
import type { FailurePolicy } from '@/ui/screen/serverCall';

export type Lists = { upcoming: Row[]; history: Row[] };

/** How the history treats one kind of booking. */
export type History = {
  kind: BookingKind;
  title: TextKey;
  offline: FailurePolicy['offline'];
  order: (lists: Lists) => Lists;
  positiveStatuses: string[];
  /** Neither cancelled nor moved any more. */
  isFixed: (row: Row) => boolean;
  cancelText: TextKey;
  asksForReason: boolean;
  /** Where the one-time password of a cancellation goes. */
  contactOf: (row: Row) => string;
  receiptOf: (row: Row) => BookingReceiptItem;
};

export const branchHistory: History = {
  kind: branch,
  title: 'branch_booking_details',
  offline: 'silent',
  // Copied first, because reverse changes an array in place. Past rows keep the order in which
  // they came.
  order: ({ upcoming, history }) => ({ upcoming: [...upcoming].reverse(), history }),
  positiveStatuses: ['Scheduled', 'Inprogress', 'Completed'],
  isFixed: () => false,
  cancelText: 'booking_cancel',
  asksForReason: false,
  contactOf: gsmOf,
  receiptOf: (row) => ({
    accountNumber: textOf(row.AccountNumber),
    typeOfVisit: nameOf(row, 'VisitType'),
    governorate: nameOf(row, 'Governorate'),
    wilayat: nameOf(row, 'Villayat'),
    branchName: nameOf(row, 'BranchName'),
    time: row.StartTime,
  }),
};

/**
 * Sorts a copy, so the given rows stay as they were. For the ids 5 and 9 the comparison gives 1 -
 * 0 = 1, which puts 9 first; equal ids give 0 and keep their order.
 */
const greatestFirst = (rows: Row[]) =>
  [...rows].sort(({ AppointmentUniqueID: a }, { AppointmentUniqueID: b }) => Number(a < b) - Number(a > b));

export const wetlandHistory: History = {
  kind: wetland,
  title: 'al_tormel_wet_land',
  offline: 'dialog',
  order: ({ upcoming, history }) => ({ upcoming: greatestFirst(upcoming), history: greatestFirst(history) }),
  positiveStatuses: [...branchHistory.positiveStatuses, 'Confirmed'],
  isFixed: isVisitDay,
  cancelText: 'cancel',
  asksForReason: true,
  // A booking without a mobile number falls back to its e-mail address.
  contactOf: (row) => gsmOf(row) || textOf(row.EmailId),
  receiptOf: (row) => ({
    VisitReason: nameOf(row, 'VisitType'),
    NoOfVisitors: row.NoofVisitors,
    OrgName: row.ContactName,
    time: hoursOf(row.StartTime, row.EndTime, '  to '),
  }),
};

/**
 * Filtering keeps the order of the rows, so whatever order the lists end up with is set by the
 * history alone.
 */
export const listsOf = ({ order }: History, rows: Row[]) =>
  order({
    upcoming: rows.filter((row) => isSet(row.IsUpcoming)),
    history: rows.filter((row) => isUnset(row.IsUpcoming)),
  });

/**
 * Names have to match exactly, including case. 'Confirmed' is positive for a wetland booking but
 * neutral for a branch booking, whose list lacks it.
 */
export function statusClassOf({ positiveStatuses }: History, { StatusEn }: Row) {
  if (positiveStatuses.includes(StatusEn)) return 'positive';
  return ['Cancelled', 'No Show'].includes(StatusEn) ? 'negative' : 'neutral';
}

/**
 * Branch bookings are never fixed, so for them the row's CancelBooking decides alone. A wetland
 * booking also has to pass the visit day test.
 */
export const canCancel = ({ isFixed }: History, row: Row) => isUnset(row.CancelBooking) && !isFixed(row);

/**
 * The reason and the residency are filled in only for a history that asks for a reason.
 * MobileNumber carries whatever contactOf gives, so for a wetland booking it can hold an e-mail
 * address.
 */
export const cancelForm = ({ asksForReason, contactOf }: History, row: Row, otp: string, reason?: CancelReason) =>
  new Form()
    .text('AppointUniqueNumber', row.AppointmentUniqueID)
    .text('CancelTypeID', asksForReason ? reason?.CancelTypeID : undefined)
    .text('Comments', '')
    .text('SystemSourceTypeID', FROM_APP)
    .text('UpdateType', 'CANCEL')
    .text('PreferredLang', UserManager.languageCode)
    .text('IsResidentOfOman', asksForReason ? row.IsResidentOfOman : undefined)
    .cipherUri('OTP', otp)
    .cipherUri('MobileNumber', contactOf(row));

/**
 * The fields common to both kinds come after the spread, so they would win over fields of the same
 * name from receiptOf.
 */
export const cancelReceipt = ({ receiptOf }: History, row: Row): BookingReceiptItem => ({
  ...receiptOf(row),
  appointmentNum: row.AppointmentUniqueID,
  date: plainDate(row.AppointmentDate),
  status: CANCELLED,
});
