import type { LabMasterData } from '@/app/replies/laboratory';

import type { Row } from './wizard';

/** The drop-down lists of all services, by the titles that the server gives them. */
export type Lists = Partial<
  Record<
    | 'Asset Relocation Reason'
    | 'Bill Payment Method'
    | 'Building Type'
    | 'Complaint Category'
    | 'Contractor'
    | 'Customer Class'
    | 'Customer class'
    | 'Customer Type'
    | 'Disclimer'
    | 'Enclosures'
    | 'Generic Complaint Issue SubType'
    | 'Generic Complaint Issue Type'
    | 'Highbillcomplianttype'
    | 'HighbillcomplianttypeforWater'
    | 'Highbillservicetype'
    | ' Instalment Month'
    | 'Length Of Vacency'
    | 'NCS Contractors'
    | 'New Connection Sewage Activities'
    | 'New Connection Sewage Property SubType'
    | 'New Connection Sewage Property Type'
    | 'New Tariff'
    | 'New Tariff1'
    | 'NOCType'
    | 'OTP Validation'
    | 'Payment Method'
    | 'Premise Type'
    | 'Property Type'
    | 'Reason type'
    | 'Request Type'
    | 'RequestSubType'
    | 'RequestType'
    | 'RequiredAttachments'
    | 'Select Customer Type'
    | 'Select Reason Type'
    | 'Service Type'
    | 'Service Type SimpleSelection'
    | 'Tariff Type'
    | 'Type of Complaints'
    | 'TypeOfViolation'
    | 'Usage'
    | 'USERPROFILE'
    | 'Water Source'
    | 'Where is the asset located?',
    Row[]
  >
> &
  Partial<Record<keyof LabMasterData, any>>;
