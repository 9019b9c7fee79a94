/*
 * Checks countryAt with the gazetteer's places, two foreign cities and a point at sea.
 */
import { countryAt } from './countries';
import { gazetteer } from './gazetteer';

test('every place of the gazetteer lies on land in Oman', () => {
  // Comparing the misplaced entries with an empty list makes a failure show which they are.
  expect(gazetteer.filter(({ latitude, longitude }) => countryAt(latitude, longitude) !== 'OM')).toEqual([]);
});

test.each([
  ['Dubai', 25.2, 55.3, 'AE'],
  ['Riyadh', 24.7, 46.7, 'SA'],
  ['the Gulf of Oman', 24.5, 58.5, undefined],
])('%s', (_name, latitude, longitude, code) => {
  expect(countryAt(latitude, longitude)).toBe(code);
});
