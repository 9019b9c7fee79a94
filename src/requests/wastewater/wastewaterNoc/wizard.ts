/*
 * Defines the whole NOC request: its steps, the documents each asks for, its payment and how it is
 * sent. The screens fill the entries, processData turns them into the server's names, and the same
 * submission serves new and edited requests. The nocWasteWater section holds what the later steps
 * keep, and allows decides by status which documents and lists are needed.
 */
import type { AttachmentSlot } from '@/app/device/attachments';
import { MyNavigation } from '@/app/navigation/MyNavigation';
import { AttachmentsTemps } from '@/app/session/AttachmentsTemps';
import { SERVICE_CODES } from '@/app/tables/serviceCodes';
import { documentParts } from '@/requests/common/documents';
import type { Contact } from '@/requests/common/fields/contact';
import { coordinatesOf, noPlace, type Place } from '@/requests/common/fields/place';
import { noSlots, unset } from '@/requests/common/keepIn';
import type { Code } from '@/requests/common/listRows';
import type { FirstEntries } from '@/requests/common/steps/FirstStep';
import { sureToSend, type Part, type Submission, type Wizard } from '@/requests/common/wizard';

import { requiredAttachmentsOf } from './lists';
import { allows } from './statuses';
import { Summary } from './Summary';

/**
 * All that the steps hand on, in one flat type, so names must be unique across the screens. That
 * is why the two sets of slots are named after their purpose.
 */
export type Entries = FirstEntries &
  Contact & {
    selectedTypeOfRequestCode: Code;
    selectedSubTypeOfRequestCode: Code;
    projectName: string;
    bankGuaranteeComment: string;
    bankGuaranteeAttachment: AttachmentSlot[];
    isRequestForMosq: boolean;
    specialReqDesc: string;
    specialReqAttachment: AttachmentSlot[];
    place: Place;
    houseNumber: string;
    wayNumber: string;
    attachmentUrlInput: string;
  };

/**
 * Adds the fields that this service reads from a saved request to the shared interface.
 */
declare module '@/app/replies/savedRequest' {
  interface SavedRequest {
    AlternateContactNumber?: any;
    Contents?: any;
    IsNOCMosqueRequest?: any;
    NOCRequestType?: any;
  }
}

/**
 * Built by a function, so each call makes its own slots. The answer and the place start through
 * unset, because false would already be an answer.
 */
export const nocWasteWater = AttachmentsTemps.section(() => ({
  contactName: '',
  contactNumber: '',
  contactEmailAddress: '',
  isRequestForMosq: unset<boolean>(),
  specialReqDesc: '',
  specialReqAttachment: noSlots(),
  place: unset<Place>(),
  houseNumber: '',
  wayNumber: '',
  attachmentUrlInput: '',
  arrayOfAttachments: noSlots(),
}));

/**
 * Shared by new and edit, so a part added here goes out with both.
 */
const common: Part<Entries>[] = ['ServiceType', 'SourceType', 'RequestedBy', 'SecurityToken', 'DidevID', 'files'];

const submission: Pick<Submission<Entries>, 'files' | 'processData'> = {
  // The proof of the special case travels along with the other files. It may be undefined when
  // that step handed on nothing, hence the empty list. The bank guarantee is not in here; edit
  // adds it as a part of its own.
  files: (slots, { entries }) => documentParts(slots).and(documentParts(entries.specialReqAttachment ?? [])),
  processData: (request) => {
    const { entries, saved } = request;
    // Without a place entry noPlace stands in, so that curAddress below can be read.
    const { place = noPlace } = entries;
    // The same row that the first screen shows in words. Without one, both alert texts are
    // undefined.
    const required = requiredAttachmentsOf(request, entries.selectedSubTypeOfRequestCode);
    // Several names on the left don't tell what they carry: NocType is the sub-type,
    // ComplaintDescription the bank guarantee comment and Contents the special request
    // description. The screens read a saved request back by these names, so a change here needs
    // the same change there.
    return {
      NOCRequestType: entries.selectedTypeOfRequestCode,
      AlternateContactNumber: entries.contactNumber,
      ContactPersonName: entries.contactName,
      ContactEmailAddress: entries.contactEmail,
      ProjectName: entries.projectName,
      ...coordinatesOf(place, saved),
      Location: place.curAddress,
      WayNumber: entries.wayNumber,
      BuildingNumber: entries.houseNumber,
      NocType: entries.selectedSubTypeOfRequestCode,
      AttachmentURL: entries.attachmentUrlInput,
      ComplaintDescription: entries.bankGuaranteeComment,
      AlertDescriptionAR: required?.AttachmentListAr,
      AlertDescription: required?.AttachmentListEn,
      IsNOCMosqueRequest: entries.isRequestForMosq,
      Contents: entries.specialReqDesc,
    };
  },
};

/**
 * The steps run in the order of this list, and the first has no open function, unlike the four
 * after it. Both new and edit spread submission, so a field added to processData reaches either.
 * Edit alone names the task and process, the deleted files and the bank guarantee, which is asked
 * for only after a request exists.
 */
export const wastewaterNoc: Wizard<Entries> = {
  serviceCode: SERVICE_CODES.wastewaterNoc,
  title: 'noc_request',
  steps: [
    {
      title: 'noc_details',
      documents: [
        {
          part: 'BankGuarantee',
          title: 'bank_guarantee',
          mandatory: true,
          // Asked for in 820, 1157 and 1159 alone. Without this condition a new request would
          // demand a guarantee too.
          when: (request) => allows(request, 'bankGuarantee'),
        },
      ],
    },
    {
      title: 'applicant_details',
      open: (caller, request) => MyNavigation.goToNocWasterWaterApplicationDetails(caller, request),
    },
    {
      title: 'special_request_details',
      open: (caller, request) => MyNavigation.goToNocSpecialRequestScreen(caller, request),
      documents: [{ part: 'SpecialCase', title: 'attachments', mandatory: false }],
    },
    {
      title: 'location_details',
      open: (caller, request) => MyNavigation.goToNocWaterConnnectionMapScreen(caller, request),
    },
    {
      title: 'attachments',
      open: (caller, request) => MyNavigation.goToNocWaterAttachmentScreen(caller, request),
      documents: [{ part: 'PreviousBill', title: 'other_attachments', mandatory: true }],
    },
  ],
  // Whoever pays only reads.
  lists: (request) => (allows(request, 'payment') ? 'helpful' : 'needed'),
  refusesGuests: true,
  summary: Summary,
  payment: {
    caseId: '',
    // The same field of the saved request from which findFee takes the fee.
    amount: ({ saved }) => saved.ServiceFees,
    account: ({ saved }) => saved.AccountId ?? '',
    tag: 'NOC_WASTE_WATER',
  },
  question: sureToSend,

  new: {
    ...submission,
    operation: 'SUBMIT_NEW_CONNECTION_SEWAGE',
    parts: ['ProcessData', 'ProcessType', ...common],
    successMsg: 'request_submitted_successfully',
  },

  edit: {
    ...submission,
    operation: 'UPDATE_NEW_CONNECTION_SEWAGE',
    parts: [
      'ProcessData',
      'ServiceRequestNo',
      'ProcessType',
      'DeleteFiles',
      'TaskID',
      'ProcessID',
      ['ProductDescription', ''],
      ({ entries }) => documentParts(entries.bankGuaranteeAttachment ?? []),
      ...common,
    ],
    successMsg: 'request_re_submited_complete_msg',
  },
};
