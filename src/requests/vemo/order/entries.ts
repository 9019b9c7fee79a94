import type { ErpCustomerRecord, ShipToSiteRecord } from '@/app/replies/erp';
import type { Numeric } from '@/app/replies/Replies';
import type { SavedRequest } from '@/app/replies/savedRequest';
import type { FirstEntries } from '@/requests/common/steps/FirstStep';
import { hasStatus, type WizardRequest } from '@/requests/common/wizard';

import type { Figures } from './figures';

/** What a task wants of the customer. Any other lets them change the order. */
export const NEW_PRICE = '1364';
export const PROOF_WANTED = '821';
export const PAYMENT_DUE = '880';

/** The answers to a new price. */
export const ACCEPT = 1312;
export const REJECT = 1313;

export type VemoOrderItem = Figures & { quantityOfBags: string; paymentCode: Numeric };

export type Entries = FirstEntries &
  VemoOrderItem & {
    /** Of a new order. */
    customerRecord: ErpCustomerRecord;
    /** The address of the site that the bags go to. */
    location: string | null;
    approveStatus: number;
  };

declare module '@/app/replies/savedRequest' {
  interface SavedRequest {
    PricePerBag?: any;
    QuantityofBags?: any;
    TotalAmount?: any;
    TotalWithVAT?: any;
    VAT?: any;
    WorkOrderReviewDate?: any;
  }
}

/** The site that an order was saved with, also when its address has changed since. */
export const orderedSite = (sites: ShipToSiteRecord[], { Location, WayNumber }: SavedRequest) =>
  sites.find(({ MapLocation }) => MapLocation && MapLocation === Location) ??
  sites.find((site) => WayNumber && site.WayNumber === WayNumber);

/** Whether its quantity and its site can no longer be changed. */
export const isSettled = (request: WizardRequest) => hasStatus(request, NEW_PRICE, PROOF_WANTED, PAYMENT_DUE);
