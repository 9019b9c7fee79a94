import { MyNavigation } from '@/app/navigation/MyNavigation';
import { AttachmentsTemps } from '@/app/session/AttachmentsTemps';
import { SERVICE_CODES } from '@/app/tables/serviceCodes';
import { noSlots } from '@/requests/common/keepIn';
import type { AccountEntries } from '@/requests/common/steps/AccountStep';
import type { RemarksEntries } from '@/requests/common/steps/DocumentsStep';
import { UNDATED_SERVICE_PARTS } from '@/requests/common/submission';
import type { Submission, Wizard } from '@/requests/common/wizard';

export type Entries = AccountEntries & RemarksEntries & { caseID: string };

export const complaintAboutDisconnection = AttachmentsTemps.section(() => ({
  caseID: '',
  remarks: '',
  arrayOfAttachments: noSlots(),
}));

/** An edit has no customer record, so what comes from there drops out of it. */
const form: Pick<Submission<Entries>, 'parts' | 'processData'> = {
  parts: [
    'ProcessType',
    'ProcessID',
    'TaskID',
    'ServiceRequestNo',
    ['DeleteFiles', ({ removedTokens }) => [...removedTokens].join() || undefined],
    ...UNDATED_SERVICE_PARTS,
    'files',
  ],
  processData: ({ customer, saved, entries, userId }) => ({
    UserId: userId,
    PlotNumber: saved.PlotNumber ?? '',
    MeterNumber: customer.meterNumber,
    Remarks: entries.remarks,
    AccountNumber: customer.accountId,
    AlternateContactNumber: entries.alternateContactNumber,
    SourceType: '381',
    Submittedby: userId,
    CustomerName: customer.personName,
    GSMNumber: customer.gsmNumber,
    EmailID: customer.emailId,
    CRNumber: customer.crNumber,
    NationalID: customer.civilId,
    Governorate: customer.governorate,
    GovernorateID: customer.governorate,
    Villayath: customer.willayat,
    VillayathID: customer.willayat,
    SubArea: customer.area,
    SubAreaID: customer.areaCode,
    WayNumber: customer.wayNumber,
    PlotArea: saved.PlotArea ?? '',
    CustomerNameArabic: entries.typedArabicName ?? customer.personNameArabic,
    Servicepoint: customer.servicePointId,
    ServiceCode: SERVICE_CODES.disconnectionComplaint,
    CaseId: entries.caseID,
    CustomerClass: customer.customerClass,
    PremiseType: customer.premiseType,
    AreaCode: customer.areaCode,
    Xcordinate: customer.xCoordinate,
    Ycordinate: customer.yCoordinate,
    PersonId: customer.personId,
    PremiseId: customer.premiseId,
    LegacyID: customer.legacyId,
    Initiatorcomments: entries.userComments,
  }),
};

export const disconnectionComplaint: Wizard<Entries> = {
  serviceCode: SERVICE_CODES.disconnectionComplaint,
  title: 'complaint_about_disconnection',
  steps: [
    { title: 'main_details' },
    { title: 'premise_details', open: MyNavigation.goToComplaintAboutDisconnectionPremiseScreen },
    {
      title: 'attachments',
      open: MyNavigation.goToComplaintAboutDisconnectionAttachmentScreen,
      documents: [{ part: 'PhotoMeternumb', title: 'proof_of_disconnection_request', mandatory: true }],
    },
  ],
  lists: 'helpful',
  account: { comesFirst: true, reopensOnlyOwn: true, locksArabicName: true },
  hasCommentsPanel: true,
  footGivesWay: true,
  new: { ...form, operation: 'NC_SINGLE_SUBMISSION', successMsg: 'your_complaint_successfully_registered' },
  edit: { ...form, operation: 'UPDATE_PANEL_DATA', successMsg: 'your_complaint_successfully_re_submited' },
  requestNoTitle: 'your_complaint_number_is',
};
