import type { AttachmentSlot } from '../attachments';

const fill = <Name extends string, Value>(names: Name[], start: () => Value) =>
  Object.fromEntries(names.map((name) => [name, start()])) as Record<Name, Value>;

const texts = <Name extends string>(...names: Name[]) => fill(names, () => '');
const flags = <Name extends string>(...names: Name[]) => fill(names, () => false);
const slotLists = <Name extends string>(...names: Name[]) => fill(names, (): AttachmentSlot[] => []);
// Rows and records as the server sends them; the screens that keep them know their fields.
const lists = <Name extends string>(...names: Name[]) => fill(names, (): any[] => []);
const records = <Name extends string>(...names: Name[]) => fill(names, (): Record<string, any> => ({}));

/** What the steps of each wizard share, as every run begins. */
export const emptySections = () => ({
  highBillAttachmentsScreen: { ...texts('remarks', 'deletedToken'), ...slotLists('arrayAttachments') },
  selfMeterAttachmentsScreen: {
    ...texts('deletedToken'),
    ...slotLists('arrayAttachments', 'arrayofpromptAttachment'),
  },
  UpdateLeakageAttachment: { ...texts('remarks'), ...slotLists('arrayAttachments') },
  highBillComplaintProprtyDetails: {
    ...texts('curAddress', 'houseNumber', 'wayNumber', 'countryCode'),
    ...records('region'),
  },
  highBillComplaintPremiseDetails: {
    ...texts(
      'governorate', 'willayat', 'area', 'plotNumner', 'meterNumber', 'selectedBill', 'complaintType',
      'serviceType', 'comments', 'selectedServiceTypeCode', 'selectedComplaintTypeCode', 'tarrifType',
    ),
    ...lists('selectedArrayBills', 'arrayBills'),
  },
  VemoOrderAttachment: {
    ...texts(
      'curAddress', 'applicantName', 'emailId', 'gsmNumber', 'crNumber', 'nationalId', 'billingAddress',
      'deliveryContactNumber', 'emailIdInput', 'requestingPerson', 'company', 'contactNumber', 'errMsg',
      'countryCode', 'errPermissionTextTitle', 'isUserType', 'deletedTokens', 'postalCode',
    ),
    ...slotLists('arrayAttachments'),
    ...records('region', 'curLatLng', 'userModel', 'registeredUserData'),
  },
  VemoProofOfPaymentAttachment: { ...texts('deletedTokens'), ...slotLists('arrayAttachments') },
  nocLocationDetails: {
    ...texts('governorate', 'willayat', 'location'),
    ...records('selectedGovernorateItem', 'selectedWilayathItem'),
  },
  nocAttachments: { ...texts('remarks', 'deletedToken'), ...slotLists('arrayAttachments') },
  contractorWorkmanAttachmentsScreen: {
    ...texts(
      'remarks', 'caseId', 'governorate', 'willayath', 'area', 'plotNumber', 'premiseType', 'plotAreas',
      'deletedToken',
    ),
    ...slotLists('arrayAttachments'),
  },
  meterReplacementAttachmentScreen: {
    ...texts('remarks', 'deletedToken', 'outstandingAmt'),
    ...slotLists('arrayAttachments'),
    ...lists('arrayOfPaymentMethods', 'arrayOfInstallmentDurations', 'arrayOfInstallmentList'),
    ...records('selectedPaymentMethodObj', 'selectedInstallmentDurationObj'),
    ...flags('isShowInstallmentPeriod', 'isShowInstallmentList'),
  },
  meterReplacementPremiseDetails: texts('governorates', 'willayats', 'areas', 'plotNumbers', 'plotAreas', 'meterNumbers', 'premiseTypes'),
  changeTariffData: {
    ...texts('currentMeterReading', 'currentMeterReadingDate', 'remarks', 'deletedTokens'),
    ...slotLists('arrayOfAttachments'),
  },
  complaintAboutDisconnection: { ...texts('caseID', 'remarks'), ...slotLists('arrayOfAttachments') },
  permanentWaterDisconnectionData: texts('currentMeterRead'),
  requestForRelocation: { ...texts('remarks', 'deletedToken'), ...slotLists('arrayOfAttachments') },
  requestForChangeOwnership: {
    ...texts(
      'customerName', 'customerNameArabic', 'selectedCustomerTypeCode', 'selectedCustomerTypeName',
      'selectedCustomerTypeNameAr', 'currentMeterReading', 'remarks', 'deletedTokens',
    ),
    ...slotLists('arrayOfAttachments'),
  },
  vacantPremiseDetails: texts('currentMeterReading'),
  paymentPlanDetails: texts('remarks', 'selectedPeriod', 'selectedPeriodEn', 'selectedPeriodAr'),
  operationalComplaintDetails: {
    ...texts('complaintTypeId', 'complaintName', 'remarks', 'deletedTokens'),
    ...slotLists('arrayOfAttachments'),
  },
  reportWaterQuality: {
    ...texts(
      'selectedComplaintTypeName', 'selectedComplaintTypeCode', 'sampleSources', 'durationOfIssue',
      'commentIfWaterUsedCont', 'checkedTankIsHygine', 'materialName', 'otherDetails', 'deletedTokens',
    ),
    ...slotLists('arrayOfAttachments'),
    ...flags('isTypeOfComplaintsVisible', 'isToggleOn', 'isSecondToggleOn'),
  },
  newAddtionalWaterConnectionPremise: texts('noOfConnections', 'caseId', 'remark2', 'nearestElectricityAccount', 'remarks'),
  newAdditionalWaterConnectionsAttachment: { ...texts('deletedTokens'), ...slotLists('arrayAttachments') },
  newConnectionSewageCalculate: {
    ...texts(
      'selectedPropertyTypeId', 'selectedPropertyType', 'selectedTypeOfPropertyAr', 'selectedPlotNumber',
      'selectedNumberOfBuilding', 'deletedToken', 'deletedTokens', 'totalNumberOfFlats', 'totalNumberOfResidents',
      'selectedWaterAccountId', 'selectedWaterAccountNumber', 'isHavingWaterAccount', 'selectedWaterSourceId',
      'selectedWaterSource', 'selectedWaterSourceAr', 'totalNumberOfBuilding', 'curAddress', 'countryCode',
      'expectedDischargeFlow', 'xCoordinate', 'yCoordinate', 'selectedSubTypeOfProperty',
      'selectedSubTypeOfPropertyAr', 'selectedSubTypeOfPropertyCode', 'wayNumber', 'houseNumber', 'premiseId',
      'prendingAppComments', 'LegacyID', 'plotArea', 'krookiNumber', 'PlotSerialNumber', 'landmarkValue',
    ),
    ...slotLists('arrayOfAttachments', 'pendingAppArrayOfAttachments', 'arrayAttachments1'),
    ...records('selectedLocation', 'curLatLng'),
    ...flags(
      'isWaterAccountNumberUndertaken', 'waterSourceOne', 'waterSourceTwo', 'waterSourceThree', 'showRadioView',
      'alreadyWentToIAgree', 'alreadyWentToCalculate', 'krookiEditable',
    ),
  },
  GenericComplaints: {
    ...texts(
      'curAddress', 'countryCode', 'houseNumber', 'wayNumber', 'googleLocation', 'selectedTypeOfIssues',
      'selectedTypeOfIssuesAr', 'selectedTypeOfIssuesCode', 'selectedTypeOfSubIssues', 'selectedTypeOfSubIssuesAr',
      'selectedTypeOfSubIssuesCode', 'comments', 'complaintDescription', 'deletedTokens',
    ),
    ...slotLists('arrayOfAttachments'),
    ...lists('finalSubTypeArray'),
    ...records('selectedLocation'),
    ...flags('krookiEditable'),
  },
  nocWasteWater: {
    ...texts(
      'deletedTokens', 'curAddress', 'countryCode', 'contactName', 'contactNumber', 'contactEmailAddress',
      'houseNumber', 'wayNumber', 'attachmentUrlInput', 'specialReqDesc', 'specialRequestDeletedToken',
    ),
    ...slotLists('arrayOfAttachments', 'specialReqAttachment'),
    ...lists('finalSubTypeArray'),
    ...records('selectedLocation', 'region', 'curLatLng'),
    // 1 yes, 2 no, 3 not chosen yet
    isRequestForMosq: 3,
  },
  assetRelocation: {
    ...texts(
      'contactName', 'contactNumber', 'contactEmail', 'plotNumber', 'houseNumber', 'wayNumber', 'curAddress',
      'countryCode', 'deletedTokens',
    ),
    ...slotLists('arrayAttachments', 'quotationAttachment'),
    ...records('propertyType', 'buildingType', 'region', 'curLatLng'),
  },
  treatedAttachment: {
    ...texts(
      'deletedTokens', 'deletedToken', 'selectedSubTypes', 'requiredQuantity', 'CustomerName', 'CustomerNameAr',
      'nationalId', 'crNumber', 'gsmNumber', 'emailId', 'contactName', 'contactNumber', 'contactEmailId', 'specify',
      'plotNumber', 'houseNumber', 'wayNumber', 'curAddress', 'krookyXCords', 'krookyYCords', 'krookiNumber',
      'contactNameAr', 'countryCode', 'plotArea', 'landmarkValue', 'PlotSerialNumber',
    ),
    ...slotLists('arrayAttachments', 'arrayAttachmentss'),
    ...records('selectedAccountNumber', 'propertyType', 'usage', 'googleLocation', 'curLatLng', 'region'),
    ...flags('isContactNameArabicRequired', 'isSpecificRequired', 'isNewUserCreated', 'krookiEditable'),
  },
  centralLab: {
    ...texts(
      'deletedTokens', 'enviornmentalCondition', 'qualityControlSample', 'fieldInstrumentedUsed',
      'chainOfCustodyComment', 'deletedToken',
    ),
    ...slotLists('arrayAttachments'),
    ...lists(
      'arrayOfSampleCollectedBy', 'arrayOfPaymentMethods', 'arrayOfSamples', 'arrayPoOrder',
      'arrayOfChainOfCustody',
    ),
  },
  wetlandBooking: {
    ...texts('individualName', 'contactName', 'gsmNumber', 'emailId', 'remark'),
    // Channels: the empty text counts as off.
    isEmailAlert: '' as '' | boolean,
    isSMSCheck: '' as '' | boolean,
    isWhatsappAlert: '' as '' | boolean,
    ...records('selectedCustomerType', 'selectedOrganizationType'),
    // No value until it is answered.
    isResidentOfOman: undefined as boolean | undefined,
  },
  ServiceRequestArray: lists('arrayAttachments'),
});
