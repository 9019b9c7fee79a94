import type { Numeric } from './Replies';

/** One of the groups in which a customer sorts accounts. */
export type GroupRecord = {
  GroupID: Numeric;
  GroupName: string;
  /** Lies in the month of its latest bills. */
  BillGenDate?: string | null;
};

/** An account of a group, with its bill of one month. */
export type GroupAccountRow = {
  /** Names its place in the customer's groups. */
  CAID: Numeric;
  NewAccountNumber: string;
  OldAccountNumber: string;
  /** What the customer calls it. */
  Name?: string | null;
  ServiceType: string;
  /** "No Bill" for a month without one. */
  MonthCharges: Numeric;
  MonthOutstanding: Numeric;
  BID: Numeric;
};

type Flag = Numeric | boolean | null;

/** How a customer wants to hear of an account: of its bills, and of its meter's alerts. */
export type MediaStatus = Partial<
  Record<'SMS' | 'Email' | 'Whatsapp' | 'IsalertinSMS' | 'IsalertinEMAIL' | 'IsalertinWhatsapp', Flag> & {
    CustomerType: string | null;
    /** Rials a month. */
    ConsmptionLimit: Numeric | null;
    /** When the limit was last changed. */
    LastUpdatedDate: string | null;
  }
>;

/** A number when the account is saved, else why it isn't. */
export type Saved = { OutMessage?: Numeric | null };

declare module './Replies' {
  interface Replies {
    GET_GROUPS: { GroupData?: GroupRecord[] | null };
    /** The content is the JSON text of the rows. */
    GET_ACCOUNTS_BASED_ON_GROUPS: { IntegrationStatus: Numeric; Content: string };
    /** With a status from -97 to -100 the amount is not known. */
    GET_OUTSTANDING_AMOUNT: { totalBalance: Numeric | null; status?: number };
    GET_ACCOUNT_SMS_EMAIL_STATUS_IN_GROUP: MediaStatus;
    ADD_ACCOUNT_IN_GROUP: Saved;
    EDIT_ACCOUNT_IN_GROUP: Saved;
    DELETE_ACCOUNT_FROM_GROUP: Nothing;
    DELETE_UPDATE_GROUP: Nothing;
  }
}
