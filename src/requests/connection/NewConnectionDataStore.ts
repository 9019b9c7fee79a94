import type { AttachmentSlot } from '../../app/attachments';

type Code = string | number;

const emptySections = () => ({
  buildingPermitDetails: {
    buildingPermitNumber: '',
    buildingArea: '',
    selectedCustomerClassCode: '' as Code,
    selectedPremiseTypeCode: '' as Code,
    selectedServiceTypeCode: '' as Code,
    noOfConnections: '',
  },
  buildingPremiseDetails: {
    curLatLng: { latitude: '' as Code, longitude: '' as Code },
    curAddress: '',
    countryCode: '',
    wayNumber: '',
    plotNumber: '',
    plotArea: '',
    PlotSerialNumber: '',
    landmarkValue: '',
    krookiXcordinate: '',
    krookiYcordinate: '',
    KrookyNumber: '',
    krookiEditable: false,
    arrayAttachmentss: [] as AttachmentSlot[],
    deletedToken: '',
  },
  premiseConnectionOtherDetails: {
    isWaterChargesPayByGovt: '' as Code,
    isConnectionTransferring: '',
    socialSecurityId: '',
    nearestWaterConnection: '',
    nearestElectricityConnection: '',
    arrayAttachments: [] as AttachmentSlot[],
  },
  newConnectionAttachmentsScreen: {
    arrayAttachmentsss: [] as AttachmentSlot[],
    deletedToken: '',
  },
});

const sections = emptySections();

/** What the steps of the new connection remember while a run of the wizard lasts. */
export const NewConnectionDataStore = {
  ...sections,

  /** Empties every section and every list, which stay the same objects. */
  resetAllData() {
    const start: Record<string, object> = emptySections();
    for (const [name, section] of Object.entries<Record<string, unknown>>(sections)) {
      for (const [field, value] of Object.entries(start[name])) {
        if (Array.isArray(section[field])) section[field].length = 0;
        else section[field] = value;
      }
    }
  },
};
