import type { ListRow } from '@/app/replies/lists';
import { slotsFor } from '@/requests/common/documents';
import { emptyRequest, type Values } from '@/requests/common/wizard';

import { customerClasses, premiseTypes, serviceTypes } from './lists';
import { multipleConnection, singleConnection } from './wizard';

const rows = (...codes: (number | string)[]) => codes.map((Code) => ({ Code, DisplayName: `row ${Code}` }));

const lists = {
  'Customer Class': rows('263', 271, 283),
  'Premise Type': [...rows(571), { Code: 574, DisplayName: 'Mosque' }],
  'Service Type': rows(489, '490'),
};

const request = (entries: Values, profile: Values = { PersonType: 'IND' }) => ({
  ...emptyRequest(),
  lists,
  entries,
  profile,
});
const codesOf = (list: ListRow[]) => list.map(({ Code }) => Number(Code));

test.each([
  ['IND', [263, 283]],
  ['COR', [263]],
  ['GOV', []],
])('customers of the kind %s may choose the classes %j', (PersonType, expected) => {
  expect(codesOf(customerClasses(request({}, { PersonType })))).toEqual(expected);
});

test.each([
  [singleConnection, '204', 283, true],
  [singleConnection, '204', '283', true],
  [singleConnection, '204', 263, false],
  [singleConnection, '204', undefined, false],
  [singleConnection, '203', 283, false],
  [multipleConnection, '', 283, false],
])(
  'a mosque is offered with a permanent single connection as a residence only (%#)',
  (wizard, ConnectionType, customerClass, isOffered) => {
    expect(codesOf(premiseTypes(wizard, request({ ConnectionType }), customerClass))).toEqual(
      isOffered ? [571, 574] : [571],
    );
  },
);

test('prepaid water is offered to customers who have that service', () => {
  expect(codesOf(serviceTypes(request({}, { IsPrepaidActive: 1 })))).toEqual([489, 490]);
  expect(codesOf(serviceTypes(request({}, { IsPrepaidActive: 0 })))).toEqual([490]);
});

const always = ['Resident*', 'Mulkiya*', 'MunicipalityApproval*', 'OtherDocuments'];
const ofBuilding = ['BuildingCompletion*', 'ConstructionPermit*', 'SitePlan*'];
const ofCompany = [
  'CommercialRegister*',
  'ChamberCertificate*',
  'AuthorizedSignatorySheet*',
  'CompanyletterorPowerofAttorney*',
];

test.each([
  ['a house', singleConnection, 'IND', { CustomerClass: 283, PremiseType: 571 }, always],
  [
    'a mosque of a charity',
    singleConnection,
    'IND',
    { PremiseType: '574', isWaterChargesPayByGovt: 573 },
    [...always, 'LetterofMinistry*'],
  ],
  [
    'a mosque of the state',
    singleConnection,
    'IND',
    { PremiseType: 574, isWaterChargesPayByGovt: 572 },
    [...always, 'LetterofMinistry'],
  ],
  [
    'shops',
    multipleConnection,
    'COR',
    { CustomerClass: '263' },
    [...always, ...ofBuilding, 'Electricitybill', ...ofCompany],
  ],
])('the documents for %s', (_, wizard, PersonType, entries, expected) => {
  const slots = slotsFor(wizard.steps[4].documents!, request(entries, { PersonType }), []);
  expect(slots.map(({ id, isMandatory }) => `${id}${isMandatory ? '*' : ''}`)).toEqual(expected);
});
