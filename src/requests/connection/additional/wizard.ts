import { MyNavigation } from '../../../app/MyNavigation';
import { pick, type CommonPart, type Wizard, type WizardRequest } from '../../common/wizard';

/** The task asks for the connection fee of child accounts: it can be read through and then paid. */
export const isChildFeeDue = ({ task }: WizardRequest) => String(task?.InternalStatusID) === '2440';

const common: CommonPart[] = ['ServiceType', 'SourceType', 'RequestedBy', 'SecurityToken', 'DidevID', 'files'];

export const additionalConnection: Wizard = {
  serviceCode: 'KUNCADD',
  title: 'new_additional_water_connection',
  steps: [
    { title: 'main_details' },
    { title: 'premise_details', open: MyNavigation.goToNewAdditionalWaterConnectionPremiseDetails },
    { title: 'attachments', open: MyNavigation.goToNewAdditionalWaterConnectionAttachments },
  ],
  params: (request) => [!!request.task, request],
  requestParam: 'jsonData',
  payableStatuses: ['330'],

  documents: [
    { part: 'MunicipalityApproval', title: 'municipality_approval', stored: 'MuncipalityApproval', mandatory: true },
    { part: 'Krooky', title: 'koorki', stored: 'Koorky', mandatory: true },
    { part: 'Mulkiya', title: 'mulkiya', stored: 'Mulkiya', mandatory: true },
    { part: 'ResidentID', title: 'cr_number_civil_id', stored: 'ResidentIdDoc', mandatory: true },
    { part: 'PreviousBill', title: 'previous_bill', stored: 'PreviousBill', mandatory: false },
  ],

  new: {
    operation: 'SUBMIT_NEW_ADDITIONAL_WATER_CONNECTION',
    parts: ['ProcessData', 'ProcessType', ...common],
    successMsg: 'request_complete_msg',
    processData: ({ customer, entries }) => ({
      AccountNumber: customer.accountId,
      LegacyID: customer.legacyId,
      CustomerName: customer.personName,
      CustomerNameArabic: entries.customerNameArabic || customer.personNameArabic,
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
    parts: ['ProcessType', 'ProcessID', 'TaskID', 'ServiceRequestNo', 'DeleteFiles', 'ProcessData', ...common],
    successMsg: 'request_re_submited_complete_msg',
    processData: ({ saved, entries }) => ({
      ...pick(saved, 'AccountNumber', 'LegacyID', 'CustomerName'),
      CustomerNameArabic: entries.customerNameArabic || saved.CustomerNameArabic,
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
  asksOtp: ({ lists }) => {
    const flag = lists['OTP Validation']?.[0]?.IsOTPEnabled;
    return !!flag && flag !== 'NO';
  },
};
