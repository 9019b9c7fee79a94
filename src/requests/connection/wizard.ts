import { MyNavigation } from '../../app/MyNavigation';
import { INDIVIDUAL } from '../../app/tables/customerTypes';
import { MODES } from '../../app/tables/modes';
import {
  pick,
  type CommonPart,
  type DocumentKind,
  type Row,
  type Submission,
  type Wizard,
  type WizardRequest,
} from '../common/wizard';
import { CHARITY, COMMERCIAL, MOSQUE } from './codes';

const isCommercial = ({ entries }: WizardRequest) => entries.CustomerClass == COMMERCIAL;
const isMosque = ({ entries }: WizardRequest) => entries.PremiseType == MOSQUE;
const isCompany = ({ profile }: WizardRequest) => profile.PersonType !== INDIVIDUAL;

export const isPaidByCharity = ({ entries }: WizardRequest) => entries.isWaterChargesPayByGovt == CHARITY;

export const LETTER = 'LetterofMinistry';

const electricityBill: DocumentKind = {
  part: 'Electricitybill',
  title: 'electricity_bill',
  stored: 'Electricitybill',
  mandatory: false,
};
const letter: DocumentKind = {
  part: LETTER,
  title: 'letter_from_ministory_of_religion_affairs_and_endowments',
  stored: 'LetterofMinistry',
  mandatory: isPaidByCharity,
  when: isMosque,
};

const documents = (ownKind: DocumentKind): DocumentKind[] => [
  { part: 'Resident', title: 'resident_id', stored: 'ResidentIdDoc', mandatory: true },
  { part: 'Mulkiya', title: 'mulkiya', stored: 'Mulkiya', mandatory: true },
  { part: 'MunicipalityApproval', title: 'municipality_approval', stored: 'MuncipalityApproval', mandatory: true },
  { part: 'OtherDocuments', title: 'other_document', stored: 'OtherDocuments', mandatory: false },
  {
    part: 'BuildingCompletion',
    title: 'building_completion',
    stored: 'BuildingCompletion',
    mandatory: true,
    when: isCommercial,
  },
  {
    part: 'ConstructionPermit',
    title: 'construction_permit',
    stored: 'ConstructionPermit',
    mandatory: true,
    when: isCommercial,
  },
  { part: 'SitePlan', title: 'site_plan', stored: 'SitePlan', mandatory: true, when: isCommercial },
  ownKind,
  {
    part: 'CommercialRegister',
    title: 'commercial_registration_certificate',
    stored: 'CommercialRegister',
    mandatory: true,
    when: isCompany,
  },
  {
    part: 'ChamberCertificate',
    title: 'chamber_certificate',
    stored: 'ChamberCertificate',
    mandatory: true,
    when: isCompany,
  },
  {
    part: 'AuthorizedSignatorySheet',
    title: 'authorized_signatory_sheet',
    stored: 'AuthorizedSignatorySheet',
    mandatory: true,
    when: isCompany,
  },
  {
    part: 'CompanyletterorPowerofAttorney',
    title: 'company_letter_of_power_of_attorny',
    stored: 'CompanyLetter',
    mandatory: true,
    when: isCompany,
  },
];

const processData = ({ entries }: WizardRequest): Row =>
  pick(
    entries,
    ...['PremiseType', 'BuildingArea', 'BuildingPermitNumber', 'noofconnections', 'CustomerClass', 'ServiceType'],
    ...['PropertyType', 'ConnectionType', 'CustomerName', 'UserId', 'GSMNumber', 'EmailID', 'CustomerNameArabic'],
    ...['NationalID', 'CRNumber', 'SecondContact', 'Initiatorcomments'],
    ...['WayNumber', 'PlotSerialNumber', 'PlotNumber', 'PlotArea', 'Landmark', 'Latitude', 'Longitude', 'MeterNumber'],
    ...['SubArea', 'SubAreaID', 'PlotType', 'KrookyNumber'],
    ...['IscustomerapplyingnewconnectionMosque', 'isWaterChargesPayByGovt', 'IscustomerbelongstoEXprivateNetwork'],
    ...['isCustomerAligibleForSocialSecuPay', 'socialSecurityId', 'NearestWaterConnection'],
    ...['NearestElectricityConnection', 'FormsSelection'],
  );

const common: CommonPart[] = [
  'SourceType',
  'RequestedBy',
  'RequestedTime',
  'SecurityToken',
  'DidevID',
  'ProcessData',
  'files',
];

const newRequest: Submission = {
  operation: 'NC_SINGLE_SUBMISSION',
  parts: ['ServiceType', 'ProcessType', ...common],
  successMsg: 'request_complete_msg',
  processData,
};

const edit: Submission = {
  operation: 'UPDATE_PANEL_DATA',
  parts: ['ServiceType', 'ProcessType', 'ProcessID', 'TaskID', 'DeleteFiles', 'ServiceRequestNo', ...common],
  successMsg: 'request_re_submited_complete_msg',
  processData,
};

const shared: Omit<Wizard, 'serviceCode' | 'title' | 'documents' | 'params'> = {
  steps: [
    { title: 'main_details' },
    {
      title: 'building_permit_details',
      open: (caller, mode, request) =>
        MyNavigation.goToBuildingPermitDetailsScreen(caller, mode, undefined, undefined, undefined, request),
    },
    {
      title: 'premise_details',
      open: (caller, mode, request) =>
        MyNavigation.goToConnectionPremiseScreen(caller, mode, undefined, undefined, request),
    },
    {
      title: 'other_details',
      open: (caller, mode, request) =>
        MyNavigation.goToConnectionOtherDetailsScreen(caller, mode, undefined, undefined, request),
    },
    {
      title: 'attachments',
      open: (caller, mode, request) =>
        MyNavigation.goToNewConnectionsAttachmentScreen(caller, mode, undefined, request),
    },
  ],
  requestParam: 'jsonData',
  payableStatuses: ['330', '2440'],
  new: newRequest,
  edit,
  asksOtp: ({ lists }) => lists['OTP Validation']?.[0]?.IsOTPEnabled !== 'NO',
};

export const singleConnection: Wizard = {
  ...shared,
  serviceCode: 'KUNEWCON',
  title: 'new_connection_single',
  documents: documents(letter),
  params: (request) => [request.task ? MODES.MODE_EDIT_TASK_SINGLE_CONNECTION : MODES.MODE_SINGLE_CONNECTION, request],
};

export const multipleConnection: Wizard = {
  ...shared,
  serviceCode: 'KUMULTNC',
  title: 'new_connection_multiple',
  documents: documents(electricityBill),
  params: (request) => [
    request.task ? MODES.MODE_EDIT_TASK_MULTIPLE_CONNECTION : MODES.MODE_MULTIPLE_CONNECTION,
    request,
  ],
};

const multipleModes: unknown[] = [MODES.MODE_MULTIPLE_CONNECTION, MODES.MODE_EDIT_TASK_MULTIPLE_CONNECTION];

/** The steps are the same ones for single and for multiple connections: their mode tells which. */
export const connectionWizard = ({ mode }: Row) =>
  multipleModes.includes(mode) ? multipleConnection : singleConnection;
