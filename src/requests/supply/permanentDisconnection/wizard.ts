import { MyNavigation } from '@/app/navigation/MyNavigation';
import { AttachmentsTemps } from '@/app/session/AttachmentsTemps';
import { SERVICE_CODES } from '@/app/tables/serviceCodes';
import { holderAndPlace } from '@/requests/common/accountValues';
import { noSlots } from '@/requests/common/keepIn';
import type { AccountEntries } from '@/requests/common/steps/AccountStep';
import type { RemarksEntries } from '@/requests/common/steps/DocumentsStep';
import type { ReadingEntries } from '@/requests/common/steps/ReadingStep';
import { SERVICE_PARTS } from '@/requests/common/submission';
import { pick, withItem, type Wizard } from '@/requests/common/wizard';

export type Entries = AccountEntries & ReadingEntries & RemarksEntries;

export const permanentWaterDisconnectionData = AttachmentsTemps.section(() => ({
  currentMeterRead: '',
  remarks: '',
  arrayAttachments: noSlots(),
}));

export const permanentDisconnection: Wizard<Entries> = {
  serviceCode: SERVICE_CODES.permanentDisconnection,
  title: 'permanent_water_disconnection',
  steps: [
    { title: 'main_details' },
    { title: 'premise_details', open: withItem(MyNavigation.goToPermanentWaterDisconnectionPremiseDetailsScreen) },
    { title: 'meter_details', open: withItem(MyNavigation.goToPermanentWaterDisconnectionMeterDetailsScreen) },
    {
      title: 'attachments',
      open: withItem(MyNavigation.goToPermanentWaterDisconnectionAttachmentsScreen),
      documents: [
        { part: 'PhotoMeternumb', title: 'photo_of_meter_with_serial_no', mandatory: true },
        { part: 'Krooky', title: 'koorki', stored: 'Koorky', mandatory: true },
        { part: 'Mulkiya', title: 'mulkiya', mandatory: true },
        { part: 'PreviousBill', title: 'previous_water_bill', mandatory: false },
        { part: 'NationalIDCR', title: 'cr_number_national_id', mandatory: false },
      ],
    },
  ],
  lists: 'helpful',
  hasCommentsPanel: true,
  payment: { statuses: ['330'] },

  new: {
    operation: 'NC_SINGLE_SUBMISSION',
    parts: [...SERVICE_PARTS, 'ProcessType', 'files'],
    successMsg: 'request_complete_msg',
    processData: ({ customer, entries, userId }) => ({
      CurrentReading: entries.CurrentReading,
      CurrentReadingDate: entries.CurrentReadingDate,
      Remarks: entries.remarks,
      AlternateContactNumber: entries.alternateContactNumber,
      UserId: userId,
      PlotNumber: customer.plotNumber,
      WayNumber: customer.wayNumber,
      MeterNumber: customer.meterNumber,
      AccountNumber: customer.accountId,
      LegacyID: customer.legacyId,
      ...holderAndPlace(customer, entries),
      SubArea: customer.area,
      SubAreaID: customer.areaCode,
      AreaCode: customer.areaCode,
      personId: customer.personId,
      // The server wants the type of the premise under this name.
      premiseId: customer.premiseType,
      CustomerType: '',
      Servicepoint: customer.servicePointId,
      ServiceCode: SERVICE_CODES.permanentDisconnection,
    }),
  },

  edit: {
    operation: 'UPDATE_PANEL_DATA',
    parts: [...SERVICE_PARTS, 'ProcessType', 'ProcessID', 'TaskID', 'DeleteFiles', 'ServiceRequestNo', 'files'],
    successMsg: 'request_re_submited_complete_msg',
    processData: ({ saved, entries }) => ({
      SecondContact: entries.alternateContactNumber,
      Remarks: entries.remarks,
      ...pick(
        saved,
        'AccountNumber',
        'LegacyID',
        'AccountId',
        'ServiceRequestNo',
        'PersonId',
        'PremiseId',
        'Servicepoint',
      ),
      ...pick(saved, 'CreatedDateTime', 'ReviewStatus', 'CustomerName'),
      CustomerNameArabic: entries.typedArabicName ?? saved.CustomerNameArabic,
      ...pick(saved, 'GSMNumber', 'EmailID', 'NationalID', 'CRNumber', 'Governorate', 'Villayath', 'PlotNumber'),
      ...pick(saved, 'MeterNumber', 'AreaCode', 'WayNumber'),
      area: saved.area ?? '',
      CustomerClass: saved.CustomerClass,
      CurrentReadingDate: entries.CurrentReadingDate,
      CurrentReading: entries.CurrentReading,
      ...pick(saved, 'LastReadingType', 'LastMeterReading', 'PreviousMeterReadingDate'),
      Initiatorcomments: entries.userComments,
    }),
  },

  requestNoTitle: 'your_request_number_is',
};
