import type { Numeric } from './Replies';
import type { RequestNumber } from './requests';

export type RequestTypeRow = {
  RTID: Numeric;
  /** A row without one is the heading of those that follow. */
  ParentRTID?: Numeric | null;
  RequestNameEn: string;
  RequestNameAr: string;
  Email: string | null;
  Flag: Numeric | null;
};

export type GovernorateRow = { ID: Numeric; Code: Numeric; EnName: string; ArName: string };

export type WilayatRow = {
  VillayatCode: Numeric;
  VillayatEnglishName: string;
  VillayatAranicName: string;
  BranchEmail: string | null;
  BranchCode: Numeric | null;
};

declare module './Replies' {
  interface Replies {
    GET_REQUEST_TYPE: RequestTypeRow[] | null;
    GET_GOVERNORATE_REGION: GovernorateRow[] | null;
    GET_GOVERNORATE_REGION_LOGGED_IN_USER: GovernorateRow[] | null;
    GET_WILAYATH: WilayatRow[] | null;
    GET_WILAYATH_LOGGED_IN_USER: WilayatRow[] | null;
    SUBMIT_ONLINE_REQUEST: RequestNumber;
  }
}
