import type { AccountReadings } from './dashboard';
import type { Numeric } from './Replies';
import type { RequestNumber } from './requests';

/** A reading that the customer sent. */
export type SmrHistoryRow = {
  ID?: Numeric;
  AccountNumber: string;
  ServiceRequestNO: string;
  GroupName: string;
  ReadingDate: string;
  StatusEn: string;
  StatusAR: string;
  ProcessId: Numeric;
  /** Of its photo. */
  token: string;
  Reading: Numeric;
  CreatedDateTime: string;
  WaterMeterNo: string;
  MeterNo?: string;
  Remarks: string | null;
};

/** The last reading that was billed and no estimate. */
export type LatestBilledRead = { reading?: Numeric | null; latestReadDateTime?: string | null };

export type AlarmFilterLists = {
  Accounts: { label: string; value: string }[];
  ServiceTypes: { DisplayEn: string; DisplayAr: string; ID: Numeric }[];
  AlertTypes: { AlertDescriptionEn: string; AlertDescriptionAr: string; AlertType: string }[];
};

export type LeakAlarmRow = {
  LegacyID: string;
  ServicePoint: string;
  BadgeNumber: string;
  ServiceTypeEn: string;
  ServiceTypeAr: string;
  AlertDesc: string;
  MessageDateTime: string;
};

declare module './Replies' {
  interface Replies {
    GET_HISTORY_SMR_NEW: SmrHistoryRow[] | null;
    /** A JPEG picture in Base64. */
    GET_SMR_DOCUMENT: string;
    GET_SMR_BillREAD: LatestBilledRead | null;
    SUBMIT_NEW_SMR: RequestNumber;
    GET_CONSUMPTION_UNIT_DATE_NO_OF_DAYS: AccountReadings[];
    GET_CUSTOMER_YEARLY: AccountReadings[];
    /** Nothing for a customer without a meter that raises alarms. */
    GET_ALARM_ACCOUNTS: AlarmFilterLists | null;
    GET_WATER_LEAK_ALARM_DETAILS: LeakAlarmRow[];
  }
}
