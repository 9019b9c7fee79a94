import { MyNavigation } from '@/app/navigation/MyNavigation';
import { AttachmentsTemps } from '@/app/session/AttachmentsTemps';
import { SERVICE_CODES } from '@/app/tables/serviceCodes';
import { holderAndPlace } from '@/requests/common/accountValues';
import { noSlots } from '@/requests/common/keepIn';
import type { AccountEntries } from '@/requests/common/steps/AccountStep';
import type { RemarksEntries } from '@/requests/common/steps/DocumentsStep';
import type { ReadingEntries } from '@/requests/common/steps/ReadingStep';
import { PROCESS_PARTS, SERVICE_PARTS } from '@/requests/common/submission';
import { pick, withRequestFirst, type Wizard } from '@/requests/common/wizard';

export type Entries = AccountEntries &
  ReadingEntries &
  RemarksEntries & { serviceType: string; selectedLengthOfVacancies: string | number; moveOutDate: string };

declare module '@/app/replies/savedRequest' {
  interface SavedRequest {
    LengthOfVacency?: any;
    MoveOutDate?: any;
    TypeOfService?: any;
  }
}

export const vacantPremiseDetails = AttachmentsTemps.section(() => ({
  currentMeterReading: '',
  remarks: '',
  arrayAttachments: noSlots(),
}));

const parts = [...SERVICE_PARTS, ...PROCESS_PARTS, 'files' as const];

export const vacantPremise: Wizard<Entries> = {
  serviceCode: SERVICE_CODES.vacantPremise,
  title: 'report_vacant_premise',
  steps: [
    { title: 'main_details' },
    { title: 'premise_details', open: withRequestFirst(MyNavigation.goToReportVacantPremisePremiseDetailsScreen) },
    {
      title: 'attachments',
      open: withRequestFirst(MyNavigation.goToReportVacantPremiseAttachmentsScreen),
      documents: [
        { part: 'PhotoMeternumb', title: 'photo_of_meter_with_serial_no', mandatory: true },
        { part: 'NationalIDCR', title: 'cr_number_national_id', mandatory: true },
        { part: 'PreviousBill', title: 'previous_water_bill', mandatory: false },
      ],
    },
  ],
  // A new report is about a vacant premise, unless the customer says otherwise.
  lists: ({ task }) => (task ? 'needed' : 'helpful'),
  hasCommentsPanel: true,

  new: {
    operation: 'NC_SINGLE_SUBMISSION',
    parts,
    successMsg: 'request_complete_msg',
    processData: ({ customer, entries, userId }) => ({
      UserId: userId,
      PlotNumber: customer.plotNumber,
      PlotArea: customer.plotArea,
      MeterNumber: customer.meterNumber,
      Remarks: entries.remarks,
      AccountNumber: customer.accountId,
      LegacyID: customer.legacyId,
      AlternateContactNumber: entries.alternateContactNumber,
      ...holderAndPlace(customer, entries),
      AreaCode: customer.areaCode,
      WayNumber: customer.wayNumber,
      TypeOfService: entries.serviceType,
      CurrentReadingDate: entries.CurrentReadingDate,
      CurrentReading: entries.CurrentReading,
      MoveOutDate: entries.moveOutDate,
      personId: customer.personId,
      Servicepoint: customer.servicePointId,
      SubmittedBy: String(userId),
      Xcordinate: customer.xCoordinate,
      Ycordinate: customer.yCoordinate,
      LengthOfVacency: entries.selectedLengthOfVacancies,
      SourceType: '381',
      ServiceCode: SERVICE_CODES.vacantPremise,
    }),
  },

  edit: {
    operation: 'UPDATE_PANEL_DATA',
    parts,
    successMsg: 'request_re_submited_complete_msg',
    processData: ({ saved, entries }) => ({
      SecondContact: entries.alternateContactNumber,
      Remarks: entries.remarks,
      TypeOfService: entries.serviceType,
      CurrentReadingDate: entries.CurrentReadingDate,
      CurrentReading: entries.CurrentReading,
      MoveOutDate: entries.moveOutDate,
      ...pick(saved, 'AccountNumber', 'LegacyID', 'AccountId'),
      Lengthofvacency: entries.selectedLengthOfVacancies,
      ...pick(saved, 'PersonId', 'PremiseId', 'Servicepoint', 'CreatedDateTime', 'ReviewStatus', 'CustomerName'),
      CustomerNameArabic: entries.typedArabicName ?? saved.CustomerNameArabic,
      ...pick(saved, 'GSMNumber', 'EmailID', 'NationalID', 'CRNumber', 'Governorate', 'Villayath', 'PlotNumber'),
      ...pick(saved, 'MeterNumber', 'WayNumber', 'AreaCode'),
      Initiatorcomments: entries.userComments,
      PlotArea: saved.PlotArea ?? '',
      area: saved.area ?? '',
    }),
  },

  requestNoTitle: 'your_request_number_is',
};
