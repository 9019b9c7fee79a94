import type { AttachmentSlot } from '@/app/device/attachments';
import type { AccountRow } from '@/app/replies/accounts';
import type { ShipToSiteRecord } from '@/app/replies/erp';
import type { Contractor } from '@/app/replies/lists';
import type { Numeric } from '@/app/replies/Replies';
import { AttachmentsTemps } from '@/app/session/AttachmentsTemps';
import type { Contact } from '@/requests/common/fields/contact';
import { noSlots, unset } from '@/requests/common/keepIn';
import type { FirstEntries } from '@/requests/common/steps/FirstStep';
import { hasStatus, type WizardRequest } from '@/requests/common/wizard';

import type { Property } from './property';

export type Entries = FirstEntries & {
  /** The code of the request's type. */
  requestType: string;
  /** A new supply may name a water account. The other types are about one of the customer's sites. */
  account?: AccountRow;
  /** By which an edit names it. */
  waterAccountId?: Numeric;
  /** An edit has left the water account as it was saved, be it listed or not. */
  keepsAccount: boolean;
  site?: ShipToSiteRecord;
  requiredQuantity: string;
  contractor?: Contractor;

  contact: Contact;
  contactNameAr: string;
  /** The customer's number in the ERP. Null when it knows no such customer, empty when it has not answered. */
  registeredUserID: string | null;
  postalCode: string;
  /** A person has none. */
  customerVatNumber?: string;

  property: Property;
  sitePlan: AttachmentSlot[];
};

declare module '@/app/replies/savedRequest' {
  interface SavedRequest {
    CustomerVATNumber?: any;
    newemailid?: any;
    Newgsmnumber?: any;
    RegistrationId?: any;
    ShipToLocation?: any;
    Specify?: any;
    TEAccountNo?: any;
    TEPropertyType?: any;
    TEQuantity?: any;
    TERequestType?: any;
    TEUsage?: any;
  }
}

export type TreatedRequest = WizardRequest<Entries>;

export const NEW_SUPPLY = '1049';

/** A reactivation is about an inactive site, a disconnection about an active one. */
export const siteStatusFor: Partial<Record<string, 'I' | 'A'>> = { 1050: 'I', 1051: 'A' };

export const isAboutSite = ({ entries }: TreatedRequest) => !!siteStatusFor[entries.requestType ?? ''];

/** The utility asks the customer to name a contractor, and for nothing else. */
export const isContractorSendBack = (request: TreatedRequest) => hasStatus(request, '937');

export const treatedAttachment = AttachmentsTemps.section(() => ({
  contact: unset<Contact>(),
  contactNameAr: '',
  postalCode: '',
  customerVatNumber: '',
  property: unset<Property>(),
  sitePlan: noSlots(),
  arrayAttachments: noSlots(),
}));
