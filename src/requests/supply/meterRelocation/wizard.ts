import { AttachmentsTemps } from '../../../app/AttachmentsTemps';
import { giveEmptyIfNullOrEmpty } from '../../../app/JsonHelpers';
import { MyNavigation } from '../../../app/MyNavigation';
import type { AccountEntries } from '../../common/AccountStep';
import { holderAndPlace, meterCaseEdit } from '../../common/accountValues';
import type { RemarksEntries } from '../../common/DocumentsStep';
import { noSlots } from '../../common/keepIn';
import { findRow } from '../../common/listRows';
import { SERVICE_PARTS } from '../../common/submission';
import { withRequestFirst, type Wizard } from '../../common/wizard';

export type Entries = AccountEntries & RemarksEntries;

export const meterRelocationAttachments = AttachmentsTemps.section(() => ({
  remarks: '',
  arrayAttachments: noSlots(),
}));

export const meterRelocation: Wizard<Entries> = {
  serviceCode: 'CMSPR',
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
      ServiceCode: 'CMSPR',
    }),
  },
  edit: { ...meterCaseEdit, successMsg: 'request_re_submited_complete_msg' },
  requestNoTitle: 'your_request_number_is',
};
