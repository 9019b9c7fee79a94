import type { Numeric } from './Replies';

/** The customer's record in the utility's ERP. */
export type ErpCustomerRecord = { Status?: Numeric; OwnFamilyData?: { CustomerName?: string } | null };

declare module './Replies' {
  interface Replies {
    GET_CUSTOMER: ErpCustomerRecord;
  }
}
