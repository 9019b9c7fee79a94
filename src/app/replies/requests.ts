import type { Lists } from './lists';
import type { Numeric } from './Replies';
import type { SavedRequest } from './savedRequest';

export type RequestNumber = Numeric | null;

/** The `status` 1 lets the customer go on. */
export type Permission = { status: Numeric; ErrorMsg?: string | null };

/** The documents that the server keeps with a request, by the name of their part. */
export type StoredDocuments = Record<string, { Name: string; Token: string; Url: string }[] | null>;

/** A request as the server saved it. */
export type PanelData = { ResultData?: SavedRequest | null; ResultDoc?: StoredDocuments | null };

/** What the server read from a site plan, or why it could not. */
type KrookiReading = {
  isSuccess: Numeric;
  errorMsgEN?: string;
  errorMsgAR?: string;
  KrookyNumber?: string;
  PlotNumber?: string;
  Area?: string;
  latitude?: string;
  longitude?: string;
};

declare module './Replies' {
  interface Replies {
    NC_DROPDOWN: Lists | null;
    CHECK_SERVICE_STATUS: Permission;
    IS_REGION_PREPAID_ENABLED: Permission;
    CHECK_KROOKI_DOCUMENT: KrookiReading;
    GC_VALIDATE_SERVICE_REQUEST: { IsDuplicate: boolean; ValidationMessageEN: string; ValidationMessageAR: string }[];
    GET_PANNEL_DATE: PanelData;
    /** The accounts on the citizens tariff that a national id holds. */
    CHANGE_TARIFF_ACCOUNT_CHECK: { accountId: string }[];
    /** An instant bill is answered in words. */
    NC_SINGLE_SUBMISSION: RequestNumber | { responseMessage: string };
    UPDATE_PANEL_DATA: RequestNumber;
    SUBMIT_NEW_ADDITIONAL_WATER_CONNECTION: RequestNumber;
    UPDATE_NEW_ADDITIONAL_WATER_CONNECTION: RequestNumber;
  }
}
