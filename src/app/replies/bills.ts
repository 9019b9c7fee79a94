import type { Numeric } from './Replies';

/** In rials. */
type Amount = Numeric;

export type MeterEntry = {
  MeterNumber: string;
  PR_Reading: number;
  PR_Reading_Date: string;
  CR_Reading: number;
  CR_Reading_Date: string;
  CR_Reading_Type: string;
  /** Cubic metres. */
  Consumed: number;
  BillId: string;
  ccbAccountNumber: string;
};

/** One bill, which travels as JSON text. Its dates begin with the year; any of its parts may be missing. */
export type BillDataJson = {
  /** As in "March 2024", whatever the language. */
  BillMonth: string;
  BillDate: string;
  /** Ends the bill's number, and names it in a complaint. */
  BillId: string;
  /** Names the bill in operations. */
  BID: string;
  TotalPayable: Amount;
  MonthCharges: Amount;
  DueDate: string;
  LegacyAccountNumber: string;
  ccbAccountNumber: string;
  CustomerDetails?: { CustomerName: string; CustomerAddress1: string };
  Meters?: MeterEntry[];
  aging?: { ThirtyDays: Amount; SixtyDays: Amount; NinetyDays: Amount; MoreThanNinetyDays: Amount };
  statement?: { PreviousBalance: Amount; CurrentCharges: Amount; PaymentReceived: Amount };
  ConsumptionCharges?: { Service: string; consumption: Numeric; rete: Amount; amount: Amount }[];
  Fees?: { Service: string; amount: Amount }[];
};

export type BillListRow = { Bill: string };

export type AccountBillSummary = {
  /** Only false counts. */
  Accountexist?: boolean;
  /** 6: the old number belongs to several accounts. */
  Code?: number;
  /** The account has a smart meter. */
  isAMR?: boolean;
  LegacyAccount?: string;
  BillList?: BillListRow[] | null;
};

/** What an account owes, and who holds it. Each name may be empty or the text "null". */
export type OutstandingInfo = {
  totalBalance: Amount | null;
  /** From -97 to -100 the amount is not known. */
  status?: number;
  customerName: string | null;
  customerNamePrim: string | null;
  customerNameAlt: string | null;
  accountId: string;
  /** The old number. */
  legencyID: string;
  lastPaymentAmount: number | null;
  lastPaymentDate: string | null;
};

/** A payment as the statement of its account has it. */
export type StatementDocumentRow = {
  DocumentNumber: string;
  /** DD/MM/YYYY */
  DocumentDate: string;
  /** With a minus sign before it. */
  Credit: Amount;
};

type BillFile = { File64?: string | null };

declare module './Replies' {
  interface Replies {
    GET_ACCOUNT_BILL_INFO_V1: AccountBillSummary;
    GET_ACCOUNT_BILL_INFO_V1_LOGGED_IN_USER: AccountBillSummary;
    GET_SERVICE_TYPE: { ServiceType?: string };
    GET_ACCOUNT_OUTSTANDING_AMOUNT: OutstandingInfo;
    GET_OUTSTANDING_FOR_PREPAID_GUEST: OutstandingInfo;
    GET_OUTSTANDING_FOR_PREPAID_LOGGEDIN: OutstandingInfo;
    /** The content is the JSON text of one bill. */
    GET_VIEW_BILL_DATA_INFO: { IntegrationStatus: Numeric; Content: string };
    DOWNLOAD_BILL_PDF: BillFile;
    DOWNLOAD_BILL_PDF_LOGGED_IN_USER: BillFile;
    EMAIL_BILL: Nothing;
    GET_STATEMENT_API: StatementDocumentRow[];
  }
}
