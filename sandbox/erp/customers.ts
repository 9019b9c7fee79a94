/*
 * Holds what the ERP knows of customers, apart from the users of the app: their record, documents,
 * billing site and delivery sites. The list is derived from the store's users that are marked as
 * ERP customers, and a customer is found in it by user id. Seeded customers are built with
 * newCustomer and addSite, which are exported too, so ids and defaults follow one set of rules.
 * Sites are changed in place, so whoever holds a customer sees the change.
 */
import dayjs from 'dayjs';

import type { BillToSiteRecord, ErpCustomer, ShipToSiteRecord, SiteRecord } from '@/app/replies/erp';

import { simplePdf } from '../pdf';
import type { ServiceRequest } from '../seed/requests';
import type { Profile } from '../seed/users';
import { storePart, type Store } from '../store';

const TREATED_EFFLUENT = 'BRELTTE';
const VEMO = 'BRELTVEMO';

type ShipToSite = ShipToSiteRecord & { isInactive?: boolean };

export type Customer = {
  userId: number;
  /**
   * The user's id plus 4000, so user 7 is customer 4007. The ids of the sites are built from it.
   */
  ElementId: number;
  record: ErpCustomer;
  documents: ServiceRequest['documents'];
  billTo: BillToSiteRecord;
  shipTo: ShipToSite[];
};

/** Its ids follow from the customer's and from its place among their sites, of which the billing site is the first. */
const blankSite = (customerId: number, position: number): SiteRecord => ({
  Location: `${customerId}${String(position).padStart(2, '0')}`,
  ElementId: 900000 + (customerId % 1000) * 100 + position,
  MapLocation: '',
  Latitude: '',
  Longitude: '',
  HouseNumber: '',
  WayNumber: '',
  PostalCode: '',
  Country: 'OM',
  CityGovernorate: 'Muscat',
  StateWillayat: 'Seeb',
  ProvinceArea: 'Al Khoudh',
  DefaultAddress: 'false',
});

/** A new default takes the place of the old one. */
export function changeSite({ shipTo }: Customer, site: ShipToSite, values: Partial<ShipToSite>) {
  // This must come before the assignment. The site is itself in the list when addSite calls, so
  // clearing afterwards would wipe the new default as well. The flags are texts, not booleans.
  if (values.DefaultAddress === 'true') for (const other of shipTo) other.DefaultAddress = 'false';
  Object.assign(site, values);
}

export function addSite(customer: Customer, values: Partial<ShipToSite>) {
  // Position 0 belongs to the billing site, so the first delivery site takes 1: customer 4007 gets
  // Location 400701 and ElementId 900701. The position comes from the length of the list, so ids
  // stay unique only as long as no site is taken out of it.
  const site = { ...blankSite(customer.ElementId, customer.shipTo.length + 1), ServiceCode: '', BuildingName: '' };
  customer.shipTo.push(site);
  changeSite(customer, site, values);
}

/**
 * The given values are spread last and so win over the profile and the blank defaults. The
 * customer is only built here; adding it to a store's list is up to the caller.
 */
export function newCustomer(profile: Profile, values: ErpCustomer, billTo: Partial<BillToSiteRecord>): Customer {
  const ElementId = 4000 + profile.UserID;
  return {
    userId: profile.UserID,
    ElementId,
    record: {
      CustomerName: profile.UserName,
      RegistrationId: String(70000 + profile.UserID),
      RequestingPerson: profile.UserName,
      EmailID: profile.EmailID,
      DeliveryContactNumber: profile.MobileNumber,
      ContactNumber: '',
      CompanyNameEnglish: '',
      CRNumber: profile.CRNumber,
      NationalID: profile.NationalID,
      PostalCode: billTo.PostalCode,
      CustomerVATNumber: '',
      ShipToLocation: '',
      IDCardExpiryDate: '',
      CommercialRegistrationExpiryDate: '',
      MunicipalityPermitExpiryDate: '',
      ChamberCertificateExpiryDate: '',
      ...values,
    },
    documents: { IDCard: [], CommercialRegister: [], MuncipalityApproval: [], ChamberCertificate: [] },
    billTo: { ...blankSite(ElementId, 0), DefaultAddress: 'true', ...billTo },
    shipTo: [],
  };
}

