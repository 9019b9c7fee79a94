import { MyNavigation } from '@/app/navigation/MyNavigation';
import { MODES } from '@/app/tables/modes';
import { SERVICE_CODES } from '@/app/tables/serviceCodes';
import type { TextKey } from '@/app/texts/Strings';
import { removedWithLast } from '@/requests/common/documents';
import type { CommonPart, DocumentKind, Wizard } from '@/requests/common/wizard';

import { attachments, electricityBill, files, krooki, letter, membership } from './documents';
import { processData, typedContact, type ConnectionRequest, type Entries } from './entries';

const common: CommonPart[] = [
  'SourceType',
  'RequestedBy',
  'RequestedTime',
  'SecurityToken',
  'DidevID',
  'ProcessData',
  'files',
];

type Modes = [ofNew: number, ofEdit: number];

const singleModes: Modes = [MODES.MODE_SINGLE_CONNECTION, MODES.MODE_EDIT_TASK_SINGLE_CONNECTION];
const multipleModes: Modes = [MODES.MODE_MULTIPLE_CONNECTION, MODES.MODE_EDIT_TASK_MULTIPLE_CONNECTION];

function connection(
  serviceCode: string,
  title: TextKey,
  [ofNew, ofEdit]: Modes,
  ownKind: DocumentKind<Entries>,
): Wizard<Entries> {
  const mode = ({ task }: ConnectionRequest) => (task ? ofEdit : ofNew);
  return {
    serviceCode,
    title,
    steps: [
      { title: 'main_details' },
      {
        title: 'building_permit_details',
        open: (caller, request) =>
          MyNavigation.goToBuildingPermitDetailsScreen(caller, mode(request), undefined, undefined, undefined, request),
      },
      {
        title: 'premise_details',
        open: (caller, request) =>
          MyNavigation.goToConnectionPremiseScreen(caller, mode(request), undefined, undefined, request),
        documents: [krooki],
      },
      {
        title: 'other_details',
        open: (caller, request) =>
          MyNavigation.goToConnectionOtherDetailsScreen(caller, mode(request), undefined, undefined, request),
        documents: [membership],
      },
      {
        title: 'attachments',
        open: (caller, request) =>
          MyNavigation.goToNewConnectionsAttachmentScreen(caller, mode(request), undefined, request),
        documents: attachments(ownKind),
      },
    ],
    listsNeedToken: true,
    listsPolicy: { failures: 'explained' },
    hasCommentsPanel: true,
    payment: { statuses: ['330', '2440'], tag: 'NCS_NCM' },
    asksOtp: ({ lists }) => lists['OTP Validation']?.[0]?.IsOTPEnabled !== 'NO',
    typedContact,
    new: {
      operation: 'NC_SINGLE_SUBMISSION',
      parts: ['ServiceType', 'ProcessType', ...common],
      processData,
      files,
      successMsg: 'request_complete_msg',
    },
    edit: {
      operation: 'UPDATE_PANEL_DATA',
      parts: [
        'ServiceType',
        'ProcessType',
        'ProcessID',
        'TaskID',
        ['DeleteFiles', removedWithLast(krooki.stored)],
        'ServiceRequestNo',
        ...common,
      ],
      processData,
      files,
      successMsg: 'request_re_submited_complete_msg',
    },
  };
}

export const singleConnection = connection(
  SERVICE_CODES.singleConnection,
  'new_connection_single',
  singleModes,
  letter,
);
export const multipleConnection = connection(
  SERVICE_CODES.multipleConnection,
  'new_connection_multiple',
  multipleModes,
  electricityBill,
);

export type StepParams = { mode: number; request: unknown };

/** The steps are the same ones for single and for multiple connections: their mode tells which. */
export const connectionWizard = ({ mode }: { mode: number }) =>
  multipleModes.includes(mode) ? multipleConnection : singleConnection;
