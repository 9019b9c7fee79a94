import type { Numeric } from './Replies';

export type GroupedAccount = { AccountId: string; label: string; value: string };
export type GroupOfAccounts = { GroupId: string; label: string; billDate: string; options: GroupedAccount[] | null };

export type GroupDues = { GroupName?: string | null; Accounts: { AccountOutstandingAmount?: Numeric | null }[] };

export type PaymentRow = { PaymentDate: string; AccountNum: string; PaymentID: string; PaymentAmount: Numeric };

export type Reading = { BillMonth?: string; readingDate?: string; consumption: Numeric };
export type AccountReadings = { legacyId: string; readings?: Reading[] | null };

export type RequestCounts = { TotalCount: number; Completed: number; Cancelled: number; Pending: number };

declare module './Replies' {
  interface Replies {
    GET_ACCOUNTS_BY_GROUP: GroupOfAccounts[];
    GET_TOTAL_OUTSTANDING: Numeric;
    GET_DASHBOARD_GET_OUTSTANDING_BY_GROUP: GroupDues[];
    GET_DASHBOARD_PAYMENT_HISTORY: PaymentRow[];
    GET_DSAHBOARD_MONTHLY_UNIT_CONSUMES: AccountReadings[];
    GET_DSAHBOARD_UNIT_CONSUMES: AccountReadings[];
    GET_DASHBOARD_MY_REQUEST: RequestCounts[];
  }
}
