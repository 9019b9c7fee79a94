import { AttachmentsTemps } from '../../app/AttachmentsTemps';
import type { LatLng } from '../../app/mapLocation';
import { noSlots, unset } from '../common/keepIn';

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
    curLatLng: unset<LatLng>(),
    curAddress: unset<string>(),
    countryCode: unset<string>(),
    wayNumber: '',
    plotNumber: unset<string>(),
    plotArea: unset<string>(),
    PlotSerialNumber: '',
    landmarkValue: '',
    krookiXcordinate: unset<string>(),
    krookiYcordinate: unset<string>(),
    KrookyNumber: unset<string>(),
    krookiEditable: unset<boolean>(),
    arrayAttachmentss: noSlots(),
  })),
  premiseConnectionOtherDetails: AttachmentsTemps.section(() => ({
    isWaterChargesPayByGovt: unset<number>(),
    isConnectionTransferring: unset<string>(),
    socialSecurityId: '',
    nearestWaterConnection: '',
    nearestElectricityConnection: '',
    arrayAttachments: noSlots(),
  })),
  newConnectionAttachmentsScreen: AttachmentsTemps.section(() => ({ arrayAttachmentsss: noSlots() })),
};
