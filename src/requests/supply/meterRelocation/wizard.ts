import { giveEmptyIfNullOrEmpty } from '@/app/helpers/JsonHelpers';
import { MyNavigation } from '@/app/navigation/MyNavigation';
import { AttachmentsTemps } from '@/app/session/AttachmentsTemps';
import { SERVICE_CODES } from '@/app/tables/serviceCodes';
import { holderAndPlace, meterCaseEdit } from '@/requests/common/accountValues';
import { noSlots } from '@/requests/common/keepIn';
import { findRow } from '@/requests/common/listRows';
import type { AccountEntries } from '@/requests/common/steps/AccountStep';
import type { RemarksEntries } from '@/requests/common/steps/DocumentsStep';
import { SERVICE_PARTS } from '@/requests/common/submission';
import { withRequestFirst, type Wizard } from '@/requests/common/wizard';

export type Entries = AccountEntries & RemarksEntries;

export const meterRelocationAttachments = AttachmentsTemps.section(() => ({
  remarks: '',
  arrayAttachments: noSlots(),
}));

export const meterRelocation: Wizard<Entries> = {
  serviceCode: SERVICE_CODES.meterRelocation,
  title: 'relocation_existing_meter',
  steps: [
    { title: 'main_details' },
    { title: 'premise_details', open: withRequestFirst(MyNavigation.goToRelocationExistingMeterPremiseDetailsScreen) },
    {
      title: 'attachments',
      open: withRequestFirst(MyNavigation.goToRelocationExistingMeterAttachmentsScreen),
      documents: [
        { part: 'PhotoMeternumb', title: 'photo_of_meter_with_serial_no', mandatory: true },
        { part: 'NationalIDCR', title: 'cr_number_national_id', mandatory: true },
      ],
    },
  ],
  lists: 'helpful',
  hasCommentsPanel: true,

  new: {
    operation: 'NC_SINGLE_SUBMISSION',
    parts: [...SERVICE_PARTS, 'ProcessType', 'files'],
    successMsg: 'request_complete_msg',
    processData: ({ customer, entries, lists, userId }) => ({
      UserId: userId,
      PlotNumber: customer.plotNumber,
      PlotArea: giveEmptyIfNullOrEmpty(customer.plotArea),
      MeterNumber: customer.meterNumber,
      Remarks: entries.remarks,
      AccountNumber: customer.accountId,
      LegacyID: customer.legacyId,
      AlternateContactNumber: entries.alternateContactNumber,
      ...holderAndPlace(customer, entries),
      AreaCode: customer.areaCode,
      personId: customer.personId,
      // The server wants the type of the premise under this name.
      premiseId: customer.premiseType,
      Servicepoint: customer.servicePointId,
      CustomerClass:
        findRow(lists['Customer Class'], customer.customerClass)?.Code ??
        giveEmptyIfNullOrEmpty(customer.customerClass),
      SubmittedBy: String(userId),
      Xcordinate: customer.xCoordinate,
      Ycordinate: customer.yCoordinate,
      SourceType: '381',
      ServiceCode: SERVICE_CODES.meterRelocation,
    }),
  },
  edit: { ...meterCaseEdit, successMsg: 'request_re_submited_complete_msg' },
  requestNoTitle: 'your_request_number_is',
};
