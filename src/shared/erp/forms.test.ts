import { placeAt } from '@/app/device/mapLocation';
import type { ShipToSiteRecord } from '@/app/replies/erp';
import type { Form } from '@/app/server/Form';
import { Strings } from '@/app/texts/Strings';

import * as customer from './customerForms';
import * as sites from './siteForms';
import { customerOf, isNewToVemo, isSiteRefused } from './verdicts';

const marks = { text: '=', cipher: '#', cipherUri: '%', file: '@' };

/** Each part as its key, the mark of its encoding and its value. */
const written = ({ parts }: Form) => parts.map(({ name, as, value }) => name + marks[as] + value).join('|');

const person = { PersonType: 'IND', NationalID: '123', UserName: 'Salim', EmailID: 's@x.om', UserGuid: 'G' };
const user = { ...person, MobileNumber: '96899123456' };
const company = { ...person, PersonType: 'COR', CRNumber: 77 };
const place = placeAt({ latitude: 23.5, longitude: 58.4 }, ' Seeb ', 'AE');

const contact = { requestingPerson: ' Ali ', email: 'a@x.om', deliveryContactNumber: '91112222', vatNumber: ' V ' };
const day = (date: number) => new Date(2030, 9, date);
const registration = {
  ...contact,
  place,
  company: ' Co ',
  billingAddress: 'Box 1',
  postalCode: '121',
  expiryDates: {
    IDCardExpiryDate: day(11),
    CommercialRegistrationExpiryDate: day(1),
    MunicipalityPermitExpiryDate: day(2),
    ChamberCertificateExpiryDate: day(3),
  },
};
const registered = (dates: string) =>
  'PostalCode%121|RequestingPerson%Ali|AlternateEmail%a@x.om|Country%OM|Area%Governorate|Address%Box 1|Company% Co |' +
  `DeliveryContactNo%91112222|Governorate%Mus|MapLocation%Seeb|Latitude%23.5|Longitude%58.4|${dates}|Wilayat%Mus|VATRegistration% V `;

const supply = { place, postalCode: '121', propertyType: 1231, requiredQuantity: '40', usage: 1242, specify: 'Dust' };
const supplied = (phone: string, vat: string) =>
  `RequestingPerson#Salim|AlternateEmail#s@x.om|Country#OM|Area#Governorate|Address# Seeb |DeliveryContactNo#99123456|${phone}|` +
  `Governorate#Mus|Wilayat#Mus|ServiceCode#BRELTTE|Latitude#23.5|Longitude#58.4|MapLocation# Seeb |${vat}` +
  'PostalCode#121|PropertyType#1231|RequiredQuantity#40|Usage#1242|Specify#Dust';

const site: ShipToSiteRecord = {
  Location: 'L',
  ElementId: 9,
  ServiceCode: 'OLD',
  ProvinceArea: 'A',
  StateWillayat: 'W',
  CityGovernorate: 'C',
  Country: 'OM',
  PostalCode: '111',
  MapLocation: 'Ruwi',
  Latitude: '1',
  Longitude: '2',
  HouseNumber: '3',
  WayNumber: null,
  DefaultAddress: 'false',
};
const address = { place, postalCode: '121', buildingName: 'B', houseNumber: '7', wayNumber: '8', isDefault: false };
const entered =
  'MapLocation%Seeb|Latitude%23.5|Longitude%58.4|DefaultAddress%false|BuildingName%B|HouseNumber%7|WayNumber%8';
const created = `Area%TestAreaMytest|Willayat%CA|Postalcode%121|Country%OM|Governorate%Athaibha|${entered}`;
const shipTo = 'SiteId%L|SiteType=SHIP_TO|ElementId%9|Area%A|Willayat%W';

