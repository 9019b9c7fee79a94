import { isJsonEmpty } from '@/app/helpers/JsonHelpers';
import { MyNavigation } from '@/app/navigation/MyNavigation';
import { AttachmentsTemps } from '@/app/session/AttachmentsTemps';
import { SERVICE_CODES } from '@/app/tables/serviceCodes';
import { noSlots } from '@/requests/common/keepIn';
import type { AccountEntries } from '@/requests/common/steps/AccountStep';
import { PROCESS_PARTS } from '@/requests/common/submission';
import { hasStatus, pick, type CommonPart, type Wizard, type WizardRequest } from '@/requests/common/wizard';
import { lacksContact } from '@/requests/connection/new/entries';

import { Summary } from './Summary';

export type Entries = AccountEntries &
  Record<'noOfConnections' | 'caseId' | 'nearestElectricityAccount' | 'remarks', string>;

declare module '@/app/replies/savedRequest' {
  interface SavedRequest {
    CivilID?: any;
    NoOfConnection?: any;
    premiseId?: any;
  }
}

export const newAddtionalWaterConnectionPremise = AttachmentsTemps.section(() => ({
  noOfConnections: '',
  caseId: '',
  nearestElectricityAccount: '',
  remarks: '',
}));

export const newAdditionalWaterConnectionsAttachment = AttachmentsTemps.section(() => ({
  arrayAttachments: noSlots(),
}));

/** The task asks for the connection fee of child accounts: it can be read through and then paid. */
export const isChildFeeDue = (request: WizardRequest) => hasStatus(request, '2440');

const common: CommonPart[] = ['ServiceType', 'SourceType', 'RequestedBy', 'SecurityToken', 'DidevID', 'files'];

export const additionalConnection: Wizard<Entries> = {
  serviceCode: SERVICE_CODES.additionalConnection,
  title: 'new_additional_water_connection',
  steps: [
    { title: 'main_details' },
    {
      title: 'premise_details',
      open: (caller, request) =>
        MyNavigation.goToNewAdditionalWaterConnectionPremiseDetails(caller, !!request.task, request),
    },
    {
      title: 'attachments',
      open: (caller, request) =>
        MyNavigation.goToNewAdditionalWaterConnectionAttachments(caller, !!request.task, request),
      documents: [
        {
          part: 'MunicipalityApproval',
          title: 'municipality_approval',
          stored: 'MuncipalityApproval',
          mandatory: true,
        },
        { part: 'Krooky', title: 'koorki', stored: 'Koorky', mandatory: true },
        { part: 'Mulkiya', title: 'mulkiya', mandatory: true },
        { part: 'ResidentID', title: 'cr_number_civil_id', stored: 'ResidentIdDoc', mandatory: true },
        { part: 'PreviousBill', title: 'previous_bill', mandatory: false },
      ],
    },
  ],
  lists: ({ task }) => (task ? 'none' : 'helpful'),
  account: { comesFirst: true, reopensOnlyOwn: true, offersAtOnce: true, tellsEmpty: true },
  summary: Summary,
  summaryFollows: true,
  hasCommentsPanel: true,
  payment: { statuses: ['330'] },

  new: {
    operation: 'SUBMIT_NEW_ADDITIONAL_WATER_CONNECTION',
    parts: ['ProcessData', 'ProcessType', ...common],
    successMsg: 'request_complete_msg',
    processData: ({ customer, entries }) => ({
      AccountNumber: customer.accountId,
      LegacyID: customer.legacyId,
      CustomerName: customer.personName,
      CustomerNameArabic: entries.typedArabicName ?? customer.personNameArabic,
      GSMNumber: customer.gsmNumber,
      EmailID: customer.emailId,
      SecondContact: entries.alternateContactNumber,
      Remarks: entries.remarks,
      Governorate: customer.governorate,
      Villayath: customer.willayat,
      NoOfConnection: entries.noOfConnections,
      NearestElectricityConnection: entries.nearestElectricityAccount,
      PersonId: customer.personId,
      PremiseId: customer.premiseId,
      CustomerClass: customer.customerClass,
      PremiseType: customer.premiseType,
      PlotNumber: '',
      CRNumber: '',
      CaseID: entries.caseId,
      PlotArea: '',
      NationalID: customer.civilId,
      ServiceType: customer.serviceTypeId,
      KrookyNumber: customer.krookiNumber,
    }),
  },

  edit: {
    operation: 'UPDATE_NEW_ADDITIONAL_WATER_CONNECTION',
    parts: [...PROCESS_PARTS, 'ProcessData', ...common],
    successMsg: 'request_re_submited_complete_msg',
    processData: ({ saved, entries }) => ({
      ...pick(saved, 'AccountNumber', 'LegacyID', 'CustomerName'),
      CustomerNameArabic: entries.typedArabicName ?? saved.CustomerNameArabic,
      ...pick(saved, 'GSMNumber', 'EmailID'),
      SecondContact: entries.alternateContactNumber,
      ...pick(saved, 'Governorate', 'Villayath'),
      NoOfConnection: entries.noOfConnections,
      NearestElectricityConnection: entries.nearestElectricityAccount,
      PersonId: saved.PersonId,
      PremiseId: saved.PremiseId ?? saved.premiseId,
      ...pick(saved, 'CustomerClass', 'PremiseType', 'PlotNumber'),
      CRNumber: '',
      CaseID: entries.caseId,
      PlotArea: saved.PlotArea,
      NationalID: saved.CivilID,
      Initiatorcomments: entries.userComments,
      remarks: entries.remarks,
      ...pick(saved, 'ServiceType', 'KrookyNumber'),
    }),
  },

  requestNoTitle: 'your_request_number_is',
  // Without the lists, nobody knows that it can be left out.
  asksOtp: (request) => {
    const flag = isJsonEmpty(request.lists) || request.lists['OTP Validation']?.[0]?.IsOTPEnabled;
    return !!flag && flag !== 'NO' && !lacksContact(request);
  },
};
