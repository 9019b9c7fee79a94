import { MyNavigation } from '@/app/navigation/MyNavigation';
import type { SavedRequest } from '@/app/replies/savedRequest';
import { AttachmentsTemps } from '@/app/session/AttachmentsTemps';
import { SERVICE_CODES } from '@/app/tables/serviceCodes';
import { noSlots } from '@/requests/common/keepIn';
import type { Code } from '@/requests/common/listRows';
import type { AccountEntries } from '@/requests/common/steps/AccountStep';
import type { RemarksEntries } from '@/requests/common/steps/DocumentsStep';
import { PROCESS_PARTS, SERVICE_PARTS } from '@/requests/common/submission';
import type { Submission, Wizard } from '@/requests/common/wizard';

export type Entries = AccountEntries & RemarksEntries & { category: Code; subType: Code; caseId: string };

declare module '@/app/replies/savedRequest' {
  interface SavedRequest {
    AreaCode?: any;
    ComplaintCategory?: any;
    ComplaintSubType?: any;
    ComplaintSubType1?: any;
    ComplaintSubType2?: any;
  }
}

export const contractorWorkmanAttachmentsScreen = AttachmentsTemps.section(() => ({
  caseId: '',
  remarks: '',
  arrayAttachments: noSlots(),
}));

/** An edit has no customer record, so the account's ids drop out of it. */
const form: Pick<Submission<Entries>, 'parts' | 'processData'> = {
  parts: [...PROCESS_PARTS, ...SERVICE_PARTS, 'files'],
  processData: ({ task, customer, saved, entries }) => {
    const known = (inRecord: keyof typeof customer, inSaved: keyof SavedRequest) =>
      task ? saved[inSaved] : customer[inRecord];
    return {
      CustomerName: known('personName', 'CustomerName'),
      GSMNumber: known('gsmNumber', 'GSMNumber'),
      EmailID: known('emailId', 'EmailID'),
      CRNumber: known('crNumber', 'CRNumber'),
      NationalID: known('civilId', 'NationalID'),
      PlotNumber: known('plotNumber', 'PlotNumber'),
      PlotArea: known('plotArea', 'PlotArea'),
      PremiseType: known('premiseType', 'PremiseType'),
      CustomerClass: known('customerClass', 'CustomerClass'),
      Remarks: entries.remarks,
      AlternateContactNumber: entries.alternateContactNumber,
      SourceType: '381',
      ComplaintCategory: entries.category,
      ComplaintSubType: entries.subType,
      CaseId: entries.caseId,
      AccountNumber: customer.accountId,
      CustomerNameArabic: entries.typedArabicName ?? known('personNameArabic', 'CustomerNameArabic'),
      ComplaintSubType2: '',
      ComplaintSubType1: '',
      AreaCode: known('areaCode', 'AreaCode'),
      PremiseId: customer.premiseId,
      PersonId: customer.personId,
      AccountId: customer.accountId,
      LegacyID: customer.legacyId,
      GovernorateID: known('governorate', 'Governorate'),
      VillayathID: known('willayat', 'Villayath'),
      Initiatorcomments: entries.userComments,
    };
  },
};

export const contractorWork: Wizard<Entries> = {
  serviceCode: SERVICE_CODES.contractorWork,
  title: 'complaint_about_contractor_Workmanship',
  steps: [
    { title: 'main_details' },
    { title: 'premise_details', open: MyNavigation.goToComplainAboutContractorWorkmanshipPremiseDetailsScreen },
    {
      title: 'attachments',
      open: MyNavigation.goToComplainAboutContractorWorkmanshipAttachmentsScreen,
      documents: [
        { part: 'PhotoMeternumb', title: 'photo_of_the_meter_with_serial_number_and_reading_case', mandatory: true },
      ],
    },
  ],
  account: { reopensOnlyOwn: true, locksArabicName: true },
  hasCommentsPanel: true,
  footGivesWay: true,
  new: { ...form, operation: 'NC_SINGLE_SUBMISSION', successMsg: 'your_complaint_successfully_registered' },
  edit: { ...form, operation: 'UPDATE_PANEL_DATA', successMsg: 'your_complaint_successfully_re_submited' },
  requestNoTitle: 'your_complaint_number_is',
};
