import { MyNavigation } from '@/app/navigation/MyNavigation';
import { SERVICE_CODES } from '@/app/tables/serviceCodes';
import type { TextKey } from '@/app/texts/Strings';
import { TaskSummary } from '@/requests/common/blocks/TaskSummary';
import { documentParts } from '@/requests/common/documents';
import {
  sureToSend,
  type CommonPart,
  type Submission,
  type Wizard,
  type WizardRequest,
} from '@/requests/common/wizard';

import { DISCONNECTION, NEW_CONNECTION, type Entries } from './entries';
import { processData } from './processData';
import { allows } from './statuses';

const titles: Record<string, TextKey> = {
  '': 'new_connection_sewage',
  [NEW_CONNECTION]: 'request_for_new_connection_sewage',
  [DISCONNECTION]: 'request_for_new_disconnection_sewage',
};

export const titleOf = ({ task }: WizardRequest, serviceTypeCode = ''): TextKey =>
  titles[serviceTypeCode] ?? (task ? 'new_connection_sewage' : 'request_for_new_sewage_connection');

/** The server reads the plan of a new connection. For the other services it is a document like the rest. */
export const readsSitePlan = ({ entries }: WizardRequest<Entries>) => entries.serviceTypeCode === NEW_CONNECTION;

const common: CommonPart[] = ['ServiceType', 'SourceType', 'RequestedBy', 'SecurityToken', 'DidevID', 'files'];

const files: Submission<Entries>['files'] = (slots, { entries }) =>
  documentParts(slots)
    .and(documentParts(entries.Arrayattachmentsend ?? []))
    .and(documentParts(entries.pendingArrayAttachments ?? []));

export const sewageConnection: Wizard<Entries> = {
  serviceCode: SERVICE_CODES.sewageConnection,
  title: (request) => titleOf(request, request.entries.serviceTypeCode),
  steps: [
    { title: 'service_type' },
    {
      title: 'property_details',
      open: (caller, request) =>
        MyNavigation.goToNewConnectionSewagePeroprtyDetailsScreen(
          caller,
          request,
          { ResultData: { ...request.saved }, ResultDoc: request.storedDocuments },
          !!request.task,
        ),
      documents: [{ part: 'SitePlan', title: 'upload_krookiDoc', mandatory: true, when: readsSitePlan }],
    },
    {
      title: 'calculate_expected_discharge_flow',
      open: (caller, request) => MyNavigation.goToNewConnectionSewageCalculateDischargeFlow(caller, request),
      documents: [
        { part: 'PlotOwnerIDCard', title: 'plot_owner_id_card', mandatory: true },
        { part: 'PlotLicense', title: 'plot_licenses', mandatory: true },
        { part: 'CopyofWaterBillorListofWaterAccounts', title: 'copy_of_water_bill', mandatory: false },
        { part: 'InternalSewerLayout', title: 'internal_sewer_layout', mandatory: false },
        {
          part: 'MunicipalityBuildingCompletionCertificate',
          title: 'building_completion',
          stored: 'BuildingCompletion',
          mandatory: false,
        },
        { part: 'FillUpEngineersReport', title: 'fill_up_engineers_report', mandatory: false },
        { part: 'OtherDocuments', title: 'other_document', mandatory: false },
        { part: 'SitePlan', title: 'site_plan_krooky', mandatory: true, when: (request) => !readsSitePlan(request) },
      ],
    },
  ],
  // Whoever pays only reads.
  lists: (request) => (allows(request, 'payment') ? 'helpful' : 'needed'),
  refusesGuests: true,
  summary: TaskSummary,
  payment: { caseId: '', amount: ({ saved }) => saved.ServiceFees, tag: 'NOC_WASTE_WATER' },
  question: sureToSend,

  new: {
    operation: 'SUBMIT_NEW_CONNECTION_SEWAGE',
    parts: ['ProcessData', 'ProcessType', ...common],
    processData,
    files,
    successMsg: 'request_complete_msg',
  },

  edit: {
    operation: 'UPDATE_NEW_CONNECTION_SEWAGE',
    parts: [
      'ProcessData',
      ['ServiceRequestNo', ({ saved, task }) => saved.ServiceRequestNo ?? task?.ServiceReferenceNumber],
      'ProcessType',
      'DeleteFiles',
      ['ProductDescription', ({ entries }) => entries.userComments],
      'TaskID',
      'ProcessID',
      ...common,
    ],
    processData,
    files,
    successMsg: 'request_re_submited_complete_msg',
  },

  requestNoTitle: 'your_request_number_is',
};
