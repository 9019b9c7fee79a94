import type { Numeric } from './Replies';

/** The usual row. What is chosen goes out by its code. */
export type ListRow = { Code: Numeric; DisplayName?: string; DisplayNameAr?: string };

/** Only one of the two lists has their codes. */
export type Contractor = { ContractorId: Numeric; ContractorCode?: string } & Record<
  'ContractorName' | 'ContractorMobile' | 'ContractorEmail',
  string
>;

/** One service has it in the usual fields. */
export type DisclaimerRow = Partial<ListRow & { DisclimerEng: string; DisclimerArb: string }>;

type HighBillRow = { Code: Numeric; DisplaynameEn: string; DisplaynameAr: string };

/** The titles of the lists that have the usual rows. */
export type ListTitle =
  | 'Asset Relocation Reason'
  | 'Bill Payment Method'
  | 'Building Type'
  | 'Complaint Category'
  | 'Connection Type'
  | 'Customer Class'
  | 'Customer class'
  | 'Customer Type'
  | 'Enclosures'
  | 'Generic Complaint Issue Type'
  | ' Instalment Month'
  | 'Length Of Vacency'
  | 'New Connection Sewage Activities'
  | 'New Connection Sewage Property SubType'
  | 'New Connection Sewage Property Type'
  | 'New Tariff'
  | 'New Tariff1'
  | 'Payment Method'
  | 'Premise Type'
  | 'Reason type'
  | 'Request Type'
  | 'Select Customer Type'
  | 'Select Reason Type'
  | 'Service Type'
  | 'Service Type SimpleSelection'
  | 'Tariff Type'
  | 'Type of Complaints'
  | 'TypeOfViolation'
  | 'Water Source'
  | 'Where is the asset located?'
  | 'Who will pay water charges';

/** The drop-down lists of all services, by the titles that the server gives them. */
export type Lists = Partial<
  Record<ListTitle, ListRow[]> & {
    Contractor: Contractor[];
    DataSecurity: { DataSecurityFlag: Numeric }[];
    Disclimer: DisclaimerRow[];
    'Generic Complaint Issue SubType': (ListRow & { IssueType: string })[];
    Highbillcomplianttype: HighBillRow[];
    HighbillcomplianttypeforWater: HighBillRow[];
    Highbillservicetype: HighBillRow[];
    'NCS Contractors': Contractor[];
    NOCType: (ListRow & { RequestCode: Numeric })[];
    'OTP Validation': { IsOTPEnabled: string }[];
    'Property Type': (ListRow & { DisplayNameEn?: string })[];
    RequestSubType: (ListRow & { RequestType: Numeric })[];
    RequestType: { Code: Numeric; DisplayNameEn: string; DisplayNameAr: string }[];
    RequiredAttachments: { RequestSubType: Numeric; AttachmentListEn: string; AttachmentListAr: string }[];
    Usage: (ListRow & { DisplayNameEn?: string })[];
    USERPROFILE: { ServiceEn: string }[];
    UserType: { CustTypeNameEn: string; CustTypeNameAr: string }[];
  }
> & {
  /** The sub-types of a category of complaints about contractors stand under its code. */
  [category: number]: ListRow[];
};