test.each<[string, Form, string]>([
  [
    'an applicant goes by the name of their type',
    customer.applicantLookupForm(company),
    'IdentificationNo#123|CustomerType#PERSON',
  ],
  ['a profile goes by its code', customer.profileLookupForm(company), 'IdentificationNo#77|CustomerType#ORGANIZATION'],
  ['a person for Vemo', customer.vemoCustomerForm(user, registration), registered('IDCardExpiryDate%2030-10-11')],
  [
    'a company for Vemo',
    customer.vemoCustomerForm(company, registration),
    registered(
      'MunicipalityPermitExpiryDate%2030-10-02|CommercialRegistrationExpiryDate%2030-10-01|ChamberCertificateExpiryDate%2030-10-03',
    ),
  ],
  [
    'a person for treated effluent, before the plan has told the place',
    customer.effluentCustomerForm(user, { ...supply, place: { ...place, isUnset: true } }),
    supplied('PhoneNumber=', ''),
  ],
  [
    'a company for treated effluent',
    customer.effluentCustomerForm(user, { ...supply, contactNumber: '92223333', vatNumber: '' }),
    supplied('PhoneNumber#92223333', 'VATRegistration#|'),
  ],
  [
    'a customer of the laboratory',
    customer.laboratoryCustomerForm(user, { place, postalCode: '121' }),
    'RequestingPerson#Salim|AlternateEmail#s@x.om|Address# Seeb |DeliveryContactNo#99123456|PhoneNumber=|Country#OM|' +
      'Latitude#23.5|Longitude#58.4|MapLocation# Seeb |PostalCode#121|VATRegistration#',
  ],
  [
    'new contact data',
    customer.customerUpdateForm({ RegistrationId: 'R' }, { ...contact, company: ' Co ', contactNumber: '' }),
    'CustomerName%Ali|Email%a@x.om|Country%OM|DeliveryContactNo%91112222|PhoneNumber%|CustomerNumber%R|Company%Co|VATNumber%V',
  ],
  [
    'a new site of an order, for which no place was found',
    sites.newOrderSiteForm({ ...address, place: { ...place, isUnset: true } }),
    `ServiceCode%BRELTVEMO|${created}`,
  ],
  [
    'a new site of the profile',
    sites.newProfileSiteForm(user, address),
    `ServiceCode%|UserGuid%G|SiteType=SHIP_TO|${created}`,
  ],
  [
    'a site changed in an order',
    sites.orderSiteUpdateForm(site, address),
    `${shipTo}|Postalcode%121|Country%AE|Governorate%C|${entered}`,
  ],
  [
    'a site changed in the profile',
    sites.profileSiteUpdateForm(site, address),
    `${shipTo}|Postalcode%121|Country%OM|Governorate%C|${entered}|ServiceCode%OLD`,
  ],
  [
    'a site that nobody could name',
    sites.newOrderSiteForm({ ...address, place: { ...place, curAddress: Strings.address_not_available } }),
    `ServiceCode%BRELTVEMO|${created.replace('Seeb', '')}`,
  ],
  [
    'the new default site',
    sites.defaultSiteForm(site),
    `${shipTo}|Postalcode%111|Country%OM|Governorate%C|MapLocation%Ruwi|Latitude%1|Longitude%2|DefaultAddress%true|` +
      'BuildingName%|HouseNumber%3|WayNumber%',
  ],
  [
    'the billing site',
    sites.billToUpdateForm(user, site, { place, postalCode: '121', billingAddress: 'Box 1' }),
    'UserGuid%G|SiteId%L|SiteType=BILL_TO|ElementId%9|Area%A|Willayat%W|Postalcode%121|Country%OM|Governorate%C|' +
      'MapLocation%Seeb|Latitude%23.5|Longitude%58.4|DefaultAddress%false|BuildingName=|Address%Box 1|HouseNumber%3|WayNumber%|ServiceCode%',
  ],
])('%s', (_name, form, expected) => expect(written(form)).toBe(expected));

test.each([
  [{ Status: 3, OwnFamilyData: { CustomerName: '' } }, true, undefined],
  [{ Status: '1', OwnFamilyData: { CustomerName: '' } }, false, undefined],
  [{ Status: '3', OwnFamilyData: { RegistrationId: 'R' } }, false, 'R'],
  [{ Status: '3', OwnFamilyData: null }, false, undefined],
])('the record %j is new to Vemo: %s, and has the number %s', (record, isNew, number) => {
  expect([isNewToVemo(record), customerOf(record)?.RegistrationId]).toEqual([isNew, number]);
});

test('a site that was refused inside a success is refused', () => {
  expect([{ Status: '500' }, { Status: 500 }, { Status: 1 }].map(isSiteRefused)).toEqual([true, true, false]);
});
