import { placeAt } from '@/app/device/mapLocation';
import { Strings, type TextKey } from '@/app/texts/Strings';
import { noPlace } from '@/requests/common/fields/place';
import { firstFault, type Check } from '@/ui/forms/checks';

import { hasAccountLength, reporterChecks, type Reporter } from './reporter';
import { incidentChecks, noIncident, type Incident } from './vehicle/incident';
import { savedIssue, subTypesOf, withSubType, withType } from './wastewater/issue';
import { emptyReport, leakChecks } from './waterLeak/leakReport';

type Cases<Value> = [change: Partial<Value>, fault: TextKey | undefined][];

const expectFault = (checks: Check[], fault?: TextKey) =>
  expect(firstFault(checks)?.message).toBe(fault && Strings[fault]);

const place = placeAt({ latitude: 23.6, longitude: 58.4 }, 'Al Khuwair', 'OM');
const abroad = { ...place, countryCode: 'AE' };

const leaks: Cases<typeof emptyReport> = [
  [{ wayNumber: '15B', buildingNumber: 'Rose' }, undefined],
  [{ wayNumber: '0', accountId: '-1' }, undefined],
  [{ place: noPlace }, 'err_msg_enter_leakage_location'],
  [{ place: { ...place, curAddress: ' ADDRESS NOT AVAILABLE' } }, 'err_msg_enter_leakage_location'],
  [{ place: abroad, wayNumber: '-2' }, 'err_msg_please_select_a_region_inside_oman'],
  [{ wayNumber: ' -2a', buildingNumber: '-1' }, 'err_msg_invalid_way_no'],
  [{ buildingNumber: '-0.5' }, 'err_msg_invalid_building_no'],
];

test.each(leaks)('a leak with %j is told %s', (change, fault) =>
  expectFault(leakChecks({ ...emptyReport, place, ...change }), fault),
);

const incident: Incident = {
  ...noIncident,
  place,
  carModel: 'Land_Car 4-x',
  carPlateNumber: '12',
  carCode: 'AB',
  violation: { Code: 1 },
  incidentDateTime: new Date(0),
  caseDetails: 'Too fast',
};

const incidents: Cases<Incident> = [
  [{}, undefined],
  [{ place: noPlace, violation: undefined }, 'err_msg_location'],
  [{ place: abroad, violation: undefined }, 'err_msg_select_type_of_violation'],
  [{ place: abroad, carModel: '' }, 'err_msg_please_select_a_region_inside_oman_vehichle'],
  [{ carModel: ' ' }, 'err_msg_enter_car_model'],
  [{ carModel: '4/4', carPlateNumber: '' }, 'err_msg_valid_car_model'],
  [{ carPlateNumber: '1.5' }, 'err_msg_valid_car_plate_number'],
  [{ carCode: '' }, 'err_msg_enter_car_code'],
  [{ incidentDateTime: undefined, caseDetails: '' }, 'err_msg_incident_date_time'],
  [{ caseDetails: ' ' }, 'err_msg_case_details'],
];

test.each(incidents)('an incident with %j is told %s', (change, fault) =>
  expectFault(incidentChecks({ ...incident, ...change }), fault),
);

const reporters: Cases<Reporter> = [
  [{ email: ' ' }, undefined],
  [{ name: ' ', gsmNumber: '' }, 'err_msg_enter_name'],
  [{ gsmNumber: '' }, 'err_msg_enter_gsm_number'],
  [{ gsmNumber: '81234567' }, 'err_msg_gsm_number_invalid'],
  [{ email: 'amal@' }, 'err_msg_email_id_invalid'],
];

test.each(reporters)('a reporter with %j is told %s', (change, fault) =>
  expectFault(
    reporterChecks({ name: 'Amal', gsmNumber: '71234567', email: '', ...change }, 'err_msg_enter_name'),
    fault,
  ),
);

test("a guest's account number has 5 to 12 characters", () =>
  expect([4, 5, 12, 13].map((length) => hasAccountLength('1'.repeat(length)))).toEqual([false, true, true, false]));

describe('the issue of a wastewater complaint', () => {
  const [sewer, odour] = [
    { Code: 1, DisplayName: 'Sewer' },
    { Code: 2, DisplayName: 'Odour' },
  ];
  const [overflow, other, elsewhere] = [
    { Code: 11, IssueType: 'Sewer' },
    { Code: '21', IssueType: 'Sewer' },
    { Code: 23, IssueType: 'Odour' },
  ];
  const lists = {
    'Generic Complaint Issue Type': [sewer, odour],
    'Generic Complaint Issue SubType': [overflow, other, elsewhere],
  };
  const issue = { type: sewer, subType: other, comments: 'It gurgles' };

  test('offers the sub-types of its type only', () => {
    expect(subTypesOf(lists, sewer)).toEqual([overflow, other]);
    expect(subTypesOf(lists)).toEqual([]);
  });

  test('begins anew with another type, but not with the same again', () => {
    expect(withType(issue, odour)).toEqual({ type: odour, comments: '' });
    expect(withType(issue, { ...sewer })).toEqual(issue);
  });

  test('keeps its comments only for a sub-type that asks for them', () => {
    expect(withSubType(issue, elsewhere).comments).toBe('It gurgles');
    expect(withSubType(issue, overflow).comments).toBe('');
  });

  test('comes back as far as the lists know it', () => {
    expect(savedIssue(lists, { IssueType: 'Sewer', IssueSubType: 21, Comments2: 'It gurgles' })).toEqual(issue);
    expect(savedIssue(lists, { IssueType: 'Sewer', IssueSubType: 23 })).toEqual({ type: sewer, comments: '' });
    expect(savedIssue(lists, { IssueType: 'Gone', IssueSubType: 21 })).toEqual({ comments: '' });
  });
});