/**
 * The part of a site that depends on its place, meant to be spread into a site or a billing
 * address.
 */
const at = (name: string, Latitude: string, Longitude: string, PostalCode: string) => ({
  MapLocation: `${name}, Muscat Governorate, Oman`,
  Latitude,
  Longitude,
  PostalCode,
});

const khoudh = at('Al Khoudh', '23.6021', '58.1724', '132');
const seeb = at('Seeb', '23.6672', '58.1856', '121');
const amerat = at('Al Amerat', '23.5247', '58.4988', '119');

const irrigated = { ServiceCode: TREATED_EFFLUENT, PropertyType: '1231', Usage: '1239', Specify: '' };

/**
 * Counted from the real date at the time of the call, so the seeded expiry dates stay in the
 * future however late the sandbox is started.
 */
const inMonths = (months: number) => dayjs().add(months, 'month').format('YYYY-MM-DD');

/**
 * The documents are named by kind, and each kind must be a key of the documents in newCustomer, or
 * seeding fails at the push.
 */
type Seed = { record?: ErpCustomer; documents?: string[]; shipTo?: Partial<ShipToSite>[] };

/** By the e-mail address of their user. Who is not here has neither documents nor sites. */
const seeds = (): Record<string, Seed> => ({
  'company@example.com': {
    record: {
      RequestingPerson: 'Hamed Al Rawahi',
      CompanyNameEnglish: 'Green Valley Trading',
      ContactNumber: '96892444555',
      CustomerVATNumber: 'OM1100012345',
      CommercialRegistrationExpiryDate: inMonths(18),
      MunicipalityPermitExpiryDate: inMonths(9),
      ChamberCertificateExpiryDate: inMonths(12),
    },
    documents: ['CommercialRegister', 'MuncipalityApproval', 'ChamberCertificate'],
    shipTo: [
      { ServiceCode: VEMO, ...seeb, BuildingName: 'Nursery', HouseNumber: '12', WayNumber: '4410' },
      { ServiceCode: VEMO, ...khoudh, BuildingName: 'Main Store', HouseNumber: '7', DefaultAddress: 'true' },
      { ServiceCode: VEMO, BuildingName: 'Old Yard', PostalCode: '111' },
      { ...irrigated, ...seeb, RequiredQuantity: '120' },
      {
        ServiceCode: TREATED_EFFLUENT,
        ...amerat,
        RequiredQuantity: '1,045',
        PropertyType: '1232',
        Usage: '1242',
        Specify: 'Dust control',
        isInactive: true,
      },
    ],
  },
  'nasser@example.com': {
    record: { IDCardExpiryDate: inMonths(30) },
    documents: ['IDCard'],
    shipTo: [
      { ServiceCode: VEMO, ...amerat, BuildingName: 'Farm', HouseNumber: '3', DefaultAddress: 'true' },
      { ...irrigated, ...khoudh, RequiredQuantity: '20' },
      { ...irrigated, ...seeb, RequiredQuantity: '15', isInactive: true },
    ],
  },
});

function seedCustomer(profile: Profile): Customer {
  const { record = {}, documents = [], shipTo = [] } = seeds()[profile.EmailID] ?? {};
  const customer = newCustomer(profile, record, { ...khoudh, Address1: 'P.O. Box 415' });
  for (const kind of documents) {
    const content = simplePdf(`${kind} of ${profile.UserName}`);
    // Made of the user's id and the kind, so it is the same on every run. The documents route
    // finds the file by this token.
    const Token = `erp-${profile.UserID}-${kind}`;
    customer.documents[kind].push({ Name: `${kind}_1.pdf`, Token, type: 'application/pdf', content });
  }
  // The order of the seeds decides the ids: the second site of user 7 would get Location 400702.
  for (const site of shipTo) addSite(customer, site);
  return customer;
}

export const customersIn = storePart(({ users }) =>
  users.filter(({ profile }) => profile.IsERPCustomer).map(({ profile }) => seedCustomer(profile)),
);

/**
 * Undefined when the user isn't known to the ERP or no id is given.
 */
export const erpCustomerOf = (store: Store, userId?: number) => customersIn(store).find((one) => one.userId === userId);
