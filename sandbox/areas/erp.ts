/*
 * Answers the requests about a customer's ERP record, which has one billing address and a list of
 * delivery sites. Handlers for a customer read the form, let ownCustomer check that it names the
 * caller, and then copy the sent values through a table of names onto the record. A key that is in
 * no such table is not copied. Failures are told in two ways, as a refusal or as a Status inside
 * an ok answer, depending on the request.
 */
import { answers, done, NOT_OK, ok, refuse, Refusal, type Call } from '../answers';
import { addSite, changeSite, customersIn, erpCustomerOf, newCustomer } from '../erp/customers';
import { readForm } from '../erp/forms';
import { linksTo, saveDocuments } from '../requests/saving';
import type { User } from '../seed/users';
import { VAT_PERCENT } from '../vat';

const BAG_PRICE = 1.2;

type Values = Record<string, string>;

/** Those of the values that were sent, under the names of a record. */
const renamed = (sent: Values, names: Values): Values =>
  Object.fromEntries(Object.entries(names).flatMap(([key, name]) => (key in sent ? [[name, sent[key]]] : [])));

/**
 * For keys that the form and the record share: unchanged('A', 'B') gives { A: 'A', B: 'B' }.
 */
const unchanged = (...keys: string[]) => Object.fromEntries(keys.map((key) => [key, key]));

/**
 * Kept apart from the customer's other names because uploading documents may change these dates
 * and nothing else in the record's fields.
 */
const dateNames = unchanged(
  'IDCardExpiryDate',
  'CommercialRegistrationExpiryDate',
  'MunicipalityPermitExpiryDate',
  'ChamberCertificateExpiryDate',
);

/**
 * Two sent keys can lead to the same field. If both are sent, the one further down wins, because
 * renamed follows the order of this table: CustomerName beats RequestingPerson, Email beats
 * AlternateEmail, and VATNumber beats VATRegistration.
 */
const customerNames = {
  ...dateNames,
  RequestingPerson: 'RequestingPerson',
  CustomerName: 'RequestingPerson',
  AlternateEmail: 'EmailID',
  Email: 'EmailID',
  DeliveryContactNo: 'DeliveryContactNumber',
  PhoneNumber: 'ContactNumber',
  Company: 'CompanyNameEnglish',
  VATRegistration: 'CustomerVATNumber',
  VATNumber: 'CustomerVATNumber',
};

/**
 * Takes in several spellings of the same field. As above, the later entry wins, so Postalcode
 * beats PostalCode and Wilayat beats Willayat.
 */
const siteNames = {
  ...unchanged('MapLocation', 'Latitude', 'Longitude', 'Country', 'PostalCode', 'DefaultAddress'),
  ...unchanged('HouseNumber', 'WayNumber'),
  Postalcode: 'PostalCode',
  Area: 'ProvinceArea',
  Willayat: 'StateWillayat',
  Wilayat: 'StateWillayat',
  Governorate: 'CityGovernorate',
};
/**
 * Only a billing address takes Address; for a delivery site that key is dropped.
 */
const billToNames = { ...siteNames, Address: 'Address1' };
/**
 * BuildingName and ServiceCode belong to delivery sites and are dropped from a billing address.
 */
const shipToNames = { ...siteNames, ...unchanged('BuildingName', 'ServiceCode') };

/** Nobody reads or changes another's record: whatever names a customer must name the caller. */
function ownCustomer({ store, user: { profile } }: Call<User>, sent: Values) {
  // The result is undefined when the caller has no record yet, which the handlers must deal with
  // themselves.
  const customer = erpCustomerOf(store, profile.UserID);
  const isCompany = profile.PersonType === 'COR';
  // A company goes by its registration number and a person by the national id. Without a record
  // both customer numbers are undefined, so a form that sends one is refused.
  const own = {
    UserGuid: profile.UserGuid,
    IdentificationNo: isCompany ? profile.CRNumber : profile.NationalID,
    CustomerType: isCompany ? 'ORGANIZATION' : 'PERSON',
    CustomerNo: customer?.record.RegistrationId,
    CustomerNumber: customer?.record.RegistrationId,
  };
  // An identifier that is not sent is not checked, but one sent empty is compared like the others.
  const wrong = Object.entries(own).find(([key, value]) => key in sent && sent[key] !== value);
  if (wrong) throw new Refusal(refuse(NOT_OK, `That is not your ${wrong[0]}.`));
  return customer;
}

const noCustomer = refuse(NOT_OK, 'There is no such customer.');
/**
 * Looks at the form's own spelling, Postalcode, so it must be given the sent values and not the
 * renamed ones.
 */
const isComplete = (site: Values) => !!site.Postalcode && site.Country === 'OM';

