import type { AttachmentSlot } from '@/app/device/attachments';
import type { WaterAccountRow } from '@/app/replies/accounts';
import type { Contractor, ListRow } from '@/app/replies/lists';
import { AttachmentsTemps } from '@/app/session/AttachmentsTemps';
import type { Contact } from '@/requests/common/fields/contact';
import type { Site } from '@/requests/common/fields/site';
import { noSlots, unset } from '@/requests/common/keepIn';
import type { FirstEntries } from '@/requests/common/steps/FirstStep';

// The codes of the service types.
export const NEW_CONNECTION = '1';
export const DISCONNECTION = '2';
export const ADDITIONAL_CONNECTION = '3';

export type Entries = FirstEntries & {
  serviceTypeCode: string;
  reasonOfDiscussion: string;
  contact: Contact;
  customerNameAr: string;
  contractor: Contractor;

  selectedTypeOfPropertyCode: string;
  selectedSubTypeOfPropertyCode: string;
  site: Site;
  premiseId: string;
  wayNumber: string;
  houseNumber: string;
  landmarkValue: string;
  PlotSerialNumber: string;
  /** Its LegacyID. */
  selectedWaterAccount: string;
  isWaterAccountNumberUndertaken: boolean;
  /** The site plan of a new connection. */
  Arrayattachmentsend: AttachmentSlot[];

  totalNoOfBuildings: string;
  totalResidents: string;
  totalFlats: string;
  expectedDischargeFlow: string;
  waterSources: ListRow[];
  pendingAppComment: string;
  pendingArrayAttachments: AttachmentSlot[];
};

declare module '@/app/replies/savedRequest' {
  interface SavedRequest {
    AssumedTotalWastewaterDisposed?: any;
    NCSPropertySubType?: any;
    NCSPropertyType?: any;
    NCSReasonforDisconnection?: any;
    NCSServiceType?: any;
    TotalNumberofBuildings?: any;
    TotalNumberofFlats?: any;
    TotalNumberofResidents?: any;
    WaterSource?: any;
  }
}

export const newConnectionSewageCalculate = AttachmentsTemps.section(() => ({
  selectedPropertyTypeId: '',
  selectedSubTypeOfPropertyCode: '',
  site: unset<Site>(),
  premiseId: '',
  wayNumber: '',
  houseNumber: '',
  landmarkValue: '',
  PlotSerialNumber: '',
  waterAccount: unset<WaterAccountRow>(),
  isWaterAccountNumberUndertaken: unset<boolean>(),
  arrayAttachments1: noSlots(),

  totalNumberOfBuilding: '',
  totalNumberOfResidents: '',
  totalNumberOfFlats: '',
  expectedDischargeFlow: unset<string>(),
  flowFor: unset<string>(),
  waterSources: unset<string[]>(),
  arrayOfAttachments: noSlots(),
  prendingAppComments: '',
  pendingAppArrayOfAttachments: unset<AttachmentSlot[]>(),
}));
