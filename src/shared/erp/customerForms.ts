import formatDate, { SERVER_DATE_FORMAT_2 } from '@/app/helpers/DateFormatter';
import type { ErpCustomer, ErpCustomerRecord, ExpiryDateField } from '@/app/replies/erp';
import type { Numeric } from '@/app/replies/Replies';
import type { UserOtherData } from '@/app/replies/users';
import { UserManager } from '@/app/session/UserManager';
import { isCorporate, isCorporateByName, isIndividual } from '@/app/tables/customerTypes';
import { SERVICE_CODES } from '@/app/tables/serviceCodes';

import { addressRow, ERP_SERVICES, erpForm, placeOfNew, pointRows, type ErpPlace, type FormRow } from './erpForm';

// GSM numbers go without their country code in all of these forms.

const identityForm = (user: UserOtherData, isCompany: boolean) =>
  erpForm('cipher', [
    ['IdentificationNo', isCompany ? user.CRNumber : user.NationalID],
    ['CustomerType', isCompany ? 'ORGANIZATION' : 'PERSON'],
  ]);

/** `GET_CUSTOMER` of treated effluent and the laboratory. With `call: 'tokenOnly'` it needs no form. */
export const applicantLookupForm = (user: UserOtherData) => identityForm(user, isCorporateByName(user));

/** `GET_CUSTOMER` of the Vemo profile. */
export const profileLookupForm = (user: UserOtherData) => identityForm(user, isCorporate(user));

/** Of the documents that this customer must have on file, in the order in which they are sent. */
const expiryDateFieldsOf = (user: UserOtherData): ExpiryDateField[] =>
  isIndividual(user)
    ? ['IDCardExpiryDate']
    : ['MunicipalityPermitExpiryDate', 'CommercialRegistrationExpiryDate', 'ChamberCertificateExpiryDate'];

export type ExpiryDates = Partial<Record<ExpiryDateField, Date>>;

const expiryRows = (user: UserOtherData, dates: ExpiryDates) =>
  expiryDateFieldsOf(user).map((field): FormRow => [field, formatDate(dates[field], SERVER_DATE_FORMAT_2)]);

const enciphersUnlessEmpty = (key: string, value?: string): FormRow => [key, value, value ? 'cipher' : 'plain'];

export type VemoCustomer = {
  requestingPerson: string;
  email: string;
  company: string;
  deliveryContactNumber: string;
  vatNumber: string;
};

type VemoRegistration = VemoCustomer & {
  billingAddress: string;
  postalCode?: string;
  place: ErpPlace;
  expiryDates: ExpiryDates;
};

/** `CREATE_USER`. The documents follow it. */
export const vemoCustomerForm = (user: UserOtherData, entries: VemoRegistration) =>
  erpForm('trimmedCipherUri', [
    ['PostalCode', entries.postalCode],
    ['RequestingPerson', entries.requestingPerson],
    ['AlternateEmail', entries.email],
    ['Country', 'OM'],
    ['Area', 'Governorate'],
    ['Address', entries.billingAddress],
    ['Company', entries.company, 'cipherUri'],
    ['DeliveryContactNo', entries.deliveryContactNumber],
    ['Governorate', 'Mus'],
    addressRow(entries.place),
    ...pointRows(entries.place),
    ...expiryRows(user, entries.expiryDates),
    ['Wilayat', 'Mus'],
    ['VATRegistration', entries.vatNumber, 'cipherUri'],
  ]);

type Applicant = { place: ErpPlace; contactNumber?: string; postalCode?: string; vatNumber?: string };

type Supply = { propertyType?: Numeric; requiredQuantity?: string; usage?: Numeric; specify?: string };

/** `CREATE_USER`. A person has no `vatNumber`, not even an empty one. */
export const effluentCustomerForm = (user: UserOtherData, entries: Applicant & Supply) =>
  erpForm('cipher', [
    ['RequestingPerson', user.UserName],
    ['AlternateEmail', user.EmailID],
    ['Country', 'OM'],
    ['Area', 'Governorate'],
    ['Address', entries.place.curAddress],
    ['DeliveryContactNo', UserManager.getMobileNumberWithoutCountryCode(user.MobileNumber)],
    enciphersUnlessEmpty('PhoneNumber', entries.contactNumber),
    ['Governorate', 'Mus'],
    ['Wilayat', 'Mus'],
    ['ServiceCode', ERP_SERVICES.treatedEffluent],
    ...pointRows(placeOfNew(entries.place)),
    addressRow(entries.place),
    ...(entries.vatNumber === undefined ? [] : [['VATRegistration', entries.vatNumber] satisfies FormRow]),
    ['PostalCode', entries.postalCode],
    ['PropertyType', entries.propertyType],
    ['RequiredQuantity', entries.requiredQuantity],
    ['Usage', entries.usage],
    ['Specify', entries.specify],
  ]);

/** `CREATE_USER`. */
export const laboratoryCustomerForm = (user: UserOtherData, entries: Applicant) =>
  erpForm('cipher', [
    ['RequestingPerson', user.UserName],
    ['AlternateEmail', user.EmailID],
    ['Address', entries.place.curAddress],
    ['DeliveryContactNo', UserManager.getMobileNumberWithoutCountryCode(user.MobileNumber)],
    enciphersUnlessEmpty('PhoneNumber', entries.contactNumber),
    ['Country', 'OM'],
    ...pointRows(entries.place),
    addressRow(entries.place),
    ['PostalCode', entries.postalCode],
    ['VATRegistration', entries.vatNumber],
  ]);

/** `UPDATE_USER`. */
export const customerUpdateForm = (customer: ErpCustomer, entries: VemoCustomer & { contactNumber: string }) =>
  erpForm('trimmedCipherUri', [
    ['CustomerName', entries.requestingPerson],
    ['Email', entries.email],
    ['Country', 'OM'],
    ['DeliveryContactNo', entries.deliveryContactNumber],
    ['PhoneNumber', entries.contactNumber],
    ['CustomerNumber', customer.RegistrationId],
    ['Company', entries.company],
    ['VATNumber', entries.vatNumber],
  ]);

/** Under which the server files the registrations for Vemo. */
const VEMO_FAMILY = '76';

/** `GET_ELEMENT`. */
export const savedRegistrationForm = () =>
  erpForm('plain', [
    ['ServiceCode', SERVICE_CODES.vemo],
    ['ProcessID', VEMO_FAMILY],
  ]);

/** `UPLOAD_DOCUMENT_VEMO_PROFILE`, after the documents. Only a person's date is enciphered. */
export const documentsUpdateForm = (
  user: UserOtherData,
  { ElementId }: ErpCustomerRecord,
  entries: { expiryDates: ExpiryDates; removedTokens: string },
) =>
  erpForm(isIndividual(user) ? 'trimmedCipherUri' : 'plain', [
    ...expiryRows(user, entries.expiryDates),
    ['ElementId', ElementId, 'plain'],
    ['FamilyId', VEMO_FAMILY, 'plain'],
    ['DeleteFiles', entries.removedTokens, 'plain'],
  ]);

/** `GET_PRICE_OF_BAG`. */
export const bagPriceForm = () =>
  erpForm('plain', [
    ['PriceListName', 'SEFO VEMO Price List'],
    ['Currency', 'OMR'],
    ['ItemName', 'VEMO COMPOST 50 LTR'],
    ['UOM', 'Bag'],
  ]);
