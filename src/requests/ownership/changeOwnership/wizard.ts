import { textOf } from '@/app/helpers/JsonHelpers';
import { MyNavigation } from '@/app/navigation/MyNavigation';
import { AttachmentsTemps } from '@/app/session/AttachmentsTemps';
import { SERVICE_CODES } from '@/app/tables/serviceCodes';
import { detailValue } from '@/requests/common/blocks/Details';
import { noSlots } from '@/requests/common/keepIn';
import type { Code } from '@/requests/common/listRows';
import { holder, type AccountEntries } from '@/requests/common/steps/AccountStep';
import type { RemarksEntries } from '@/requests/common/steps/DocumentsStep';
import type { ReadingEntries } from '@/requests/common/steps/ReadingStep';
import { UNDATED_SERVICE_PARTS } from '@/requests/common/submission';
import { neededWhenNew, type Submission, type Wizard } from '@/requests/common/wizard';

import { newOwner } from './newOwner';

export type Entries = AccountEntries &
  ReadingEntries &
  RemarksEntries & { newName: string; newArabicName: string; customerClass: Code };

declare module '@/app/replies/savedRequest' {
  interface SavedRequest {
    NewCustomerName?: any;
    NewCustomerNameArabic?: any;
    Newnationalid?: any;
  }
}

export const requestForChangeOwnership = AttachmentsTemps.section(() => ({
  customerName: '',
  customerNameArabic: '',
  selectedCustomerTypeCode: '',
  currentMeterReading: '',
  remarks: '',
  arrayOfAttachments: noSlots(),
}));

/** An edit has no customer record, so what comes from there drops out of it. */
const form: Pick<Submission<Entries>, 'parts' | 'processData'> = {
  parts: ['DeleteFiles', 'ProcessType', 'ProcessID', 'TaskID', 'ServiceRequestNo', ...UNDATED_SERVICE_PARTS, 'files'],
  processData(request) {
    const { customer, saved, entries, userId, profile } = request;
    return {
      UserId: userId,
      Remarks: entries.remarks,
      SourceType: '381',
      Submittedby: userId,
      ServiceCode: SERVICE_CODES.changeOwnership,
      NewCustomerName: entries.newName,
      NewCustomerNameArabic: entries.newArabicName,
      Newgsmnumber: profile.MobileNumber,
      newemailid: profile.EmailID,
      Newnationalid: detailValue(request, newOwner.nationalId),
      Newcrnumber: detailValue(request, newOwner.crNumber),
      GovernorateID: customer.governorate,
      Governorate: customer.governorate,
      VillayathID: customer.willayat,
      Villayath: customer.willayat,
      SubAreaID: '',
      PlotNumber: saved.PlotNumber ?? '',
      MeterNumber: customer.meterNumber,
      PlotArea: saved.PlotArea ?? '',
      AccountNumber: customer.accountId,
      AlternateContactNumber: textOf(saved.SecondContact),
      Servicepoint: customer.servicePointId,
      PersonId: customer.personId,
      AreaCode: customer.areaCode,
      LegacyID: customer.legacyId,
      'CCB/Id': '',
      PlotType: '',
      PremiseType: customer.premiseType,
      CurrentMeterReadingDate: entries.CurrentReadingDate,
      CurrentMeterReading: entries.CurrentReading,
      CustomerClass: entries.customerClass,
      CustomerName: detailValue(request, holder.name),
      CustomerNameArabic: detailValue(request, holder.arabicName),
      gsmnumber: detailValue(request, holder.gsmNumber),
      nationalid: detailValue(request, holder.nationalId),
      crnumber: detailValue(request, holder.crNumber),
      emailid: detailValue(request, holder.email),
      Initiatorcomments: entries.userComments,
    };
  },
};

export const changeOwnership: Wizard<Entries> = {
  serviceCode: SERVICE_CODES.changeOwnership,
  title: 'request_for_change_ownership',
  steps: [
    { title: 'main_details', progress: [1, 3] },
    {
      title: 'new_customer_details',
      progress: [1, 3],
      open: MyNavigation.goToRequestForChangeOwnershipNewCustomerScreen,
    },
    { title: 'premise_details', progress: [2, 3], open: MyNavigation.goToRequestForChangeOwnershipPremiseScreen },
    {
      title: 'attachments',
      progress: [3, 3],
      open: MyNavigation.goToRequestForChangeOwnsershipAttachment,
      documents: [
        { part: 'PhotoMeternumb', title: 'photo_of_meter_with_serial_no', mandatory: true },
        { part: 'NationalIDCR', title: 'cr_number_national_id_of_new_customer', mandatory: true },
        { part: 'Mulkiya', title: 'sell_contract_land_ownership', mandatory: true },
        { part: 'Krooky', title: 'muscat_municipality_building_permit', stored: 'Koorky', mandatory: true },
      ],
    },
  ],
  lists: neededWhenNew,
  account: { comesFirst: true, reopensOnlyOwn: true },
  hasCommentsPanel: true,
  payment: { statuses: ['330'] },
  new: { ...form, operation: 'NC_SINGLE_SUBMISSION', successMsg: 'request_submitted_successfully' },
  edit: { ...form, operation: 'UPDATE_PANEL_DATA', successMsg: 'request_re_submited_complete_msg' },
  requestNoTitle: 'your_request_number_is',
};
