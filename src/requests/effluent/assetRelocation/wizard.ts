import { MyNavigation } from '@/app/navigation/MyNavigation';
import { AttachmentsTemps } from '@/app/session/AttachmentsTemps';
import { SERVICE_CODES } from '@/app/tables/serviceCodes';
import type { Contact } from '@/requests/common/fields/contact';
import { coordinatesOf, type Place } from '@/requests/common/fields/place';
import { noSlots, unset } from '@/requests/common/keepIn';
import type { Code } from '@/requests/common/listRows';
import type { FirstEntries } from '@/requests/common/steps/FirstStep';
import { neededWhenNew, type Part, type Wizard, type WizardRequest } from '@/requests/common/wizard';

import { allows } from './statuses';
import { Summary } from './Summary';

export type Entries = FirstEntries &
  Contact & {
    reason: Code;
    propertyCode: Code;
    relocationReasonDescription: string;
    accountId: string;
    acceptsPayment: boolean;
    contractorCode: Code;
    propertyType: Code;
    buildingType: Code;
    plotNumber: string;
    houseNumber: string;
    wayNumber: string;
    place: Place;
  };

declare module '@/app/replies/savedRequest' {
  interface SavedRequest {
    AccountSearchID?: any;
    AssetRelocationReason?: any;
    BuildingType?: any;
    PropertyTypeAR?: any;
    Whereistheassetlocated?: any;
  }
}

type Request = WizardRequest<Entries>;

export const assetRelocation = AttachmentsTemps.section(() => ({
  contactName: '',
  contactNumber: '',
  contactEmail: '',
  propertyType: unset<Code>(),
  buildingType: unset<Code>(),
  plotNumber: '',
  houseNumber: '',
  wayNumber: '',
  place: unset<Place>(),
  arrayAttachments: noSlots(),
}));

const whoAndWhat = ({ entries, profile }: Request) => ({
  ContactEmailAddress: entries.contactEmail,
  ContactPersonName: entries.contactName,
  SecondContact: entries.contactNumber,
  EmailID: profile.EmailID,
  AssetRelocationReason: entries.reason,
  Whereistheassetlocated: entries.propertyCode,
  PropertyTypeAR: entries.propertyType,
  BuildingType: entries.buildingType,
  PlotNumber: entries.plotNumber,
});

function where({ entries, saved }: Request) {
  const { Latitude, Longitude } = coordinatesOf(entries.place, saved);
  const { houseNumber: BuildingNumber, wayNumber: WayNumber } = entries;
  return { BuildingNumber, WayNumber, Longitude, Latitude, XCoordinate: '', yCoordinate: '' };
}

/** Yes is 0. */
const decision = (request: Request) =>
  allows(request, 'paymentDecision')
    ? { DoyouAcceptThePayment: request.entries.acceptsPayment ? 0 : 1, ARContractorId: request.entries.contractorCode }
    : { DoyouAcceptThePayment: '', ARContractorId: '' };

const sender: Part<Entries>[] = [['RequestedBy', 1], 'SecurityToken', 'DidevID'];

const QUOTATION = 'OnlinerequestAttachment';

export const relocation: Wizard<Entries> = {
  serviceCode: SERVICE_CODES.assetRelocation,
  title: 'asset_relocation_header_name',
  steps: [
    {
      title: 'request_details',
      // The utility's own: shown, and never sent.
      documents: [
        {
          part: QUOTATION,
          title: 'asset_relocation_quotation',
          mandatory: false,
          when: ({ storedDocuments }) => !!storedDocuments[QUOTATION]?.length,
        },
      ],
    },
    {
      title: 'application_details',
      open: (caller, request) =>
        MyNavigation.goToAssetRelocationAppDetails(caller, request, !!request.task, request.task),
    },
    {
      title: 'property_details',
      open: (caller, request) => MyNavigation.goToAssetRelocationPropertyDetails(caller, request),
    },
    {
      title: 'attachments',
      open: (caller, request) => MyNavigation.goToAssetRelocationAttachment(caller, request),
      documents: [
        { part: 'PlotOwnerIDCard', title: 'plot_owner_id_card', mandatory: true },
        { part: 'PlotLicense', title: 'plot_licenses', mandatory: true },
        { part: 'SitePlan', title: 'site_plan_krooky', mandatory: true },
        { part: 'OtherDocuments', title: 'general_documents', mandatory: false },
      ],
    },
  ],
  lists: neededWhenNew,
  listsNeedToken: true,
  summary: Summary,
  question: ({ task }) => (task ? 'sure_to_update_complaint' : 'sure_to_submit_complaint'),

  new: {
    operation: 'SUBMIT_NEW_ADDITIONAL_WATER_CONNECTION',
    parts: ['ProcessData', 'ProcessType', 'ServiceType', 'SourceType', ...sender, 'files'],
    successMsg: 'request_complete_msg',
    processData: (request) => ({
      AccountSearchID: request.entries.accountId,
      Applicant: '',
      ...whoAndWhat(request),
      EnvironmentalCondition: request.entries.relocationReasonDescription,
      Location: request.entries.place?.curAddress,
      ...where(request),
    }),
  },

  edit: {
    operation: 'UPDATE_NEW_ADDITIONAL_WATER_CONNECTION',
    parts: [
      'ProcessData',
      'ServiceType',
      'ProcessType',
      'SourceType',
      'ServiceRequestNo',
      ...sender,
      'ProcessID',
      'TaskID',
      'DeleteFiles',
      'files',
    ],
    successMsg: 'request_re_submited_complete_msg',
    processData: (request) => ({
      AccountNumberSearch: request.entries.accountId,
      Applicant: 'NAS',
      ...decision(request),
      ...whoAndWhat(request),
      Location: request.entries.place?.curAddress,
      EnvironmentalCondition: request.entries.relocationReasonDescription,
      ...where(request),
    }),
  },

  requestNoTitle: 'your_request_number_is',
};
