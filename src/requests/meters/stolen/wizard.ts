import { MyNavigation } from '@/app/navigation/MyNavigation';
import type { Numeric } from '@/app/replies/Replies';
import { AttachmentsTemps } from '@/app/session/AttachmentsTemps';
import { SERVICE_CODES } from '@/app/tables/serviceCodes';
import { holderAndPlace, meterCaseEdit } from '@/requests/common/accountValues';
import { noSlots } from '@/requests/common/keepIn';
import type { AccountEntries } from '@/requests/common/steps/AccountStep';
import type { RemarksEntries } from '@/requests/common/steps/DocumentsStep';
import { SERVICE_PARTS } from '@/requests/common/submission';
import { withRequestFirst, type Wizard } from '@/requests/common/wizard';

export type Entries = AccountEntries & RemarksEntries & { ReasonType: Numeric };

export const stolenMeterAttachments = AttachmentsTemps.section(() => ({ remarks: '', arrayAttachments: noSlots() }));

export const stolenMeter: Wizard<Entries> = {
  serviceCode: SERVICE_CODES.stolenMeter,
  title: 'complaint_about_stolen_missing_meter',
  steps: [
    { title: 'main_details' },
    { title: 'premise_details', open: withRequestFirst(MyNavigation.goToStolenOrMissingMeterPremiseDetailsScreen) },
    {
      title: 'attachments',
      open: withRequestFirst(MyNavigation.goToStolenOrMissingMeterAttachmentsScreen),
      documents: [
        { part: 'LetterROP', title: 'letter_from_rop', mandatory: true },
        { part: 'NationalIDCR', title: 'cr_number_national_id', mandatory: true },
      ],
    },
  ],
  hasCommentsPanel: true,

  new: {
    operation: 'NC_SINGLE_SUBMISSION',
    parts: [...SERVICE_PARTS, 'ProcessType', 'files'],
    successMsg: 'your_complaint_successfully_registered',
    processData: ({ customer, entries, userId }) => ({
      UserId: userId,
      PlotNumber: customer.plotNumber,
      MeterNumber: customer.meterNumber,
      Remarks: entries.remarks,
      AccountNumber: customer.accountId,
      LegacyID: customer.legacyId,
      AlternateContactNumber: entries.alternateContactNumber,
      ...holderAndPlace(customer, entries),
      SubAreaID: '',
      NewTariff: customer.tariffType,
      Xcordinate: customer.xCoordinate,
      Ycordinate: customer.yCoordinate,
      AreaCode: customer.areaCode,
      personId: customer.personId,
      // The server wants the type of the premise under this name.
      premiseId: customer.premiseType,
      CustomerType: '',
      ReasonType: entries.ReasonType,
    }),
  },
  edit: { ...meterCaseEdit, successMsg: 'your_complaint_successfully_re_submited' },
  requestNoTitle: 'your_complaint_number_is',
};
