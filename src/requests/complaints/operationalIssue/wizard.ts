import { MyNavigation } from '@/app/navigation/MyNavigation';
import type { ListRow } from '@/app/replies/lists';
import { AttachmentsTemps } from '@/app/session/AttachmentsTemps';
import { SERVICE_CODES } from '@/app/tables/serviceCodes';
import { noSlots, unset } from '@/requests/common/keepIn';
import type { AccountEntries } from '@/requests/common/steps/AccountStep';
import type { RemarksEntries } from '@/requests/common/steps/DocumentsStep';
import { SERVICE_PARTS } from '@/requests/common/submission';
import type { Wizard } from '@/requests/common/wizard';
import { premiseSent, supplyReport } from '@/requests/complaints/supplyReport';

export type Entries = AccountEntries & RemarksEntries & { accountLabel: string; complaintType: ListRow };

export const operationalComplaintDetails = AttachmentsTemps.section(() => ({
  complaintType: unset<ListRow>(),
  remarks: '',
  arrayOfAttachments: noSlots(),
}));

export const operationalIssue: Wizard<Entries> = {
  serviceCode: SERVICE_CODES.operationalIssue,
  title: 'operational_issues',
  steps: [
    { title: 'main_details' },
    {
      title: 'premise_details',
      open: (caller, request) => MyNavigation.goToOperationalIssuesPremiseScreen(caller, false, request),
    },
    {
      title: 'attachments',
      open: (caller, request) => MyNavigation.goToOperationalIssueComplaintDetailsScreen(caller, false, request),
      documents: [{ part: 'PhotoMeternumb', title: 'photo_of_meter_with_serial_no', mandatory: false }],
    },
  ],
  ...supplyReport,

  new: {
    operation: 'SUBMIT_OPERATIONAL_ISSUES',
    parts: [...SERVICE_PARTS, 'files'],
    successMsg: 'request_complete_msg',
    processData: ({ customer, entries }) => ({
      // This service wants both numbers in the one field, and the new one as the legacy id.
      AccountNumber: entries.accountLabel,
      LegacyID: customer.accountId,
      CustomerName: customer.personName,
      CustomerNameArabic: entries.typedArabicName ?? customer.personNameArabic,
      GSMNumber: customer.gsmNumber,
      EmailID: customer.emailId,
      Remarks: entries.remarks,
      ...premiseSent(customer),
      TypeofComplaint: entries.complaintType?.Code,
    }),
  },

  requestNoTitle: 'your_request_number_is',
};