export const erp = answers({
  // Having no record is a normal answer here, Status '3' with an empty name, not a refusal.
  GET_CUSTOMER: (call) => {
    const customer = ownCustomer(call, readForm('GET_CUSTOMER', call));
    if (!customer) return ok({ Status: '3', OwnFamilyData: { CustomerName: '' } });
    const { record, documents, ElementId } = customer;
    const ResultDoc = linksTo(documents, call.address);
    return ok({ Status: '1', OwnFamilyData: record, ResultDoc, TaxCode: VAT_PERCENT, ElementId });
  },

  CREATE_USER: (call) => {
    const sent = readForm('CREATE_USER', call);
    // This check comes before anything is made, so a customer can't get a second record by asking
    // again.
    if (ownCustomer(call, sent)) return ok({ ACCOUNTNUMBER: '', STATUS: 0, MESSAGE: 'This customer exists already.' });
    const customer = newCustomer(call.user.profile, renamed(sent, customerNames), renamed(sent, billToNames));
    // The documents come first: if saving them throws, the customer does not join the list and the
    // profile is not marked.
    saveDocuments({}, customer, call);
    customersIn(call.store).push(customer);
    call.user.profile.IsERPCustomer = 1;
    return ok({ ACCOUNTNUMBER: customer.record.RegistrationId, STATUS: 1, MESSAGE: 'The customer is created.' });
  },

  UPDATE_USER: (call) => {
    const sent = readForm('UPDATE_USER', call);
    const customer = ownCustomer(call, sent);
    if (!customer) return noCustomer;
    // Fields that were not sent keep their value, while an empty text that was sent overwrites it.
    Object.assign(customer.record, renamed(sent, customerNames));
    return done;
  },

  UPLOAD_DOCUMENT_VEMO_PROFILE: (call) => {
    const sent = readForm('UPLOAD_DOCUMENT_VEMO_PROFILE', call);
    const customer = ownCustomer(call, sent);
    // The ElementId must be the one that GET_CUSTOMER hands out for this record. It arrives as
    // text, hence the String.
    if (!customer || String(customer.ElementId) !== sent.ElementId) return noCustomer;
    Object.assign(customer.record, renamed(sent, dateNames));
    saveDocuments({}, customer, call);
    return done;
  },

  GET_BILLING_ADDRESS: (call) => {
    const customer = ownCustomer(call, readForm('GET_BILLING_ADDRESS', call));
    return ok({ CustomerDetails: customer ? [customer.billTo] : [] });
  },

  GET_SHIP_TO_SITE: (call) => {
    const sent = readForm('GET_SHIP_TO_SITE', call);
    // Without a ServiceCode the sites of all services are listed. Status 'I' asks for the inactive
    // sites alone, and other values for the active ones alone; a site without the mark counts as
    // active.
    const sites = (ownCustomer(call, sent)?.shipTo ?? [])
      .filter(({ ServiceCode }) => !sent.ServiceCode || ServiceCode === sent.ServiceCode)
      .filter(({ isInactive = false }) => isInactive === (sent.Status === 'I'));
    // The mark isInactive is taken out, as it serves the filter and is not part of the reply.
    return ok({ CustomerDetails: sites.map(({ isInactive, ...site }) => site) });
  },

  CREATE_SHIP_TO_SITE: (call) => {
    const sent = readForm('CREATE_SHIP_TO_SITE', call);
    const customer = ownCustomer(call, sent);
    // Both a missing record and an incomplete address are told as Status '500' within an ok
    // answer.
    if (!customer || !isComplete(sent)) return ok({ Status: '500' });
    addSite(customer, renamed(sent, shipToNames));
    return ok({ Status: 1 });
  },

  UPDATE_SHIP_TO_SITE: (call) => {
    const sent = readForm('UPDATE_SHIP_TO_SITE', call);
    const customer = ownCustomer(call, sent);
    const isBillTo = sent.SiteType === 'BILL_TO';
    // The billing address is wrapped in a list so that the same search works for both kinds of
    // site.
    const sites = customer && (isBillTo ? [customer.billTo] : customer.shipTo);
    // Location and ElementId must both fit the same site.
    const site = sites?.find((one) => one.Location === sent.SiteId && String(one.ElementId) === sent.ElementId);
    if (!customer || !site || !isComplete(sent)) return ok({ Status: '500' });
    // The billing address is changed in place, with its own table of names. A delivery site goes
    // through changeSite, which is given the customer too.
    if (isBillTo) Object.assign(site, renamed(sent, billToNames));
    else changeSite(customer, site, renamed(sent, shipToNames));
    return ok({ Status: 1 });
  },

  // The item's name must match to the letter, capitals included.
  GET_PRICE_OF_BAG: (call) => {
    const { ItemName } = readForm('GET_PRICE_OF_BAG', call);
    return ItemName === 'VEMO COMPOST 50 LTR' ? ok({ ItemPrice: BAG_PRICE }) : refuse(NOT_OK, 'There is no such item.');
  },
});
