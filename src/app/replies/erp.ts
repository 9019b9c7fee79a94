import type { Numeric } from './Replies';
import type { PanelData, StoredDocuments } from './requests';

type Texts<Field extends string> = Partial<Record<Field, string | null>>;

/** Of a document on file; empty when there is none. */
export type ExpiryDateField =
  | 'IDCardExpiryDate'
  | 'CommercialRegistrationExpiryDate'
  | 'MunicipalityPermitExpiryDate'
  | 'ChamberCertificateExpiryDate';

/** `RegistrationId` is the customer's number. GSM numbers may begin with the country code. */
export type ErpCustomer = Texts<
  | 'CustomerName'
  | 'RegistrationId'
  | 'RequestingPerson'
  | 'EmailID'
  | 'DeliveryContactNumber'
  | 'ContactNumber'
  | 'CompanyNameEnglish'
  | 'CRNumber'
  | 'NationalID'
  | 'PostalCode'
  | 'CustomerVATNumber'
  | 'ShipToLocation'
  | ExpiryDateField
>;

/** What the utility's ERP knows of somebody who buys fertiliser, treated effluent or laboratory tests. */
export type ErpCustomerRecord = {
  Status?: Numeric;
  OwnFamilyData?: ErpCustomer | null;
  /** By `IDCard`, `CommercialRegister`, `MuncipalityApproval` and `ChamberCertificate`. */
  ResultDoc?: StoredDocuments | null;
  /** The VAT, in percent. */
  TaxCode?: Numeric;
  /** Goes back with an upload of documents. */
  ElementId?: Numeric;
};

/** `Location` is the site's id. */
export type SiteRecord = { Location: string; ElementId: Numeric; DefaultAddress?: 'true' | 'false' } & Texts<
  | 'MapLocation'
  | 'Latitude'
  | 'Longitude'
  | 'HouseNumber'
  | 'WayNumber'
  | 'PostalCode'
  | 'Country'
  | 'CityGovernorate'
  | 'StateWillayat'
  | 'ProvinceArea'
>;

/** Where deliveries go. The last four fields are those of a site that takes treated effluent. */
export type ShipToSiteRecord = SiteRecord &
  Texts<'ServiceCode' | 'BuildingName' | 'RequiredQuantity' | 'PropertyType' | 'Usage' | 'Specify'>;

export type BillToSiteRecord = SiteRecord & Texts<'Address1'>;

/** A refusal has no number, and tells its reason. To the laboratory, the `STATUS` 0 is one too. */
export type CreatedCustomer = { ACCOUNTNUMBER?: Numeric | null; STATUS?: Numeric; MESSAGE?: string | null };

/** 1 when the site is saved, 500 when it is not. */
export type SiteVerdict = { Status?: Numeric };

declare module './Replies' {
  interface Replies {
    GET_CUSTOMER: ErpCustomerRecord;
    /** What was saved of a Vemo registration. */
    GET_ELEMENT: PanelData | [] | Nothing | null;
    CREATE_USER: CreatedCustomer;
    UPDATE_USER: Nothing;
    UPLOAD_DOCUMENT_VEMO_PROFILE: Nothing;
    GET_BILLING_ADDRESS: { CustomerDetails: BillToSiteRecord[] };
    GET_SHIP_TO_SITE: { CustomerDetails: ShipToSiteRecord[] };
    CREATE_SHIP_TO_SITE: SiteVerdict;
    UPDATE_SHIP_TO_SITE: SiteVerdict;
    /** In rials. */
    GET_PRICE_OF_BAG: { ItemPrice: Numeric };
    /** Whether a request may be made about a site that takes treated effluent. */
    VALIDATE_SITE: Nothing;
  }
}
