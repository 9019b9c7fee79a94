import type { Numeric } from './Replies';

/** A water account of the signed-in customer. */
export type AccountRow = {
  OldAccountNo?: string | null;
  NewAccountNo?: string | null;
  Servicetype?: string;
  CurrentDay?: string;
  GroupID?: Numeric;
};

/** The utility's record of an account: its holder, its premise and its meter. */
export type CustomerInfo = {
  accountId: string;
  legacyId: string;
  serviceTypeId: Numeric;
  serviceTypeFlg: string;
  IsPrepaidEnabled: string;
  /** Since when the account has been prepaid, and for how many days. */
  prepaidEffectiveDate?: string | null;
  prepaidEffectiveDays?: Numeric | null;

  personId: string;
  personName: string;
  personNameArabic: string;
  emailId: string;
  gsmNumber: string;
  civilId: string;
  crNumber: string;
  /** Whose consent it takes to add the account to a group. */
  tenantNameEn?: string | null;
  tenantNameAr?: string | null;
  tenantGsmNumber?: string | null;
  tenantEmailId?: string | null;
  /** The same two, under the names that the wastewater complaint reads. */
  Newnationalid?: string;
  Newcrnumber?: string;

  premiseId: string;
  premiseType: string;
  customerClass: string;
  tariffType: string;
  tariffTypeName: string;
  governorate: string;
  willayat: string;
  area: string;
  areaCode: string;
  plotNumber: string;
  plotArea: string;
  wayNumber: string;
  krookiNumber: string;
  xCoordinate: string;
  yCoordinate: string;
  servicePointId: string;
  /** Only some records have these, which the complaint about a high bill sends. */
  PlotNumber?: string;
  Governorate?: string;
  Villayath?: string;
  Area?: string;

  meterNumber: string | null;
  meterType: string;
  latestMeterRead: string;
  latestReadDateTime: string;
  PreviousMeterReadingDate?: string;
  readType: string;
  /** From 45 on a regular reading, below it an estimate. */
  readTypeId: Numeric;
};

/** A water account as the wastewater side knows it. Its requests name it by `ID`. */
export type WaterAccountRow = { ID: Numeric } & Record<
  'AccountName' | 'LegacyAccountNumber' | 'LegacyID' | 'CCBAccountNumber' | 'AccountID' | 'GroupId' | 'GroupName',
  string
>;

declare module './Replies' {
  interface Replies {
    GET_WATER_ACCOUNT_NUMBER: WaterAccountRow[];
    GET_ACCOUNTS_SMR: AccountRow[];
    GET_CUSTOMER_INFO_SERVICE: CustomerInfo;
  }
}
