import formatDate, { SERVER_DATE_FORMAT } from '@/app/helpers/DateFormatter';
import { MyNavigation } from '@/app/navigation/MyNavigation';
import { AttachmentsTemps } from '@/app/session/AttachmentsTemps';
import { SERVICE_CODES } from '@/app/tables/serviceCodes';
import { detailValue } from '@/requests/common/blocks/Details';
import type { Reading } from '@/requests/common/fields/reading';
import { noSlots, unset } from '@/requests/common/keepIn';
import type { Code } from '@/requests/common/listRows';
import { holder, type AccountEntries } from '@/requests/common/steps/AccountStep';
import type { RemarksEntries } from '@/requests/common/steps/DocumentsStep';
import { PROCESS_PARTS, UNDATED_SERVICE_PARTS } from '@/requests/common/submission';
import {
  isPerson,
  neededWhenNew,
  type Submission,
  type Values,
  type Wizard,
  type WizardRequest,
} from '@/requests/common/wizard';

import { previousReadingDate } from './reading';
import { tariffKey } from './tariffs';

export const TENANT = '306';
export const OWNER = '307';

export type Entries = AccountEntries &
  RemarksEntries & { customerType: string; newTariff: Code; nationalId: string; reading: Reading };

declare module '@/app/replies/savedRequest' {
  interface SavedRequest {
    CurrentMeterReading?: any;
    CurrentMeterReadingDate?: any;
    CurrentTariff?: any;
    NewTariff?: any;
  }
}

export const changeTariffData = AttachmentsTemps.section(() => ({
  arrayOfAttachments: noSlots(),
  remarks: '',
  reading: unset<Reading>(),
}));

/** An edit has no record of the account, and leaves out what only that would tell. */
function processData(request: WizardRequest<Entries>): Values {
  const { task, customer, saved, entries, userId } = request;
  return {
    CustomerName: task ? saved.CustomerName : customer.personName,
    UserId: userId,
    GSMNumber: task ? saved.GSMNumber : customer.gsmNumber,
    EmailID: task ? saved.EmailID : customer.emailId,
    CRNumber: task ? (saved.CRNumber ?? undefined) : customer.crNumber,
    NationalID: entries.nationalId,
    Governorate: customer.governorate,
    GovernorateID: customer.governorate,
    Villayath: customer.willayat,
    VillayathID: customer.willayat,
    CustomerType: entries.customerType,
    PlotNumber: saved.PlotNumber ?? '',
    PlotArea: saved.PlotArea ?? '',
    AlternateContactNumber: entries.alternateContactNumber,
    MeterNumber: customer.meterNumber,
    Remarks: entries.remarks,
    Submittedby: userId,
    SourceType: '381',
    AccountNumber: customer.accountId,
    BuildingPermitNumber: '',
    BuildingArea: '',
    BuildingExpireDate: '',
    Latitude: customer.xCoordinate,
    Longitude: customer.yCoordinate,
    CurrentTariff: customer.tariffType,
    [tariffKey(request)]: entries.newTariff,
    PlotType: '',
    PremiseType: customer.premiseType,
    CustomerNameArabic: entries.typedArabicName ?? detailValue(request, holder.arabicName),
    Servicepoint: customer.servicePointId,
    ServiceCode: SERVICE_CODES.changeTariff,
    PreviousMeterReading: customer.latestMeterRead,
    PreviousMeterReadingDate: formatDate(previousReadingDate(request), SERVER_DATE_FORMAT),
    CurrentMeterReading: entries.reading?.figure,
    CurrentMeterReadingDate: formatDate(entries.reading?.date, SERVER_DATE_FORMAT),
    Initiatorcomments: entries.userComments,
  };
}

const form: Pick<Submission<Entries>, 'parts' | 'processData'> = {
  parts: [...PROCESS_PARTS, ...UNDATED_SERVICE_PARTS, 'files'],
  processData,
};

export const changeTariff: Wizard<Entries> = {
  serviceCode: SERVICE_CODES.changeTariff,
  title: 'request_to_change_tarrif',
  steps: [
    { title: 'main_details' },
    { title: 'premise_details', open: MyNavigation.goToChangeTarrifRequestPremiseDetails },
    {
      title: 'attachments',
      open: MyNavigation.goToChagneTarrifRequestAttachments,
      documents: [
        { part: 'PhotoMeternumb', title: 'photo_of_meter_with_serial_no', mandatory: true },
        { part: 'NationalIDCR', title: 'cr_number_national_id', mandatory: isPerson },
        { part: 'Electricitybill', title: 'electricity_bill_change_tariff', mandatory: true },
        {
          part: 'RentContract',
          title: 'rent_contract',
          mandatory: true,
          when: ({ entries }) => entries.customerType === TENANT,
        },
      ],
    },
  ],
  lists: neededWhenNew,
  account: { comesFirst: true, reopensOnlyOwn: true, tellsEmpty: true },
  hasCommentsPanel: true,
  footGivesWay: true,
  payment: { statuses: ['330'] },
  new: { ...form, operation: 'NC_SINGLE_SUBMISSION', successMsg: 'request_submitted_successfully' },
  edit: { ...form, operation: 'UPDATE_PANEL_DATA', successMsg: 'request_re_submited_complete_msg' },
  requestNoTitle: 'your_request_number_is',
};
