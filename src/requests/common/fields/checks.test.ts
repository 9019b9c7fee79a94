import { placeAt } from '@/app/device/mapLocation';
import { isNameValid } from '@/app/helpers/Validators';
import { Strings, type TextKey } from '@/app/texts/Strings';
import { firstFault, type Check } from '@/ui/forms/checks';

import { contactChecks, noContact, type Contact } from './contact';
import { abovePreviousCheck, figureChecks, notBelowPreviousCheck, readingDayCheck } from './reading';
import { noSite, savedSite, siteChecks, withoutPlan, withPickedPlace, type Site } from './site';

const expectFault = (checks: Check[], key?: TextKey) => expect(firstFault(checks)?.message).toBe(key && Strings[key]);

const ruwi = { latitude: 23.59, longitude: 58.54 };
const read: Site = { ...noSite, place: placeAt(ruwi, 'Ruwi', 'OM'), xCoordinate: '23.59', yCoordinate: '58.54' };
const saved = savedSite({ Latitude: '23.59', Longitude: '58.54' });
const typed = withPickedPlace({ ...noSite, krookiEditable: true }, read.place);

test.each<[string, Site, TextKey?]>([
  ['read', read, undefined],
  ['saved, and cannot be looked up', saved, undefined],
  ['saved without its point', savedSite({ Location: 'Ruwi', PlotNumber: '214' }), undefined],
  ['new', savedSite({}), 'upload_first'],
  ['saved, then removed', withoutPlan(saved), 'upload_first'],
  ['removed', withoutPlan(read), 'upload_first'],
  ['not found', { ...read, place: placeAt(ruwi, ' ADDRESS not available', 'OM') }, 'err_msg_select_current_location'],
  ['abroad', { ...read, place: placeAt(ruwi, 'Dubai', 'AE') }, 'err_msg_please_select_a_region_inside_oman'],
  ['typed without its number', typed, 'err_msg_fileds_madnatory'],
  ['typed, with the co-ordinates of the chosen place', { ...typed, krookiNumber: '1' }, undefined],
])('a site that is %s', (_, site, key) => expectFault(siteChecks(site), key));

test.each<[keyof Contact, string, Parameters<typeof contactChecks>[2], TextKey?]>([
  ['contactNumber', '', {}, undefined],
  ['contactNumber', '81234567', {}, 'err_msg_invalid_contact_number'],
  ['contactEmail', 'a@b', { invalid: 'err_msg_email_id_invalid' }, 'err_msg_email_id_invalid'],
  ['contactEmail', ' ', { missing: 'err_msg_enter_contact_email' }, 'err_msg_enter_contact_email'],
  ['contactName', '\u0639\u0644\u064A', {}, undefined],
  ['contactName', '\u0639\u0644\u064A', { isValid: isNameValid }, 'err_valid_contact_name'],
])('%s %j under the rule %j', (name, text, rule, key) =>
  expectFault(contactChecks({ ...noContact, [name]: text }, name, rule), key),
);

test.each<[string, string, TextKey?]>([
  [' ', '', 'enter_current_meter_reading'],
  ['0', '', 'err_msg_enter_Valid_current_meter_reading'],
  ['-5', '', 'err_msg_enter_Valid_current_meter_reading'],
  ['1.2.3', '', 'err_msg_enter_Valid_current_meter_reading'],
  ['1530m3', '', 'err_msg_enter_Valid_current_meter_reading'],
  ['100.0', '100', 'current_meter_reading_should_not_be_less_than_previous'],
  ['100', '99', undefined],
  ['1', 'unknown', undefined],
])('a reading of %j after %j', (figure, previous, key) =>
  expectFault([...figureChecks({ figure }), abovePreviousCheck({ figure }, previous)], key),
);

test('a meter may stand still where that is allowed, but never run backwards', () => {
  expect(['99', '100'].map((figure) => notBelowPreviousCheck({ figure }, '100')[0])).toEqual([true, false]);
});

test('a reading is from the day of the previous one until today, whatever the hour', () => {
  jest.useFakeTimers({ now: new Date(2024, 2, 15, 8) });
  const isRefused = (day: number) =>
    readingDayCheck({ figure: '1', date: new Date(2024, 2, day, 9) }, new Date(2024, 2, 10, 14))[0];
  expect([9, 10, 15, 16].map(isRefused)).toEqual([true, false, false, true]);
});
