import type { Numeric } from './Replies';

/** The utility's settings. */
export type CommonData = {
  AndroidVersion: string;
  IOSVersion: string;
  isUpdateAndroid: string;
  isUpdateIOS: string;
  IsMyTaskPopupUp: boolean;
  appointmentBookingUp: boolean;
  PreToPostEligibilityPeriod: number;
  MonthlyInstallmentPercentage: number;
  minimumOmrForInstalment: number;
  InstalmentPercentage: number;
  GallonsPerCubicMeter: Numeric;
  GallonsPerTank: Numeric;
  ConsumptionThreshold1: Numeric;
  ConsumptionThreshold2: Numeric;
  LastBillDate: string;
};

/** A row of the service menu: a service, or a category when it has no parent. */
export type ServiceMenuItem = {
  MenuId?: number;
  Parent_Id?: number | null;
  Name?: string;
  Module_Name_Arabic?: string;
  'Module Code'?: string | null;
  quickMenu?: number | boolean | null;
  isPrivate?: number | boolean | null;
  IsPrepaidServices?: number | boolean | null;
};

export type ServiceSection = { Heading?: string | null; Contents?: string | null };

export type AnnouncementRow = {
  AnnouncementsEN?: string | null;
  AnnouncementsAR?: string | null;
  AnnoncementContentEN?: string | null;
  AnnouncementContentAR?: string | null;
};

export type FaqEntry = Partial<Record<'QuestionEN' | 'AnswerEN' | 'QuestionAR' | 'AnswerAR', string | null>>;

export type FeedbackType = { FeedbackTypeID: number; FeedbackName: string; ArabicName: string };
export type ComplaintType = {
  ComplaintTypeID: number;
  ComplaintType: string;
  ArabicName: string;
  FeedbackTypeID: number;
};
export type SubComplaintType = {
  SubComplaintID: number;
  SubComplaint: string;
  ArabicName: string;
  ComplaintTypeID: number;
};

declare module './Replies' {
  interface Replies {
    GET_COMMON_DATA: CommonData[];
    GET_DASHBOARD_MENU_LIST: ServiceMenuItem[];
    GET_SERVICE_INFORMATIONS: ServiceSection[];
    GET_ANOUNCEMENTS: AnnouncementRow[];
    GET_FAQ: FaqEntry[];
    GET_FEEDBACK_COMPLAINT_TYPES: Partial<{
      Table: FeedbackType[] | null;
      Table1: ComplaintType[] | null;
      Table2: SubComplaintType[] | null;
    }>;
    SUBMIT_FEEDBACK: Nothing;
  }
}
