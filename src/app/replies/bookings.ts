import type { Numeric } from './Replies';

/** A name in both languages: `Named<'BranchName'>` has `BranchNameEn` and `BranchNameAr`. */
export type Named<Name extends string> = Record<`${Name}${'En' | 'Ar'}`, string>;

export type GovernorateRow = Named<'Governorate'> & {
  GovernarateID: Numeric;
  GovernorateID?: Numeric;
  GovernarateCode: Numeric;
};

export type WilayatRow = Named<'Villayat'> & { WillayathID: Numeric; VillayatID?: Numeric; GovernarateCode: Numeric };

/** A branch office, or the wetland reserve. */
export type BranchRow = Named<'BranchName'> & {
  BranchID: Numeric;
  WilayatID: Numeric;
  BranchAddress: string;
  /** A link to a map. */
  BranchGeoLocation?: string | null;
};

export type VisitTypeRow = Named<'VisitType'> & { VisitTypeID: Numeric };
export type AgeGroupRow = Named<'AgeGroup'> & { AgeGroupID: Numeric };
export type NotificationTypeRow = { NotificationTypeID: Numeric; NotificationTypeName: string };
export type CancelReason = Named<'CancelType'> & { CancelTypeID: Numeric };
export type SurveyScreenRow = Named<'ScreenField'> & { SurveyCode: string };

export type AppointmentMasterData = {
  Governorate: GovernorateRow[];
  Wilayat: WilayatRow[];
  Branch: BranchRow[];
  'Visit Type': VisitTypeRow[];
};

export type WetlandMasterData = {
  Branch: BranchRow[];
  'Visit Type': VisitTypeRow[];
  'Notification Type': NotificationTypeRow[];
  'Student Age': AgeGroupRow[];
};

/** The introduction, then a list for each step: its question and its options. */
export type SurveyLists = Record<`SurveyScreen${0 | 1 | 2 | 3 | 4 | 5}`, SurveyScreenRow[]>;

export type AppointmentDateCard = { Dates: string; IsActive: Numeric };

export type WetlandCalendarDay = { CalendarDate: string; CalendarStatus: string };

export type BranchTimeSlot = {
  BranchWiseSlotID: Numeric;
  TimeSlotStart: string;
  EndTime?: string | null;
  AppointmentDate: string;
  IsActive: Numeric;
};

export type WetlandTimeSlot = BranchTimeSlot & {
  /** How many visitors it still takes. */
  AppointmentBalance: Numeric;
  BranchID: Numeric;
  GovernorateID: Numeric;
  WilayatID: Numeric;
};

/** 0 lets the booking go on. */
export type SlotBlockReply = { IsBlocked: Numeric; BlockedReason: string };

export type WetlandBlockReply = SlotBlockReply & { Id: Numeric; AppointmentBalance: Numeric };

/** A branch appointment or a wetland visit. */
export type AppointmentHistoryRow = Named<'Governorate' | 'Villayat' | 'BranchName' | 'VisitType' | 'Status'> & {
  AppointmentUniqueID: Numeric;
  AppointmentDate: string;
  StartTime: string;
  EndTime?: string | null;
  GovernorateID: Numeric;
  VillayatID: Numeric;
  BranchID: Numeric;
  BranchAddress: string;
  VisitTypeID: Numeric;
  FullName: string;
  MobileNumber?: string | null;
  EmailId?: string | null;
  AccountNumber?: string | null;
  CreatedByID?: Numeric | null;
  CreatedDateTime?: string;
  IsUpcoming?: Numeric | null;
  /** 0 while it may be cancelled. */
  CancelBooking?: Numeric | null;

  // Of a wetland visit.
  NoofVisitors?: number;
  Age_Group?: Numeric | null;
  Remarks?: string | null;
  IsResidentOfOman?: string;
  ContactName?: string;
  StatusID?: Numeric;
  IsFeedBackCompleted?: Numeric;
  SurveyCode?: string | null;
};

/** Without a number it is refused. */
export type CreatedBooking = { AppointmentNum: Numeric; ErrorMessage: string };

export type CancelledBooking = { IsSuccess: boolean; ErrorMessage: string };

declare module './Replies' {
  interface Replies {
    GET_MASTER_DATA_APPOINTMENT: AppointmentMasterData;
    GET_DATES_APPOINTMENT: AppointmentDateCard[];
    GET_TIME_SLOT_FOR_APPOINTMENT: BranchTimeSlot[];
    BLOCK_APPOINTMENT_SLOT: SlotBlockReply;
    CHECK_APPOINTMENT_BOOKED: SlotBlockReply;
    CHECK_OTP_VALIDATION_REQUIRED: { isOTPValidationReq: Numeric };
    CREATE_APPT_LOGIN_USER: CreatedBooking;
    CREATE_APPT_GUEST_USER: CreatedBooking;
    GET_APPOINTMENT_HISTORY: AppointmentHistoryRow[] | null;
    MODIFY_APPOINTMENT_REQUEST: CancelledBooking;

    WET_LAND_GET_MASTER_DATA: WetlandMasterData;
    /** The same path: its `keyType` chooses between the reasons, the survey and the master data. */
    GET_WET_LAND_CANCEL_REASON: Partial<{ Table: CancelReason[] } & SurveyLists & WetlandMasterData>;
    GET_WET_LAND_APPT_DATES: AppointmentDateCard[];
    GET_WET_LAND_APPT_CALENDAR_DATES: { Table: WetlandCalendarDay[] };
    GET_WET_LANDTIME_SLOT: WetlandTimeSlot[];
    GET_WETLAND_BLOCK_SLOT: WetlandBlockReply;
    WETLAND_UPDATE_APPOINTMENT_BLOCK: Nothing;
    WET_LAND_APPOINTMENT_BOOK: SlotBlockReply;
    WETLAND_APPOINTMENT_LOGGIN_USER: CreatedBooking;
    WETLAND_APPOINTMENT_GUEST_USER: CreatedBooking;
    GET_WET_LAND_BOOK_HISTORY: AppointmentHistoryRow[] | null;
    GET_WET_LAND_CANCEL_APPOINTMENT: CancelledBooking;
    SUBMIT_WETLAND_FEEDBACK: { IsSuccess: Numeric | boolean; ResponseMessage: string };
  }
}
