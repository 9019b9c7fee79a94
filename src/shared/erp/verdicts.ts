import { isSame } from '@/app/helpers/JsonHelpers';
import type { CreatedCustomer, ErpCustomerRecord, SiteVerdict } from '@/app/replies/erp';

// The ERP says no inside replies that have the status of a success.

/** Its record of nobody has an empty name. One without any name says nothing. */
export const namesNoCustomer = ({ OwnFamilyData }: ErpCustomerRecord) => OwnFamilyData?.CustomerName === '';

/** Vemo registers somebody only when the status says so too. */
export const isNewToVemo = (record: ErpCustomerRecord) => isSame(record.Status, 3) && namesNoCustomer(record);

export const customerOf = (record: ErpCustomerRecord) =>
  namesNoCustomer(record) ? undefined : (record.OwnFamilyData ?? undefined);

/** Only the laboratory goes by the status. For the others, a customer with a number was created. */
export const isRefusedByStatus = (created: CreatedCustomer) => isSame(created.STATUS, 0);

export const isSiteRefused = (verdict: SiteVerdict | null) => isSame(verdict?.Status, 500);
