import { MyNavigation } from '@/app/navigation/MyNavigation';
import { AttachmentsTemps } from '@/app/session/AttachmentsTemps';
import { SERVICE_CODES } from '@/app/tables/serviceCodes';
import { noSlots } from '@/requests/common/keepIn';
import type { AccountEntries } from '@/requests/common/steps/AccountStep';
import type { RemarksEntries } from '@/requests/common/steps/DocumentsStep';
import { PROCESS_PARTS, UNDATED_SERVICE_PARTS } from '@/requests/common/submission';
import type { Submission, Wizard } from '@/requests/common/wizard';

export type Entries = AccountEntries & RemarksEntries;

export const requestForRelocation = AttachmentsTemps.section(() => ({ remarks: '', arrayOfAttachments: noSlots() }));

/** An edit has no customer record, so what comes from there drops out of it. */
const form: Pick<Submission<Entries>, 'parts' | 'processData'> = {
  parts: [...PROCESS_PARTS, ...UNDATED_SERVICE_PARTS, 'files'],
  processData: ({ customer, saved, entries, userId }) => ({
    UserId: userId,
    Remarks: entries.remarks,
    SourceType: '381',
    Submittedby: userId,
    ServiceCode: SERVICE_CODES.reconnection,
    CustomerName: customer.personName,
    CustomerNameArabic: entries.typedArabicName ?? customer.personNameArabic,
    GSMNumber: customer.gsmNumber,
    EmailID: customer.emailId,
    NationalID: customer.civilId,
    CRNumber: customer.crNumber,
    GovernorateID: customer.governorate,
    VillayathID: customer.willayat,
    SubAreaID: '',
    PlotNumber: saved.PlotNumber ?? '',
    MeterNumber: customer.meterNumber,
    PlotArea: saved.PlotArea ?? '',
    AccountNumber: customer.accountId,
    AlternateContactNumber: entries.alternateContactNumber,
    Servicepoint: customer.servicePointId,
    PersonId: customer.personId,
    AreaCode: customer.areaCode,
    LegacyID: customer.legacyId,
    'CCB/Id': '',
    PlotType: '',
    Initiatorcomments: entries.userComments,
  }),
};

export const reconnection: Wizard<Entries> = {
  serviceCode: SERVICE_CODES.reconnection,
  title: 'request_for_reconnection',
  steps: [
    { title: 'main_details' },
    { title: 'premise_details', open: MyNavigation.goToRequestForRelocationPremiseDetailsScreen },
    {
      title: 'attachments',
      open: MyNavigation.goToRequestForReconnectionAttachmentScreen,
      documents: [
        { part: 'PhotoMeternumb', title: 'photo_of_meter_with_serial_no', mandatory: true },
        { part: 'NationalIDCR', title: 'cr_number_national_id', mandatory: true },
      ],
    },
  ],
  lists: 'helpful',
  account: { comesFirst: true, reopensOnlyOwn: true, locksArabicName: true },
  hasCommentsPanel: true,
  new: { ...form, operation: 'NC_SINGLE_SUBMISSION', successMsg: 'request_submitted_successfully' },
  edit: { ...form, operation: 'UPDATE_PANEL_DATA', successMsg: 'request_re_submited_complete_msg' },
  requestNoTitle: 'your_request_number_is',
};
