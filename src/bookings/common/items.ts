import type { AccountRow } from '@/app/replies/accounts';
import type {
  AgeGroupRow,
  AppointmentHistoryRow,
  BranchRow,
  BranchTimeSlot,
  GovernorateRow,
  NotificationTypeRow,
  VisitTypeRow,
  WetlandTimeSlot,
  WilayatRow,
} from '@/app/replies/bookings';
import type { Numeric } from '@/app/replies/Replies';

/** Of the customer's own list when `isOwn`. Others are found by whoever types their number. */
export type MovedBooking = AppointmentHistoryRow & { isOwn?: boolean };

/** A booking in the making, as a picker hands it to its details screen. */
export type BookingItem<Slot = BranchTimeSlot> = {
  selectedBranch: BranchRow;
  selectedTimeSlot: Slot;
  /** The booking that is being moved. */
  oldScheduleData?: MovedBooking;
};

export type BranchBookingItem = BookingItem & {
  selectedGovern: GovernorateRow;
  selectedWilayath: WilayatRow;
  arrayAccounts: AccountRow[];
  arrayOfVisits: VisitTypeRow[];
};

export type WetlandBookingItem = BookingItem<WetlandTimeSlot> & {
  arrayOfVisitReasons: VisitTypeRow[];
  arrayOfNotificaitonType: NotificationTypeRow[];
  arrayOfStudentAge: AgeGroupRow[];
};

export const CANCELLED = 0;
export const BOOKED = 1;
export const RESCHEDULED = 2;

/** What a receipt shows. Its texts are in the language of the app already. */
export type BookingReceiptItem = Partial<{
  appointmentNum: Numeric;
  status: number;
  date: string;
  time: string;

  // Of a branch appointment.
  accountNumber: string;
  typeOfVisit: string;
  governorate: string;
  wilayat: string;
  branchName: string;

  // Of a wetland visit.
  VisitReason: string;
  NoOfVisitors: Numeric;
  OrgName: string;
}>;
