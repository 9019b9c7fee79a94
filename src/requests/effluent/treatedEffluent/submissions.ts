import { textOf } from '@/app/helpers/JsonHelpers';
import { UserManager } from '@/app/session/UserManager';
import { documentParts, removedWithLast } from '@/requests/common/documents';
import { coordinatesOf } from '@/requests/common/fields/place';
import { findRow } from '@/requests/common/listRows';
import type { Part, Submission } from '@/requests/common/wizard';

import type { Entries, TreatedRequest } from './entries';
import { isAnotherSite } from './property';

const FormsSelection = '2463';

/** The server keeps what an edit leaves out. */
const nothing = { TEPropertyType: '', TEUsage: '', Latitude: '', Longitude: '' };

/** What all four begin with. Codes go as their lists have them, or else as they were saved. */
function commonValues({ task, entries, lists, ...request }: TreatedRequest, AccountNumberSearch: unknown) {
  const { contact, property, site } = entries;
  const saved = task && isAnotherSite(request.saved, site) ? nothing : request.saved;
  const place = property?.plot.place;
  return {
    ContactPersonName: contact?.contactName,
    CustomerNameArabic: entries.contactNameAr,
    SecondContact: contact?.contactNumber,
    ContactEmailAddress: contact?.contactEmail,
    TEPropertyType: findRow(lists['Property Type'], property?.propertyType)?.Code ?? saved.TEPropertyType,
    AccountNumberSearch,
    PlotNumber: property?.plot.plotNumber,
    BuildingNumber: property?.houseNumber,
    WayNumber: property?.wayNumber,
    ...coordinatesOf(place, saved),
    XCoordinate: property?.plot.xCoordinate,
    YCoordinate: property?.plot.yCoordinate,
    Location: place?.curAddress,
    TERequestType: findRow(lists['Request Type'], entries.requestType)?.Code,
    TEUsage: findRow(lists.Usage, property?.usage)?.Code ?? saved.TEUsage,
    TEQuantity: entries.requiredQuantity,
    Specify: property?.specify,
  };
}

const editedAccountId = ({ entries, saved }: TreatedRequest) =>
  entries.waterAccountId ??
  (entries.keepsAccount && textOf(saved.AccountNumberSearch) ? saved.AccountNumberSearch : null);

const customerValues = ({ entries }: TreatedRequest) => ({
  RegistrationId: entries.registeredUserID,
  PostalCode: entries.postalCode,
  CustomerVATNumber: entries.customerVatNumber,
});

const plotValues = ({ entries: { property } }: TreatedRequest) => ({
  PlotArea: property?.plot.plotArea,
  KrookyNumber: property?.plot.krookiNumber,
  Landmark: property?.landmark,
  PlotSerialNumber: property?.plotSerialNumber,
});

const SENDER_PARTS: Part<Entries>[] = ['ServiceType', 'SourceType', ['RequestedBy', '1'], 'SecurityToken', 'DidevID'];
const TASK_PARTS: Part<Entries>[] = ['ProcessID', 'TaskID', 'ServiceRequestNo'];

const asNew = {
  operation: 'SUBMIT_NEW_ADDITIONAL_WATER_CONNECTION',
  policy: { offline: 'dialog' },
  successMsg: 'request_complete_msg',
} as const;

const asEdit = { ...asNew, operation: 'UPDATE_PANEL_DATA', successMsg: 'request_re_submited_complete_msg' } as const;

const files: Submission<Entries>['files'] = (slots, { entries }) =>
  documentParts(slots).and(documentParts(entries.sitePlan ?? []));

export const newSupply: Submission<Entries> = {
  ...asNew,
  parts: [...SENDER_PARTS, 'ProcessData', 'ProcessType', ['PreferedLanguage', () => UserManager.languageCode], 'files'],
  files,
  processData: (request) => ({
    ...commonValues(request, request.entries.account?.OldAccountNo),
    ...customerValues(request),
    ...plotValues(request),
    FormsSelection,
  }),
};

export const editedSupply: Submission<Entries> = {
  ...asEdit,
  parts: [
    ...SENDER_PARTS,
    'ProcessData',
    ['DeleteFiles', removedWithLast('SitePlan')],
    'ProcessType',
    ...TASK_PARTS,
    'files',
  ],
  files,
  processData: (request) => ({
    ...commonValues(request, editedAccountId(request)),
    TEContractorId: request.entries.contractor?.ContractorId ?? '',
    TEAccountNo: '',
    RegistrationId: request.saved.RegistrationId,
    ...plotValues(request),
    FormsSelection,
  }),
};

/** A reactivation or a disconnection. */
export const newSiteChange: Submission<Entries> = {
  ...asNew,
  parts: [...SENDER_PARTS, 'ProcessData', 'ProcessType'],
  processData: (request) => ({
    ...commonValues(request, undefined),
    TEAccountNo: request.entries.site?.Location,
    ShipToLocation: request.entries.site?.Location,
    ...customerValues(request),
    FormsSelection,
  }),
};

export const editedSiteChange: Submission<Entries> = {
  ...asEdit,
  parts: [...SENDER_PARTS, ...TASK_PARTS, 'ProcessData'],
  processData: (request) => ({
    ...commonValues(request, undefined),
    TEContractorId: request.entries.contractor?.ContractorId ?? null,
    TEAccountNo: request.entries.site?.ElementId ?? request.entries.site?.Location ?? request.saved.TEAccountNo,
    ShipToLocation: request.entries.site?.Location ?? request.saved.ShipToLocation,
    RegistrationId: request.saved.RegistrationId,
  }),
};
