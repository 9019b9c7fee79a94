import { AttachmentsTemps } from '@/app/session/AttachmentsTemps';
import type { Site } from '@/requests/common/fields/site';
import { noSlots, unset } from '@/requests/common/keepIn';

/** What the steps of the new connection remember while a run of the wizard lasts. */
export const NewConnectionDataStore = {
  buildingPermitDetails: AttachmentsTemps.section(() => ({
    buildingPermitNumber: '',
    buildingArea: '',
    selectedCustomerClassCode: '',
    selectedPremiseTypeCode: '',
    selectedServiceTypeCode: '',
    noOfConnections: '',
  })),
  buildingPremiseDetails: AttachmentsTemps.section(() => ({
    site: unset<Site>(),
    wayNumber: '',
    PlotSerialNumber: '',
    landmarkValue: '',
    arrayAttachmentss: noSlots(),
  })),
  premiseConnectionOtherDetails: AttachmentsTemps.section(() => ({
    isWaterChargesPayByGovt: unset<number>(),
    isConnectionTransferring: unset<string>(),
    socialSecurityId: '',
    nearestWaterConnection: '',
    /** What the map has found last. */
    foundWaterConnection: '',
    nearestElectricityConnection: '',
    arrayAttachments: noSlots(),
  })),
  newConnectionAttachmentsScreen: AttachmentsTemps.section(() => ({ arrayAttachmentsss: noSlots() })),
};
