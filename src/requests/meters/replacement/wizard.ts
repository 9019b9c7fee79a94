import { MyNavigation } from '@/app/navigation/MyNavigation';
import type { ListRow } from '@/app/replies/lists';
import type { InstalmentPeriod } from '@/app/replies/meters';
import type { Numeric } from '@/app/replies/Replies';
import { AttachmentsTemps } from '@/app/session/AttachmentsTemps';
import { SERVICE_CODES } from '@/app/tables/serviceCodes';
import { TaskBox } from '@/requests/common/blocks/TaskSummary';
import { documentParts } from '@/requests/common/documents';
import { noSlots, unset } from '@/requests/common/keepIn';
import { PROCESS_PARTS, SERVICE_PARTS } from '@/requests/common/submission';
import type { Submission, Wizard } from '@/requests/common/wizard';
import { isPayable } from '@/shared/paying/pay';

import { endingOf } from './ending';
import { isPaymentMode, type Entries, type ReplacementRequest } from './entries';
import { withInstalments, withoutInstalments } from './processData';

export const meterReplacementAttachmentScreen = AttachmentsTemps.section(() => ({
  remarks: '',
  arrayAttachments: noSlots(),
  selectedPaymentMethodObj: unset<ListRow>(),
  selectedInstallmentDurationObj: unset<InstalmentPeriod>(),
  /** For which the period was chosen. */
  outstandingAmt: unset<Numeric>(),
}));

const hasInstalments = (request: ReplacementRequest) => endingOf(request) === 'instalments';

const isAtInstalments = ({ step }: ReplacementRequest) => step === 4;

const form = (request: ReplacementRequest): Pick<Submission<Entries>, 'parts' | 'processData' | 'files'> => ({
  parts: [...PROCESS_PARTS, ...SERVICE_PARTS, ['Highbillprocess', '1372'], 'files'],
  processData: isAtInstalments(request) ? withInstalments : withoutInstalments,
  files: (_, { entries }) => documentParts(entries.arrayAttachments ?? []),
});

export const meterReplacement: Wizard<Entries> = {
  serviceCode: SERVICE_CODES.meterReplacement,
  title: 'request_for_meter_replacement_stopped_meter',
  lists: (request) => (isPaymentMode(request) ? 'helpful' : 'needed'),
  steps: [
    { title: 'main_details', progress: [1, 3] },
    {
      title: 'premise_details',
      progress: [2, 3],
      open: MyNavigation.goToRequestForMeterReplacementPremiseDetailsScreen,
    },
    {
      title: 'attachments',
      progress: (request) => [3, hasInstalments(request) ? 4 : 3],
      open: MyNavigation.goToRequestForMeterReplacementStoppedMeterAttachment,
      documents: [
        { part: 'PhotoMeternumb', title: 'photo_of_the_meter_with_serial_number_and_reading', mandatory: true },
        { part: 'NationalIDCR', title: 'cr_number_national_id', mandatory: false },
        { part: 'InstantBill', title: 'latest_paid_bill', mandatory: false },
      ],
    },
    {
      title: 'installment_method',
      when: hasInstalments,
      open: (caller, request) => MyNavigation.gotoMeterReplacementInstallmentScreen(caller, request, !!request.task),
    },
  ],
  account: { locksArabicName: true },
  summary: TaskBox,
  summaryFollows: true,
  hasCommentsPanel: true,
  footGivesWay: true,
  payment: {
    // The payment screen asks for one that isn't known.
    amount: ({ saved: { LastOutstandingBill: owed } }) => (isPayable(owed) ? owed : ''),
    account: ({ saved }) => saved.AccountId,
    owed: ({ saved }) => saved.LastOutstandingBill,
  },

  question(request) {
    if (isAtInstalments(request)) return request.task ? 'sure_resubmit_address' : 'sure_to_submit_request';
  },
  new: (request) => ({
    ...form(request),
    operation: 'NC_SINGLE_SUBMISSION',
    successMsg: isAtInstalments(request) ? 'your_request_sucess' : 'request_complete_msg',
  }),
  edit: (request) => ({
    ...form(request),
    operation: 'UPDATE_PANEL_DATA',
    successMsg: 'request_re_submited_complete_msg',
  }),
  requestNoTitle: 'your_request_number_is',
};
