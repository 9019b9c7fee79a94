import type { PaymentRow } from './dashboard';
import type { Numeric } from './Replies';

/** Type, number and expiry are enciphered. */
export type SavedCardRow = {
  Token: string;
  CardType: string;
  CardNumber: string;
  CardExpiry: string;
  /** "CC" for a credit card, "DC" for a debit card. */
  CardFamily?: string;
};

/** What became of a payment. */
export type PaymentDetails = {
  PaymentStatus?: string | null;
  TransactionID?: string | null;
  PaymentFor: string;
  PaymentForAR: string;
  /** "CC" for a credit card. */
  PaymentTypeCode?: string;
  PaymentDate: string;
  TotalAmount: Numeric;
  Currency: string;
};

/** One of the accounts over which a connection's fee is spread. */
export type ChildAccount = { acctId: Numeric; balanceAmount: Numeric };

/** Below zero it is a loan. */
export type PrepaidCredit = {
  /** In cubic metres. */
  ExistingCredit?: Numeric;
  /** In rials. */
  ExistingCurrency?: Numeric;
};

/** What is taken from a top-up before it buys water. */
export type PrepaidCharges = {
  installmentActiveFlag: boolean;
  installmentOutstanding: Numeric;
  wasteWaterDeductionAmount: Numeric;
  totalOutstandingAmt: Numeric;
  isSuccess?: boolean;
};

export type TopUpFigures = {
  VatPercentage: Numeric;
  VatAmount: Numeric;
  OutSatndingAmt: Numeric;
  /** In rials. */
  NetTopUpCurrency: Numeric;
  /** In cubic metres. */
  NetTopUpCredit: Numeric;
  /** The smallest and the largest top-up, in rials. */
  MinimumToken?: Numeric | null;
  MaximumToken?: Numeric | null;
};

export type SmartMeterReading = { readingDate: string; consumption: Numeric };

export type Manual = 'SimpleStepsPrepaidActivation' | 'TopUpMobile' | 'TopUpPayBills';

/** The manuals of prepaid meters in one language. */
export type CommonElementRow = {
  /** "Application Configuration" for English, anything else for Arabic. */
  ResultData: { NmShippingAddress?: string | null };
  ResultDoc: Partial<Record<Manual, { DownloadAbsoluteURLExternal: string }[] | null>> | null;
};

type Registered = { TrackingID: Numeric }[];

declare module './Replies' {
  interface Replies {
    PAY_BILL: Registered;
    PAY_BILL_LOGGED_IN_USER: Registered;
    /** A web page. */
    PAY_BILL_WEB_VIEW: never;
    GET_TRANSACTION_STATUS: PaymentDetails;
    /** From 2 to 4 the account's last transaction has ended. */
    CHECK_TRANSACTION_STATUS: { Result: { TransactionStatus?: Numeric } };
    GET_TRANSACTION_HISTORY: PaymentRow[];

    Payments_Save_Card: SavedCardRow[];
    Delete_Save_Card: Nothing;

    GET_CASE_ACCOUNT_BALANCE: { currentBalance: Numeric | null; accountId: string | null };
    GET_CHILD_ACC_DETAILS: { TotalAmount: Numeric; ChildAct: ChildAccount[] };

    GET_TOPUP: PrepaidCredit;
    GET_INSTALMENT_OUTSTANDING_AMT: PrepaidCharges;
    CALCULATE_TOPUP: TopUpFigures;
    GET_PDF_DOWNLOAD_FAQ: CommonElementRow[];
    /** The JSON text of `{ status, readings }`. */
    GET_AMR_READING: string;
  }
}
