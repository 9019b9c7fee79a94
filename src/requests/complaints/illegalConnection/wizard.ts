import { textOf } from '@/app/helpers/JsonHelpers';
import { MyNavigation } from '@/app/navigation/MyNavigation';
import { AttachmentsTemps } from '@/app/session/AttachmentsTemps';
import { SERVICE_CODES } from '@/app/tables/serviceCodes';
import { holderAndPlace } from '@/requests/common/accountValues';
import { noSlots } from '@/requests/common/keepIn';
import type { AccountEntries } from '@/requests/common/steps/AccountStep';
import type { RemarksEntries } from '@/requests/common/steps/DocumentsStep';
import { PROCESS_PARTS, SERVICE_PARTS } from '@/requests/common/submission';
import { pick, withRequestFirst, type Part, type Wizard } from '@/requests/common/wizard';

export type Entries = AccountEntries & RemarksEntries;

export const illegalConnectionAttachments = AttachmentsTemps.section(() => ({
  remarks: '',
  arrayAttachments: noSlots(),
}));

const parts: Part<Entries>[] = [...SERVICE_PARTS, ...PROCESS_PARTS, 'files'];

export const illegalConnection: Wizard<Entries> = {
  serviceCode: SERVICE_CODES.illegalConnection,
  title: 'illegal_water_connection',
  steps: [
    { title: 'main_details' },
    { title: 'premise_details', open: withRequestFirst(MyNavigation.goToIllegalWaterConnectionPremiseDetailsScreen) },
    {
      title: 'attachments',
      open: withRequestFirst(MyNavigation.goToIllegalWaterConnectionAttachmentsScreen),
      documents: [
        { part: 'PhotoMeternumb', title: 'photo_of_meter_with_serial_no', mandatory: true },
        { part: 'PhotoIllegal', title: 'photo_of_illegal_connection_evidence', mandatory: false },
      ],
    },
  ],
  lists: 'helpful',
  hasCommentsPanel: true,
  payment: { statuses: ['330'] },

  new: {
    operation: 'NC_SINGLE_SUBMISSION',
    parts,
    successMsg: 'your_complaint_successfully_registered',
    processData: ({ customer, entries, userId }) => ({
      UserId: userId,
      PlotNumber: customer.plotNumber,
      PlotArea: textOf(customer.plotArea),
      MeterNumber: customer.meterNumber,
      Remarks: entries.remarks,
      AccountNumber: customer.accountId,
      LegacyID: customer.legacyId,
      AlternateContactNumber: entries.alternateContactNumber,
      ...holderAndPlace(customer, entries),
      AreaCode: customer.areaCode,
      WayNumber: customer.wayNumber,
      BuildingNumber: '',
      personId: customer.personId,
      // The server wants the type of the premise under this name.
      premiseId: customer.premiseType,
      Servicepoint: customer.servicePointId,
      SubmittedBy: String(userId),
      Xcordinate: customer.xCoordinate,
      Ycordinate: customer.yCoordinate,
      SourceType: '381',
      ServiceCode: SERVICE_CODES.illegalConnection,
    }),
  },

  edit: {
    operation: 'UPDATE_PANEL_DATA',
    parts,
    successMsg: 'your_complaint_successfully_re_submited',
    processData: ({ saved, entries }) => ({
      ReasonType: saved.ReasonType?.toString(),
      SecondContact: entries.alternateContactNumber,
      Remarks: entries.remarks,
      Initiatorcomments: entries.userComments,
      ...pick(saved, 'AccountNumber', 'LegacyID', 'AccountId', 'PersonId', 'PremiseId', 'Servicepoint'),
      ...pick(saved, 'CreatedDateTime', 'ReviewStatus', 'CustomerName'),
      CustomerNameArabic: entries.typedArabicName ?? saved.CustomerNameArabic,
      ...pick(saved, 'GSMNumber', 'EmailID', 'NationalID', 'CRNumber', 'Governorate', 'Villayath', 'PlotNumber'),
      ...pick(saved, 'MeterNumber', 'WayNumber', 'AreaCode'),
      BuildingNumber: '',
      PlotArea: saved.PlotArea ?? '',
      area: saved.area ?? '',
    }),
  },

  requestNoTitle: 'your_complaint_number_is',
};
